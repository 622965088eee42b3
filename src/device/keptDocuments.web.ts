/** A browser keeps files by its own rules. */
export async function deleteKeptDocuments() {}
