import { format } from 'node:util';
import { i18n } from '@/localization/i18n';
import { allViews, wordsOf } from './phone/views';

/** What has gone wrong in this visit. */
export const faults = new Set<string>();

const ofLibrary = /^\s+at (?!.*\/(src|rooms)\/)|node_modules/;

/** Of a stack it keeps the first lines in our own code. */
export function fault(...told: unknown[]) {
  const [first, ...lines] = format(...told).split('\n');
  faults.add([first, ...lines.filter(line => !ofLibrary.test(line)).slice(0, 12)].join('\n'));
}

console.error = fault;

const leftOver = /\b(undefined|null|NaN|Invalid Date)\b|\[object |\{\{/;

/** Words of the platform are looked up too, and rightly shown where they have no text. */
const looksLikeKey = /^\w+\.\w|^[a-z]+([A-Z_-]\w*)+$/;

const missingKeys = new Set<string>();
i18n.on('missingKey', (_languages, _namespace, key) => looksLikeKey.test(key) && missingKeys.add(key));

const isKey = (text: string) =>
  [...missingKeys].some(key => text.includes(key)) ||
  (looksLikeKey.test(text) && i18n.exists(text, { ns: ['translation', 'market'] }));

export function readTexts() {
  if (!i18n.isInitialized) return;
  i18n.options.saveMissing = true;
  for (const text of allViews().flatMap(wordsOf)) {
    if (leftOver.test(text)) fault(`It shows "${text}".`);
    else if (isKey(text)) fault(`It shows a key in place of its text: "${text}".`);
    else if (text === i18n.t('crashbody')) fault('It shows the crash screen.');
  }
}
