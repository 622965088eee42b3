/** Seeds ask for the same few values thousands of times. */
export function remembered<Key, Value>(compute: (key: Key) => Value) {
  const known = new Map<Key, Value>();
  return (key: Key) => known.get(key) ?? (known.set(key, compute(key)).get(key) as Value);
}
