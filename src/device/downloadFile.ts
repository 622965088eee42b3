import { AlertHelper } from '@/core/alerts';
import { logFailure } from '@/core/log';
import { i18n } from '@/localization/i18n';
import { download } from './download';
import { isWebAddress } from './openLink';

/** Two downloads within the same second still get two names. */
function reportName(extension: string) {
  const now = new Date();
  return `Report-${now.getTime() + Math.floor(now.getSeconds() / 2)}.${extension}`;
}

/** Saves the file at the address on the phone, in the background. */
export function downloadFile(address: string | null | undefined, extension: string) {
  if (!isWebAddress(address)) return AlertHelper.showError();
  download(address, reportName(extension)).catch(error => {
    logFailure(error);
    AlertHelper.showError(
      i18n.t(error.code === 'refused' ? 'common.storageRefused' : 'common.tryAgainError'),
    );
  });
}
