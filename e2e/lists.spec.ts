/*
 * Drives the app in a browser through Playwright and checks how lists, pickers, forms and switches
 * behave when reads fail, come late or return odd data. Tests steer the `platform` fixture:
 * `order` fixes the answer to a request, `answerNormally` ends that, and `hold` keeps an answer
 * back until `release`. Such a call has to come before the action that sends the request, or the
 * request slips past it. Results are checked on two sides, by what the screen shows and by which
 * requests and bodies reached the platform. Steps within a test share one page and one platform,
 * so later steps may build on what earlier ones saved.
 */
import type { Page } from '@playwright/test';
import { known } from '../platform/known';
import {
  arabic,
  arabicMarket,
  bodies,
  button,
  choose,
  delaySending,
  english,
  eventually,
  expect,
  field,
  front,
  lastQuery,
  ledTo,
  lookFor,
  open,
  orderedMessage,
  people,
  picker,
  press,
  radio,
  scrollTo,
  sent,
  settled,
  signIn,
  tab,
  takePlace,
  test,
  text,
  told,
  write,
} from './journey';
import { asMember } from './member';

/**
 * The label used for trying again is stored as `notEnabledButtonTitle`; the alias names it for
 * what pressing it does in these tests.
 */
const { common, communityForm, buildingForm, unitForm, notEnabledButtonTitle: tryAgain } = arabic;
const refused = { status: 400 };

/**
 * Leaves the units list up to 2400 pixels down, in six turns of 400. Settling after each turn
 * gives further rows time to load, so the next turn has something to scroll. The tab is found by
 * its English label, so callers must run with the language set to 'en'.
 */
async function scrollUnits(page: Page) {
  await open(page, 'propertiesTab');
  await tab(page, english.units).click();
  await settled(page);
  // Wheel events go to whatever lies under the pointer, so it has to rest over the list before the
  // first turn.
  await page.mouse.move(180, 450);
  for (let turn = 0; turn < 6; turn++) {
    await page.mouse.wheel(0, 400);
    await settled(page);
  }
}

test('a failed list has no total, and a failed page waits for the user', async ({ page, platform }) => {
  await signIn(page, people.admin);
  platform.order('GET /rf/communities', refused);
  await tab(page, arabic.propertiesTab).click();
  await expect(text(page, common.tryAgainError)).toBeVisible();
  // With nothing read there is no number to show, so the whole line of the total must be absent.
  await expect(text(page, `${arabic.noOf}${arabic.communities}`)).toBeHidden();

  // Lifting the first refusal lets page one load on the next try; the new order then fails page
  // two alone.
  platform.answerNormally();
  platform.order('GET /rf/communities?page=2', refused);
  await press(page, tryAgain);
  await expect(text(page, `${arabic.noOf}${arabic.communities}`)).toBeVisible();
  await scrollTo(page, button(page, tryAgain));
  // Scrolls away from the end of the list and back to it. A list that asked again by itself on
  // reaching its end would send page two a second time here, and the count below would be 2
  // instead of 1.
  for (const way of [-2000, 4000]) {
    await page.mouse.wheel(0, way);
    await settled(page);
  }
  expect(platform.requests('GET /rf/communities?page=2')).toHaveLength(1);

  platform.answerNormally();
  await press(page, tryAgain);
  await expect(text(page, common.tryAgainError)).toBeHidden();
  await settled(page);
  // One request that failed and one sent by the user's press make two.
  expect(platform.requests('GET /rf/communities?page=2')).toHaveLength(2);
});

test('a list behind another screen asks for no further pages, and goes on when it is back', async ({
  page,
  platform,
}) => {
  // A function rather than a number, because the count is taken afresh at several moments.
  const asked = () => platform.requests('GET /rf/units').length;
  await signIn(page, people.admin);
  await tab(page, arabic.propertiesTab).click();
  // Held before the tab is pressed, so that page one is still on its way when the form for adding
  // a unit covers the list.
  const firstPage = platform.hold('GET /rf/units');
  await tab(page, arabic.units).click();
  await press(page, common.add);
  await expect(field(page, unitForm.unitName)).toBeVisible();
  await firstPage.release();
  await settled(page);
  // Page one has now arrived under the form. A count of 1 shows that the covered list did not take
  // its arrival as a reason to fetch page two.
  expect(asked()).toBe(1);

  await press(page, common.back);
  await expect(button(page, arabic.viewDetails).first()).toBeVisible();
  await page.mouse.move(200, 400);
  // The wheel turns inside the polled function, so each look scrolls again. That matters because
  // every page that arrives makes the list longer and moves its end away. More than 2 requests
  // means at least two pages beyond the first.
  await eventually(async () => {
    await page.mouse.wheel(0, 20_000);
    return asked();
  }).toBeGreaterThan(2);
});

