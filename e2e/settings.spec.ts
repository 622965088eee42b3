import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { known } from '../platform/known';
import {
  arabic,
  attach,
  banners,
  bodies,
  button,
  checkbox,
  english,
  eventually,
  expect,
  field,
  front,
  group,
  ledTo,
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
  toggle,
  told,
  write,
} from './journey';

async function openMenu(page: Page, texts: Texts) {
  await button(page, texts.profile).first().click();
  await press(page, texts.drawer.settings);
}

test.describe('each role finds its own rows in the menu, and comes back from every one', () => {
  const { common, settings } = arabic;
  const titles = {
    ServiceSettingsList: common.serviceSettings,
    LasingSettingsList: arabic.leasingSettings,
    FormSettingsList: arabic.formSettings,
    InvoiceSettings: settings.invoiceSettings,
    FacilitiesSettings: settings.facilitiesSettings,
    VisitorAccessSettings: settings.visitorAccessSettings,
    OfferSettings: settings.offersSettings,
    CompanyProfile: common.companyProfileSettings,
    DirectorySettings: arabic.directorySettings.title,
    MarketPlaceSettings: settings.marketplaceSettings,
    ResetAccount: common.resetAccount,
  };
  type Route = keyof typeof titles;
  const allBut = (...routes: Route[]) =>
    (Object.keys(titles) as Route[]).filter(one => !routes.includes(one));
  const menus: [keyof typeof people, Route[]][] = [
    ['accountAdmin', allBut()],
    ['admin', allBut('ResetAccount')],
    ['manager', allBut('ResetAccount', 'CompanyProfile')],
    ['accountingManager', ['InvoiceSettings']],
    ['leasingManager', ['LasingSettingsList']],
    ['marketingManager', ['FormSettingsList', 'OfferSettings', 'MarketPlaceSettings']],
    [
      'serviceManager',
      ['ServiceSettingsList', 'FacilitiesSettings', 'VisitorAccessSettings', 'DirectorySettings'],
    ],
  ];

  for (const [role, routes] of menus) {
    test(role, async ({ page }) => {
      await signIn(page, people[role]);
      await openMenu(page, arabic);
      const rows = front(page).getByRole('button', { disabled: false }).filter({ hasText: /./ });
      await expect(rows).toHaveText(routes.map(route => titles[route]));
      for (const route of routes) {
        await press(page, titles[route]);
        await ledTo(page, route);
        await button(page, common.back).waitFor();
        await settled(page);
        await expect(button(page, arabic.notEnabledButtonTitle), `${route} has loaded`).toBeHidden();
        await press(page, common.back);
        await ledTo(page, 'ListSettings');
      }
      await press(page, common.back);
      await ledTo(page, 'NewProfile');
    });
  }
});

