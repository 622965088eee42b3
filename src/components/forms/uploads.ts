import { useSyncExternalStore } from 'react';

/** The control of a form, once for each of its fields whose files are on their way. */
const uploading: unknown[] = [];
const listeners = new Set<() => void>();

export function setUploading(control: unknown, isUploading: boolean) {
  if (isUploading) uploading.push(control);
  else uploading.splice(uploading.indexOf(control), 1);
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Whether any `FilesField` of the form has files on their way, on whichever step or screen it stands. */
export const useIsUploading = (control: unknown) =>
  useSyncExternalStore(subscribe, () => uploading.includes(control));
