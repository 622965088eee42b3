import { Share } from 'react-native';
import BlobUtil from 'react-native-blob-util';
import { inSystemWindow, willScreenBeFree } from './windows';

/** Fetches a file into the application's cache and opens the iPhone's preview of it. */
export async function download(address: string, name: string) {
  const path = `${BlobUtil.fs.dirs.CacheDir}/${name}`;
  const { respInfo } = await BlobUtil.config({ path }).fetch('GET', address);
  if (respInfo.status >= 400) {
    await BlobUtil.fs.unlink(path);
    throw new Error(`The file answered ${respInfo.status}.`);
  }
  // The preview comes only from the screens themselves. Over a window, the share sheet offers the file.
  if (await willScreenBeFree()) await BlobUtil.ios.presentPreview(path);
  else await inSystemWindow(() => Share.share({ url: `file://${encodeURI(path)}` }));
}
