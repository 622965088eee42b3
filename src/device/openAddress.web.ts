let frame: HTMLIFrameElement | undefined;

/**
 * A phone opens its programs from the page alone. On a desk there may be none for the address, and some browsers would
 * show an error in place of the page: a hidden frame takes it.
 */
function callProgram(address: string) {
  if (/Mobi/.test(navigator.userAgent)) return window.location.assign(address);
  frame ??= document.body.appendChild(Object.assign(document.createElement('iframe'), { hidden: true }));
  frame.src = address;
}

/** A phone hands the application's own links back to it; here the page does. */
export async function openAddress(address: string) {
  if (address.startsWith('kivo:')) window.dispatchEvent(new CustomEvent('kivo:link', { detail: address }));
  else if (/^(tel|mailto|whatsapp):/i.test(address)) callProgram(address);
  else window.open(address, '_blank', 'noopener');
}

/** Only a press may open a window, so it opens an empty one, which waits for the address. */
export function openLater() {
  const page = window.open('', '_blank');
  // What opens there must not reach back to this page.
  if (page) page.opener = null;
  return {
    async open(address: string) {
      if (!page) throw new Error('The browser allows no window.');
      page.location.replace(address);
    },
    cancel: () => page?.close(),
  };
}
