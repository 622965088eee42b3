import { version } from '../../package.json';

export const applicationVersion = version;

const key = 'device';

export async function deviceId(): Promise<string> {
  const id =
    window.localStorage.getItem(key) ?? `browser-${crypto.getRandomValues(new Uint32Array(2)).join('')}`;
  window.localStorage.setItem(key, id);
  return id;
}
