/** Chance that falls the same way in every run. Each seed has dice of its own, so none disturbs another. */
export function createDice(name: string) {
  let state = [...name].reduce((sum, letter) => Math.imul(sum, 31) + letter.charCodeAt(0), 0);

  /** From 0 to just below 1. */
  function share() {
    state = (state + 0x9e3779b9) | 0;
    let mixed = Math.imul(state ^ (state >>> 16), 0x21f0aaad);
    mixed = Math.imul(mixed ^ (mixed >>> 15), 0x735a2d97);
    return ((mixed ^ (mixed >>> 15)) >>> 0) / 2 ** 32;
  }

  const between = (least: number, most: number) => least + Math.floor(share() * (most - least + 1));

  return {
    share,
    between,
    chance: (percent: number) => share() * 100 < percent,
    oneOf: <Item>(items: readonly Item[]) => items[between(0, items.length - 1)] as Item,
  };
}

export type Dice = ReturnType<typeof createDice>;

/** The items one after the other, and then again. */
export const inTurn = <Item>(items: readonly Item[], turn: number) => items[turn % items.length] as Item;
