import { useEffect } from 'react';

/** Stands in a dialog, and calls it by its heading, else by its first text, else by the first name within. */
export function DialogName() {
  useEffect(() => {
    for (const dialog of globalThis.document?.querySelectorAll('[aria-modal]:not([aria-label])') ?? []) {
      const texts = ['[role=heading]', '[dir=auto]'].flatMap(kind => [...dialog.querySelectorAll(kind)]);
      const title = texts.find(text => text.textContent && !text.closest('[role=alert]'));
      dialog.ariaLabel = title?.textContent ?? dialog.querySelector('[aria-label]')?.ariaLabel ?? null;
    }
  }, []);
  return null;
}
