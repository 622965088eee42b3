const key = 'direction';

function stored() {
  try {
    return window.localStorage.getItem(key);
  } catch {
    return null;
  }
}

export const isRTL = stored() !== 'ltr';

document.documentElement.dir = isRTL ? 'rtl' : 'ltr';
document.documentElement.lang = isRTL ? 'ar' : 'en';

/** Takes effect at the next start. */
export function forceRTL(rtl: boolean) {
  try {
    window.localStorage.setItem(key, rtl ? 'rtl' : 'ltr');
  } catch {
    // Without storage every start is a first start, and that is right to left.
  }
}
