export type LocalFile = { uri: string; name: string; type: string };

/** A file of the phone as a part of a form: the system reads it while it sends. */
export const filePart = async ({ uri, name, type }: LocalFile) => ({ uri, name, type }) as unknown as Blob;
