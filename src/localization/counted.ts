/**
 * The lookup options of a plural that follows a count. Arabic keeps the plural after two to ten only; after
 * any other number stands the key's "_singular" text.
 */
export function counted(count: unknown) {
  const rest = Number(count) % 100;
  return { context: rest >= 2 && rest <= 10 ? undefined : 'singular' };
}
