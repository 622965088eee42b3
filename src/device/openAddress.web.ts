/** A phone hands the application's own links back to it; here the page does. */
export async function openAddress(address: string) {
  if (address.startsWith('kivo:')) window.dispatchEvent(new CustomEvent('kivo:link', { detail: address }));
  else window.open(address, '_blank', 'noopener');
}