test('residents get the categories of offers that the company keeps, and none once it switches offers off', {
  tag: '@poorConnection',
}, async ({ page, platform }) => {
  const texts = arabic;
  const { common } = texts;
  const [inEnglish, inArabic] = [field(page, 'Category Name'), field(page, 'اسم الفئة')];
  const edit = (name: string) => press(group(page, name), texts.settings.offers.editCategory);
  const closers = button(page, texts.dashboard.ownerFlow.close);
  const offers = toggle(page, texts.enableOffer_title);
  const start = async () => {
    await signIn(page, people.marketingManager);
    await open(page, 'Settings/OfferSettings');
  };
  await page.setViewportSize({ width: 390, height: 1200 });
  await start();

  await test.step('a category needs both names; the cross keeps them, a tap beside the sheet does not', async () => {
    await press(page, common.add);
    await write(inEnglish, 'Books');
    await write(inArabic, '  ');
    await press(page, common.save);
    await expect(front(page).getByRole('alert')).toHaveText([texts.categoryNameArabicRequired]);
    await closers.last().click();
    await press(page, common.add);
    await expect(inEnglish).toHaveValue('Books');
    await expect(front(page).getByRole('alert')).toHaveCount(0);
    await closers.first().click();
    await press(page, common.add);
    await expect(inEnglish).toHaveValue('');
  });

  await test.step('one is added, one renamed, one deleted', async () => {
    await write(inEnglish, 'Books');
    await write(inArabic, 'كتب');
    platform.order('POST /categories', { status: 422, times: 1 });
    await press(page, common.save);
    await told(page, orderedMessage);
    await press(page, common.save);
    await expect(toggle(page, 'كتب')).toBeChecked();
    const books = { name_en: 'Books', name_ar: 'كتب', type: '2' };
    await sent(platform, 'POST /categories', books, books);

    await edit('لياقة');
    await write(inArabic, 'رياضة');
    await press(page, common.save);
    await sent(platform, 'PUT /categories/2', { name_en: 'Fitness', name_ar: 'رياضة', type: '2' });
    await expect(toggle(page, 'رياضة')).toBeVisible();

    await edit('صحة');
    await press(page, common.delete);
    platform.order('DELETE /categories/5', { status: 422, times: 1 });
    await press(page, common.yes);
    await told(page, orderedMessage);
    await press(page, common.yes);
    await expect(toggle(page, 'كتب')).toBeVisible();
    await expect(toggle(page, 'صحة')).toBeHidden();
  });

  await test.step("a category's switch that is refused goes back", async () => {
    platform.order('GET /categories/change-status/4', { status: 403, times: 1 });
    await toggle(page, 'سيارات').click();
    await told(page, orderedMessage);
    await expect(toggle(page, 'سيارات')).toBeChecked();
    await toggle(page, 'سيارات').click();
    await toggle(page, 'سفر').click();
    await settled(page);
    await expect(toggle(page, 'سيارات')).not.toBeChecked();
    await expect(toggle(page, 'سفر')).toBeChecked();

    // Another administrator has switched it on already: the platform's one request would switch it off.
    platform.company.offerCategories.require(4).isActive = true;
    await toggle(page, 'سيارات').click();
    await told(page, common.alreadyDone);
    await settled(page);
    await expect(toggle(page, 'سيارات')).toBeChecked();
  });

  await test.step('the tenant chooses among them', async () => {
    await signIn(page, people.tenant);
    await tab(page, texts.OffersTab).click();
    const named = (name: string) => front(page).getByText(name, { exact: true }).first();
    for (const name of ['كتب', 'رياضة', 'سفر']) await expect(named(name)).toBeAttached();
    await expect(named('صحة')).not.toBeAttached();
  });

  await test.step("the module's switch takes the categories with it: back after a refusal, on after a lost answer", async () => {
    await start();
    platform.order('POST /rf/modules/change-status/1', { status: 403, times: 1 });
    await offers.click();
    await told(page, orderedMessage);
    await expect(offers).toBeChecked();
    await expect(toggle(page, 'كتب')).toBeChecked();

    platform.order('POST /rf/modules/change-status/1', { lost: 'answer', times: 1 });
    await offers.click();
    await told(page, common.noConnection);
    await settled(page);
    await expect(front(page).getByRole('switch', { checked: true })).toHaveCount(0);
    await expect(toggle(page, 'كتب')).toBeDisabled();
    await expect(button(page, common.add)).toBeHidden();
    await expect(button(page, texts.settings.offers.editCategory)).toHaveCount(0);
    await press(page, common.back);
    await expect(button(page, texts.settings.offersSettings)).toBeVisible();
  });

  await signIn(page, people.tenant);
  await expect(tab(page, texts.VisitorsTab)).toBeVisible();
  await expect(tab(page, texts.OffersTab)).toBeHidden();
});

