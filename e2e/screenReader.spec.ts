import { arabic, button, expect, front, open, people, picker, press, signIn, test, text } from './journey';

const { common } = arabic;

test('a screen reader is told what is loading, what has opened and what is chosen', async ({
  page,
  platform,
}) => {
  await signIn(page, people.admin);

  await test.step('a spinner, pictures, and chips that only tell', async () => {
    const answer = platform.hold('GET /rf/units/1');
    await open(page, 'PropertiesUnitDetails', { unitID: 1 });
    await expect(front(page).getByRole('progressbar', { name: common.loading }).first()).toBeVisible();
    answer.release();
    await expect(text(page, arabic.unitForm.unitFeaturesAmenities)).toBeVisible();
    await expect(page.locator('img:not([alt])')).toHaveCount(0);
    await expect(front(page).locator('[aria-pressed]')).toHaveCount(0);
  });

  await test.step('a chip to choose, a dialog and its chosen option', async () => {
    await open(page, 'PropertiesAddCommunity');
    await press(page, 'مسجد');
    await expect(button(page, 'مسجد')).toHaveAttribute('aria-pressed', 'true');
    await picker(page, arabic.city).click();
    await press(page, 'الرياض');
    await picker(page, arabic.city).click();
    const cities = page.getByRole('dialog', { name: arabic.city });
    await expect(cities.getByRole('button', { pressed: true })).toHaveText('الرياض');
    await page.keyboard.press('Escape');
  });

  await test.step('the ring of the steps, and a sheet', async () => {
    await open(page, 'PropertiesAddUnit', {});
    await expect(page.getByRole('progressbar', { name: 'الخطوة 1 من 3' })).toBeVisible();
    await open(page, 'NewProfile');
    await press(page, arabic.changeLanguage);
    await expect(page.getByRole('dialog', { name: arabic.chooseLanguage })).toBeVisible();
  });
});