test.describe('on a small phone', () => {
  // Holds for this group alone. `scrollUnits` relies on the English labels set here, and its
  // pointer position lies within this 375 by 667 screen.
  test.use({ language: 'en', viewport: { width: 375, height: 667 } });

  test('a list that was covered is back with its rows, where it stood', async ({ page }) => {
    await signIn(page, people.admin);

    await test.step('also when it was read again behind the other screen', async () => {
      // A locator is looked up anew at each use, so the same constant finds the row before the
      // visit and again after the return.
      const first = button(page, english.suggestions.viewDetails).first();
      await open(page, 'SuggestionsStack');
      await first.click();
      await expect(text(page, english.suggestions.suggestionDetails.ticketID)).toBeVisible();
      await settled(page);
      await press(page, english.common.back);
      await settled(page);
      // Being visible would not be enough: a row scrolled off the screen still counts as visible.
      // The list was left at its top, so its first row must be within the screen again.
      await expect(first).toBeInViewport();
    });

    await test.step('after a long way down', async () => {
      const unit = button(page, english.viewDetails).nth(3);
      await scrollUnits(page);
      await unit.scrollIntoViewIfNeeded();
      // Measured after scrolling the button into view, since that may itself move the list. The
      // comparison after the return is exact, in position as well as size.
      const place = await unit.boundingBox();
      await unit.click();
      await expect(text(page, english.unitForm.unitFeaturesAmenities)).toBeVisible();
      await press(page, english.common.back);
      await settled(page);
      expect(await unit.boundingBox()).toEqual(place);
    });
  });

  test('a search keeps the keyboard while its list grows shorter', async ({ page, platform }) => {
    const search = front(page).getByPlaceholder(english.search);
    await signIn(page, people.admin);
    await scrollUnits(page);
    await search.click();
    // Types one character per round: '4', '1', '0', '1', giving 4, 41, 410 and 4101. The field is
    // clicked once, before the loop, and keys go to whatever has the focus. If redrawing the
    // shorter list took the focus away, the next character would be lost and the query would not
    // match.
    for (const typed of ['4', '41', '410', '4101']) {
      await page.keyboard.type(typed.slice(-1));
      await lastQuery(platform, 'GET /rf/units').toMatchObject({ search: typed });
      await settled(page);
    }
    await expect(search).toHaveValue('4101');
  });
});

test('a wheel over a sideways list turns the list, or the page', async ({ page }) => {
  await signIn(page, people.tenant);
  await settled(page);
  // Finds the first div that is mirrored sideways, its transform starting with matrix(-1, and
  // whose content is wider than its box. Returns its rounded top edge and its sideways scroll. If
  // there is none the result is 0 and undefined, which cannot equal the pairs expected below.
  const place = () =>
    page.evaluate(() => {
      const [list] = [...document.querySelectorAll('div')].filter(
        view =>
          getComputedStyle(view).transform.startsWith('matrix(-1') && view.scrollWidth > view.clientWidth,
      );
      return [Math.round(list?.getBoundingClientRect().top ?? 0), list?.scrollLeft];
    });
  const [top = 0] = await place();
  // Twenty pixels below the top edge puts the pointer over the list, so the wheel reaches it
  // first.
  await page.mouse.move(200, top + 20);
  await page.mouse.wheel(-100, 0);
  // The list is mirrored, so a wheel of -100 moves it forward to 100. Its top must not change, as
  // the page should stay still.
  await eventually(place).toEqual([top, 100]);
  await page.mouse.wheel(0, 100);
  // An upright wheel over the same list has to pass through to the page: the list rises by 100
  // while its sideways scroll stays at 100.
  await eventually(place).toEqual([top - 100, 100]);
});

