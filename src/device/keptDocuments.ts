import BlobUtil from 'react-native-blob-util';

/** How the reader names the documents that it has fetched, and `downloadFile` those that an iPhone previews. */
const fetchedDocument = /^([\da-f]{40}\.pdf|Report-\d+\.)/;

/** Deletes the documents that were fetched to be shown. */
export async function deleteKeptDocuments() {
  const { fs } = BlobUtil;
  const names = await fs.ls(fs.dirs.CacheDir);
  const documents = names.filter(name => fetchedDocument.test(name));
  await Promise.all(documents.map(name => fs.unlink(`${fs.dirs.CacheDir}/${name}`)));
}
