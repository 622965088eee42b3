import type { Locator, Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import arabic from '../src/localization/texts/translation.ar.json';
import english from '../src/localization/texts/translation.en.json';
import { expect, signIn, test } from './journey';

// These journeys are long.
test.describe.configure({ timeout: 90_000 });

const admin = '500000001';
const management = '/api/api-management';

const bodies = (platform: Platform, request: string) =>
  platform.received
    .filter(({ method, path }) => `${method} ${path}` === request.replace(' ', ` ${management}`))
    .map(({ body }) => body);

const button = (at: Page | Locator, name: string) => at.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

/** Waits for a banner with the text and puts it away. */
async function told(page: Page, text: string) {
  const banner = page.getByRole('alert').filter({ hasText: text }).last();
  await expect(banner).toBeVisible();
  // It may be gone before it has come to rest.
  await banner.dispatchEvent('click');
}

/** Opens a drop-down and takes one of its options. */
async function choose(page: Page, title: string, option: string) {
  await page.getByRole('button', { name: new RegExp(`^${title}\\*?(,|$)`) }).click();
  await button(page, option).click();
}

const picture = { name: 'front.png', mimeType: 'image/png', buffer: Buffer.from('a picture') };
const paper = { name: 'deed.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') };

/** Presses a button of the card with this name. */
const pressOn = (page: Page, name: string, title: string) =>
  page
    .locator('div')
    .filter({ has: page.getByText(name, { exact: true }) })
    .filter({ has: button(page, title) })
    .last()
    .getByRole('button', { name: title, exact: true })
    .click();

async function attach(page: Page, press: () => Promise<void>, files: (typeof picture)[]) {
  const chooser = page.waitForEvent('filechooser');
  await press();
  await (await chooser).setFiles(files);
}

const upload = async (page: Page, title: string) => {
  await button(page, title).click();
  await page.getByRole('button', { name: /^(اختيار من المعرض|Select From Gallery)$/i }).click();
};

const position = {
  latitude: expect.any(Number),
  longitude: expect.any(Number),
  latitudeDelta: expect.any(Number),
  longitudeDelta: expect.any(Number),
  formattedAddress: expect.stringContaining('Riyadh'),
  districtName: expect.any(String),
  mapsLink: expect.stringContaining('http'),
  place_id: expect.any(String),
};

/** Saves a form, which says so and sends just this. */
async function save(page: Page, platform: Platform, words: string, request: string, body: object) {
  await button(page, arabic.common.save).or(button(page, english.common.save)).dblclick();
  await told(page, words);
  expect(bodies(platform, request)).toEqual([body]);
}

