/*
 * Adds, edits, deactivates and activates people in the contact lists through the browser, and
 * checks both what the page shows and which requests reached the platform. A typical test signs
 * in, opens a list, fills the form with describe, and compares the bodies sent with person,
 * widened by the fields of the role at hand. The steps of one test share the page, the signed-in
 * user and the platform's records, so their order matters: later steps work on the person whom an
 * earlier one added. Failures and delays are arranged with platform.order, platform.hold or
 * delaySending before the press that should meet them.
 */
import type { Page } from '@playwright/test';
import { personByPhone } from '../platform/accounts/records';
import { known } from '../platform/known';
import { professionalsFor } from '../platform/services/records';
import {
  arabic,
  arabicMarket,
  bodies,
  button,
  checkbox,
  choose,
  delaySending,
  english,
  enter,
  eventually,
  expect,
  field,
  front,
  inBothLanguages,
  lookFor,
  open,
  orderedMessage,
  people,
  press,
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

/**
 * Serves to add the person, to find the record again with personByPhone and to sign in as that
 * person. It has no country code, which travels apart as SA in the bodies. It must be free when a
 * test begins, or adding would be refused as it is for the tenant's number.
 */
const phone = '511234567';

/** What every body says of the person whom `describe` enters. */
const person = {
  first_name: 'Omar',
  last_name: 'Tahir',
  gender: 'male',
  national_id: '',
  georgian_birthdate: '',
  phone_number: phone,
  phone_country_code: 'SA',
  email: '',
  age: '',
};

/**
 * Has a helper of its own because the professional's test comes back to this field, to check the
 * focus and to replace just the number.
 */
const phoneField = (page: Page, texts: Texts) => field(page, texts.UserDetailsForm.phoneNumber);

/**
 * Fills in no more than names, gender and number, and leaves the saving to the caller. The fields
 * it skips are the ones that person expects as empty strings, so another field filled in here must
 * be changed there too.
 */
async function describe(page: Page, texts: Texts, number = phone) {
  await write(field(page, texts.UserDetailsForm.first_name), 'Omar');
  await write(field(page, texts.UserDetailsForm.last_name), 'Tahir');
  await radio(page, texts.common.male).click();
  await write(phoneField(page, texts), number);
}

/**
 * The kind is a key of the translated role names, not a label, so the same call works in both
 * languages.
 */
async function openList(page: Page, texts: Texts, kind: 'Owners' | 'Managers' | 'PROFESSIONALS') {
  await open(page, 'contactsTab');
  await press(page, texts.contacts.roles[kind]);
}

/**
 * A name given as a string matches part of the accessible name, so a row is found by the person's
 * name although it shows more, such as the unit of an owner.
 */
const row = (page: Page, name: string) => front(page).getByRole('button', { name });

// The callback declares its test once for each language. Labels come from texts, and words that
// are no part of those come from say, with the Arabic first and the English second.
inBothLanguages(({ texts, say }) => {
  const { common, contacts, ViewTenant } = texts;

  test('a professional is added in three steps, deactivated and activated', async ({ page, platform }) => {
    const { company } = platform;
    // A locator is looked up again at each use, so this one can be made before the sign-in and
    // still finds the box after the form was left and entered again.
    const plumbing = checkbox(page, say('السباكة', 'Plumbing'));
    const trade = { category_id: 1, subcategory_id: known.subCategories.plumbing };
    await signIn(page, people.serviceManager);
    await openList(page, texts, 'PROFESSIONALS');
    await press(page, common.add);

    await test.step('a number that is taken is refused at its field', async () => {
      const taken = say('رقم الجوال مسجل مسبقًا', 'This phone number is already registered');
      // The tenant already has an account with this number, so the platform refuses it. The
      // refused request still counts as the first POST in the checks below.
      await describe(page, texts, people.tenant);
      await press(page, common.next);
      await told(page, taken);
      await expect(text(page, taken)).toBeVisible();
      await expect(phoneField(page, texts)).toBeFocused();
    });

    await test.step('a double press adds one person', async () => {
      // The refusal has left the form filled in, so the number alone is replaced.
      await write(phoneField(page, texts), phone);
      // While the first request is held, the second click falls into the time in which the form is
      // still saving. Without this the answer could come between the clicks, and the test would
      // prove nothing.
      const held = platform.hold('POST /rf/professionals');
      await button(page, common.next).dblclick();
      await held.release();
      await told(page, texts.userCreated);
      // The slice drops the request refused for the tenant's number. The rest must be exactly one
      // body, so a second request from the double press would fail here.
      expect(bodies(platform, 'POST /rf/professionals').slice(1)).toEqual([
        { ...person, name: '', invite: false, available_for: [] },
      ]);
    });
    // The page doesn't show the id, so it is taken from the platform's records. Were nobody found,
    // the paths below would contain "undefined" and their checks would fail.
    const id = personByPhone(company, phone)?.id;

    await test.step('the saved categories outlast the way back', async () => {
      // Nothing is ticked yet. This press sends the empty list that comes first among the category
      // bodies below, and the page stays on the categories.
      await press(page, common.next);
      await told(page, texts.CreateProfessional.AssignCategoriesForm.subtitle);
      await expect(text(page, say('طلب إلى المدير', 'Manager Request'))).toBeHidden();
      await plumbing.click();
      await press(page, common.next);
      await told(page, texts.categoryAssigned);

      // The page can hold more than one back button, and the last is the one in use. The first
      // click returns from the properties to the categories, the second from there to the personal
      // details.
      const back = button(page, common.back).last();
      await back.click();
      await expect(plumbing).toBeChecked();
      await back.click();
      // The details are saved a second time, now for somebody who exists, so the message is that
      // of an update.
      await press(page, common.next);
      await told(page, texts.userUpdated);
      await press(page, common.next);
      await told(page, texts.categoryAssigned);
      // Two are the refused number and the one person added. A third would mean that going back
      // and saving had added the professional again.
      expect(bodies(platform, 'POST /rf/professionals')).toHaveLength(2);
      // One body for each press of Next on the categories: with nothing ticked, with plumbing
      // ticked, and after the way back with the tick still in place.
      expect(bodies(platform, `POST /rf/professionals/attach/category/${id}`)).toEqual([
        { categories: [] },
        { categories: [trade] },
        { categories: [trade] },
      ]);
    });

    await test.step('with properties he is offered for such requests', async () => {
      // Saving without any property must be refused with a message before the choice of all is
      // tried.
      await press(page, common.save);
      await told(page, texts.assignToPropertiesErrMsg);
      await checkbox(page, texts.newProfile.facilities.selectAll).click();
      await press(page, common.save);
      await told(page, common.success);
      // Just the last body is compared, so it makes no difference whether the refused save sent
      // one as well.
      expect(bodies(platform, `POST /rf/professionals/attach/property/${id}`).at(-1)).toEqual({
        available_for: ['all_community'],
      });
      // Asks the platform's own matching whether the saved trade and properties take effect: a
      // plumbing request for this unit must find the new professional among those offered.
      const home = company.units.require(known.units.home);
      const offered = professionalsFor(company, { category: 1, subCategory: trade.subcategory_id }, home);
      expect(offered.map(({ id }) => id)).toContain(id);
    });

    await test.step('his account is turned off, and on again', async () => {
      await row(page, 'Omar Tahir').click();
      await expect(button(page, texts.viewProperties)).toBeVisible();
      await expect(text(page, texts.ViewProfessional.ratingAndReviews)).toBeHidden();
      await press(page, ViewTenant.deactivateAccount);
      await press(page, common.yes);
      await told(page, say('تم تعطيل الحساب', 'The account has been deactivated'));
      // The deactivation leads back to the list of active accounts, and the row must be gone from
      // it.
      await expect(tab(page, contacts.activeAcctounts)).toBeVisible();
      await expect(row(page, 'Omar Tahir')).toBeHidden();

      await tab(page, contacts.deactiveAcctounts).click();
      // The list of deactivated accounts offers no adding.
      await expect(button(page, common.add)).toBeHidden();
      await row(page, 'Omar Tahir').click();
      await press(page, ViewTenant.activateAccount);
      await press(page, common.yes);
      await told(page, say('تم تنشيط الحساب', 'The account has been activated'));
      await tab(page, contacts.activeAcctounts).click();
      await expect(row(page, 'Omar Tahir')).toBeVisible();
    });
  });
});

test('an owner is added, edited and deactivated, and signs in only while active', async ({
  page,
  platform,
}) => {
  const { common, UserDetailsForm, ViewTenant } = arabic;
  // The number stands here in Western digits, while the form below is given ١٠٩٩٨٨٧٧٦٦. Both are
  // 1099887766, so the comparison also proves that the digits are converted before they are sent.
  const body = { ...person, role: 'Owners', national_id: '1099887766' };
  await signIn(page, people.leasingManager);
  await openList(page, arabic, 'Owners');

  await test.step('a search that finds nobody says so', async () => {
    await write(field(page, arabic.search), 'Tahir');
    await expect(text(page, arabicMarket.noResultFound)).toBeVisible();
    await press(page, common.add);
    // One request for the searched word: opening the form over the list must not ask for it again.
    expect(platform.requests('GET /rf/owners?query=Tahir&active=1&not_has_family_member=1')).toHaveLength(1);
    // The form is still empty, so it must complain about the missing number by itself. The count
    // of bodies at the end of the step shows that this press sent nothing.
    await press(page, common.save);
    await expect(text(page, arabic.signUp.errorMobile)).toBeVisible();

    await describe(page, arabic);
    const id = field(page, UserDetailsForm.nationalId);
    // A national number that belongs to the tenant is refused by the platform. This is the request
    // that the slice below leaves out.
    await write(id, String(platform.company.people.require(known.people.tenant).national_id));
    await press(page, common.save);
    await expect(text(page, 'رقم الهوية مسجل مسبقًا')).toBeVisible();
    await write(id, '١٠٩٩٨٨٧٧٦٦');
    await checkbox(page, UserDetailsForm.sendInvite).click();
    await press(page, common.save);
    await told(page, arabic.userCreated);
    // The search for the family name was still set when the form opened. It must be cleared after
    // the adding, so that the list shows more than the old result.
    await expect(field(page, arabic.search)).toHaveValue('');
    await expect(row(page, 'Omar Tahir')).toBeVisible();
    expect(bodies(platform, 'POST /rf/owners').slice(1)).toEqual([{ ...body, invite: true }]);
  });

  await test.step('an edit starts from the national number, and shows on the profile', async () => {
    await row(page, 'Omar Tahir').click();
    await press(page, common.edit);
    await choose(page, arabic.tenantDetails.Nationality, 'BH البحرين');
    // Holds the reading of the profile that follows the save, to look at the page while it still
    // has the old data.
    const reading = platform.hold('GET /rf/owners/*');
    await press(page, common.save);
    await told(page, arabic.userUpdated);
    // Apart from the nationality the body equals the one sent at the adding, with the number again
    // without its country code. The invitation is off, although it was ticked when the owner was
    // added.
    await sent(platform, 'PUT /rf/owners/*', { ...body, nationality: 'BH', invite: false });
    await expect(button(page, ViewTenant.deactivateAccount)).toBeVisible();
    // Another edit would begin with the old nationality, and bring it back.
    await expect(button(page, common.edit)).toBeHidden();
    await reading.release();
    await expect(text(page, 'البحرين')).toBeVisible();
  });

  await test.step('what is saved after the form was left shows too', async () => {
    // Keeps the save from leaving the browser until send is called. The form can thus be left
    // first, and the profile is already in front when the change is made.
    const send = await delaySending(page, '**/rf/owners/*');
    await press(page, common.edit);
    await write(field(page, UserDetailsForm.ownerEmail), 'omar@mail.example');
    await press(page, common.save);
    await press(page, common.back);
    await expect(button(page, common.edit)).toBeVisible();
    send();
    await expect(text(page, 'omar@mail.example')).toBeVisible();
  });

  await test.step('a failed deactivation is told, and the second try holds', async () => {
    // Fails once and then answers as usual, so the second try below reaches the records.
    platform.order('POST /rf/owners/change-status/*', { status: 409, times: 1 });
    await press(page, ViewTenant.deactivateAccount);
    await press(page, common.yes);
    await told(page, orderedMessage);
    await write(field(page, arabic.search), 'Tahir');
    // The owner still counts as active after the failure. The search stays in place, so after the
    // second try the same list must find nobody.
    await expect(text(page, 'إجمالي الملاك: 1')).toBeVisible();
    await row(page, 'Omar Tahir').click();
    await press(page, ViewTenant.deactivateAccount);
    await press(page, common.yes);
    await expect(text(page, arabicMarket.noResultFound)).toBeVisible();
    // The sign-in of the deactivated owner must be turned down. Afterwards the leasing manager has
    // to sign in anew for the next step.
    await expect(signIn(page, phone)).rejects.toThrow("can't sign in");
  });

  await test.step('an activation whose answer is lost is not offered a second time', async () => {
    await signIn(page, people.leasingManager);
    await open(page, 'ViewOwner', { item: { id: Number(personByPhone(platform.company, phone)?.id) } });
    await press(page, ViewTenant.activateAccount);
    // An answer that plainly refuses leaves the question open, which is why Yes can be pressed
    // again below without another press of the activation.
    platform.order('POST /rf/owners/change-status/*', { status: 409, times: 1 });
    await press(page, common.yes);
    await told(page, orderedMessage);
    // The second try is carried out but its answer is lost, so the page can't know whether the
    // account is active. Holding it gives time to order the next failure.
    const answer = platform.hold('POST /rf/owners/change-status/*');
    platform.order('POST /rf/owners/change-status/*', { lost: 'answer', times: 1 });
    await press(page, common.yes);
    await answer.arrived;
    // Must be ordered after the request has arrived and before its release, so that it strikes the
    // reading of the profile that follows the lost answer.
    platform.order('GET /rf/owners/*', { status: 400, times: 1 });
    await answer.release();
    await told(page, common.noConnection);
    await expect(button(page, common.yes)).toBeHidden();
    // While the state is unknown, neither the question nor its button may work, since a second
    // change could be wrong.
    await expect(button(page, ViewTenant.activateAccount)).toBeDisabled();
    // Reads the profile again, this time with success. That deactivation is offered next shows
    // that the activation had taken effect.
    await press(page, arabic.notEnabledButtonTitle);

    await press(page, ViewTenant.deactivateAccount);
    // Here the question closes while the request is still held, and the refusal comes as a
    // message. The account therefore stays active for the sign-in that follows.
    const held = platform.hold('POST /rf/owners/change-status/*');
    platform.order('POST /rf/owners/change-status/*', { status: 409, times: 1 });
    await press(page, common.yes);
    await expect(button(page, common.yes)).toBeHidden();
    await held.release();
    await told(page, orderedMessage);

    // Removes the manager's stored sign-in, so that the owner can enter on the same page. Reaching
    // the terms proves that the account is active again.
    await page.evaluate(() => localStorage.removeItem('user'));
    await enter(page, phone);
    await expect(text(page, arabic.drawer.termsAndConditions).first()).toBeVisible();
  });
});

for (const kind of ['tenants', 'owners'] as const) {
  test(`an answer about one of the ${kind} ends only the question that asked for it`, async ({
    page,
    platform,
  }) => {
    const { common, ViewTenant, ViewProfessional } = arabic;
    const isTenant = kind === 'tenants';
    const id = known.people[isTenant ? 'tenant' : 'owner'];
    const person = platform.company.people.require(id);
    // Set straight in the platform's record before the profile is opened, so that it offers the
    // activation.
    person.isActive = false;
    await signIn(page, people.admin);
    // The two profiles take their id in different shapes: the tenant's directly, the owner's
    // inside item.
    await (isTenant ? open(page, 'ViewTenant', { id }) : open(page, 'ViewOwner', { item: { id } }));
    // Holds the answer, not the change: the profile read again below already offers the
    // deactivation.
    const activation = platform.hold(`POST /rf/${kind}/change-status/*`);
    await press(page, ViewTenant.activateAccount);
    await press(page, common.yes);
    await activation.arrived;
    await press(page, common.cancel);

    // The profile is read anew on the return to it.
    await open(page, 'DirectoryList');
    await press(page, common.back);
    await press(page, ViewTenant.deactivateAccount);
    // The late answer belongs to the cancelled question. It comes while the newer one is open, and
    // must not close it.
    await activation.release();
    await settled(page);
    await expect(text(page, ViewProfessional.AreUSureDeactivateUser)).toBeVisible();
    await press(page, common.yes);
    // The change follows the press with a delay, so the record is asked repeatedly until it has
    // changed.
    await eventually(() => person.isActive).toBe(false);
  });
}

test('a deactivation that is still under way is not undone by the next', async ({ page, platform }) => {
  const { common, ViewTenant } = arabic;
  const item = { id: known.people.manager };
  // Opens the profile afresh each time and waits until its button is gone, so the second run
  // doesn't begin on the page of the first.
  const deactivate = async () => {
    await open(page, 'ViewManager', { item });
    await press(page, ViewTenant.deactivateAccount);
    await press(page, common.yes);
    await expect(button(page, ViewTenant.deactivateAccount)).toBeHidden();
  };
  await signIn(page, people.admin);
  // Both runs happen before any request has left the browser, so the second one starts while the
  // first is still pending.
  const send = await delaySending(page, '**/change-status/*');
  await deactivate();
  await deactivate();
  send();
  await told(page, common.alreadyDone);
  // One request for two confirmed questions. Activation and deactivation share the route
  // change-status, so a second request is not harmless repetition.
  expect(platform.requests('POST /rf/admins/change-status/*')).toHaveLength(1);
});

test("a unit's new owner is described in the same form, and joins the contacts", async ({
  page,
  platform,
}) => {
  // Assigning an owner to a unit sends no birth date, so the shared description is used without
  // it.
  const { georgian_birthdate: _, ...described } = person;
  await signIn(page, people.admin);
  await open(page, 'OwnerOnboarding', { unitId: known.units.vacant });
  await describe(page, arabic);
  await checkbox(page, arabic.UserDetailsForm.sendInvite).click();
  await press(page, arabic.common.save);
  await told(page, arabic.ownerCreatedSuccessfully);
  // This route differs from that of the owners list: the country is an object with an id, and the
  // invitation is called invite_owner.
  expect(bodies(platform, 'POST /properties/*/assign-owner')).toEqual([
    { ...described, nationality: '', phone_country_code: { id: 'SA' }, invite_owner: true, iam_owner: false },
  ]);
  await openList(page, arabic, 'Owners');
  // The row names the unit, which shows that the owner was both added and tied to it.
  await expect(row(page, 'Omar Tahir')).toContainText('شقة 103');
});

test.describe(() => {
  // Holds for the whole group, whose tests read their labels from english to match.
  test.use({ language: 'en' });
  const { common, contacts, newProfile, ViewTenant } = english;

  test('a manager gets a role and properties, and an edit keeps those of later pages', async ({
    page,
    platform,
  }) => {
    // Shared by the check, the creation and the edit of the manager. Each expected body adds its
    // role and overrides what differs, such as the name at the edit.
    const details = { ...person, name: '', invite: false, unit: '', available_for: [] };
    await signIn(page, people.admin);
    await openList(page, english, 'Managers');

    await test.step('a service manager needs a type of service', async () => {
      await press(page, common.add);
      await describe(page, english);
      // Keeps the roles away while the second step is already shown, which is when a role taken
      // for granted could slip through.
      const roles = platform.hold('GET /rf/admins/manager-roles');
      await press(page, common.next);
      await expect(text(page, '2/2')).toBeVisible();
      await expect(button(page, common.next), 'nobody is made an administrator unasked').toBeDisabled();
      await roles.release();
      // The first step has its entries checked before a role is chosen, hence the empty role.
      await sent(platform, 'POST /rf/admins/check-validate', { ...details, role: '' });
      await radio(page, 'Service Manager').click();
      await expect(button(page, common.next)).toBeDisabled();
      // Ticks all types, after which one is unticked. The types 1, 2 and 4 remain in the body.
      await checkbox(page, newProfile.facilities.selectAll).click();
      await checkbox(page, 'Visitor Access').click();
      await press(page, common.next);
      await told(page, english.userCreated);
      await sent(platform, 'POST /rf/admins', { ...details, role: 'serviceManagers', types: [1, 2, 4] });
      // The steps were two before a role was chosen. With this role the properties are added as a
      // third.
      await expect(text(page, '3/3')).toBeVisible();
      await press(page, common.back);
    });

    const manager = platform.company.people.require(Number(personByPhone(platform.company, phone)?.id));
    const attach = `POST /rf/admins/attach/property/${manager.id}`;

    await test.step('Save waits until every page has said what is assigned', async () => {
      // Gives the manager one community and two buildings directly in the record, so the edit
      // begins with properties that the form didn't set.
      manager.scope = { communities: [known.community], buildings: [known.building, 150] };
      await row(page, 'Omar Tahir').click();
      await press(page, common.edit);
      await press(page, common.next);
      await expect(checkbox(page, 'Home Services')).toBeChecked();
      await radio(page, 'Marketing Manager').click();
      // One page of the buildings fails once. The form can't know then what is assigned there, and
      // saving would risk dropping it, so Save must stay disabled.
      platform.order('GET /rf/buildings?page=30', { status: 400, times: 1 });
      await press(page, common.next);
      await sent(platform, `PUT /rf/admins/${manager.id}`, {
        ...details,
        name: 'Omar Tahir',
        role: 'marketingManagers',
      });
      await expect(button(page, english.notEnabledButtonTitle)).toBeVisible();
      await expect(button(page, common.save)).toBeDisabled();
    });

    await test.step('a search keeps "all", and what is unticked meanwhile stays so', async () => {
      // All is chosen while a page is still missing. The searches that follow in both tabs must
      // not turn this into a choice of the found rows.
      await checkbox(page, newProfile.facilities.selectAll).click();
      await tab(page, english.buildings).click();
      await write(field(page, english.search), 'Al Nakheel 1');
      await tab(page, english.communities).click();
      await write(field(page, english.search), 'Al Yasmin');
      // Under "all" a single row shows as ticked but can't be changed by itself.
      await expect(checkbox(page, 'Al Yasmin Oasis')).toBeChecked();
      await expect(checkbox(page, 'Al Yasmin Oasis')).toBeDisabled();
      await write(field(page, english.search), '');
      await checkbox(page, newProfile.facilities.removeAll).click();
      // Fetches the failed page only after the communities were unticked. What it brings must not
      // tick them again.
      await press(page, english.notEnabledButtonTitle);
      await press(page, common.save);
      // The community is gone and both buildings have stayed, so removing all in one tab leaves
      // the other alone.
      await sent(platform, attach, {
        available_for: [150, known.building].map(id => ({ id, type: 'building' })),
      });
      await press(page, english.viewProperties);
      await expect(text(page, english.noAssignCommunityMsg)).toBeVisible();
      await tab(page, english.propertyDetails1.buildings).click();
      // Anchored at both ends, so that a longer name such as Al Nakheel 10 doesn't count as found.
      await expect(text(page, /^Al Nakheel 1$/)).toBeVisible();
      await press(page, common.back);
    });

    await test.step('an administrator has no properties', async () => {
      await press(page, common.edit);
      await press(page, common.next);
      await radio(page, 'Admin').click();
      // For this role Next ends the edit at the profile, with no step for properties.
      await press(page, common.next);
      await expect(text(page, /^Admin$/)).toBeVisible();
      await expect(button(page, ViewTenant.deactivateAccount)).toBeVisible();
      await expect(button(page, english.viewProperties)).toBeHidden();
    });

    await test.step('the profile closes before a deactivation is answered', async () => {
      // The answer is held until the list is in front. It must still be told there, and the row
      // must disappear.
      const held = platform.hold('POST /rf/admins/change-status/*');
      await press(page, ViewTenant.deactivateAccount);
      await press(page, common.yes);
      await expect(tab(page, contacts.activeAcctounts)).toBeVisible();
      await held.release();
      await told(page, 'The account has been deactivated');
      await expect(row(page, 'Omar Tahir')).toBeHidden();
    });
  });

  test('rights decide what is offered', async ({ page, platform }) => {
    // Waits for a text of the loaded page and for its requests to end before it looks for buttons.
    // An absent button counts as hidden, so on a page still loading these checks would pass
    // without proof.
    const offersNoChange = async (shown: string) => {
      await expect(text(page, shown).first()).toBeVisible();
      await settled(page);
      for (const name of [
        common.add,
        common.edit,
        ViewTenant.deactivateAccount,
        ViewTenant.activateAccount,
      ]) {
        await expect(button(page, name)).toBeHidden();
      }
    };

    await test.step('who may only look at owners', async () => {
      await signIn(page, people.accountingManager);
      await open(page, 'contactsTab');
      await expect(button(page, contacts.roles.Tenants)).toBeVisible();
      await expect(button(page, contacts.roles.Managers)).toBeHidden();
      await press(page, contacts.roles.Owners);
      await offersNoChange('Total Owners');
      await lookFor(page, english.search, '500000012');
      await row(page, 'منصور العبدالكريم').click();
      await offersNoChange('mansour@mail.example');
      // Five of his seven.
      await expect(text(page, english.propertyDetails.unitNumber)).toHaveCount(5);
      await row(page, newProfile.myFamily.familyMembersOwnerSubtitle).click();
      await expect(text(page, 'Wife')).toBeVisible();
    });

    await test.step('a manager manages managers, but no administrator', async () => {
      await signIn(page, people.manager);
      for (const [id, email] of [
        [known.people.admin, 'abdullah@'],
        [known.people.accountAdmin, 'noura@'],
      ] as const) {
        await open(page, 'ViewManager', { item: { id } });
        await offersNoChange(email);
      }
      // The counterpart to the two profiles above: the same user does get the edit button here, so
      // its absence there comes from whose profile it is.
      await open(page, 'ViewManager', { item: { id: known.people.serviceManager } });
      await expect(button(page, common.edit)).toBeVisible();
    });

    await test.step('a list that has failed counts nobody', async () => {
      // Has no limit of times, so a repeated request fails as well. The page must offer another
      // try and show no total, which would read as an empty list.
      platform.order('GET /rf/professionals', { status: 400 });
      await open(page, 'ContactsList', { type: 'serviceProfessionals' });
      await expect(button(page, english.notEnabledButtonTitle)).toBeVisible();
      await expect(text(page, 'Total')).toBeHidden();
    });
  });
});
