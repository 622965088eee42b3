/** What the older reducers handle: a type, as a rule a payload, and now and then one more field. */
export type LegacyAction = { type: string; payload?: unknown; [field: string]: unknown };

export type Changes<State> = Record<string, (action: LegacyAction, state: State) => Partial<State>>;

/** A reducer from a table: each type names the fields that it replaces. */
export function tableReducer<State extends object>(initial: State, changes: Changes<State>) {
  return (state: State = initial, action: LegacyAction): State => {
    const change = changes[action.type];
    return change ? { ...state, ...change(action, state) } : state;
  };
}