test('every list to choose from says that it has failed, and loads at another try', async ({
  page,
  platform,
}) => {
  // Ordered before signing in, so that the read fails whether the app asks for countries at the
  // start or only when the form opens.
  platform.order('GET /countries', refused);
  await signIn(page, people.admin);

  // Expects the caller to have refused the picker's request already. Normal answers are restored
  // before the press, otherwise the retry would fail too. It ends with the picker open, so the
  // caller goes straight on to choose from it.
  const recovers = async (title: string) => {
    await settled(page);
    await picker(page, title).click();
    await expect(text(page, common.tryAgainError)).toBeVisible();
    platform.answerNormally();
    await press(page, tryAgain);
  };

  await test.step('nationalities and owners', async () => {
    await open(page, 'OwnerOnboarding', { unitId: 1 });
    await recovers(arabic.tenantDetails.Nationality);
    await write(field(page, arabic.search), 'السعودية');
    await front(page)
      .getByRole('button', { name: /السعودية/ })
      .click();
    await expect(picker(page, arabic.tenantDetails.Nationality)).toContainText('السعودية');

    platform.order('GET /rf/owners', refused);
    await press(page, common.back);
    await open(page, 'OwnerOnboarding', { unitId: 2 });
    await picker(page, arabic.selectOwner).click();
    await lookFor(page, arabic.contacts.searchPlaceholder, 'سارة');
    await expect(text(page, common.tryAgainError)).toBeVisible();
    platform.answerNormally();
    await press(page, tryAgain);
    await expect(page.getByRole('button', { name: /^سارة/ }).first()).toBeVisible();
    await press(page, arabic.dashboard.ownerFlow.close);
  });

  await test.step('communities; a year that was not filled in is not sent', async () => {
    platform.order('GET /rf/communities', refused);
    await open(page, 'PropertiesAddBuilding');
    await recovers(arabic.newPropertyForm.selectCommuntiy);
    await press(page, 'أبراج المنسك');
    await write(field(page, buildingForm.buildingName), 'برج السلام');
    await press(page, common.save);
    await told(page, buildingForm.createSuccess);
    // The key itself must be absent; a body that carried it with null would fail this check.
    expect(bodies(platform, 'POST /rf/buildings')[0]).not.toHaveProperty('year_build');
  });

  await test.step('buildings', async () => {
    // Refuses only the buildings of community 20, which are asked for once that community is
    // chosen below.
    platform.order('GET /rf/buildings?rf_community_id=20', refused);
    await open(page, 'PropertiesAddUnit');
    await choose(page, unitForm.community, 'أبراج المنسك');
    await recovers(unitForm.building);
    // This is the name saved in the step before, so the two steps must keep their order.
    await expect(button(page, 'برج السلام')).toBeVisible();
    // The list of buildings lies under this form, and must not page on unseen.
    expect(platform.requests('GET /rf/buildings?page=4')).toEqual([]);
  });
});

test('lookups that are null or short leave the forms usable', async ({ page, platform }) => {
  // Answers one request with success and the given data. Orders for different requests stand side
  // by side, as the unit step needs for its lookups and its buildings.
  const answers = (request: string, data: unknown) =>
    platform.order(request, { status: 200, body: { data } });
  await signIn(page, people.admin);

  await test.step('a community', async () => {
    answers('GET /rf/communities/create', { currencies: null, countries: null, amenities: null });
    await open(page, 'PropertiesAddCommunity');
    // Saving the empty form shows that it was drawn and still checks its fields although its
    // lookups were null.
    await press(page, common.save);
    await told(page, communityForm.communityNameRequired);
    await press(page, common.back);
  });

  await test.step("a unit, which need not stand in its community's only building", async () => {
    answers('GET /rf/units/create', {
      categories: [{ id: 2, name: 'سكني', type: 'unit_residential', options: [{ id: 1, name: 'شقة' }] }],
      communities: null,
      specifications: null,
      amenities_residential: null,
    });
    // Exactly one building, the case in which a form might fill it in unasked. Nothing below picks
    // a building, so the body sent must carry null for it.
    answers('GET /rf/buildings?rf_community_id=20', [{ id: 20, name: 'الوحيدة' }]);
    await tab(page, arabic.propertiesTab).click();
    await button(page, arabic.Properties).first().click();
    await tab(page, arabic.units).click();
    await press(page, common.add);
    await write(field(page, unitForm.unitName), 'شقة 1');
    await settled(page);
    await press(page, common.next);
    await page.getByRole('button', { name: unitForm.unitFeaturesAmenities }).click();
    await press(page, common.save);
    await press(page, common.next);
    await press(page, common.save);
    // Community 20 is not chosen in the form either; it comes from the property opened before the
    // units tab. Other fields of the body are left unchecked.
    await sent(
      platform,
      'POST /rf/units',
      expect.objectContaining({ rf_community_id: 20, rf_building_id: null }),
    );
  });
});

