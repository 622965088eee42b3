import { type AxiosError, isCancel } from 'axios';
import { i18n } from '@/localization/i18n';

export type AlertType = 'success' | 'error';

/** How long the user has to read an alert. */
export const ALERT_MS = 3000;

/** What the banner on the screen does for those who have something to say. */
export type DropDown = { alertWithType(type: AlertType, title: string, message: string): void };

type ErrorBody = { message?: string; errors?: Record<string, string | string[]> };

const text = (value: unknown) => (Array.isArray(value) ? value.join('\n') : String(value ?? ''));

/** For answers that say nothing themselves. */
const generalTexts = { success: 'common.success', error: 'common.tryAgainError' } as const;

let dropDown: DropDown | null = null;
let onClose: unknown = null;
let alerts = 0;

/** By this a caller sees whether somebody has spoken meanwhile. */
export const alertsSoFar = () => alerts;

/** The one way to tell the user something in passing. Says nothing while no banner is mounted. */
export const AlertHelper = {
  setDropDown(banner: DropDown | null) {
    dropDown = banner;
  },

  showMessage(type: AlertType, title?: string | string[] | null, message?: string | string[] | null) {
    alerts += 1;
    const isEmpty = !text(title) && !text(message);
    dropDown?.alertWithType(type, isEmpty ? i18n.t(generalTexts[type]) : text(title), text(message));
  },

  showError(title?: string | string[] | null, message?: string | string[] | null) {
    AlertHelper.showMessage('error', title, message);
  },

  /** The message is taken from the failure of a request. */
  show(type: AlertType, title: string, failure?: unknown) {
    const { response, isAxiosError, isTold } = (failure ?? {}) as Partial<AxiosError<ErrorBody>>;
    if (isTold || isCancel(failure)) return;
    const isLost = isAxiosError && !response;
    const message = isLost ? i18n.t('common.noConnection') : messageOf(response?.status, response?.data);
    AlertHelper.showMessage(type, title, message);
  },

  setOnClose(callback: unknown) {
    onClose = callback;
  },

  invokeOnClose() {
    if (typeof onClose === 'function') onClose();
  },
};

function messageOf(status?: number, body?: ErrorBody) {
  if (status === 400 || status === 500) return `Error ${status}`;
  const [first] = Object.values(body?.errors ?? {});
  return (Array.isArray(first) ? first[0] : first) ?? (body?.message || i18n.t(generalTexts.error));
}
