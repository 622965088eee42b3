import { test as base, expect, type Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { startServer } from '../platform/server';

export { expect };

type Fixtures = {
  /** The back end of this test alone: what it received, and answers to order from it. */
  platform: Platform;
  language: 'ar' | 'en';
};

/** A test with the application open in front of a fresh platform. */
export const test = base.extend<Fixtures & { server: Awaited<ReturnType<typeof startServer>> }>({
  language: ['ar', { option: true }],

  // biome-ignore lint/correctness/noEmptyPattern: fixtures say by this pattern that they need no other
  server: async ({}, use) => {
    const server = await startServer();
    await use(server);
    server.stop();
  },
  platform: ({ server }, use) => use(server.platform),
  baseURL: ({ server }, use) => use(server.address),

  page: async ({ page, language }, use) => {
    if (language === 'en') {
      await page.addInitScript(() => {
        localStorage.lang ??= 'en';
        localStorage.direction ??= 'ltr';
      });
    }
    const failures: Error[] = [];
    page.on('pageerror', error => failures.push(error));
    await use(page);
    expect(failures, 'errors that nothing caught').toEqual([]);
  },
});

/** Gives the phone number of one of the platform's people, and the code. */
export async function enter(page: Page, phone: string) {
  await page.goto('/');
  await page.getByRole('textbox').fill(phone);
  await page.getByRole('button', { name: /تسجيل الدخول|Sign in/ }).click();
  await page.getByRole('textbox', { name: /التحقق من الرمز|OTP Verification/ }).fill('1234');
}

/** Signs in as somebody who has accepted the terms and works with the tabs. */
export async function signIn(page: Page, phone: string) {
  await enter(page, phone);
  await expect(page.getByRole('tablist')).toBeVisible();
}