for (const [language, texts] of [
  ['ar', arabic],
  ['en', english],
] as const) {
  const { common, communityForm, buildingForm, unitForm } = texts;
  const say = (ar: string, en: string) => (language === 'ar' ? ar : en);

  test.describe(language, () => {
    test.use({ language });

    test('a manager adds a community, a building and a unit, and puts the unit on the market', async ({
      page,
      platform,
    }) => {
      const press = (name: string) => button(page, name).click();

      await signIn(page, admin);
      await tab(page, texts.propertiesTab).click();

      // A community, with a photo, a document and a place on the map.
      await press(common.add);
      await press(common.save);
      await told(page, communityForm.communityNameRequired);
      await expect(page.getByText(communityForm.locationErr)).toBeVisible();
      await attach(page, () => upload(page, communityForm.addPhoto), [picture]);
      await field(page, `${communityForm.communityName}*`).fill('الندى');
      await choose(page, texts.city, say('الرياض', 'Riyadh'));
      await choose(page, common.district, say('الياسمين', 'Al Yasmin'));
      await press(`${texts.location}*`);
      await press(texts.confirmLocation);
      await press(say('مسجد', 'Mosque'));
      await attach(page, () => press(texts.uploadDocuments), [paper]);
      await expect(page.getByText('deed.pdf')).toBeVisible();
      await save(page, platform, communityForm.createSuccess, 'POST /rf/communities', {
        name: 'الندى',
        country_id: 1,
        currency_id: 1,
        city_id: 1,
        district_id: 1,
        map: position,
        images: [1],
        documents: [2],
        description: '',
        amenities: [1],
      });

      // A building in it. It stands where its community stands.
      await pressOn(page, 'الندى', texts.Properties);
      await expect(page.getByText(texts.NoDataAvailable)).toBeVisible();
      await press(common.add);
      await field(page, `${buildingForm.buildingName}*`).fill('برج الندى');
      for (let floor = 0; floor < 3; floor += 1) await press('+');
      await field(page, texts.editForm.year).fill('٢٠٢١');
      await save(page, platform, buildingForm.createSuccess, 'POST /rf/buildings', {
        name: 'برج الندى',
        rf_community_id: 21,
        no_floors: 3,
        year_build: 2021,
        map: position,
        images: [],
        documents: [],
      });

      // A unit in that building.
      await pressOn(page, 'برج الندى', texts.Properties);
      await press(common.add);
      await attach(page, () => upload(page, common.uploadPhoto), [picture, { ...picture, name: 'back.png' }]);
      await choose(page, unitForm.unitType, say('شقة', 'Apartment'));
      await field(page, `${unitForm.unitName}*`).fill('شقة 7');
      await expect(field(page, texts.editForm.year)).toHaveValue('2021');
      await press(common.next);
      await field(page, say('المساحة الصافية (م²)', 'Net Unit Area (Sqm)')).fill('١٢٠');
      await button(page, '+').first().click();
      await page.getByRole('button', { name: unitForm.rentalDetails }).click();
      await press(common.add);
      await page.getByRole('radio', { name: unitForm.sqm }).click();
      await field(page, `${unitForm.enterValue}*`).fill('50');
      await field(page, `${unitForm.applicableTax}*`).fill('15');
      await expect(page.getByText(`${texts.sar} 6,900`)).toBeVisible();
      await field(page, `${unitForm.bookingDeposit}*`).fill('1000');
      await press(common.save);
      await button(page, common.back).click();
      await page.getByRole('button', { name: unitForm.unitFeaturesAmenities }).click();
      await page.getByRole('checkbox', { name: say('مصعد', 'Elevator') }).click();
      await press(common.save);
      // The area that the price was made for changes.
      await field(page, say('المساحة الصافية (م²)', 'Net Unit Area (Sqm)')).fill('100');
      await press(common.next);
      await attach(page, () => press(texts.uploadDocuments), [paper]);
      await save(page, platform, common.success, 'POST /rf/units', {
        name: 'شقة 7',
        rf_building_id: 301,
        rf_community_id: 21,
        type_id: 1,
        category_id: 2,
        photos_ids: [3, 4],
        specifications: [
          { rf_specification_id: '1', value: 1 },
          { rf_specification_id: '4', value: '100' },
          { rf_specification_id: 101, value: 1 },
        ],
        year_build: '2021',
        map: position,
        areas: [],
        rooms: [],
        marketplace: {
          rent: {
            market_net_area: '',
            amount_type: 'sqm',
            value: '50',
            tax_rate: '15',
            deposit: '1000',
            total_amount: 5750,
            price: '50',
          },
        },
        floor_plan_ids: [],
        documents_ids: [5],
      });

      // It is found by its name among vacant homes.
      await field(page, texts.search).fill('شقة 7');
      await press(common.sortAndFilter);
      await page.getByRole('radio', { name: texts.nameZ2A }).click();
      await page.getByRole('checkbox', { name: say('متاحة', 'Vacant') }).click();
      await press(common.apply);
      await pressOn(page, 'شقة 7', texts.viewDetails);

      // Its name changes, and nothing else.
      await press(common.edit);
      await field(page, `${unitForm.unitName}*`).fill('شقة 8');
      await press(common.next);
      await press(common.next);
      await press(common.save);
      await told(page, common.success);
      const [made] = bodies(platform, 'POST /rf/units') as { marketplace: { rent: object } }[];
      expect(bodies(platform, 'PUT /rf/units/12001')).toEqual([
        {
          ...made,
          name: 'شقة 8',
          marketplace: { rent: { ...made?.marketplace.rent, id: expect.any(Number) } },
        },
      ]);

      // An owner is picked from the list, and the unit is listed.
      await tab(page, common.additionalInfo).click();
      await press(texts.assign);
      await press(texts.selectOwner);
      await field(page, texts.contacts.searchPlaceholder).fill('سارة');
      await press('سارة الشمري');
      await told(page, texts.ownerCreatedSuccessfully);
      await expect(page.getByText('سارة الشمري')).toBeVisible();
      expect(bodies(platform, 'POST /properties/12001/assign-owner')).toEqual([
        { owner_id: 4, invite_owner: true },
      ]);

      await tab(page, common.generalInfo).click();
      await press(texts.listUnit);
      await field(page, texts.writeADescription).fill('إطلالة على الحديقة');
      await press(say('مصعد', 'Elevator'));
      await press(common.save);
      await press(texts.done);
      await expect(button(page, texts.removeFromMarketplace)).toBeVisible();
      await expect(button(page, common.edit)).toBeHidden();
      expect(bodies(platform, 'POST /rf/units/market-place')).toEqual([
        {
          rf_unit_id: 12001,
          description: 'إطلالة على الحديقة',
          price: 50,
          deposit: 1000,
          tax_rate: 15,
          floor_plan_ids: [],
          type: 'rent',
          amount_type: 'sqm',
          features: [{ rf_specification_id: 101, value: 1 }],
        },
      ]);
    });
  });
}

