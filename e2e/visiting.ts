// The steps by which a resident registers a visitor.
import type { Page } from '@playwright/test';
import { addMonths, today } from '../platform/common/days';
import { checkbox, field, front, picker, press, type Texts, turnMonth, turnWheels, write } from './journey';

/**
 * Keeps the year and month of the date and sets the day: 2030-05-31 becomes 2030-05-15. The
 * fifteenth exists in every month, and `pickVisit` has to choose the same day.
 */
export const visitDay = `${addMonths(today(), 1).slice(0, 8)}15`;

export const idField = (page: Page, texts: Texts) =>
  field(page, texts.UserDetailsForm['National ID / Residence Permit No.']);

/**
 * The four texts are told apart by their order alone: first name, last name, id, phone.
 */
export async function fillVisitor(
  page: Page,
  texts: Texts,
  [first, last, id, phone]: [string, string, string, string],
) {
  await write(field(page, texts.visitorFirstName), first);
  await write(field(page, texts.visitorLastName), last);
  await write(idField(page, texts), id);
  await write(field(page, texts.newProfile.edit.phoneNumber), phone);
}

/** Ten in the evening of `visitDay`. */
export async function pickVisit(page: Page, texts: Texts) {
  await picker(page, texts['visitDate*']).click();
  // One turn forward matches the one month added in `visitDay`.
  await turnMonth(page);
  // The spaces around the number keep it from matching inside a longer one, such as a year.
  await front(page).getByRole('button', { name: / 15 / }).click();
  await press(page, texts.newAnnouncement.select);
  await turnWheels(page, texts, '10', 'PM');
  await press(page, texts.common.confirm);
}

/**
 * Returns the promise of the click, so the caller has to await it.
 */
export const agree = (page: Page, texts: Texts) =>
  checkbox(page, `${texts.requests.agreeToThe} ${texts.drawer.termsAndConditions}`).click();
