// A browser has no secure storage; tokens stay in the ordinary one.
export const secureStorage = null;
