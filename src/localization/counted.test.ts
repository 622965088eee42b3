import { createInstance } from 'i18next';
import { counted } from './counted';
import texts from './texts/translation.ar.json';

test.each([
  [undefined, 'عقد'],
  [0, 'عقد'],
  [1, 'عقد'],
  [2, 'عقود'],
  ['10', 'عقود'],
  [11, 'عقدًا'],
  ['99', 'عقدًا'],
  [100, 'عقد'],
  [102, 'عقد'],
  [103, 'عقود'],
  [111, 'عقدًا'],
])('In Arabic a count of %p is followed by "%s"', async (count, word) => {
  const t = await createInstance().init({
    lng: 'ar',
    resources: { ar: { texts } },
    showSupportNotice: false,
  });
  expect(t('totalLeases', { ns: 'texts', ...counted(count) })).toBe(word);
});
