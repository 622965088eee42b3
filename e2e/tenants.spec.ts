import type { Page } from '@playwright/test';
import dayjs from 'dayjs';
import { known } from '../platform/known';
import {
  attach,
  bodies,
  button,
  card,
  checkbox,
  choose,
  english,
  englishMarket,
  eventually,
  expect,
  field,
  front,
  inBothLanguages,
  open,
  orderedMessage,
  paper,
  people,
  picker,
  picture,
  press,
  queries,
  radio,
  sent,
  settled,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

async function fill(page: Page, ...entries: [title: string, value: string][]) {
  for (const [title, value] of entries) await write(field(page, title), value);
}

const row = (page: Page, words: string) => front(page).getByRole('button', { name: words });

const nobody = {
  first_name: '',
  last_name: '',
  gender: '',
  georgian_birthdate: '',
  national_id: '',
  phone_number: '',
  phone_country_code: 'SA',
  email: '',
  source: '',
  documents: [],
  documents_preview: [],
  invited: false,
  note: '',
};

const noCompany = {
  ...nobody,
  commercial_registration_no: '',
  tax_identifier_no: '',
  address: '',
  website: '',
  related_companies: [],
};

inBothLanguages(({ texts, say }) => {
  const { common, contacts, UserDetailsForm: person } = texts;

  test('a tenant is added, changed, deactivated and activated again', async ({ page, platform }) => {
    const total = (more: number) => text(page, new RegExp(`: ${atFirst + more}$`));
    const atFirst = platform.company.people.filter(
      ({ role, isActive, family }) => role === 'Tenants' && isActive && !family,
    ).length;
    const documents = { documents: [1], documents_preview: [expect.objectContaining({ id: 1 })] };
    const majed = {
      ...nobody,
      ...documents,
      first_name: 'Majed',
      last_name: 'Alshehri',
      gender: 'male',
      national_id: '1099887766',
      nationality: 'EG',
      phone_number: '512345678',
    };

    await test.step('a number that is taken is told, and the form stays', async () => {
      await signIn(page, people.leasingManager);
      await open(page, 'contactsTab');
      await press(page, contacts.roles.Tenants);
      await expect(total(0)).toBeVisible();
      await press(page, common.add);
      await press(page, common.continue);
      await press(page, common.save);
      await told(page, contacts.firstNameRequired);
      await expect(text(page, contacts.phone_required.trim())).toBeVisible();

      await fill(
        page,
        [person.first_name, 'Majed'],
        [person.last_name, 'Alshehri'],
        [person.nationalIdResidencePermit, '1099887766'],
        [person.phoneNumber, people.tenant],
      );
      await radio(page, common.male).click();
      await picker(page, texts.tenantDetails.Nationality).click();
      await write(field(page, texts.search), say('مصر', 'Egypt'));
      await row(page, say('مصر', 'Egypt')).click();
      await checkbox(page, person.sendInvite).click();
      const upload = platform.hold('POST /rf/files');
      await attach(page, texts.uploadDocuments, paper);
      await expect(button(page, common.save)).toBeDisabled();
      await upload.release();
      await press(page, common.save);
      const taken = say('رقم الجوال مسجل مسبقًا', 'This phone number is already registered');
      await told(page, taken);
      await expect(text(page, taken)).toBeHidden();
    });

    await test.step('a double press adds him once, at the head of the list', async () => {
      await write(field(page, person.phoneNumber), '٥١٢٣٤٥٦٧٨');
      await button(page, common.save).dblclick();
      await press(page, common.ok);
      await expect(total(1)).toBeVisible();
      await expect(row(page, 'Majed Alshehri')).toContainText(contacts.noAccept);
      expect(bodies(platform, 'POST /rf/tenants').slice(1)).toEqual([{ ...majed, invited: true }]);
    });

    await test.step('an edit keeps what was not touched', async () => {
      const id = platform.company.people.all().at(-1)?.id ?? 0;
      platform.company.people.require(id).georgian_birthdate = '1990-05-20';
      await row(page, 'Majed Alshehri').click();
      await expect(text(page, '20/05/1990')).toBeVisible();
      await expect(text(page, person.email)).toBeHidden();
      await press(page, common.edit);
      await expect(text(page, contacts.disclaimer)).toBeVisible();
      await expect(checkbox(page, person.sendInvite)).toBeHidden();
      await write(field(page, person.email), 'majed@mail.example');
      await press(page, common.save);
      await told(page, say('تم تحديث بيانات المستأجر', 'The tenant has been updated'));
      await expect(text(page, 'majed@mail.example')).toBeVisible();
      await sent(platform, `PUT /rf/tenants/${id}`, {
        ...majed,
        georgian_birthdate: '1990-05-20',
        email: 'majed@mail.example',
      });
    });

    await test.step('a refused deactivation keeps its question; one whose answer is lost is not undone', async () => {
      const change = 'POST /rf/tenants/change-status/*';
      await press(page, contacts.tenant.deactivateAccount);
      platform.order(change, { status: 422, times: 1 });
      await press(page, common.yes);
      await told(page, orderedMessage);
      const answer = platform.hold(change);
      platform.order(change, { lost: 'answer', times: 1 });
      await press(page, common.yes);
      await answer.arrived;
      platform.order('GET /rf/tenants/*', { status: 403, times: 1 });
      await answer.release();
      await press(page, texts.notEnabledButtonTitle);
      await expect(button(page, contacts.tenant.activateAccount)).toBeVisible();
      await press(page, common.back);
      await expect(total(0)).toBeVisible();
      await expect(row(page, 'Majed Alshehri')).toBeHidden();
    });

    await test.step('he is found among the deactivated, and can sign in once he is active', async () => {
      await press(page, contacts.inActiveUsers);
      await expect(button(page, common.add)).toBeHidden();
      await row(page, 'Majed Alshehri').click();
      await press(page, contacts.tenant.activateAccount);
      await button(page, common.yes).dblclick();
      await expect(button(page, contacts.tenant.deactivateAccount)).toBeVisible();
      expect(platform.requests('POST /rf/tenants/change-status/*')).toHaveLength(3);
    });

    await test.step('who deactivates an account that somebody else has just deactivated does not activate it', async () => {
      Object.assign(platform.company.people.all().at(-1) ?? {}, { isActive: false });
      await press(page, contacts.tenant.deactivateAccount);
      await press(page, common.yes);
      await told(page, common.alreadyDone);
      await expect(button(page, contacts.tenant.activateAccount)).toBeVisible();
      expect(platform.requests('POST /rf/tenants/change-status/*')).toHaveLength(3);
      Object.assign(platform.company.people.all().at(-1) ?? {}, { isActive: true });
      await signIn(page, majed.phone_number);
    });
  });
});

test.describe('in English', () => {
  test.use({ language: 'en' });
  const { common, contacts, UserDetailsForm: person } = english;
  const names = (page: Page, name_en: string, name_ar: string) =>
    fill(page, [contacts.company_name_en, name_en], [contacts.company_name_ar, name_ar]);

  test('a company is added with its related companies, and changed', async ({ page, platform }) => {
    const born = dayjs().date(13);
    await page.clock.install({ time: born.add(2, 'day').toDate() });
    const hilal = {
      ...noCompany,
      company_logo: 1,
      name_en: 'Hilal Foods',
      name_ar: 'هلال للأغذية',
      commercial_registration_no: '4030111222',
      first_name: 'Noor',
      last_name: 'Hilal',
      georgian_birthdate: born.format('YYYY-MM-DD'),
      phone_number: '512000111',
    };
    const holding = { name_en: 'Hilal Holding', name_ar: 'هلال 2030', website: '', relation_type: 'parent' };

    await test.step('the sheet offers the kind of the tab', async () => {
      await signIn(page, people.admin);
      await open(page, 'ContactsTenantsList');
      await write(field(page, english.search), 'Nobody at all');
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();
      await tab(page, contacts.company).click();
      await expect(row(page, 'CR: ').first()).toBeVisible();
      expect(queries(platform, 'GET /rf/companies')).toContainEqual({
        not_has_family_member: 'true',
        is_active: '1',
        active: '1',
        is_paginate: '1',
        page: '1',
      });
      await press(page, common.add);
      await expect(radio(page, contacts.company)).toBeChecked();
      await press(page, common.continue);
      await press(page, common.next);
      await told(page, contacts.name_en_required);
      await attach(page, contacts.addLogo, picture);
      await names(page, hilal.name_en, hilal.name_ar);
      await write(field(page, contacts.companyRegistrationNo), '1010204518');
    });

    await test.step('related companies are checked, and stay in the form', async () => {
      await row(page, contacts.addRelatedCompanies).click();
      await press(page, common.add);
      await names(page, 'Mistake', 'خطأ');
      platform.order('POST /rf/related-companies/validate', { status: 422, times: 1 });
      await press(page, common.save);
      await told(page, orderedMessage);
      await press(page, common.save);
      await expect(text(page, contacts.childCompany)).toBeVisible();

      await press(page, common.add);
      await attach(page, [contacts.addLogo, english.attachImage.selectFromGallery], picture);
      await choose(page, `${english.select} ${contacts.companyRelation}`, contacts.parentCompany);
      await names(page, holding.name_en, 'هلال ٢٠٣٠');
      await press(page, common.save);
      await press(card(page, 'Mistake'), common.delete);
      await press(page, common.yes);
      await expect(text(page, 'Mistake')).toBeHidden();
      expect(bodies(platform, 'POST /rf/related-companies/validate').at(-1)).toEqual({
        ...holding,
        company_logo: 2,
        company_logo_preview: [expect.objectContaining({ id: 2 })],
        company_logo_loading: false,
      });
      await press(page, common.back);
    });

    await test.step('a refusal leaves the second step open, and both steps keep their values', async () => {
      await press(page, common.next);
      await fill(
        page,
        [person.first_name, 'Noor'],
        [person.last_name, 'Hilal'],
        [person.phoneNumber, '512000111'],
      );
      await picker(page, person.date).click();
      await expect(button(page, born.add(1, 'day').format('dddd D MMMM YYYY'))).toBeDisabled();
      await press(page, born.format('dddd D MMMM YYYY'));
      await press(page, common.confirm);
      await press(page, common.save);
      await told(page, 'This commercial registration number is already registered');
      await button(page, common.back).last().click();
      await write(field(page, contacts.companyRegistrationNo), hilal.commercial_registration_no);
      await press(page, common.next);
      await press(page, common.save);
      await press(page, common.ok);
      expect(bodies(platform, 'POST /rf/companies').slice(1)).toEqual([
        { ...hilal, related_companies: [{ ...holding, company_logo: 2 }] },
      ]);
    });

    await test.step('an edit sends the stored logos and related companies again', async () => {
      await row(page, hilal.name_en).click();
      await row(page, contacts.tenant.viewRelatedCompanies).click();
      await expect(text(page, holding.name_en)).toBeVisible();
      await expect(button(page, common.delete)).toBeHidden();
      await press(page, common.back);
      await press(page, common.edit);
      await write(field(page, contacts.nationalAddress), 'Jeddah');
      await press(page, common.next);
      await press(page, common.save);
      await expect(text(page, 'Jeddah')).toBeVisible();
      await sent(platform, 'PUT /rf/companies/*', {
        ...hilal,
        address: 'Jeddah',
        related_companies: [{ ...holding, website: undefined, id: expect.any(Number), company_logo: 2 }],
      });
    });

    await test.step('the company is deactivated by its own id', async () => {
      await press(page, contacts.tenant.deactivateAccount);
      await press(page, common.yes);
      await expect(button(page, contacts.tenant.activateAccount)).toBeVisible();
      const id = platform.company.tenantCompanies.all().at(-1)?.id;
      expect(platform.requests(`POST /rf/companies/change-status/${id}`)).toHaveLength(1);
    });
  });

  test('a company has ten related ones at most, and one whose logo was removed does not hold it up', async ({
    page,
    platform,
  }) => {
    const { related } = platform.company.tenantCompanies.require(known.tenantCompany);
    const [{ id, name } = { id: 0, name: '' }] = related.filter(({ logo }) => logo);
    const website = 'https://branch.example';
    while (related.length < 10)
      related.push({ id: 900 + related.length, name: 'Branch', relation_type: 'child' });
    await signIn(page, people.admin);
    await open(page, 'ViewTenant', { id: known.tenantCompany, type: 'company' });
    await press(page, common.edit);
    await row(page, contacts.addRelatedCompanies).click();
    await button(page, common.delete).nth(1).click();
    await press(page, common.cancel);
    await expect(button(page, common.add)).toBeHidden();
    await button(page, common.delete).nth(1).click();
    await press(page, common.yes);
    await expect(button(page, common.add)).toBeVisible();
    await press(card(page, name[1] ?? ''), common.edit);
    await row(page, common.delete).click();
    await expect(button(page, contacts.addLogo)).toBeVisible();
    await press(page, common.back);
    await press(card(page, name[1] ?? ''), common.edit);
    await write(field(page, contacts.website), website);
    await press(page, common.save);
    await expect(button(page, common.add)).toBeVisible();
    await press(page, common.back);
    await press(page, common.next);
    await press(page, common.save);
    await told(page, 'The tenant has been updated');
    const stored = platform.company.tenantCompanies.require(known.tenantCompany).related;
    expect(stored.find(company => company.id === id)).toMatchObject({ name, website, logo: undefined });
  });

  test('the wizard saves the subtenants of a lease', async ({ page, platform }) => {
    const { sublease } = english.leasing;
    const leaseID = known.leases.active;
    await signIn(page, people.leasingManager);

    await open(page, 'ContactsAddTenant', { type: 'individual', leaseID });
    await fill(
      page,
      [person.first_name, 'Sami'],
      [person.last_name, 'Nasser'],
      [person.phoneNumber, '512000222'],
      [sublease.additionalNote, 'One room'],
    );
    await expect(field(page, person.email)).toBeHidden();
    await press(page, common.save);
    await told(page, sublease.createSuccess);
    await sent(platform, 'POST /rf/sub-leases', {
      ...nobody,
      first_name: 'Sami',
      last_name: 'Nasser',
      phone_number: '512000222',
      note: 'One room',
      tenant_type: 'individual',
      lease_id: leaseID,
    });

    const editData = {
      id: 1,
      nameEn: 'First Bean',
      nameAr: 'البن الأول',
      commercialRegistrationNo: '1010773402',
    };
    await open(page, 'ContactsAddTenant', { type: 'company', leaseID: known.leases.ofCompany, editData });
    await write(field(page, contacts.company_name_en), 'Second Bean');
    await press(page, common.save);
    await told(page, sublease.updateSuccess);
    await sent(platform, 'PUT /rf/sub-leases/1', {
      ...noCompany,
      company_logo_preview: null,
      name_en: 'Second Bean',
      name_ar: 'البن الأول',
      commercial_registration_no: '1010773402',
      registration_no: '1010773402',
      tenant_type: 'company',
      lease_id: known.leases.ofCompany,
    });
    expect(platform.company.subleases.get(1)).toMatchObject({
      company: { name: ['البن الأول', 'Second Bean'] },
    });
  });

  test('who may only view finds a tenant and the family, and nothing to change them with', async ({
    page,
    platform,
  }) => {
    await signIn(page, people.serviceManager);
    platform.order('GET /rf/contacts/statistics', { status: 403 });
    await open(page, 'ContactsTenantsList');
    await settled(page);
    await expect(text(page, 'Total Tenants: --')).toBeVisible();
    platform.answerNormally();
    await write(field(page, english.search), people.tenant);
    await expect(tab(page, `${contacts.individual} (1)`)).toBeVisible();
    await expect(text(page, /^Total Tenants: \d+$/)).toBeVisible();
    await expect(button(page, common.add)).toBeHidden();

    platform.order(`GET /rf/tenants/${known.people.tenant}`, { status: 403, times: 1 });
    await row(page, 'محمد الحربي').click();
    await press(page, english.notEnabledButtonTitle);
    await expect(text(page, 'mohammed@mail.example')).toBeVisible();
    await expect(button(page, common.edit)).toBeHidden();
    expect(queries(platform, 'GET /rf/tenants/*')[0]).toEqual({ is_paginate: '0' });
    expect(queries(platform, 'GET /rf/contacts/statistics')[0]).toEqual({
      not_has_family_member: 'true',
      is_active: '1',
      active: '1',
    });
    await expect(button(page, contacts.tenant.deactivateAccount)).toBeHidden();
    await row(page, contacts.tenant.viewFamilyMembers).click();
    await expect(text(page, 'No. of Family Members: 3')).toBeVisible();
    await expect(text(page, /^Female$/).first()).toBeVisible();
    await expect(text(page, /^\d\d\/\d\d\/\d{4}$/).first()).toBeVisible();

    await open(page, 'ViewTenant', { id: 999_999 });
    await expect(text(page, english.NoDataFound_desc)).toBeVisible();

    const items = [
      { id: 1, leaseData: { unitName: ['Office 118', 'Shop 119'] } },
      { id: 2, leaseData: { unitName: 'Villa 7' } },
    ];
    await open(page, 'ContactLeasesList', { data: { items, totalItems: 2 } });
    await expect(text(page, 'Villa 7')).toBeVisible();
    await write(field(page, english.search), 'shop');
    await expect(text(page, 'Villa 7')).toBeHidden();
    await expect(text(page, 'Office 118, Sh…')).toBeVisible();

    await open(page, 'ViewTenant', { id: known.tenantCompany, type: 'company' });
    await row(page, contacts.tenant.viewTransactions).click();
    await eventually(() =>
      platform.requests('GET /rf/transactions').map(({ query }) => query.user_id),
    ).toContain(String(known.people.representative));
    await expect(button(page, english.viewDetails).first()).toBeVisible();
    await press(page, common.back);
    await row(page, contacts.tenant.viewLeases).click();
    await expect(text(page, 'Ofoq Trading')).toBeVisible();
  });
});
