/**
 * The lookup options of a plural that follows a count. Arabic keeps the plural after two to ten only; after
 * 11 to 99 stands the key's "_many" text, after any other number its "_singular" text.
 */
export function counted(count: unknown) {
  const rest = Number(count) % 100;
  if (rest > 10) return { context: 'many' };
  return { context: rest > 2 || Number(count) === 2 ? undefined : 'singular' };
}
