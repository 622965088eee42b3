import type { Page } from '@playwright/test';
import { known } from '../platform/known';
import {
  arabic,
  attach,
  banners,
  button,
  checkbox,
  choose,
  enter,
  enterHere,
  expect,
  field,
  fromOutside,
  front,
  ledTo,
  open,
  paper,
  people,
  picker,
  press,
  radio,
  settled,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

const { common, accounting } = arabic;

test('a question about a lease waits with it while a message shows another', async ({ page, platform }) => {
  const { active, ofCompany } = known.leases;
  await signIn(page, people.leasingManager);
  await open(page, 'LeaseDetails', { id: active });
  await press(page, arabic.leasing.deleteLease);
  await expect(button(page, common.yes)).toBeVisible();

  await fromOutside(page, 'push-opened', { data: { notify_type: 'lease', id: `${ofCompany}` } });
  await expect(text(page, 'VR-100004')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();

  await press(page, common.back);
  await press(page, common.yes);
  await expect(text(page, arabic.leasing.deleteSuccessSubtitle)).toBeVisible();
  expect(platform.requests('DELETE *').map(({ path }) => path)).toEqual([`/rf/leases/${active}`]);
});

test('what is half filled in outlasts the messages that are read meanwhile', async ({ page }) => {
  const visitor = { notify_type: 'VISITOR_ACCESS_REQUEST', id: `${known.visitorRequests.waiting}` };
  const announcement = { notify_type: 'ANNOUNCEMENT', id: '1' };
  const readVisitor = async () => {
    await fromOutside(page, 'push-opened', { data: visitor });
    await expect(text(page, arabic.requestDetails.visitorDetails)).toBeVisible();
    await press(page, common.back);
  };

  await test.step('a form above the tabs, though the message has a tab of its own', async () => {
    await signIn(page, people.admin);
    await open(page, 'AddNewContact');
    const name = field(page, arabic.dashboard.ownerFlow.entityName);
    await write(name, 'مغسلة الواحة');
    await readVisitor();
    await expect(name).toHaveValue('مغسلة الواحة');
    await fromOutside(page, 'push-opened', { data: announcement });
    await ledTo(page, 'EventDetails');
    await press(page, common.back);
    await expect(name).toHaveValue('مغسلة الواحة');
  });

  await test.step('the reason in a sheet', async () => {
    await open(page, 'ManagerRequestDetails', { requestID: known.requests.toManager });
    await press(page, common.cancel);
    await press(page, arabic.requests.cancelRequestPlaceholder);
    await press(page, arabic.requests.other);
    const reason = field(page, arabic.booking.typeYourReason);
    await write(reason, 'تم الحل هاتفيًا');
    await readVisitor();
    await expect(reason).toHaveValue('تم الحل هاتفيًا');
  });

  await test.step('the answers of a survey, under a banner', async () => {
    await signIn(page, people.tenant);
    await open(page, 'SurveyFormDetails', { formID: known.surveys.forTenants });
    await radio(page, 'راضٍ').click();
    await checkbox(page, 'المسبح').click();
    await fromOutside(page, 'push', { notification: { title: 'إعلان' }, data: announcement });
    await page.getByRole('button', { name: 'إعلان', exact: true }).click();
    await ledTo(page, 'EventDetails');
    await press(page, common.back);
    await expect(radio(page, 'راضٍ')).toBeChecked();
    await expect(checkbox(page, 'المسبح')).toBeChecked();
  });
});

test('a removal is sent once, however often it is asked for before its answer', async ({
  page,
  platform,
}) => {
  const { ownerFlow } = arabic.dashboard;
  await signIn(page, people.admin);

  await test.step('a fee, whose question holds up none about another', async () => {
    await open(page, 'Settings/LasingSettingsList');
    const bin = front(page).getByRole('button', { name: new RegExp(`^${arabic.delete}`) });
    const fee = (await bin.first().getAttribute('aria-label')) ?? '';
    const removal = platform.hold('DELETE /rf/additional-fees/*');
    await press(page, fee);
    await press(page, common.yes);
    await removal.arrived;
    await press(page, common.cancel);
    await bin.nth(1).click();
    await expect(button(page, common.yes)).toBeEnabled();
    await press(page, common.cancel);
    await press(page, fee);
    await expect(button(page, common.yes)).toBeDisabled();

    const list = platform.hold('GET /rf/additional-fees');
    await removal.release();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(button(page, fee)).toBeHidden();
    await list.release();
  });

  await test.step('the owner of a unit, also after a look at its other tab', async () => {
    const unassign = 'POST /properties/*/unassign-owner';
    await open(page, 'PropertiesUnitDetails', { unitID: known.units.home });
    await tab(page, common.additionalInfo).click();
    const removal = platform.hold(unassign);
    await press(page, common.remove);
    await press(page, ownerFlow.removeOwner);
    await removal.arrived;
    await press(page, common.cancel);
    await tab(page, common.generalInfo).click();
    await tab(page, common.additionalInfo).click();
    await press(page, common.remove);
    await expect(button(page, ownerFlow.removeOwner)).toBeDisabled();
    await removal.release();
    await expect(button(page, arabic.assign)).toBeVisible();
  });
});

test('the question whether to remove an owner is not passed on to the next one', async ({
  page,
  platform,
}) => {
  const unit = platform.company.units.require(known.units.ownersVilla);
  const { removeOwner } = arabic.dashboard.ownerFlow;
  await page.clock.install();
  await signIn(page, people.admin);
  await open(page, 'PropertiesUnitDetails', { unitID: unit.id });
  await tab(page, common.additionalInfo).click();

  /** A colleague has changed it meanwhile, which shows when the user comes back to the application. */
  async function findOwner(owner?: number) {
    unit.owner = owner;
    await page.clock.fastForward(61_000);
    await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
    await expect(page.getByRole('dialog')).toBeHidden();
  }

  await press(page, common.remove);
  await expect(button(page, removeOwner)).toBeVisible();
  await findOwner(known.people.landlord);
  await press(page, common.remove);
  await expect(button(page, removeOwner)).toBeVisible();
  await findOwner();
  await findOwner(known.people.landlord);
  await expect(button(page, common.remove)).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a request that was rated on another phone asks for no more stars', async ({ page, platform }) => {
  const { unrated } = known.requests;
  await signIn(page, people.tenant);
  await open(page, 'RequestDetails', { requestID: unrated });
  await expect(text(page, arabic.requests.rateExp)).toBeVisible();
  const { professional, tenant } = known.people;
  const rating = { request: unrated, professional, by: tenant, rate: 5, tags: [], created_at: Date.now() };
  platform.company.ratings.add(rating);
  await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('a handover waits for the home while a message shows an offer', async ({ page }) => {
  const message = { data: { notify_type: 'OFFER', id: `${known.offers.withCode}` } };
  await page.addInitScript(opened => Object.assign(window, { kivo: { 'push-opened': opened } }), message);
  await signIn(page, known.buyersPhone);
  await ledTo(page, 'OfferDetails');
  await settled(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await press(page, common.back);
  await expect(button(page, arabic.dashboard.ownerHandover.agree)).toBeVisible();
});

async function enterNext(page: Page, phone: string) {
  await enterHere(page, phone);
  await expect(page.getByRole('tablist')).toBeVisible();
}

test('the late answer to a sign-out ends no newer sign-in', async ({ page, platform }) => {
  await signIn(page, people.manager);
  await open(page, 'NewProfile');
  const goodbye = platform.hold('POST /tenancy/api/logout');
  await press(page, arabic.newProfile.logout);
  await goodbye.arrived;
  // Back from another application, this one reads anew, and hears that the sign-in has ended.
  await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
  await told(page, common.sessionExpired);
  await enterNext(page, people.owner);
  await goodbye.release();
  await settled(page);
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a code for another number calls off the sign-in before it', async ({ page, platform }) => {
  const code = field(page, arabic.verifyPhone.title);
  const answer = platform.hold('POST /tenancy/login');
  await enter(page, people.tenant);
  await answer.arrived;
  await press(page, common.back);
  await write(page.getByRole('textbox'), people.owner);
  await press(page, arabic.signIn.signIn);
  await expect(code).toBeEmpty();
  await answer.release();
  await settled(page);
  await write(code, '1234');
  await expect(page.getByRole('tablist')).toBeVisible();
});

for (const [step, request] of [
  ['the payment', 'POST /transactions/*/payments'],
  ['its file', 'POST /images'],
] as const) {
  test(`${step} of somebody whose sign-in has ended is no matter of the next person`, async ({
    page,
    platform,
  }) => {
    await signIn(page, people.accountingManager);
    await open(page, 'TransactionOverview', { transactionId: known.transactions.partlyPaid });
    await press(page, accounting.recordPayment);
    await choose(page, accounting.payments.method, accounting.payments.methods.mada);
    await write(field(page, `${common.amount} (${arabic.dashboard.sar})`), '10');
    await picker(page, accounting.payments.paid_at).click();
    await press(page, common.confirm);
    await attach(page, [arabic.recordTransaction.upload, arabic.attachImage.addFile], paper);
    const held = platform.hold(request);
    await press(page, common.save);
    await held.arrived;

    platform.order('GET /notifications/unread-count', { status: 401, times: 1 });
    await fromOutside(page, 'push', { notification: { title: 'إعلان' } });
    await told(page, common.sessionExpired);
    await told(page, arabic.newProfile.saveCutOff);

    await enterNext(page, people.owner);
    platform.received.length = 0;
    await held.release();
    await settled(page);
    expect(await banners(page)).toEqual([]);
    expect(platform.received.filter(({ method }) => method !== 'GET')).toEqual([]);
  });
}
