import { arabic, expect, test } from './journey';

test.use({ viewport: { width: 1400, height: 900 } });

test('in a wide window the application and its dialogs are as wide as a phone', async ({ page }) => {
  await page.goto('/', { waitUntil: 'commit' });
  const phone = page.frameLocator('iframe');
  await phone.getByRole('button', { name: '+966' }).click();
  await expect(phone.getByPlaceholder(arabic.search)).toBeVisible();
  expect(await phone.getByRole('dialog').boundingBox()).toMatchObject({ x: 505, width: 390 });
  await expect(page.locator('#root')).toHaveCount(0);
});
