import type { Page } from '@playwright/test';
import { addDays } from '../platform/common/days';
import { known } from '../platform/known';
import { chooseMonday, dayButton, monday } from './booking';
import {
  arabic,
  arabicMarket,
  bodies,
  button,
  english,
  englishMarket,
  eventually,
  expect,
  field,
  front,
  ledTo,
  open,
  orderedMessage,
  people,
  pickHour,
  press,
  queries,
  radio,
  scrollTo,
  sent,
  settled,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';
import { asMember } from './member';
import { agree, fillVisitor, idField, pickVisit } from './visiting';

const moduleSwitch = (page: Page) => front(page).getByRole('switch');

async function openSettings(page: Page, who: string, row: string) {
  await signIn(page, who);
  await open(page, 'Settings');
  await press(page, row);
}

test('the rules for visitors hold for residents, and the switch takes their tab', async ({
  page,
  platform,
}) => {
  const texts = arabic;
  const { common } = texts;
  const row = texts.settings.visitorAccessSettings;
  const save = 'POST /rf/visitor-settings';

  await test.step('nothing is saved before the stored rules have come, nor without the choice of an ID', async () => {
    Object.assign(platform.company.visitorSettings, {
      daily_visitor_limit: 'no_limit',
      custom_capacity: '2',
      visitor_id_number_state: undefined,
    });
    platform.order('GET /rf/visitor-settings', { status: 403, times: 1 });
    await openSettings(page, people.serviceManager, row);
    await expect(button(page, common.save)).toBeDisabled();
    await press(page, texts.notEnabledButtonTitle);
    await expect(radio(page, texts.noLimit)).toBeChecked();
    await press(page, common.save);
    await expect(front(page).getByRole('alert')).toHaveText(texts.visitorIdError);
  });

  await test.step('the choices outlast a refused switch and a refused save', async () => {
    await radio(page, texts.custom).click();
    await press(page, '−');
    await radio(page, texts.optional).click();
    await radio(page, common.no).click();

    platform.order('POST /rf/modules/change-status/3', { status: 403, times: 1 });
    await moduleSwitch(page).click();
    await told(page, orderedMessage);
    await expect(moduleSwitch(page)).toBeChecked();

    platform.order(save, { status: 403, times: 1 });
    await press(page, common.save);
    await told(page, orderedMessage);
    await button(page, common.save).dblclick();
    await told(page, 'تم حفظ إعدادات دخول الزوار');
    await ledTo(page, 'ListSettings');
    const body = {
      visitor_access_enabled: true,
      daily_visitor_limit: 'custom',
      custom_capacity: 1,
      visitor_id_number_state: 'optional',
      request_approval: false,
    };
    await sent(platform, save, body, body);
  });

  await test.step("a tenant's first visitor needs neither ID nor approval, and the second is one too many", async () => {
    const register = async (name: string) => {
      await press(page, common.add);
      await expect(idField(page, texts)).not.toHaveAccessibleName(/\*/);
      await fillVisitor(page, texts, [name, 'العتيبي', '', '551112233']);
      await pickVisit(page, texts);
      await agree(page, texts);
      await press(page, common.save);
    };
    await signIn(page, people.tenant);
    await tab(page, texts.VisitorsTab).click();
    await register('سامي');
    await expect(front(page).getByRole('button', { name: 'سامي العتيبي' }).first()).toContainText('جديد');
    await register('هدى');
    await expect(text(page, 'الحد اليومي لعدد زوار الوحدة هو 1')).toBeVisible();
  });

  await test.step('switched off, it has no rules and residents have no tab', async () => {
    await openSettings(page, people.admin, row);
    await moduleSwitch(page).click();
    await expect(front(page).getByRole('radio')).toHaveCount(0);
    await expect(button(page, common.save)).toBeHidden();
    await settled(page);

    await signIn(page, people.tenant);
    await expect(tab(page, texts.requestsTab)).toBeVisible();
    await settled(page);
    await expect(tab(page, texts.VisitorsTab)).toBeHidden();
  });
});

test('the marketplace takes payments and visits as the company says', async ({ page, platform }) => {
  const texts = arabic;
  const { common, bankDetails } = texts;
  const { facilities } = texts.newProfile;
  const saveChanges = button(page, common.saveChanges);
  const iban = field(page, bankDetails.IBAN);
  const account = {
    beneficiary_name: 'شركة فورا',
    bank_name: 'مصرف النخيل',
    account_number: '12345678901234',
    iban: 'SA0380000000608010167519',
  };
  await openSettings(page, people.marketingManager, texts.settings.marketplaceSettings);

  await test.step('an account that could not be read can not be changed, and none at all asks for one', async () => {
    platform.company.bankAccount = { beneficiary_name: '', bank_name: '', account_number: '', iban: '' };
    platform.order('GET /marketplace/admin/settings/banks', { status: 403, times: 1 });
    await press(page, texts.bankDetailsTitle);
    await told(page, orderedMessage);
    await expect(button(page, common.edit)).toBeHidden();
    await expect(iban).not.toBeEditable();
    await press(page, texts.notEnabledButtonTitle);
    await expect(saveChanges).toBeDisabled();
  });

  await test.step('an IBAN is grouped while it is typed, and must be whole', async () => {
    await write(field(page, bankDetails.beneficiearyName), account.beneficiary_name);
    await write(field(page, bankDetails.bankName), account.bank_name);
    await write(field(page, bankDetails.accountNumber), '١٢٣ 45678901234');
    await expect(field(page, bankDetails.accountNumber)).toHaveValue('1234 5678 9012 34');
    await iban.pressSequentially('9٠٣8000000060801016751');
    await expect(iban).toHaveValue('SA03 8000 0000 6080 1016 751');
    await iban.blur();
    await expect(front(page).getByRole('alert')).toHaveText(bankDetails.ibanTooShort);
    await expect(saveChanges).toBeDisabled();

    await write(iban, account.iban.replace('SA0380', 'SA0312'));
    await iban.blur();
    await iban.focus();
    await iban.evaluate((input: HTMLInputElement) => input.setSelectionRange(7, 7));
    await iban.press('Backspace');
    await iban.press('Backspace');
    await iban.pressSequentially('٨٠');
    await iban.blur();
    await expect(iban, 'digits corrected in their place').toHaveValue('SA03 8000 0000 6080 1016 7519');
    await expect(saveChanges).toBeEnabled();
    await saveChanges.click();
    await told(page, 'تم حفظ بيانات الحساب البنكي');
    await sent(platform, 'POST /marketplace/admin/settings/banks/store', account);
    await expect(iban).not.toBeEditable();

    await settled(page);
    // Another administrator changes it before this one comes back to the application.
    Object.assign(platform.company.bankAccount, { bank_name: 'مصرف الواحة' });
    await page.evaluate(() => window.dispatchEvent(new Event('visibilitychange')));
    await expect(field(page, bankDetails.bankName)).toHaveValue('مصرف الواحة');
    await press(page, common.edit);
    await expect(saveChanges).toBeEnabled();
    await press(page, common.back);
  });

  await test.step('visits need their stored settings, a day, and hours in order', async () => {
    platform.company.visitingHours = {
      days: ['Tuesday'],
      is_all_day: 0,
      start_time: '14:00:00',
      end_time: '18:00:00',
    };
    platform.order('GET /marketplace/admin/settings/visits', { status: 403, times: 1 });
    await press(page, texts.visitSettingsTitle);
    await expect(saveChanges).toBeDisabled();
    await press(page, texts.notEnabledButtonTitle);
    await expect(text(page, '06:00 PM')).toBeVisible();

    await press(page, 'الثلاثاء');
    await expect(front(page).getByRole('alert')).toHaveText(facilities.pleaseSelectWorkingDays);
    await expect(saveChanges).toBeDisabled();
    await press(page, 'الأثنين');
    await pickHour(page, texts, facilities.endTime, '01', 'PM');
    await expect(front(page).getByRole('alert')).toHaveText(texts.tenant.errorEndTime);
    await expect(saveChanges).toBeDisabled();
    await pickHour(page, texts, facilities.endTime, '04', 'PM');
    await saveChanges.click();
    await told(page, texts.visitSettingsSuccess);
    await sent(platform, 'POST /marketplace/admin/settings/visits/store', {
      is_all_day: 0,
      days: ['Monday'],
      start_time: '14:00:00',
      end_time: '16:00:00',
    });
  });

  await test.step('a member is offered those hours, and that account', async () => {
    const { forSale } = known.units;
    await page.evaluate(() => localStorage.clear());
    await asMember(page, platform);
    await open(page, 'Explore/PropertyDetailsScreen', { id: forSale });
    await press(page, arabicMarket.scheduleAVisit);
    await chooseMonday(page);
    await expect(dayButton(page, addDays(monday, 1))).toBeDisabled();
    await press(page, texts.newAnnouncement.select);
    await expect(front(page).getByRole('radio')).toHaveText(['14:00', '15:00', '16:00']);
    await press(page, common.save);
    await press(page, common.confirm);
    await told(page, arabicMarket.visitScheduled);

    await open(page, 'PayScreen', { unitID: forSale, deposit: 2000 });
    await expect(text(page, account.iban)).toBeVisible();
  });
});

test.describe('en', () => {
  test.use({ language: 'en' });
  const texts = english;
  const { common } = texts;

  test('fee categories are added, renamed and deleted', async ({ page, platform }) => {
    const path = '/rf/additional-fees';
    const arabicName = field(page, 'اسم الرسوم باللغة العربية');
    const englishName = field(page, 'Fess Name in English');
    await openSettings(page, people.leasingManager, texts.leasingSettings);

    await test.step('the list has pages, and a search', async () => {
      await scrollTo(page, text(page, 'Contract Filing'));
      await write(field(page, texts.search), 'cool');
      await expect(front(page).getByRole('button', { name: common.edit })).toHaveCount(1);
      const asked = { is_paginate: '1', active: '1' };
      const [first, second, ...searches] = queries(platform, `GET ${path}`);
      expect([first, second]).toEqual(['1', '2'].map(page => ({ ...asked, page })));
      expect(searches.at(-1)).toEqual({ ...asked, page: '1', search: 'cool' });
    });

    await test.step('a refused name stays in its sheet', async () => {
      await press(page, `${common.edit} District Cooling`);
      await expect(arabicName).toHaveValue('التبريد المركزي');
      await write(englishName, 'Water');
      await press(page, common.save);
      await told(page, 'There is a fee category of this name already');
      await write(englishName, 'Cooling');
      await press(page, common.save);
      await told(page, texts.feeUpdatedSuccessfully);
      expect(bodies(platform, `PUT ${path}/8`).at(-1)).toEqual({
        name_en: 'Cooling',
        name_ar: 'التبريد المركزي',
      });
    });

    await test.step('a late answer ends neither the next question nor the next sheet', async () => {
      const close = button(page, texts.dashboard.ownerFlow.close).last();
      await write(field(page, texts.search), '');
      const renaming = platform.hold(`PUT ${path}/*`);
      await press(page, `${common.edit} Cooling`);
      await write(englishName, 'Chilling');
      await press(page, common.save);
      await renaming.arrived;
      await close.click();
      await press(page, `${common.edit} Club Membership`);
      await write(englishName, 'Membership');
      const reading = platform.hold(`GET ${path}`);
      await renaming.release();
      await told(page, texts.feeUpdatedSuccessfully);
      await press(page, common.save);
      await told(page, texts.feeUpdatedSuccessfully);
      await expect(englishName).toBeHidden();
      await press(page, `${common.edit} Chilling`);
      await expect(englishName).toHaveValue('Chilling');
      await close.click();
      await reading.release();

      const deletion = platform.hold(`DELETE ${path}/*`);
      await press(page, `${texts.delete} Membership`);
      await press(page, common.yes);
      await deletion.arrived;
      await press(page, common.cancel);
      await press(page, `${texts.delete} Chilling`);
      await deletion.release();
      await told(page, texts.feeDeletedSuccessfully);
      await settled(page);
      await press(page, common.cancel);
      await write(field(page, texts.search), 'chil');
    });

    await test.step('the question stays until the category is gone', async () => {
      platform.order(`DELETE ${path}/8`, { status: 403, times: 1 });
      await press(page, `${texts.delete} Chilling`);
      await press(page, common.yes);
      await told(page, orderedMessage);
      await press(page, common.yes);
      await told(page, texts.feeDeletedSuccessfully);
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();
    });

    await test.step('a new one begins empty, and ends the search', async () => {
      await press(page, common.add);
      await press(page, common.save);
      await expect(text(page, texts.arabicNameIsRequired)).toBeVisible();
      await write(arabicName, ' برادة ٢ ');
      await write(englishName, ' Cooler 2 ');
      await button(page, common.save).dblclick();
      await told(page, texts.feeAddedSuccessfully);
      await expect(button(page, `${common.edit} Cooler 2`)).toBeVisible();
      await sent(platform, `POST ${path}`, { name_en: 'Cooler 2', name_ar: 'برادة 2' });
      await expect(text(page, 'Signage')).toBeVisible();
      await press(page, common.add);
      await expect(englishName).toHaveValue('');
    });
  });

  test("the directory's entries follow its switch", async ({ page, platform }) => {
    const call = front(page).getByRole('button', { name: /^Call/ }).first();
    const entry = text(page, 'Cloud Laundry');
    const isStoredOn = () => platform.company.modules.require(4).isActive;
    await openSettings(page, people.serviceManager, texts.directorySettings.title);

    await moduleSwitch(page).click();
    await eventually(isStoredOn).toBe(false);
    await expect(call).toBeDisabled();
    await entry.click({ force: true });
    await settled(page);
    await ledTo(page, 'DirectorySettings');

    await moduleSwitch(page).click();
    await eventually(isStoredOn).toBe(true);
    await expect(call).toBeEnabled();
    await entry.click();
    await ledTo(page, 'ViewDirectory', { item: { entity_name: 'Cloud Laundry' } });
    await press(page, common.back);
    await ledTo(page, 'DirectorySettings');
  });
});
