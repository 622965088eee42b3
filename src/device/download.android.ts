import { PermissionsAndroid, Platform } from 'react-native';
import BlobUtil from 'react-native-blob-util';

const contentTypes: Record<string, string | undefined> = {
  pdf: 'application/pdf',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
};

/** Before Android 10 an application may write into Downloads only when the user agrees. */
async function mayWriteDownloads() {
  if (Number(Platform.Version) >= 29) return true;
  const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;
  return (await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE)) === 'granted';
}

/** Hands a file to the system's download manager, which puts it into Downloads. */
export async function download(address: string, name: string) {
  if (!(await mayWriteDownloads()))
    throw Object.assign(new Error('Writing into Downloads was refused.'), { code: 'refused' });
  await BlobUtil.config({
    addAndroidDownloads: {
      useDownloadManager: true,
      notification: true,
      mediaScannable: true,
      title: 'Report',
      mime: contentTypes[name.split('.').at(-1) ?? ''] ?? 'application/octet-stream',
      path: `${BlobUtil.fs.dirs.LegacyDownloadDir}/${name}`,
    },
  }).fetch('GET', address);
}