const { common } = arabic;
const card = (page: Page) => button(page, arabic.viewDetails);

test('twelve thousand units are as quick as twelve', async ({ page, platform }) => {
  const asked = () => platform.received.filter(({ path }) => path === `${management}/rf/units/`).length;
  const toEnd = () => page.mouse.wheel(0, 20_000);

  await page.clock.install();
  await signIn(page, admin);
  await tab(page, arabic.propertiesTab).click();
  await tab(page, arabic.units).click();
  await expect(page.getByText('12000')).toBeVisible();
  expect(asked()).toBe(1);

  await page.mouse.move(200, 600);
  for (let pages = 2; pages <= 12; pages += 1) {
    await toEnd();
    await expect.poll(asked).toBeGreaterThanOrEqual(pages);
  }
  // A hundred rows and more, of which those near the window are there.
  expect(await card(page).count()).toBeLessThan(15);

  // Who comes back later sees the list at once, and only its beginning is asked for again.
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  const before = asked();
  await tab(page, arabic.buildings).click();
  await expect(page.getByText(`${arabic.buildings}: 300`)).toBeVisible();
  await page.clock.fastForward(61_000);
  await tab(page, arabic.units).click();
  await expect(card(page).first()).toBeVisible();
  await expect.poll(asked).toBe(before + 1);
  await page.waitForLoadState('networkidle');
  expect(asked()).toBe(before + 1);
});

test('everybody sees what their rights allow', async ({ page, platform }) => {
  const leave = async () => {
    await page.evaluate(() => localStorage.clear());
  };

  // The leasing manager works with units; communities and buildings are there to look at.
  await signIn(page, '500000008');
  await tab(page, arabic.propertiesTab).click();
  await expect(card(page).first()).toBeVisible();
  await expect(button(page, common.add)).toBeHidden();
  await card(page).first().click();
  await expect(page.getByText(arabic.editForm.general)).toBeVisible();
  await expect(button(page, common.edit)).toBeHidden();
  await expect(page.getByRole('button', { name: arabic.dashboard.ownerFlow.Facilities })).toBeHidden();
  await button(page, common.back).click();
  await tab(page, arabic.units).click();
  await expect(button(page, common.add)).toBeVisible();
  await card(page).first().click();
  await expect(button(page, common.edit)).toBeVisible();
  await expect(button(page, arabic.listUnit)).toBeVisible();

  // An owner sees the own units, without the company's business.
  await leave();
  await signIn(page, '500000004');
  await tab(page, arabic.propertiesTab).click();
  await tab(page, arabic.units).click();
  await expect(page.getByText(`${arabic.units}: 2`)).toBeVisible();
  await expect(page.getByText('مباعة', { exact: true })).toBeHidden();
  await expect(button(page, common.add)).toBeHidden();
  await pressOn(page, 'شقة 304', arabic.viewDetails);
  await expect(page.getByText(arabic.generalSpecifications)).toBeVisible();
  for (const name of [common.edit, arabic.listUnit]) await expect(button(page, name)).toBeHidden();
  await expect(page.getByText(arabic.rentalDetails)).toBeHidden();
  await tab(page, common.additionalInfo).click();
  await expect(page.getByText(arabic.leasing.leaseDetails)).toBeVisible();
  await expect(button(page, common.remove)).toBeHidden();

  // A tenant has no properties tab at all.
  await leave();
  await signIn(page, '500000005');
  await expect(tab(page, arabic.requestsTab)).toBeVisible();
  await expect(tab(page, arabic.propertiesTab)).toBeHidden();
  expect(platform.received.some(({ method }) => method === 'PUT')).toBe(false);
});

