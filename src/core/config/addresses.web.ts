/** The browser build is served by the platform it talks to. */
export const platformAddress = window.location.origin;