test('a form knows what it has saved, before that is read again', async ({ page, platform }) => {
  const { common, serviceFlowRules: rules, bankDetails } = arabic;
  const { airConditioning, carpentry } = known.subCategories;
  const [address, price] = [arabic.settings.invoiceSetting.nationalAddress, arabic.addPrice];
  const whatsApp = toggle(page, arabic.whatsappBusinessNumber);
  const beneficiary = field(page, bankDetails.beneficiearyName);
  const save = front(page).getByRole('button', { name: new RegExp(`^${common.save}`) });

  type Edit = () => Promise<unknown>;
  const flip = (name: string) => () => press(page, name);
  const tick = (name: string) => () => checkbox(page, name).click();
  const fill = (title: string, words: string) => () => write(field(page, title), words);
  const shows = (title: string, words: string) => () => expect(field(page, title)).toHaveValue(words);
  const name = async (words: string) => {
    await press(page, common.edit);
    await write(beneficiary, words);
  };

  /** The second request holds both edits: what the first one sent, with these changes. */
  async function saveTwice(
    form: Edit,
    [read, change]: [string, string],
    edits: [Edit, Edit?],
    changes: object,
    { meanwhile = async () => {}, seen = () => told(page, '') }: { meanwhile?: Edit; seen?: Edit } = {},
  ) {
    await form();
    await settled(page);
    await edits[0]();
    const [answer, reading] = [platform.hold(change), platform.hold(read)];
    await save.click();
    await answer.arrived;
    await meanwhile();
    await answer.release();
    await seen();
    await form();
    await edits[1]?.();
    await reading.release();
    await settled(page);
    await save.click();
    await seen();
    const [first, second] = bodies<object>(platform, change).slice(-2);
    expect(second).toEqual({ ...first, ...changes });
  }

  await signIn(page, people.admin);
  await open(page, 'Settings');

  // These stay open, and a value is put back.
  await saveTwice(
    () => open(page, 'MarketPlaceVisitsSettings'),
    ['GET /marketplace/admin/settings/visits', 'POST /marketplace/admin/settings/visits/store'],
    [flip('الأثنين')],
    { days: ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Saturday'] },
    { meanwhile: flip('الأثنين') },
  );
  await press(page, common.back);
  await saveTwice(
    () => open(page, 'CompanyProfile'),
    ['GET /rf/company_profile', 'POST /rf/company_profile/updateOrCreate'],
    [() => whatsApp.click(), () => whatsApp.click()],
    { enable: '1' },
  );
  await press(page, common.back);
  await saveTwice(
    () => open(page, 'MarketPlaceBankDetails'),
    ['GET /marketplace/admin/settings/banks', 'POST /marketplace/admin/settings/banks/store'],
    [() => name('Vora'), () => name('Vora Real Estate')],
    { beneficiary_name: 'Vora Real Estate' },
  );
  await press(page, common.back);

  // These close, and are opened again.
  await saveTwice(
    () => open(page, 'VisitorAccessSettings'),
    ['GET /rf/visitor-settings', 'POST /rf/visitor-settings'],
    [flip('+'), flip('+')],
    { custom_capacity: 12 },
  );
  await saveTwice(
    () => open(page, 'InvoiceSettings'),
    ['GET /invoice-settings', 'POST /invoice-settings'],
    [fill(address, 'الرياض'), shows(address, 'الرياض')],
    {},
  );
  await saveTwice(
    () => open(page, 'ServiceFlowDetails', { categoryID: 1, flow: 'HOME' }),
    ['GET /rf/requests/service-settings/*', 'POST /rf/requests/service-settings/updateOrCreate'],
    [tick(rules.manager_close_Request), tick(rules.not_require_professional_enter_request_code)],
    { permissions: { manager_close_Request: true, not_require_professional_enter_request_code: true } },
    { seen: flip(common.ok) },
  );
  const subcategory = { type: 'EDIT', subcategoryID: carpentry, mainCategoryID: 1 } as const;
  await saveTwice(
    () => open(page, 'ServiceAddNewSubcategory', subcategory),
    ['GET /rf/requests/sub-categories/*', 'PUT /rf/requests/sub-categories/*'],
    [flip('الأحد'), flip('الأثنين')],
    { working_days: ['tuesday', 'wednesday', 'thursday'] },
  );
  const type = { type: 'EDIT', typeID: known.serviceTypes.fixed, subcategoryID: airConditioning } as const;
  await saveTwice(
    () => open(page, 'ServiceAddNewType', type),
    ['GET /rf/requests/types/*', 'PUT /rf/requests/types/*'],
    [fill(price, '99'), shows(price, '99')],
    { price: 99 },
  );
});

test.describe('in English', () => {
  test.use({ language: 'en' });
  const texts = english;
  const { common } = texts;

  test('the rate that is saved reaches the form for money in', async ({ page, platform }) => {
    const words = texts.settings.invoiceSetting;
    const logo = [words.uploadInvoicePhoto, texts.attachImage.selectFromGallery];
    await signIn(page, people.accountingManager);
    await openMenu(page, texts);

    await test.step('nothing is saved before the stored values are there, and what was typed stays', async () => {
      platform.order('GET /invoice-settings', { status: 422, times: 1 });
      await press(page, texts.settings.invoiceSettings);
      await write(field(page, words.vat), '٥٠٠');
      await expect(button(page, common.save)).toBeDisabled();
      await press(page, texts.notEnabledButtonTitle);
      await expect(field(page, words.companyName)).toHaveValue('Vora Real Estate Co.');
      await expect(field(page, words.vat)).toHaveValue('500');
    });

    await test.step('the form refuses a short number, and the platform an impossible rate', async () => {
      await write(field(page, words.crNo), '101045881');
      await press(page, common.save);
      await told(page, words.wrongLength.crNo);
      await write(field(page, words.crNo), '1010458810');
      await press(page, common.save);
      await told(page, 'between 0 and 100');
      expect(await banners(page)).toEqual([]);
      await expect(text(page, 'between 0 and 100')).toBeVisible();
    });

    await test.step('after a logo that failed, only what has changed is sent', async () => {
      await write(field(page, words.vat), '7.5');
      // One that can be drawn: a broken picture gives way.
      const buffer = readFileSync('platform/offers/pictures/cafe.webp');
      await attach(page, logo, { name: 'logo.webp', mimeType: 'image/webp', buffer });
      platform.order('POST /images', { status: 422, times: 2 });
      await press(page, common.save);
      await told(page, words.logoFailed);
      expect(await banners(page)).toEqual([]);
      await write(field(page, words.vat), '10%');
      await press(page, common.save);
      await told(page, words.logoFailed);
      await press(page, common.save);
      await told(page, common.success);
      await ledTo(page, 'ListSettings');

      const body = {
        company_name: 'Vora Real Estate Co.',
        cr_number: '1010458810',
        instructions: 'Please name the invoice number with your transfer.',
        address: 'Anas Ibn Malik Road, Al Yasmin, Riyadh',
        vat_number: '310245881700003',
      };
      expect(bodies(platform, 'POST /invoice-settings')).toEqual([500, 7, 10].map(vat => ({ ...body, vat })));
      const upload = { model_type: 'invoice_settings', model_id: '1', tag: 'property_images' };
      expect(bodies(platform, 'POST /images')).toMatchObject([upload, upload, upload]);
    });

    await test.step('the stored logo is shown, and not sent again', async () => {
      await press(page, texts.settings.invoiceSettings);
      await expect(button(page, words.uploadInvoicePhoto).locator('img')).toHaveAttribute('src', /stored/);
      await press(page, common.save);
      await ledTo(page, 'ListSettings');
      expect(bodies(platform, 'POST /images')).toHaveLength(3);
    });

    const form = texts.recordTransaction;
    await open(page, 'Tabs/accountingTab');
    await press(page, common.add);
    await write(field(page, form.amount), '200');
    await radio(page, form.excludingVAT).click();
    await expect(field(page, form.totalAmount)).toHaveValue('220.00');
  });

  test("the company's numbers are stored, and the home offers the chat as the switch says", async ({
    page,
    platform,
  }) => {
    const request = 'POST /rf/company_profile/updateOrCreate';
    const [unified, whatsApp] = [field(page, texts['Unified Number']), field(page, texts.addWhatsappNumber)];
    const isOffered = toggle(page, texts.whatsappBusinessNumber);
    const save = async (answer: string) => {
      await press(page, common.save);
      await told(page, answer);
    };
    platform.company.profile = {};
    platform.order('GET /rf/company_profile', { status: 422 });
    await signIn(page, people.admin);
    await open(page, 'Settings/CompanyProfile');
    await expect(button(page, common.save)).toBeDisabled();
    platform.answerNormally();
    await press(page, texts.notEnabledButtonTitle);
    await save(common.success);
    await open(page, 'Tabs');
    await expect(tab(page, texts.dashboardTab)).toBeVisible();
    await expect(button(page, 'WhatsApp')).toBeHidden();

    await open(page, 'Settings/CompanyProfile');
    await write(unified, '800-1');
    await write(whatsApp, '501112222');
    await press(page, 'Saudi Arabia \u200E+966');
    await write(front(page).getByPlaceholder(english.contacts.searchPlaceholder), '971');
    await text(page, 'United Arab Emirates').click();
    await isOffered.click();
    await save('digits only');
    await write(unified, '٨٠٠١٢٤');
    await save(common.success);
    const numbers = { whatsapp_number: '501112222', whatsapp_country_code: 'AE', enable: '1' };
    await sent(
      platform,
      request,
      { enable: '0' },
      { unified_number: '800-1', ...numbers },
      { unified_number: '800124', ...numbers },
    );

    await open(page, 'Tabs');
    await expect(button(page, 'WhatsApp')).toBeVisible();
    await open(page, 'Settings/CompanyProfile');
    await expect(whatsApp).toHaveValue('501112222');
    await expect(button(page, 'United Arab Emirates \u200E+971')).toBeVisible();
    await expect(isOffered).toBeChecked();

    await test.step('a save that got no answer can be made again at once', async () => {
      await settled(page);
      platform.order(request, { lost: 'request', times: 1 });
      const held = platform.hold('GET /rf/company_profile');
      await save(common.noConnection);
      await held.arrived;
      await save(common.success);
      await held.release();
    });

    await test.step('what is typed again after a failure stays, and what somebody else has stored comes', async () => {
      await settled(page);
      platform.company.profile.whatsapp_business_number = '501114444';
      platform.order(request, { lost: 'request', times: 1 });
      const held = platform.hold('GET /rf/company_profile');
      await write(unified, '800125');
      await save(common.noConnection);
      await write(unified, '800125');
      await held.release();
      await expect(whatsApp).toHaveValue('501114444');
      await expect(unified).toHaveValue('800125');
    });

    await test.step('what another administrator has stored since is not undone', async () => {
      await press(page, common.back);
      await settled(page);
      Object.assign(platform.company.profile, { unified_number: '920000001' });
      const held = platform.hold('GET /rf/company_profile');
      await open(page, 'Settings/CompanyProfile');
      await write(whatsApp, '501113333');
      await expect(button(page, common.save)).toBeDisabled();
      await held.release();
      await save(common.success);
      expect(bodies(platform, request).at(-1)).toEqual({
        ...numbers,
        unified_number: '920000001',
        whatsapp_number: '501113333',
      });
    });
  });

  test('the account is emptied only after its confirmation, and begins anew', async ({ page, platform }) => {
    const request = 'POST /tenancy/api/reset-tenant';
    const { company } = platform;
    const approval = checkbox(page, texts.approveResetTerms);
    await signIn(page, people.accountAdmin);
    await open(page, 'Settings/ResetAccount');

    await test.step('no approval, a "No" and a tap beside the question send nothing', async () => {
      await approval.click();
      await approval.click();
      await press(page, texts.deleteAllData);
      await told(page, texts.approveResetTermsError);
      await approval.click();
      await press(page, texts.deleteAllData);
      await press(page, common.no);
      await press(page, texts.deleteAllData);
      await button(page, texts.dashboard.ownerFlow.close).click({ position: { x: 5, y: 5 } });
      await expect(approval).toBeChecked();
      await settled(page);
      expect(platform.requests(request)).toEqual([]);
    });

    await test.step('a refusal is told once, and the approval stays', async () => {
      platform.order(request, { status: 422, times: 1 });
      await press(page, texts.deleteAllData);
      await press(page, common.yes);
      await told(page, orderedMessage);
      await expect(approval).toBeChecked();
      expect(await banners(page)).toEqual([]);
    });

    await test.step('"Yes" sends one request, and the application starts again', async () => {
      const held = platform.hold(request);
      await press(page, texts.deleteAllData);
      await button(page, common.yes).dblclick();
      await press(page, common.no);
      await expect(text(page, texts.areYouSureToDeleteAccount)).toBeVisible();
      await Promise.all([page.waitForEvent('load'), held.release()]);
      await told(page, "All of the account's data has been deleted");
      expect(platform.requests(request)).toHaveLength(2);
      expect([company.units.all(), company.leases.all(), company.transactions.all()]).toEqual([[], [], []]);
    });

    for (const [name, screen, words] of [
      ['dashboardTab', 'Dashboards', texts.noDataAvailable],
      ['propertiesTab', 'PropertiesList', /first community/i],
      ['requestsTab', 'RequestsList', texts.noDataAvailable],
      ['accountingTab', 'AccountingScreen', 'SAR 0.00'],
    ] as const) {
      await test.step(`${name} draws the empty company`, async () => {
        await tab(page, texts[name]).click();
        await ledTo(page, screen);
        // The tabs that were left stay in the page, behind this one.
        await expect(text(page, words).and(page.locator(':not([aria-hidden=true] *)'))).toBeVisible();
        await settled(page);
        await expect(front(page).getByRole('progressbar')).toHaveCount(0);
        await expect(text(page, /undefined|null|NaN|Invalid Date|went wrong/)).toHaveCount(0);
      });
    }
  });

  test('a face is remembered only when the phone has recognised it', async ({ page }) => {
    const words = texts.settings.faceSetUp;
    const stored = () => page.evaluate(() => JSON.parse(localStorage.FACE_ID_DATA ?? 'null'));
    const look = async (knowsFace: boolean) => {
      await page.addInitScript(face => Object.assign(window, { kivo: { face } }), {
        state: 'ready',
        knowsFace,
      });
      await signIn(page, people.manager);
      await open(page, 'Settings/SetUpFaceID');
      await press(page, words.start);
    };

    await look(false);
    await settled(page);
    await expect(button(page, words.start)).toBeEnabled();
    expect(await stored()).toBeNull();

    await look(true);
    await ledTo(page, 'ListSettings');
    await eventually(stored).toEqual({
      phone_number: people.manager,
      phone_country_code: { id: 'SA' },
      wantFaceLogin: true,
      subdomain: 'Vora',
    });
  });
});
