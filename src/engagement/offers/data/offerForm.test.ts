/*
 * Checks how a new offer turns into the parts of a request, which objections it meets, and how
 * redemptions are summed. The cases for offers start from one complete offer and override only the
 * values under test.
 */
import { i18n, languageReady } from '@/localization/i18n';
import { emptyOffer, type NewOffer, newOfferBody, objectionToOffer } from './offerForm';
import { totalRedemptionsOf } from './offers';

// The expected objections are translated texts, so the language has to be loaded first.
beforeAll(() => languageReady);

/**
 * Without a zone the time is read as local, then stored in UTC. The body must show the local hour
 * again, whatever zone the tests run in.
 */
const at = (time: string) => new Date(`2025-03-01T${time}`).toISOString();

const offer = (values: Partial<NewOffer>): NewOffer => ({
  ...emptyOffer(),
  startDateToShow: at('09:05:40'),
  endDateToShow: at('21:00:00'),
  role: 'all',
  ...values,
});

/**
 * 7 stands before 3 to show that ids keep their order and aren't sorted.
 */
const selected = [{ id: 7 }, { id: 3 }];

// `slice(6)` below skips the four texts and two pictures, leaving dates and audience.
test.each<[Partial<NewOffer>, object]>([
  [{ role: 'all', selected }, { role: null }],
  [{ role: 'Admins' }, { role: 'Admins' }],
  [
    { role: 'Owners', kind: 'BUILDING', selected },
    { role: 'Owners', model_type: 'building', 'model_ids[0]': 7, 'model_ids[1]': 3 },
  ],
])("a new offer has the phone's own time, and places for residents alone: %j", (values, audience) => {
  expect(Object.fromEntries(newOfferBody(offer(values)).slice(6))).toEqual({
    date_from: '2025-03-01 09:05:00',
    date_to: '2025-03-01 21:00:00',
    ...audience,
  });
});

test.each([
  [{ endDateToShow: at('09:00:00') }, 'tenant.errorStarEndCompare'],
  // Seconds are not sent.
  [{ endDateToShow: at('09:05:50') }, 'tenant.errorStarEndCompare'],
  [{ role: 'Owners' }, 'offers.pleaseSelect.COMMUNITY'],
  [{ role: 'Tenants', kind: 'BUILDING' }, 'offers.pleaseSelect.BUILDING'],
  [{ role: 'Tenants', selected }, undefined],
  [{ role: 'serviceProfessionals' }, undefined],
] as const)('%j meets the objection %s', (values, key) => {
  expect(objectionToOffer(offer(values))).toBe(key && i18n.t(key));
});

test('redemptions are summed whether they come as numbers, as texts or not at all', () => {
  expect(totalRedemptionsOf([{ id: 1, requests_count: 4 }, { id: 2, requests_count: '3' }, { id: 3 }])).toBe(
    7,
  );
});
