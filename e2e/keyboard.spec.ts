/*
 * Checks that the application can be worked by keyboard. One journey puts the focus on controls
 * and strikes keys on them; the other walks the focus backwards and notes whether it ever lands on
 * something behind the front screen. Both sign in as the manager.
 */
import type { Locator } from '@playwright/test';
import { arabic, expect, people, press, settled, signIn, tab, test } from './journey';

test('a keyboard chooses tabs, opens what lies above the screen, and leaves it', async ({ page }) => {
  const strike = async (control: Locator, key: string) => {
    await control.focus();
    await page.keyboard.press(key);
  };
  await signIn(page, people.manager);

  const bell = page.getByRole('button', { name: arabic.notifications.title });
  await strike(bell, 'Enter');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(bell).toBeFocused();

  await strike(tab(page, arabic.propertiesTab), 'Space');
  const units = tab(page, arabic.units);
  await strike(units, 'Space');
  await expect(units).toHaveAttribute('aria-selected', 'true');
});

test('a keyboard never leads to a screen or a tab that lies behind', async ({ page }) => {
  await signIn(page, people.manager);
  await tab(page, arabic.contactsTab).click();
  await press(page, arabic.contacts.roles.Owners);
  await settled(page);
  // The set folds thirty stops into their distinct answers, so a single stop under an aria-hidden
  // element adds 'behind' and fails the comparison.
  const reached = new Set<string>();
  for (let stop = 0; stop < 30; stop++) {
    await page.keyboard.press('Shift+Tab');
    reached.add(
      await page.evaluate(() =>
        document.activeElement?.closest('[aria-hidden=true]') ? 'behind' : 'in front',
      ),
    );
  }
  expect([...reached]).toEqual(['in front']);
});
