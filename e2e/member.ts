import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { known } from '../platform/known';
import { tokenFor } from '../platform/marketplace/accounts/records';
import { open } from './journey';

/** Starts the application anew, in the marketplace, as a member who has signed in before. */
export async function asMember(page: Page, platform: Platform, id: number = known.members.regular) {
  const token = tokenFor(platform.company.members.require(id));
  await page.goto('/metadata.json');
  await page.evaluate(async token => {
    const headers = { Authorization: `Bearer ${token}`, 'X-App-Locale': localStorage.lang ?? 'ar' };
    const { data: profile } = await (await fetch('/api/tenancy/marketplace/profile/me', { headers })).json();
    const authSlice = { isSignIn: true, userData: { token, user_id: profile.id }, profile };
    localStorage.AUTH_TOKEN = JSON.stringify(token);
    localStorage.root = JSON.stringify({ version: 1, authSlice });
  }, token);
  await page.goto('/');
  await open(page, 'MarketStack');
  return token;
}
