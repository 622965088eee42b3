import { createInstance } from 'i18next';
import { counted } from './counted';
import market from './texts/market.ar.json';

test.each([
  [undefined, 'وحدة'],
  [1, 'وحدة'],
  [2, 'وحدات'],
  ['10', 'وحدات'],
  [11, 'وحدة'],
  [100, 'وحدة'],
  [103, 'وحدات'],
])('In Arabic a count of %p is followed by "%s"', async (count, word) => {
  const t = await createInstance().init({
    lng: 'ar',
    resources: { ar: { market } },
    showSupportNotice: false,
  });
  expect(t('units', { ns: 'market', ...counted(count) })).toBe(word);
});
