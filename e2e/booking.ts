// The steps by which a resident raises a request and books its appointment.
import type { Page } from '@playwright/test';
import { addDays, addMonths, today } from '../platform/common/days';
import { button, front, press, settled, type Texts, turnMonth } from './journey';

/** A Monday beyond all seeded appointments, and in a later month than today in any time zone. */
const tenth = addMonths(`${today().slice(0, 8)}10`, 2);
export const monday = addDays(tenth, (8 - new Date(tenth).getUTCDay()) % 7);

export const dayButton = (page: Page, day: string) =>
  front(page).getByRole('button', { name: new RegExp(` ${Number(day.slice(8))} \\S+ ${day.slice(0, 4)}$`) });

export async function chooseMonday(page: Page) {
  const now = await page.evaluate(() => new Date().getMonth() + 1);
  for (let left = (Number(monday.slice(5, 7)) - now + 12) % 12; left > 0; left -= 1) await turnMonth(page);
  await dayButton(page, monday).click();
  await settled(page);
}

/** Presses twice, unless the second press would reach what lies beneath. */
export async function book(page: Page, texts: Texts, time: string, how: 'click' | 'dblclick' = 'dblclick') {
  await press(page, texts.newAnnouncement.select);
  await front(page).getByRole('radio', { name: time }).click();
  await press(page, texts.common.save);
  await button(page, texts.common.confirm)[how]();
}

export const agree = (page: Page) => front(page).getByRole('checkbox').click();
export const option = (page: Page, name: string) =>
  front(page).getByRole('button', { name: new RegExp(`^${name}`) });
