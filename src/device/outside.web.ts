/**
 * What reaches a phone from outside (push messages, links, home-screen shortcuts) reaches the browser build
 * as events of the window, so that it can be tried out: window.dispatchEvent(new CustomEvent('kivo:link', …)).
 */
export function onOutside<Detail>(kind: string, handler: (detail: Detail) => void) {
  const listener = (event: Event) => handler((event as CustomEvent<Detail>).detail);
  window.addEventListener(`kivo:${kind}`, listener);
  return () => window.removeEventListener(`kivo:${kind}`, listener);
}

/** What was there before the application started, set by whoever starts it. */
export const fromBefore = <Detail>(kind: string) =>
  (window as unknown as { kivo?: Record<string, Detail> }).kivo?.[kind] ?? null;
