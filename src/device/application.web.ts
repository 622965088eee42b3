import { version } from '../../package.json';

export const applicationVersion = version;

const key = 'device';

let id = `browser-${crypto.getRandomValues(new Uint32Array(2)).join('')}`;

export async function deviceId(): Promise<string> {
  try {
    id = window.localStorage.getItem(key) ?? id;
    window.localStorage.setItem(key, id);
  } catch {
    // A storage that is full or closed keeps nobody from signing in.
  }
  return id;
}