test("a birth date's message stands under its field", async ({ page }) => {
  // Months count from zero, so this is noon on 5 March 2026. The clock must be set before the app
  // loads, as the calendar is expected to open with that day already pressed. Confirming it gives
  // today as the birth date, which the form turns down.
  await page.clock.install({ time: new Date(2026, 2, 5, 12) });
  await signIn(page, people.admin);
  await open(page, 'OwnerOnboarding', { unitId: 1 });
  const birthDate = picker(page, arabic.UserDetailsForm.date);
  await birthDate.click();
  await expect(page.getByRole('button', { name: / 5 .* 2026$/, pressed: true })).toBeVisible();
  await press(page, common.confirm);
  await press(page, common.save);
  // Two levels up from the picker is an element that holds both field and message. Looking there,
  // not on the whole page, proves where the message stands.
  await expect(birthDate.locator('../..')).toContainText(arabic.UserDetailsForm.dateOfBirthError);
});

test('long names keep to their place on a small phone, and a description is shown whole', async ({
  page,
  platform,
}) => {
  const { offers, buildings, requests } = platform.company;
  // Thirty-two letters without a space, so the text has no ordinary place to break on a screen 360
  // pixels wide.
  const word = 'Telecommunicationsadministration';
  const lines = Array.from({ length: 9 }, (_, line) => `Line ${line}`).join('\n');
  // The records are changed before signing in, so the first reads already carry the long texts.
  offers.require(known.offers.withCode).provider_name = [word, word];
  buildings.require(known.building).name = [word, word];
  requests.require(known.requests.new).description = [lines, lines];

  await page.setViewportSize({ width: 360, height: 640 });
  await signIn(page, people.admin);
  await open(page, 'OfferDetails', { id: known.offers.withCode });
  const widthOf = async () => (await text(page, word).first().boundingBox())?.width;
  expect(await widthOf(), 'beside its badge').toBeLessThan(250);
  await open(page, 'PropertiesUnitDetails', { unitID: known.units.home });
  // Half of the 360 pixel screen is 180, so a name under 150 stays within its own column. An
  // element that is not found gives undefined, which fails the comparison instead of passing it.
  expect(await widthOf(), 'in one of two columns').toBeLessThan(150);

  await open(page, 'RequestDetails', { requestID: known.requests.new });
  // The difference between the two heights is the part of the text that is cut off. Up to 4 pixels
  // are allowed for rounding; one of the nine lines hidden would exceed that.
  const hidden = await text(page, /^Line 0/).evaluate(shown => shown.scrollHeight - shown.clientHeight);
  expect(hidden).toBeLessThan(4);
});