test('what goes wrong is told, and nothing typed is lost', async ({ page, context, platform }) => {
  const { buildingForm, unitForm } = arabic;
  const press = (name: string) => button(page, name).click();
  const name = field(page, `${buildingForm.buildingName}*`);

  await signIn(page, admin);
  await tab(page, arabic.propertiesTab).click();
  await tab(page, arabic.buildings).click();
  await press(common.add);

  // One of three pictures doesn't arrive.
  platform.order('POST /api/api-management/rf/files', { status: 500, times: 1 });
  const pictures = ['one', 'two', 'three'].map(name => ({ ...picture, name: `${name}.png` }));
  await attach(page, () => upload(page, buildingForm.addPhoto), pictures);
  await told(page, 'Ordered by a test.');
  await expect(page.getByText(/^(one|two|three)\.png$/)).toHaveCount(2);

  // The map is opened and left again; the community's own place stays.
  await press(common.save);
  await told(page, buildingForm.nameRequired);
  await expect(page.getByText(buildingForm.locationErr)).toBeVisible();
  await name.fill('برج السلام');
  await choose(page, arabic.newPropertyForm.selectCommuntiy, 'أبراج المنسك');
  const place = page.getByRole('button', { name: /^الموقع, .*Abha/ });
  await expect(page.getByText(buildingForm.locationErr)).toBeHidden();
  await place.click();
  await press(common.back);
  await expect(name).toHaveValue('برج السلام');

  // Without a connection nothing is stored, and the next try stores it once.
  await context.setOffline(true);
  await press(common.save);
  await told(page, common.noConnection);
  await context.setOffline(false);
  await expect(name).toHaveValue('برج السلام');
  await button(page, common.save).dblclick();
  await told(page, buildingForm.createSuccess);
  const [made] = bodies(platform, 'POST /rf/buildings') as { images: number[] }[];
  expect(bodies(platform, 'POST /rf/buildings')).toHaveLength(1);
  expect(made?.images).toHaveLength(2);

  // Somebody deletes the building while it is edited.
  await pressOn(page, 'برج السلام', arabic.viewDetails);
  await press(common.edit);
  await name.fill('برج السلام 2');
  platform.order('PUT /api/api-management/rf/buildings/301', {
    status: 404,
    body: { message: 'حُذفت' },
    times: 1,
  });
  await press(common.save);
  await told(page, 'حُذفت');
  await expect(name).toHaveValue('برج السلام 2');
  await press(common.back);
  await press(common.back);

  // The buildings of a community come late: the place that was chosen meanwhile stays.
  await tab(page, arabic.units).click();
  await press(common.add);
  platform.order('GET /api/api-management/rf/buildings/', { delay: 4000, times: 1 });
  const late = page.waitForResponse(answer => answer.url().includes('rf_community_id'));
  await choose(page, unitForm.community, 'أبراج المنسك');
  await field(page, `${unitForm.unitName}*`).fill('شقة 1');
  await page.getByRole('button', { name: /^الموقع, / }).click();
  await field(page, arabic.search).fill('Obhur');
  await page.getByText('Obhur, Jeddah, Saudi Arabia').click();
  await press(arabic.confirmLocation);
  await late;
  await expect(page.getByRole('button', { name: /^الموقع, .*Obhur/ })).toBeVisible();
  await choose(page, unitForm.building, 'عمارة الندى 20');
  await expect(page.getByRole('button', { name: /^الموقع, .*Abha/ })).toBeVisible();
});
