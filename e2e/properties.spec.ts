import type { Page } from '@playwright/test';
import { known } from '../platform/known';
import {
  arabic,
  arabicMarket,
  attach,
  bodies,
  button,
  card,
  checkbox,
  choose,
  eventually,
  expect,
  field,
  fromOutside,
  heading,
  inBothLanguages,
  lookFor,
  orderedMessage,
  paper,
  people,
  picker,
  picture,
  press,
  radio,
  settled,
  signIn,
  tab,
  takePlace,
  test,
  text,
  told,
  write,
} from './journey';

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

inBothLanguages(({ texts, say }) => {
  const { common, communityForm, buildingForm, unitForm } = texts;

  test('a manager adds a community, a building and a unit, and puts the unit on the market', async ({
    page,
    platform,
  }) => {
    const gallery = texts.attachImage.selectFromGallery;
    /** Saves a form, which says so and sends just this. */
    const save = async (words: string, request: string, body: object) => {
      await button(page, common.save).dblclick();
      await told(page, words);
      expect(bodies(platform, request)).toEqual([body]);
    };

    await signIn(page, people.admin);
    await tab(page, texts.propertiesTab).click();

    await test.step('a community, with a photo, a document and a place on the map', async () => {
      await press(page, common.add);
      await press(page, common.save);
      await told(page, communityForm.communityNameRequired);
      await expect(text(page, communityForm.locationErr)).toBeVisible();
      await attach(page, [communityForm.addPhoto, gallery], picture);
      await write(field(page, communityForm.communityName), 'الندى');
      await choose(page, texts.city, say('الرياض', 'Riyadh'));
      await choose(page, common.district, say('الياسمين', 'Al Yasmin'));
      await picker(page, texts.location).click();
      await takePlace(page, texts);
      await press(page, say('مسجد', 'Mosque'));
      await attach(page, texts.uploadDocuments, paper);
      await expect(text(page, 'deed.pdf')).toBeVisible();
      await save(communityForm.createSuccess, 'POST /rf/communities', {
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
    });

    await test.step('a building in it, which stands where its community stands', async () => {
      await lookFor(page, texts.search, 'الندى');
      await press(card(page, 'الندى'), texts.Properties);
      await expect(text(page, texts.NoDataAvailable)).toBeVisible();
      await lookFor(page, texts.search, 'برج آخر');
      await press(page, common.add);
      await write(field(page, buildingForm.buildingName), 'برج الندى');
      for (let floor = 0; floor < 3; floor += 1) await press(page, '+');
      await write(field(page, texts.editForm.year), '٢٠٢١');
      await save(buildingForm.createSuccess, 'POST /rf/buildings', {
        name: 'برج الندى',
        rf_community_id: 21,
        no_floors: 3,
        year_build: 2021,
        map: position,
        images: [],
        documents: [],
      });
    });

    await test.step('a unit in that building', async () => {
      await press(card(page, 'برج الندى'), texts.Properties);
      await press(page, common.add);
      await attach(page, [common.uploadPhoto, gallery], picture, { ...picture, name: 'back.png' });
      await choose(page, unitForm.unitType, say('شقة', 'Apartment'));
      await write(field(page, unitForm.unitName), 'شقة 7');
      await expect(field(page, texts.editForm.year)).toHaveValue('2021');
      await press(page, common.next);
      await write(field(page, say('المساحة الصافية (م²)', 'Net Unit Area (Sqm)')), '١٢٠');
      await button(page, '+').first().click();
      await page.getByRole('button', { name: unitForm.rentalDetails }).click();
      await press(page, common.add);
      await radio(page, unitForm.sqm).click();
      await write(field(page, unitForm.enterValue), '50');
      await write(field(page, unitForm.applicableTax), '15');
      await expect(text(page, `${texts.sar} 6,900`)).toBeVisible();
      await write(field(page, unitForm.bookingDeposit), '1000');
      await press(page, common.save);
      await press(page, common.back);
      await page.getByRole('button', { name: unitForm.unitFeaturesAmenities }).click();
      await checkbox(page, say('مصعد', 'Elevator')).click();
      await press(page, common.save);
      // The area that the price was made for changes.
      await write(field(page, say('المساحة الصافية (م²)', 'Net Unit Area (Sqm)')), '100');
      await press(page, common.next);
      await attach(page, texts.uploadDocuments, paper);
      await save(common.success, 'POST /rf/units', {
        name: 'شقة 7',
        rf_building_id: 301,
        rf_community_id: 21,
        type_id: 1,
        category_id: 2,
        // Both are uploaded at once, and numbered as they arrive.
        photos_ids: expect.arrayContaining([3, 4]),
        specifications: [
          { rf_specification_id: '1', value: 1 },
          { rf_specification_id: '4', value: '100' },
          { rf_specification_id: 101, value: 1 },
        ],
        year_build: 2021,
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
    });

    await test.step('it is shown, and is found by its name among vacant homes', async () => {
      await expect(card(page, 'شقة 7')).toBeVisible();
      await write(field(page, texts.search), 'شقة 7');
      await press(page, common.sortAndFilter);
      await radio(page, texts.nameZ2A).click();
      await checkbox(page, say('متاحة', 'Vacant')).click();
      await press(page, common.apply);
      await press(card(page, 'شقة 7'), texts.viewDetails);
    });

    await test.step('its name changes, and nothing else', async () => {
      await press(page, common.edit);
      await write(field(page, unitForm.unitName), 'شقة 8');
      await press(page, common.next);
      await press(page, common.next);
      await press(page, common.save);
      await told(page, common.success);
      const [made] = bodies<{ marketplace: { rent: object } }>(platform, 'POST /rf/units');
      expect(bodies(platform, 'PUT /rf/units/12001')).toEqual([
        {
          ...made,
          name: 'شقة 8',
          marketplace: { rent: { ...made?.marketplace.rent, id: expect.any(Number) } },
        },
      ]);
    });

    await test.step('an owner is picked from the list', async () => {
      await tab(page, common.additionalInfo).click();
      await press(page, texts.assign);
      await press(page, texts.selectOwner);
      await lookFor(page, texts.contacts.searchPlaceholder, 'سارة');
      await press(page, 'سارة الشمري');
      await told(page, texts.ownerCreatedSuccessfully);
      await expect(text(page, 'سارة الشمري')).toBeVisible();
      expect(bodies(platform, 'POST /properties/12001/assign-owner')).toEqual([
        { owner_id: 4, invite_owner: true },
      ]);
    });

    await test.step('the unit is listed', async () => {
      await tab(page, common.generalInfo).click();
      await press(page, texts.listUnit);
      await write(field(page, texts.writeADescription), 'إطلالة على الحديقة');
      await press(page, say('مصعد', 'Elevator'));
      await press(page, common.save);
      await press(page, texts.done);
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
});

const { common } = arabic;
const details = (page: Page) => button(page, arabic.viewDetails);

test('twelve thousand units are as quick as twelve', async ({ page, platform }) => {
  const asked = () => platform.requests('GET /rf/units').length;

  await page.clock.install();
  await signIn(page, people.admin);
  await tab(page, arabic.propertiesTab).click();
  await tab(page, arabic.units).click();
  await expect(text(page, '12000')).toBeVisible();
  expect(asked()).toBe(1);

  await page.mouse.move(200, 400);
  await eventually(async () => {
    await page.mouse.wheel(0, 20_000);
    return asked();
  }).toBeGreaterThanOrEqual(12);
  await settled(page);
  // A hundred rows and more, of which those near the window are there.
  await eventually(() => details(page).count()).toBeLessThan(15);

  // Who comes back later sees the list at once, and only its beginning is asked for again.
  await tab(page, arabic.buildings).click();
  await expect(text(page, `${arabic.buildings}: 300`)).toBeVisible();
  await settled(page);
  const before = asked();
  await page.clock.fastForward(61_000);
  await tab(page, arabic.units).click();
  await expect(details(page).first()).toBeVisible();
  await eventually(asked).toBe(before + 1);
  await settled(page);
  expect(asked()).toBe(before + 1);
});

test("Clear on another tab leaves the units' filter as its ticks show it", async ({ page }) => {
  const commercial = checkbox(page, arabic.properties.add_unit.commercialUnit);
  const everyUnit = text(page, '12000');
  await signIn(page, people.admin);
  await tab(page, arabic.propertiesTab).click();
  await tab(page, arabic.units).click();
  await expect(everyUnit).toBeVisible();
  await press(page, common.sortAndFilter);
  await commercial.click();
  await press(page, common.apply);

  await tab(page, arabic.buildings).click();
  await press(page, common.sort);
  await press(page, common.clearFilter);
  await press(page, common.apply);

  await tab(page, arabic.units).click();
  await settled(page);
  await expect(everyUnit).toBeHidden();
  await press(page, common.sortAndFilter);
  await expect(commercial).toBeChecked();
});

test('everybody sees what their rights allow', async ({ page, platform }) => {
  await test.step('the leasing manager works with units, and only looks at communities', async () => {
    await signIn(page, people.leasingManager);
    await tab(page, arabic.propertiesTab).click();
    await expect(details(page).first()).toBeVisible();
    await expect(button(page, common.add)).toBeHidden();
    await details(page).first().click();
    await expect(text(page, arabic.editForm.general)).toBeVisible();
    await expect(button(page, common.edit)).toBeHidden();
    await expect(button(page, arabic.dashboard.ownerFlow.Facilities)).toBeHidden();
    await press(page, common.back);
    await tab(page, arabic.units).click();
    await expect(button(page, common.add)).toBeVisible();
    await details(page).first().click();
    await expect(button(page, common.edit)).toBeVisible();
    await expect(button(page, arabic.listUnit)).toBeVisible();
  });

  await test.step('an owner sees the own units, without the business of the company', async () => {
    await signIn(page, people.owner);
    await tab(page, arabic.propertiesTab).click();
    await tab(page, arabic.units).click();
    await expect(text(page, `${arabic.units}: 5`)).toBeVisible();
    await expect(text(page, /^مباعة$/)).toBeHidden();
    await expect(button(page, common.add)).toBeHidden();
    await press(page, common.sortAndFilter);
    await checkbox(page, 'متاحة').click();
    await press(page, common.apply);
    await expect(text(page, arabicMarket.noResultFound)).toBeVisible();
    await press(page, common.sortAndFilter);
    await press(page, common.clearFilter);
    await press(page, common.apply);
    await write(page.getByRole('textbox'), '304');
    await expect(text(page, `${arabic.units}: 1`)).toBeVisible();
    await press(card(page, 'شقة 304'), arabic.viewDetails);
    await expect(text(page, arabic.generalSpecifications)).toBeVisible();
    for (const name of [common.edit, arabic.listUnit]) await expect(button(page, name)).toBeHidden();
    await expect(text(page, arabic.rentalDetails)).toBeHidden();
    await tab(page, common.additionalInfo).click();
    await expect(heading(page, arabic.leasing.leaseDetails)).toBeVisible();
    await expect(button(page, common.remove)).toBeHidden();
  });

  await test.step('a tenant has no properties tab', async () => {
    await signIn(page, people.tenant);
    await expect(tab(page, arabic.requestsTab)).toBeVisible();
    await expect(tab(page, arabic.propertiesTab)).toBeHidden();
  });

  expect(platform.requests('PUT *')).toEqual([]);
});

test('what goes wrong is told, and nothing typed is lost', async ({ page, context, platform }) => {
  const { buildingForm, unitForm } = arabic;
  const name = field(page, buildingForm.buildingName);
  const place = (name: string) => picker(page, arabic.location).filter({ hasText: name });

  await signIn(page, people.admin);
  await tab(page, arabic.propertiesTab).click();
  await tab(page, arabic.buildings).click();
  await press(page, common.add);

  await test.step('one of three pictures does not arrive', async () => {
    platform.order('POST /rf/files', { status: 500, times: 1 });
    const pictures = ['one', 'two', 'three'].map(name => ({ ...picture, name: `${name}.png` }));
    await attach(page, [buildingForm.addPhoto, arabic.attachImage.selectFromGallery], ...pictures);
    await told(page, orderedMessage);
    await expect(text(page, /^(one|two|three)\.png$/)).toHaveCount(2);
  });

  await test.step('the map is opened and left again, and the place of the community stays', async () => {
    await press(page, common.save);
    await told(page, buildingForm.nameRequired);
    await expect(text(page, buildingForm.locationErr)).toBeVisible();
    await write(name, 'برج السلام');
    await choose(page, arabic.newPropertyForm.selectCommuntiy, 'أبراج المنسك');
    await expect(text(page, buildingForm.locationErr)).toBeHidden();
    await place('أبها').click();
    await press(page, common.back);
    await expect(name).toHaveValue('برج السلام');
  });

  await test.step('without a connection nothing is stored, and the next try stores it once', async () => {
    await context.setOffline(true);
    await press(page, common.save);
    await told(page, common.noConnection);
    await context.setOffline(false);
    await expect(name).toHaveValue('برج السلام');
    await button(page, common.save).dblclick();
    await told(page, buildingForm.createSuccess);
    const [made] = bodies<{ images: number[] }>(platform, 'POST /rf/buildings');
    expect(bodies(platform, 'POST /rf/buildings')).toHaveLength(1);
    expect(made?.images).toHaveLength(2);
  });

  await test.step('somebody deletes the building while it is edited', async () => {
    await press(card(page, 'برج السلام'), arabic.viewDetails);
    await press(page, common.edit);
    await write(name, 'برج السلام 2');
    platform.order('PUT /rf/buildings/301', {
      status: 404,
      body: { message: 'حُذفت' },
      times: 1,
    });
    await press(page, common.save);
    await told(page, 'حُذفت');
    await expect(name).toHaveValue('برج السلام 2');
    await press(page, common.back);
    await press(page, common.back);
  });

  await test.step('the buildings come late, and the place that was chosen meanwhile stays', async () => {
    await tab(page, arabic.units).click();
    await press(page, common.add);
    const buildings = platform.hold('GET /rf/buildings?rf_community_id=20');
    await choose(page, unitForm.community, 'أبراج المنسك');
    await write(field(page, unitForm.unitName), 'شقة 1');
    await place('أبها').click();
    await write(field(page, arabic.search), 'Obhur');
    await text(page, 'Obhur, Jeddah, Saudi Arabia').click();
    await takePlace(page, arabic);
    await expect(place('Obhur')).toBeVisible();
    await buildings.release();
    await settled(page);
    await expect(place('Obhur')).toBeVisible();
    await choose(page, unitForm.building, 'عمارة الندى 20');
    await expect(place('أبها')).toBeVisible();
  });
});

test('a community, its building and a unit are kept apart, though all have the number 1', async ({
  page,
  platform,
}) => {
  const { unitForm, buildingForm } = arabic;
  const { company } = platform;
  const community = company.communities.require(known.community).name[0];
  const building = company.buildings.require(known.building).name[0];
  const home = company.units.require(known.units.home);
  const { name, building: place } = home;
  const readOfLease = async () => {
    await fromOutside(page, 'push-opened', { data: { notify_type: 'lease', id: `${known.leases.active}` } });
    await expect(text(page, 'VR-100001')).toBeVisible();
  };
  const unitName = field(page, unitForm.unitName);
  await signIn(page, people.admin);
  await tab(page, arabic.propertiesTab).click();

  await test.step('a new unit of the building outlasts an edit of the unit with its number', async () => {
    await lookFor(page, arabic.search, community);
    await press(card(page, community), arabic.Properties);
    await lookFor(page, arabic.search, building);
    await press(card(page, building), arabic.Properties);
    await expect(details(page).first()).toBeVisible();
    await press(page, common.add);
    await write(unitName, 'شقة جديدة');

    await readOfLease();
    await press(page, arabic.viewDetails);
    await press(page, common.edit);
    await press(page, common.next);
    await press(page, common.next);
    await press(page, common.save);
    await told(page, common.success);
    expect(home).toMatchObject({ name: name[0], building: place });
    await press(page, common.back);
    await press(page, common.back);
    await expect(unitName).toHaveValue('شقة جديدة');
    await press(page, common.back);
    await press(page, common.back);
    await expect(card(page, building)).toBeVisible();
  });

  await test.step('a form that is saved under a message leaves it in front, and its list beneath', async () => {
    await press(page, common.back);
    await tab(page, arabic.buildings).click();
    await press(page, common.add);
    await write(field(page, buildingForm.buildingName), 'برج الورد');
    await choose(page, arabic.newPropertyForm.selectCommuntiy, 'أبراج المنسك');
    const answer = platform.hold('POST /rf/buildings');
    await press(page, common.save);
    await answer.arrived;
    await readOfLease();
    await answer.release();
    await told(page, buildingForm.createSuccess);
    await press(page, common.back);
    await expect(card(page, 'برج الورد')).toBeVisible();
  });
});