test('a form begins with what was saved last, wherever that was and whether or not it can be read again', async ({
  page,
  platform,
}) => {
  const { newProfile, UserDetailsForm, leasing, dashboard } = arabic;
  const firstName = field(page, newProfile.edit.firstName);
  const unitID = known.units.vacant;
  // The unit starts without a place, so 'Riyadh' in the form later on can only come from the place
  // saved in between.
  platform.company.units.require(unitID).map = null;

  await test.step("one's own record, among the managers and in the profile", async () => {
    await signIn(page, people.admin);
    await open(page, 'ViewManager', { item: { id: known.people.admin } });
    await press(page, common.edit);
    await write(field(page, UserDetailsForm.first_name), 'نورة');
    await press(page, common.next);
    await press(page, common.next);
    await told(page, arabic.userUpdated);
    await settled(page);
    await open(page, 'NewProfile');
    await press(page, newProfile.editProfile);
    await expect(firstName).toHaveValue('نورة');

    // Refuses only the reading of the record. The form must therefore open with the name just
    // saved, without waiting for a fresh copy.
    platform.order('GET /tenancy/api/me', refused);
    await write(firstName, 'سارة');
    await press(page, newProfile.edit.save);
    await told(page, orderedMessage);
    await press(page, common.back);
    await press(page, newProfile.editProfile);
    await expect(firstName).toHaveValue('سارة');
  });

  await test.step("a unit's place, its price on the marketplace, and its papers", async () => {
    await open(page, 'PropertiesUnitDetails', { unitID });
    await expect(button(page, arabic.listUnit)).toBeEnabled();
    const prevScreenState = { data: { model_id: unitID } };
    await open(page, 'GoogleMap', {
      prevScreenName: 'PropertiesUnitDetails',
      prevScreenState,
      updateUnitLocation: true,
    });
    await takePlace(page, arabic);
    await settled(page);
    await press(page, common.edit);
    await expect(picker(page, arabic.location)).toContainText('Riyadh');
    await press(page, common.back);

    // Held until the end of this step. The disabled button and the count of papers falling from 3
    // to 2 must thus follow from the app's own saves, not from reading the unit again.
    const late = platform.hold('GET /rf/units/*');
    await press(page, arabic.listUnit);
    await press(page, common.save);
    await press(page, arabic.done);
    await expect(button(page, arabic.listUnit)).toBeDisabled();

    const papers = front(page).getByRole('button', { name: new RegExp(`^${dashboard.ownerFlow.document}`) });
    await expect(papers).toContainText('3');
    await papers.click();
    await press(page, common.edit);
    await front(page).getByRole('checkbox').first().click();
    await press(page, arabic.deleteDocument);
    await press(page, common.yes);
    await expect(papers).toContainText('2');
    await late.release();
  });

  await test.step('the papers of a sublease, one of which was removed', async () => {
    await open(page, 'LeaseListSubLease', { data: { lease_id: known.leases.ofCompany } });
    const edit = button(page, common.edit).first();
    await edit.click();
    // The space after the label asks for a button whose name goes on after it, which a plain
    // delete button does not. Clicking also requires exactly one match, so the sublease must have
    // a single such paper.
    const paper = front(page).getByRole('button', { name: new RegExp(`^${common.delete} `) });
    // The form is left while the deletion is still under way. Opened again afterwards, it must not
    // hold on to the removed paper, and saving has to succeed.
    const removal = platform.hold('DELETE /rf/files/*');
    await paper.click();
    await press(page, common.back);
    await removal.release();
    await settled(page);
    await edit.click();
    await press(page, common.save);
    await told(page, leasing.sublease.updateSuccess);
  });

  await test.step("a tenant's papers, one of which was removed only after the profile was read again", async () => {
    const { tenant } = known.people;
    // Keeps the deletion from being sent until `remove` is called. The profile is thus read again
    // while the paper still exists, and the later deletion must still take it off the screen.
    const remove = await delaySending(page, '**/rf/files/*');
    await open(page, 'ViewTenant', { id: tenant, type: 'individual' });
    await press(page, common.edit);
    await front(page)
      .getByRole('button', { name: new RegExp(`^${common.delete} `) })
      .click();
    // Saving is barred while the deletion is outstanding, whereas going back is still possible.
    await expect(button(page, common.save)).toBeDisabled();
    await button(page, common.back).first().click();
    await expect(button(page, common.edit)).toBeEnabled();
    remove();
    await expect(text(page, arabic.contacts.tenant.documents)).toBeHidden();
    await press(page, common.edit);
    await press(page, common.save);
    await told(page, 'تم تحديث بيانات المستأجر بنجاح');
  });

  await test.step("a member's profile, also when an earlier reading comes late", async () => {
    await asMember(page, platform);
    // This reading starts before the save and is released after it. The refusal ordered in between
    // stops later readings from repairing the name, so a late answer that overwrote the saved one
    // would show when the form opens again.
    const late = platform.hold('GET /tenancy/marketplace/profile/me');
    await open(page, 'EditProfile');
    await write(field(page, arabicMarket.firstName), 'نورة');
    platform.order('GET /tenancy/marketplace/profile/me', refused);
    await press(page, newProfile.edit.save);
    await told(page, common.success);
    await late.release();
    await settled(page);
    await open(page, 'EditProfile');
    await expect(field(page, arabicMarket.firstName)).toHaveValue('نورة');
  });
});

