import type { LayoutChangeEvent } from 'react-native';

const SMALLEST = 12;

/** Shrinks a text of one line until it fits, as `adjustsFontSizeToFit` does on a phone. */
export function fitText({ nativeEvent }: LayoutChangeEvent) {
  const { target: element } = nativeEvent as unknown as { target: HTMLElement };
  const share = element.clientWidth / element.scrollWidth;
  const size = Number.parseFloat(getComputedStyle(element).fontSize);
  if (share < 1) element.style.fontSize = `${Math.max(Math.floor(size * share * 10) / 10, SMALLEST)}px`;
}
