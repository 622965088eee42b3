import type { Locator } from '@playwright/test';
import arabic from '../src/localization/texts/translation.ar.json';
import { expect, signIn, test } from './journey';

test('a keyboard chooses tabs, opens what lies above the screen, and leaves it', async ({ page }) => {
  const press = async (control: Locator, key: string) => {
    await control.focus();
    await page.keyboard.press(key);
  };
  await signIn(page, '500000003');

  const bell = page.getByRole('button', { name: arabic.notifications.title });
  await press(bell, 'Enter');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(bell).toBeFocused();

  await press(page.getByRole('tab', { name: arabic.propertiesTab }), 'Space');
  const units = page.getByRole('tab', { name: arabic.units, exact: true });
  await press(units, 'Space');
  await expect(units).toHaveAttribute('aria-selected', 'true');
});