test('a row that is edited twice before its list is read again keeps both changes', async ({
  page,
  platform,
}) => {
  const { dashboard, newProfile, contacts, leasing } = arabic;
  const { relationships } = newProfile.myFamily;
  // Returns a function instead of writing at once, because the field exists only after `editTwice`
  // has opened the form.
  const into = (title: string, words: string) => () => write(field(page, title), words);

  /** The second request holds both edits: what the first one sent, with these changes. */
  async function editTwice(
    [list, save]: readonly [string, string],
    edits: (() => Promise<unknown>)[],
    changes: object,
    row = 0,
  ) {
    const pen = front(page).getByRole('button', { name: new RegExp(`^${common.edit}`) });
    await pen.nth(row).waitFor();
    await settled(page);
    // Held only after the first reading has settled, so the rows are there to edit. Any reading
    // that follows a save then waits, and the second edit has to begin from what the first one
    // saved.
    const late = platform.hold(list);
    for (const edit of edits) {
      await pen.nth(row).click();
      await edit();
      const before = platform.requests(save).length;
      await press(page, common.save);
      // Waits until the request has gone out, so that the next edit cannot overtake it and both
      // bodies exist when they are compared.
      await eventually(() => platform.requests(save).length, save).toBe(before + 1);
    }
    // Takes the last two bodies because earlier ones may match the same request: the subleases are
    // edited on two rows in turn, which makes four.
    const [first, second] = bodies<object>(platform, save).slice(-2);
    // For the fees, the first body carries 'Cleaning' and the second must equal it with only the
    // Arabic name changed. A second edit begun from the old row would send the old English name
    // and differ.
    expect(second).toEqual({ ...first, ...changes });
    await late.release();
  }

  await signIn(page, people.leasingManager);
  await open(page, 'Settings/LasingSettingsList');
  await editTwice(
    ['GET /rf/additional-fees', 'PUT /rf/additional-fees/*'],
    [into('Fess Name in English', 'Cleaning'), into('اسم الرسوم باللغة العربية', 'نظافة')],
    { name_ar: 'نظافة' },
  );

  const subleases = ['GET /rf/sub-leases', 'PUT /rf/sub-leases/*'] as const;
  const { additionalNote } = leasing.sublease;
  await open(page, 'LeaseListSubLease', { data: { lease_id: known.leases.ofCompany } });
  const company = [into(contacts.company_name_en, 'Second Bean'), into(additionalNote, 'كشك')];
  await editTwice(subleases, company, { note: 'كشك' });
  const person = [into(arabic.UserDetailsForm.phoneNumber, '512000222'), into(additionalNote, 'غرفة')];
  // Row 1 is the second sublease, whose form is edited by phone number where the first one has a
  // company name.
  await editTwice(subleases, person, { note: 'غرفة' }, 1);

  await signIn(page, people.marketingManager);
  await open(page, 'Settings/OfferSettings');
  await editTwice(
    ['GET /categories', 'PUT /categories/*'],
    [into('Category Name', 'Sport'), into('اسم الفئة', 'رياضة')],
    { name_ar: 'رياضة' },
  );

  await signIn(page, people.tenant);
  await open(page, 'Settings/MyFamilyList');
  // The second edit touches only the last name, yet `relation_key` is listed as well: the choice
  // made in the first edit has to be in the second body.
  await editTwice(
    ['GET /tenancy/api/family_members', 'POST /tenancy/api/family_members/*'],
    [() => radio(page, relationships.father).click(), into(dashboard.ownerOnboarding.lastname, 'الشمري')],
    { last_name: 'الشمري', relation_key: 2 },
  );
  await open(page, 'Settings/MyParking');
  await editTwice(
    ['GET /rf/users/parkings/cars', 'PUT /rf/users/parkings/cars/*'],
    [into(arabic.enterNumbers, '4455'), into(arabic.enterLetters, 'VRA')],
    { plate_char: 'VRA' },
  );
});

test("rows that may be old wait to be edited, and offer another try when they can't be read", async ({
  page,
  platform,
}) => {
  const pen = front(page).getByRole('button', { name: new RegExp(`^(${common.edit}|تعديل)`) });
  const subleases = { data: { lease_id: known.leases.ofCompany } };
  // Each screen is given as a function because it is opened twice, once to load its rows and once
  // while its list is refused.
  for (const [phone, list, show] of [
    [people.tenant, 'GET /rf/users/parkings/cars', () => open(page, 'Settings/MyParking')],
    [people.tenant, 'GET /tenancy/api/family_members', () => open(page, 'Settings/MyFamilyList')],
    [people.admin, 'GET /categories', () => open(page, 'Settings/OfferSettings')],
    [people.admin, 'GET /rf/additional-fees', () => open(page, 'Settings/LasingSettingsList')],
    [people.admin, 'GET /rf/sub-leases', () => open(page, 'LeaseListSubLease', subleases)],
  ] as const) {
    await test.step(list, async () => {
      await signIn(page, phone);
      await show();
      await expect(pen.first()).toBeEnabled();
      await press(page, common.back);
      platform.order(list, refused);
      await show();
      // The rows from the first visit are still shown, but they may be out of date, so editing
      // waits for a reading that succeeds.
      await expect(pen.first()).toBeDisabled();
      await settled(page);
      platform.answerNormally();
      await button(page, tryAgain).first().click();
      await expect(pen.first()).toBeEnabled();
      await expect(text(page, common.tryAgainError)).toBeHidden();
    });
  }
});

