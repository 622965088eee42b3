/*
 * Plays the life of a lease through the screens: finding, subletting, terminating, moving out,
 * deleting, its contract files and the start of a move-in. One journey runs in both languages, the
 * rest in English. They press and read on the page, then compare the requests that the platform
 * received, or its company data, with what was entered. The steps of a journey share one page and
 * one platform, so each begins with the screen and the data that the step before it left, and
 * their order matters. Changes to records and orders or holds on answers come before the press
 * that depends on them.
 */
import type { Page } from '@playwright/test';
import { as } from '../platform/asking';
import { today } from '../platform/common/days';
import { known } from '../platform/known';
import {
  attach,
  bodies,
  button,
  card,
  checkbox,
  english,
  eventually,
  expect,
  field,
  fromOutside,
  front,
  inBothLanguages,
  lastQuery,
  ledTo,
  link,
  open,
  paper,
  people,
  picture,
  press,
  queries,
  radio,
  sent,
  settled,
  signIn,
  type Texts,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

const { active, endingSoon, expired, ofCompany } = known.leases;
const TERMINATE = 'POST /rf/leases/change-status/terminate';
const LIST = 'GET /rf/leases';

/**
 * No title is asked for, so the screen in front must hold a single text field: a click or a check
 * of the value fails when two match.
 */
const search = (page: Page) => front(page).getByRole('textbox');

/**
 * Adds a row of deductions and fills it. The button that adds goes by one of two names, and `or`
 * takes the one that is there. The rows repeat the same two titles, so `last` picks the fields of
 * the newest row; without it a second row would make the locator ambiguous.
 */
async function deduct(page: Page, texts: Texts, amount: string, description: string) {
  await button(page, texts.common.add).or(button(page, texts.startRequest.addMore)).click();
  await write(field(page, texts.common.amount).last(), amount);
  await write(field(page, texts.description).last(), description);
}

inBothLanguages(({ texts, market, say }) => {
  const { common, leasing } = texts;

  test('staff find a lease, sublet it and terminate it', async ({ page, platform }) => {
    await signIn(page, people.leasingManager);

    await test.step('the list finds it', async () => {
      await text(page, leasing.leasing).first().click();
      // The Arabic run types the number in Arabic-Indic digits, ١٠٠٠٠١ for 100001, and must find
      // the same lease. The count of one then waits until the list has narrowed, because a press
      // fails while several buttons have that name.
      await write(search(page), say('VR-١٠٠٠٠١', 'VR-100001'));
      await expect(button(page, texts.viewDetails)).toHaveCount(1);
      await press(page, texts.viewDetails);
      await expect(text(page, `${texts.sar} 3,500.00`)).toBeVisible();
    });

    await test.step('it leads to its unit', async () => {
      await press(page, texts.viewDetails);
      await expect(text(page, say('مباعة و مؤجرة', 'Sold & Leased'))).toBeVisible();
      await press(page, common.back);
    });

    await test.step('a sublease is added, changed and removed', async () => {
      await text(page, leasing.addSubleaseSubtitle).click();
      await expect(text(page, texts.noDataAvailable)).toBeVisible();
      await press(page, common.add);
      await press(page, common.continue);
      const person = texts.UserDetailsForm;
      await write(field(page, person.first_name), 'Sami');
      await write(field(page, person.last_name), 'Nasser');
      await write(field(page, person.phoneNumber), '512000222');
      await press(page, common.save);
      await expect(text(page, 'Sami Nasser')).toBeVisible();

      await press(page, common.edit);
      await write(field(page, leasing.sublease.additionalNote), 'One room');
      await press(page, common.save);
      await expect(text(page, 'One room')).toBeVisible();
      // This is read once, without polling, because the new note is already on the screen. An
      // array given to toMatchObject must have the same length, so exactly one change was sent;
      // fields that are not named here may hold anything.
      expect(bodies(platform, 'PUT /rf/sub-leases/*')).toMatchObject([
        { lease_id: active, first_name: 'Sami', phone_number: '512000222', note: 'One room' },
      ]);

      await press(page, common.delete);
      await press(page, common.yes);
      await told(page, leasing.sublease.deleteSuccess);
      await expect(text(page, texts.noDataAvailable)).toBeVisible();
      await press(page, common.back);
    });

    await test.step('the first step shows what is open, and wants a day', async () => {
      await press(page, leasing.terminateLease);
      await expect(text(page, `${known.requests.new}`)).toBeVisible();
      const requestID = known.requests.toManager;
      await press(card(page, `${requestID}`), texts.viewDetails);
      await ledTo(page, 'ManagerRequestDetails', { requestID });
      await press(page, common.back);
      // Going on without a day is refused with a banner. Confirming the calendar untouched then
      // takes the day it opens on, which the body sent at the end shows to be today.
      await press(page, common.next);
      await told(page, texts.pleaseSelectTerminateLeaseDate);
      await press(page, texts.selectTerminateDate);
      await press(page, common.confirm);
      await press(page, common.next);
    });

    // The deposit is 3500. An amount of 0 is refused, and ١٥٠٫٥٠ is read as 150.5. Another 3349.51
    // would make 3500.01, one hundredth too much, so the step does not let go. With 200 in its
    // place the deductions come to 350.5, and 3500 - 350.5 leaves the 3149.5 shown next.
    await test.step('the deductions must be valid, and stay within the deposit', async () => {
      await deduct(page, texts, '0', 'Paint');
      await press(page, common.next);
      await expect(text(page, texts.zeroIsNotAllowed)).toBeVisible();
      await write(field(page, common.amount), '١٥٠٫٥٠');
      await expect(text(page, texts.zeroIsNotAllowed)).toBeHidden();
      await deduct(page, texts, '3349.51', 'باب المطبخ');
      await press(page, common.next);
      await told(page, texts.TotalDeductionsErr);
      await write(field(page, common.amount).last(), '200');
      await press(page, common.next);
      await expect(text(page, `3149.5 ${texts.sar}`)).toBeVisible();
    });

    await test.step('it is sent once, however often that is pressed', async () => {
      // The hold must stand before the press. Otherwise the answer could arrive before the
      // disabled button has been looked at.
      const answer = platform.hold(TERMINATE);
      await press(page, texts.terminateLease);
      // Both clicks are made in one call inside the page, which leaves no round trip to the test
      // between them. That is the quickest double press there can be, and it must still lead to
      // one request.
      await button(page, common.yes).evaluate((yes: HTMLElement) => [yes.click(), yes.click()]);
      await expect(button(page, texts.terminateLease)).toBeDisabled();
      await answer.release();
      await told(page, texts.leaseTerminatedSuccessfully);
      await expect(text(page, leasing.terminatedDate)).toBeVisible();
      await expect(button(page, leasing.terminateLease)).toBeHidden();
      // One expected body means one request, as a list of two would never match. The amounts
      // travel as numbers, the one typed in Arabic-Indic digits as 150.5.
      await sent(platform, TERMINATE, {
        rf_lease_id: active,
        end_at: today(),
        deductions: [
          { deduction_amount: 150.5, deduction_description: 'Paint' },
          { deduction_amount: 200, deduction_description: 'باب المطبخ' },
        ],
      });
    });

    await test.step('it stands in the archive, and its unit has no tenant', async () => {
      await press(page, common.back);
      // The search from the first step still narrows the list to this lease, so the list is empty
      // once the lease no longer counts as current.
      await expect(text(page, market.noResultFound)).toBeVisible();
      await tab(page, leasing.archive).click();
      await expect(card(page, 'VR-100001')).toContainText(leasing.terminated);

      // The unit has an owner, so without a tenant it counts as sold.
      await open(page, 'PropertiesUnitDetails', { unitID: known.units.home });
      // The locator alone would also accept 'Sold & Leased', since it looks for a part of the
      // text. toHaveText with a string compares the whole text, and so rules out that the unit
      // still counts as leased.
      await expect(text(page, say('مباعة', 'Sold')).first()).toHaveText(say('مباعة', 'Sold'));
      await tab(page, common.additionalInfo).click();
      await expect(text(page, texts.noTenantAvailable)).toBeVisible();
    });
  });
});

test.describe('in English', () => {
  test.use({ language: 'en' });
  const { common, leasing } = english;

  // Confirms the calendar untouched, which takes the day it opens on, and goes to the next step.
  // `prompt` is the exact name that the date button has while no day is chosen. The journeys
  // compare the day sent with `today()`.
  async function chooseToday(page: Page, prompt: string) {
    await press(page, prompt);
    await press(page, common.confirm);
    await press(page, common.next);
  }

  test('the list is sorted and narrowed, tab by tab', async ({ page, platform }) => {
    // The part that the queries have in common. A parameter that occurs once is compared as a
    // string and a repeated one as an array in its order: 'status[]' is '30' for one status, and
    // ['30', '31'] for two. toEqual also refuses a parameter too many, which is how these steps
    // show that a filter or a search is gone.
    const first = { is_paginate: '1', page: '1', sortBy: 'created_at', sortDirection: 'desc' };
    const current = { ...first, 'status[]': ['30', '31'] };
    const openSheet = () => press(page, common.sortAndFilter);
    await signIn(page, people.leasingManager);
    await open(page, 'LeasesList');
    await lastQuery(platform, LIST).toEqual(current);

    await test.step('choices wait for Apply', async () => {
      await openSheet();
      await radio(page, english.leaseNumberA2Z).click();
      await checkbox(page, leasing['30_less']).click();
      // That nothing was sent can be said only when no request is under way any more. Without this
      // wait the next line could pass just before a late request went out.
      await settled(page);
      expect(queries(platform, LIST).at(-1)).toEqual(current);
      await press(page, common.apply);
      // The expected first row shows that the sorted answer has arrived, so the query can be read
      // without polling. The choice of remaining days takes the place of the statuses: 'status[]'
      // is absent from what is expected.
      await expect(text(page, /^VR-/).first()).toHaveText('VR-100003');
      expect(queries(platform, LIST).at(-1)).toEqual({
        ...first,
        sortBy: 'contract_number',
        sortDirection: 'asc',
        'days_remaining[]': '1',
      });
    });

    await test.step('another tab forgets them, and the search', async () => {
      await write(search(page), 'VR-100003');
      await expect(button(page, english.viewDetails)).toHaveCount(1);
      await tab(page, leasing.archive).click();
      // Neither 'search' nor 'days_remaining[]' is in this query, and the sorting is the archive's
      // own. Back on the first tab the list asks exactly as it did in the beginning.
      await lastQuery(platform, LIST).toEqual({
        ...first,
        sortBy: 'updated_at',
        'status[]': ['33', '32'],
      });
      await tab(page, leasing.allLeases).click();
      await lastQuery(platform, LIST).toEqual(current);
      await expect(search(page)).toHaveValue('');
    });

    await test.step('Clear brings the current leases back', async () => {
      await openSheet();
      await checkbox(page, leasing.new).click();
      await press(page, common.apply);
      await lastQuery(platform, LIST).toEqual({ ...first, 'status[]': '30' });
      await openSheet();
      // Clearing loads the list at once, with no press on Apply.
      await press(page, common.clearFilter);
      await lastQuery(platform, LIST).toEqual(current);
    });
  });

  test('an expired lease is moved out, and one that has ended meanwhile is refused', async ({
    page,
    platform,
  }) => {
    const { company } = platform;
    const overstayed = company.leases.require(expired);
    // Object.assign gives back the platform's own record, changed in place, so `unit.name` can
    // serve the search further down. These changes come before the sign-in so that the screens
    // load them from the start. The unit loses its owner because one with an owner would count as
    // sold, not vacant, when the tenant has left.
    const unit = Object.assign(company.units.require(known.units.overstayed), {
      name: 'Annex 9',
      owner: undefined,
    });
    overstayed.deposit = 0;
    company.people.remove(company.people.require(overstayed.tenant));
    company.leases.require(active).deposit = 30;
    await signIn(page, people.admin);

    await test.step('without a deposit or a tenant', async () => {
      await open(page, 'LeaseDetails', { id: expired });
      await press(page, leasing.moveOutTenant);
      await chooseToday(page, english.selectMoveOutDate);
      await expect(text(page, 'SAR 0')).toBeVisible();
      await press(page, common.next);
      await press(page, english.walkThrough.moveOutTenant);
      await press(page, common.yes);
      await told(page, english.userIsMovedOutSuccessfully);
      // Nothing was deducted, so the body has no 'deductions' at all; toEqual would refuse even an
      // empty list.
      await sent(platform, 'POST /rf/leases/change-status/move-out', {
        rf_lease_id: expired,
        end_at: today(),
      });
      await expect(button(page, leasing.deleteLease)).toBeVisible();
      await expect(button(page, leasing.moveOutTenant)).toBeHidden();

      await press(page, common.back);
      await tab(page, english.propertiesTab).click();
      await tab(page, english.units).click();
      await write(search(page), unit.name);
      await expect(card(page, unit.name)).toContainText('Vacant');
    });

    await test.step('the refusal is told, and the entries stay', async () => {
      await open(page, 'LeaseDetails', { id: active });
      await expect(button(page, leasing.terminateLease)).toBeVisible();
      // What is owed changes while the lease is on the screen.
      Object.assign(company.transactions.require(known.transactions.partlyPaid), {
        lease: active,
        due_on: today(),
      });
      await press(page, leasing.terminateLease);
      await chooseToday(page, english.selectTerminateDate);
      // As floating-point numbers, 0.1 + 0.2 make 0.30000000000000004. The total must still read
      // 0.3, and the anchored pattern further down leaves no room for the long tail.
      await deduct(page, english, '0.1', 'Key');
      await deduct(page, english, '0.2', 'Bulb');
      await press(page, common.next);
      await expect(text(page, /^750 SAR$/)).toBeVisible();
      // Somebody else ends the lease directly on the platform while this screen still offers to do
      // it, so the press that follows is refused. The entries must survive that: one step back,
      // the last description is still 'Bulb'.
      await as(platform, known.people.manager)(TERMINATE, { rf_lease_id: active, end_at: today() });
      await press(page, english.terminateLease);
      await press(page, common.yes);
      await told(page, 'This lease has already been ended');
      await expect(text(page, /^0.3 SAR$/)).toBeVisible();
      await press(page, common.back);
      await expect(field(page, english.description).last()).toHaveValue('Bulb');
    });
  });

  test("a unit leads to its lease and its tenant's representative, and the lease is deleted", async ({
    page,
    platform,
  }) => {
    await signIn(page, people.admin);
    await tab(page, english.accountingTab).click();
    await open(page, 'PropertiesUnitDetails', { unitID: known.units.office });
    await tab(page, common.additionalInfo).click();
    await press(page, leasing.legalRepresentative);
    await expect(
      text(page, `${platform.company.leases.require(ofCompany).authorization_number}`),
    ).toBeVisible();
    await press(page, common.back);

    await test.step('a failed load offers another try', async () => {
      // Just one answer fails, so the second try gets the real lease. The order has to be given
      // before the lease is opened.
      platform.order('GET /rf/leases/*', { status: 400, times: 1 });
      await press(page, `${english.properties.view} ${english.unitDetails.LeaseDetails}`);
      await press(page, english.notEnabledButtonTitle);
      await expect(text(page, leasing.oldLeaseWarning)).toBeVisible();
    });

    await test.step('its rent rises from the second year on, and it has a PDF', async () => {
      await text(page, leasing.leaseEscalations).click();
      // The first entry is Year 2, so the first year is not listed among the rises. A period ends
      // on the day before the next one starts: from 1 June 2025 it runs to 31 May 2026.
      await expect(text(page, /^Year \d/).first()).toHaveText('Year 2');
      await expect(text(page, '2025/06/01 - 2026/05/31')).toBeVisible();
      await press(page, common.back);

      await text(page, leasing.viewAsPDFSubtitle).click();
      // The address in the frame is fetched directly, so the check does not depend on how the
      // browser draws a PDF. The first five characters mark a PDF file and tell it from an error
      // page.
      const pdf = await page.request.get(`${await page.locator('iframe').getAttribute('src')}`);
      expect((await pdf.text()).slice(0, 5)).toBe('%PDF-');
      await press(page, english.dashboard.ownerFlow.close);
    });

    await test.step("a company's sublease is edited as a company, and ten are the most", async () => {
      const { subleases } = platform.company;
      // Eight copies of sublease 2, with the ids 3 to 10, join the first two and make ten. They
      // are added before the screen is opened, where editing still works but the button to add is
      // gone.
      for (let id = 3; id <= 10; id += 1) subleases.add({ ...subleases.require(2), id });
      await text(page, leasing.addSubleaseSubtitle).click();
      await press(card(page, 'First Bean Roastery'), common.edit);
      await press(page, common.save);
      await told(page, leasing.sublease.updateSuccess);
      expect(bodies(platform, 'PUT /rf/sub-leases/1')).toMatchObject([
        { name_ar: 'محمصة البن الأول', registration_no: '1010773402', documents: [expect.any(Number)] },
      ]);
      await expect(text(page, 'First Bean Roastery')).toBeVisible();
      await expect(button(page, common.add)).toBeHidden();
      await press(page, common.back);
    });

    await test.step('it takes its subleases and transactions with it, and frees the unit', async () => {
      // Counted before the deletion, so that a larger number afterwards proves a new load of the
      // transactions. That load may come a little later and is polled. The company's data is read
      // at once, because the unit shown without a tenant tells that the deletion is done.
      const listed = queries(platform, 'GET /transactions').length;
      await press(page, leasing.deleteLease);
      await press(page, common.yes);
      await press(page, common.ok);
      await expect(text(page, english.noTenantAvailable)).toBeVisible();
      const { subleases, transactions, leases } = platform.company;
      expect(leases.get(ofCompany)).toBeUndefined();
      expect([...subleases.all(), ...transactions.all()].filter(({ lease }) => lease === ofCompany)).toEqual(
        [],
      );
      await eventually(() => queries(platform, 'GET /transactions').length).toBeGreaterThan(listed);
    });
  });

  test('an administrator uploads, opens and deletes a contract file', async ({ page, platform, context }) => {
    await signIn(page, people.admin);
    await open(page, 'PropertiesUnitDetails', { unitID: known.units.newHome });
    await press(page, english.leaseDetails.RentalContract);
    await press(page, english.addContract);
    await press(page, common.save);
    // `told` looks for these words inside a banner, so blanks around the text are cut off lest
    // they prevent the match.
    await told(page, english.errorChooseFile.trim());

    await attach(page, [common.uploadFile, common.chooseFile], { ...paper, name: 'عقد 1.pdf' });
    await press(page, common.save);
    await told(page, english.documentUploaded.trim());
    await expect(link(page, 'عقد 1.pdf')).toBeVisible();
    expect(bodies(platform, 'POST /images')).toMatchObject([
      { name: 'Contract', tag: 'pdf_contract', model_type: 'lease', model_id: `${known.leases.new}` },
    ]);

    await test.step('a replacement asks first', async () => {
      await press(page, common.edit);
      await attach(page, [common.uploadFile, common.chooseFile], picture);
      await press(page, common.save);
      await expect(text(page, english.replacingDocumentMsg)).toBeVisible();
      // The question is on the screen and the first upload is still the only one, so the
      // replacement waits for the confirmation.
      expect(bodies(platform, 'POST /images')).toHaveLength(1);
      await press(page, common.confirm);
    });

    // The file opens in a page of its own. Waiting for it begins together with the click, since an
    // event that came before the waiting would be missed.
    const [opened] = await Promise.all([context.waitForEvent('page'), link(page, picture.name).click()]);
    await expect(opened).toHaveURL(/front\.png$/);
    await opened.close();

    await press(page, `${common.delete} ${picture.name}`);
    await told(page, english.rentalContractDeleted);
    await expect(link(page, picture.name)).toBeHidden();
    await press(page, common.back);
    await expect(tab(page, common.additionalInfo)).toBeVisible();

    await test.step('the tenant only reads them', async () => {
      await signIn(page, people.tenant);
      await open(page, 'RentalContracts', { data: { id: known.units.home, lease: { id: active } } });
      // The link is awaited first. A screen that is still loading has no buttons either, and their
      // absence would prove nothing.
      await expect(link(page, 'VR-100001.pdf')).toBeVisible();
      for (const name of [common.edit, `${common.delete} VR-100001.pdf`])
        await expect(button(page, name)).toBeHidden();
    });
  });

  test('a lease that ends soon is moved out from its contract', async ({ page, platform }) => {
    const unitId = known.units.ownersFlat;
    // Opens the unit, reads its status and goes back, so that the next step finds the screens as
    // they were. The patterns given are anchored because 'Sold' is also a part of 'Sold & Leased'.
    const expectUnit = async (status: RegExp) => {
      await open(page, 'PropertiesUnitDetails', { unitID: unitId });
      await expect(text(page, status)).toBeVisible();
      await press(page, common.back);
    };
    const completeToday = async () => {
      await press(page, english.editForm.date);
      await press(page, common.confirm);
      await press(page, common.complete);
    };
    await signIn(page, people.leasingManager);
    await expectUnit(/^Sold & Leased$/);
    // This list is opened first so that it lies under the contract. The move-out leads back to it,
    // and one more step back leaves no back button.
    await open(page, 'ExpiringLease');
    await open(page, 'ContractDetails', { leaseID: endingSoon });
    await press(page, english.ContractDetails.renewContract);
    await press(page, english.CustomAlerts.comingSoonButtonTitle);
    await press(page, english.ContractDetails.moveout);
    await press(page, common.complete);
    await told(page, english.tenant.errorMoveOut);
    await completeToday();
    // The address takes the id of the unit, not that of the lease whose contract was open.
    await sent(platform, `POST /properties/${unitId}/unassign-tenant`, { moved_out_at: today() });
    await expect(text(page, english.ExpiringLeases.expiredLeases)).toBeVisible();
    await press(page, common.back);
    await expect(button(page, common.back)).toBeHidden();
    await expectUnit(/^Sold$/);

    await test.step('without that list underneath it is shown all the same, below a message', async () => {
      await open(page, 'LeasesList');
      await open(page, 'ContractDetails', { leaseID: active });
      await press(page, english.ContractDetails.moveout);
      const answer = platform.hold('POST /properties/*/unassign-tenant');
      await completeToday();
      // The request must have reached the platform before the push message opens another lease
      // over the contract. The answer then comes while that lease is in front. It must not be
      // pushed aside, and going back from it shows the expired leases instead of the old contract.
      await answer.arrived;
      await fromOutside(page, 'push-opened', { data: { notify_type: 'lease', id: `${ofCompany}` } });
      await expect(text(page, 'VR-100004')).toBeVisible();
      await answer.release();
      await told(page, common.success);
      await press(page, common.back);
      await expect(text(page, english.ExpiringLeases.expiredLeases)).toBeVisible();
      await press(page, common.back);
      await expect(button(page, common.back)).toBeHidden();
    });

    await test.step('when the answer is lost, the contract says what has become of it', async () => {
      // The move-out takes effect on the platform, but its answer is lost on the way. The
      // application can report only that there is no connection, so the contract has to show the
      // outcome when it comes to the front again.
      platform.order('POST /properties/*', { lost: 'answer' });
      await open(page, 'ContractDetails', { leaseID: known.leases.new });
      await press(page, english.ContractDetails.moveout);
      await completeToday();
      await told(page, common.noConnection);
      await press(page, common.back);
      await expect(text(page, english.LeaseDetailsCard.expired)).toBeVisible();
    });

    await test.step('who may not move anybody out is not offered to', async () => {
      await signIn(page, people.accountingManager);
      await open(page, 'ContractDetails', { leaseID: ofCompany });
      await expect(text(page, 'Office 101')).toBeVisible();
      await expect(button(page, english.ContractDetails.moveout)).toBeHidden();
    });
  });

  test('a move-in begins with a vacant unit, and given transactions are searched', async ({
    page,
    platform,
  }) => {
    platform.company.units.require(known.units.vacant).name = 'Annex 3';
    await signIn(page, people.leasingManager);
    await expect(text(page, leasing.leasing).first()).toBeVisible();
    // An event that nobody listens for is lost, so the link is sent only after the first screen
    // has been seen.
    await fromOutside(page, 'link', 'kivo://MoveIn');
    await press(page, common.next);
    await told(page, english.dashboard.movein.step1_error);
    await write(search(page), 'Annex');
    await search(page).press('Enter');
    await radio(page, 'Annex 3').click();
    // Only the search and the status are compared, so paging and sorting are left free. The unit
    // has already been found and chosen, so its query needs no polling.
    expect(queries(platform, 'GET /rf/units').at(-1)).toMatchObject({
      search: 'Annex',
      'status[]': '26',
    });
    await press(page, common.next);
    await press(page, english.CustomAlerts.comingSoonButtonTitle);

    await open(page, 'AllTransactionsStaticDataScreen', {
      staticDataArr: [
        { id: 1, amount: 1500, type: { id: 1, name: 'paid' } },
        { id: 2, amount: 2150, type: { id: 3, name: 'overdue' } },
        { id: 3, amount: 90, type: { id: 2, name: 'outstanding' } },
      ],
    });
    // The search ignores case and covers both type and amount. 'OUT' finds just 'outstanding',
    // while '150' is a part of 1500 and of 2150 but not of 90, which makes two.
    await write(search(page), 'OUT');
    await expect(text(page, 'Total: 1')).toBeVisible();
    await write(search(page), '150');
    await expect(text(page, 'Total: 2')).toBeVisible();
    await press(page, english.properties.filter);
    // The filter works on top of the search: of 1500 and 2150 only the second is overdue. Clearing
    // it gives two again and not three, because '150' still stands in the search.
    await radio(page, common.overdue).click();
    await press(page, common.apply);
    await expect(text(page, 'Total: 1')).toBeVisible();
    await expect(text(page, 'SAR 2150')).toBeVisible();
    await press(page, english.properties.filter);
    await press(page, common.clearFilter);
    await expect(text(page, 'Total: 2')).toBeVisible();
  });
});