test("a switch stays where it was put, though its record can't be read again", async ({ page, platform }) => {
  const { plumbing } = known.subCategories;
  await signIn(page, people.admin);
  // The number is the position of the switch on its screen: the second one for offers, the first
  // for the others.
  for (const [name, place, show] of [
    ['offers', 1, () => open(page, 'Settings/OfferSettings')],
    ['categories', 0, () => open(page, 'Settings/ServiceCategoriesList')],
    ['sub-categories', 0, () => open(page, 'Settings/ServiceSubcategoriesList', { mainCategory: { id: 1 } })],
    ['types', 0, () => open(page, 'Settings/ServiceSubcategoryTypesList', { subcategoryID: plumbing })],
    ['provider', 0, () => open(page, 'Settings/ServiceProviderDetails', { item: { id: known.provider } })],
  ] as const) {
    await test.step(name, async () => {
      await show();
      const control = front(page).getByRole('switch').nth(place);
      await expect(control).toBeEnabled();
      const wasOn = await control.isChecked();
      await settled(page);
      const answer = platform.hold('*/change-status*');
      await control.click();
      // The order matters here. Reads are refused only once the change has reached the platform,
      // and its answer is released after that, so the change succeeds while any reading that
      // follows it fails.
      await answer.arrived;
      platform.order('GET *', refused);
      await answer.release();
      await settled(page);
      // The state is compared with the one read before the click, so the check works whichever way
      // the switch stood at first.
      await expect(control).toBeChecked({ checked: !wasOn });
      // The next round has to load its own screen, which the refusal of all reads would prevent.
      platform.answerNormally();
    });
  }
});

test("what was deleted has left its list, though that can't be read again", async ({ page, platform }) => {
  const { deleteUser } = arabic.dashboard.ownerFlow;
  const { deleteOffer, total } = arabic.offers;
  const cars = 'GET /rf/users/parkings/cars';
  const family = 'GET /tenancy/api/family_members';
  // Whatever follows the row's name is gathered in `way`, the labels to press in turn: two for a
  // car or a family member, three for a directory entry, which is opened for editing first.
  for (const [phone, stack, screen, list, name, ...way] of [
    [people.tenant, 'Settings', 'MyParking', cars, /فورد/, arabic.deleteCar, common.yes],
    [people.tenant, 'Settings', 'MyFamilyList', family, /لطيفة/, deleteUser, common.yes],
    [
      people.admin,
      'dashboardTab',
      'DirectoryList',
      'GET /directories',
      /الغيمة/,
      common.edit,
      deleteUser,
      common.delete,
    ],
  ] as const) {
    await test.step(screen, async () => {
      await signIn(page, phone);
      await open(page, `${stack}/${screen}`);
      const row = front(page).getByRole('button', { name });
      await row.click();
      await settled(page);
      // Refused after the row has been opened and before the deletion, so the row can only vanish
      // because the app drops it itself.
      platform.order(list, refused);
      for (const step of way) await press(page, step);
      // The row is looked for on the front screen, so being hidden proves something only once the
      // list is in front again.
      await ledTo(page, screen);
      await settled(page);
      await expect(row).toBeHidden();
    });
  }

  await test.step('offers, and how many there are', async () => {
    // Goes on as the admin signed in by the last round above.
    await open(page, 'dashboardTab/Offers');
    await expect(text(page, `${total} 15`)).toBeVisible();
    await button(page, arabic.viewDetails).first().click();
    await press(page, deleteOffer);
    platform.order('GET /offers', refused);
    await press(page, common.yes);
    // The refused list cannot supply a new total, so going from 15 to 14 has to come from the
    // deletion itself.
    await expect(text(page, `${total} 14`)).toBeVisible();
  });
});
