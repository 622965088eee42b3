import type { Page } from '@playwright/test';
import { known } from '../platform/known';
import {
  attach,
  bodies,
  button,
  card,
  checkbox,
  english,
  englishMarket,
  eventually,
  expect,
  field,
  front,
  heading,
  inBothLanguages,
  lastQuery,
  open,
  orderedMessage,
  paper,
  people,
  picture,
  press,
  radio,
  scrollTo,
  sent,
  settled,
  signIn,
  test,
  text,
  toggle,
  told,
  write,
} from './journey';
import { asMember } from './member';

const { forRent, forSale, vacant } = known.units;

const openTab = (page: Page, name: string) => front(page).getByLabel(name, { exact: true }).last().click();

async function asStranger(page: Page) {
  await page.goto('/');
  await open(page, 'MarketStack');
}

inBothLanguages(({ texts, market, say }) => {
  test('a stranger explores the communities, and the units of one', async ({ page, platform }) => {
    const first = { is_paginate: '1', page: '1' };
    const communities = (query: object) =>
      lastQuery(platform, 'GET /marketplace/community').toEqual({ ...first, ...query });
    const yasmin = say('واحة الياسمين', 'Al Yasmin Oasis');
    await asStranger(page);

    await test.step('by status; one that is yet to come has no page', async () => {
      await expect(heading(page, yasmin)).toBeVisible();
      await communities({});
      await press(page, say('قريبًا', 'Coming Soon'));
      await communities({ status_id: '1' });
      await expect(heading(page, say('حدائق قرطبة', 'Qurtubah Gardens'))).toBeVisible();
      await expect(button(page, market.viewDetails)).toHaveCount(0);
      await press(page, say('قريبًا', 'Coming Soon'));
      await communities({});
    });

    await test.step('by city and districts; a new city drops the districts of the old', async () => {
      await press(page, texts.common.filter);
      await checkbox(page, market.selectAllCities).click();
      await radio(page, say('جدة', 'Jeddah')).click();
      await expect(checkbox(page, say('أبحر', 'Obhur'))).toBeChecked();
      await checkbox(page, say('الحمراء', 'Al Hamra')).click();
      await press(page, market.apply);
      await communities({ city_id: '2', 'district_id[]': ['9', '10', '11'] });
      await expect(heading(page, yasmin)).toBeHidden();

      const districts = platform.hold('GET /marketplace/districts');
      await press(page, texts.common.filter);
      await radio(page, say('الرياض', 'Riyadh')).click();
      await press(page, market.apply);
      await communities({ city_id: '1' });
      await districts.release();

      await press(page, texts.common.filter);
      await press(page, market.clear);
      await communities({});
    });

    const units = (query: object) =>
      lastQuery(platform, 'GET /marketplace/units').toEqual({
        ...first,
        query: '',
        community_id: '1',
        active: '0',
        ...query,
      });
    const reserved = heading(page, say('شقة 501', 'Apartment 501'));

    await test.step('the units come page by page', async () => {
      await press(card(page, yasmin), market.viewDetails);
      await units({});
      await expect(reserved).toBeAttached();
      await scrollTo(page, heading(page, say('فيلا 7', 'Villa 7')));
      await units({ page: '3' });
    });

    await test.step('they are read again after the filter, not after a look at one of them', async () => {
      const firstPages = () => platform.requests('GET /marketplace/units?page=1');
      await button(page, market.viewDetails).first().click();
      await expect(button(page, market.scheduleAVisit)).toBeVisible();
      await press(page, texts.common.back);
      await expect(reserved).toBeAttached();
      await settled(page);
      expect(firstPages()).toHaveLength(1);
      await press(page, texts.common.filter);
      await press(page, market.close);
      await eventually(firstPages).toHaveLength(2);
    });

    await test.step('only the available ones', async () => {
      await toggle(page, market.showAvailableUnitsOnly).click();
      await eventually(() => platform.requests('GET /marketplace/units?active=1&page=1')).toHaveLength(1);
      await expect(reserved).toBeHidden();
    });

    await test.step('a price range upside down is told, and is not sent', async () => {
      await write(field(page, market.Search), say('شقة', 'Apartment'));
      await press(page, texts.common.filter);
      await press(page, market.priceRange);
      await write(field(page, market.minpriceRange), '٣٠٠٠٠٠');
      await write(field(page, market.maxpriceRange), '200000');
      await expect(text(page, market.priceMinMaxError)).toBeVisible();
      await expect(button(page, market.apply)).toBeDisabled();

      await write(field(page, market.minpriceRange), '');
      await write(field(page, market.maxpriceRange), '٣٠٠٠٠٠');
      await press(page, market.numberOfBedrooms);
      await press(page, '+');
      await press(page, market.apply);
      await units({ active: '1', query: say('شقة', 'Apartment'), max_price: '300000', no_bedrooms: '1' });
      await expect(heading(page, say('شقة 105', 'Apartment 105'))).toBeHidden();
      await expect(heading(page, say('شقة 108', 'Apartment 108'))).toBeVisible();
    });

    await test.step('by type', async () => {
      await press(page, texts.common.filter);
      await press(page, market.unitType);
      await checkbox(page, say('مكتب', 'Office')).click();
      await press(page, market.apply);
      await expect(text(page, market.noResultFound)).toBeVisible();
    });

    await test.step('interest is for members', async () => {
      await press(page, market.registerYourInterest);
      await expect(text(page, market.loginDesecription)).toBeVisible();
    });
  });
});

test.describe(() => {
  test.use({ language: 'en', permissions: ['clipboard-read', 'clipboard-write'] });
  const [texts, market] = [english, englishMarket];
  const openUnit = (page: Page, id: number) => open(page, 'Explore/PropertyDetailsScreen', { id });

  test('a member registers interest, shares links and keeps favourites', async ({
    page,
    platform,
    server,
  }) => {
    const copied = () => eventually(() => page.evaluate(() => navigator.clipboard.readText()));
    await asMember(page, platform, known.members.fresh);
    await press(card(page, 'Al Yasmin Oasis'), market.viewDetails);

    await test.step('a refused interest is told, and can be registered again', async () => {
      const interest = 'POST /marketplace/favorites/communities';
      platform.order(interest, { status: 422, times: 1 });
      await press(page, market.registerYourInterest);
      await press(page, market.yes);
      await told(page, orderedMessage);
      await press(page, market.registerYourInterest);
      await press(page, market.yes);
      await expect(text(page, market.registerSuccessfullyMSG)).toBeVisible();
      await button(page, market.close).last().click();
      await expect(button(page, market.registerYourInterest)).toBeDisabled();
      expect(bodies(platform, interest)).toEqual([{ rf_community_id: 1 }, { rf_community_id: 1 }]);
    });

    await test.step('the links of a community and of a unit', async () => {
      await press(page, market.share);
      await copied().toBe(`${server.address}/properties-list/community/details/1`);
      const units = platform.hold('GET /marketplace/units');
      await toggle(page, 'Favourite, Apartment 108').click();
      await units.arrived;
      await expect(toggle(page, 'Favourite, Apartment 108')).toBeChecked();
      await units.release();
      await press(card(page, 'Apartment 105'), market.viewDetails);
      await expect(text(page, market.ExclusiveOfFees)).toBeVisible();
      await press(page, market.share);
      await copied().toBe(`${server.address}/market/ar/unitdetails/${forRent}`);
    });

    await test.step('each page keeps its own unit, whichever another tab has opened', async () => {
      platform.order('GET /marketplace/units/*', { status: 422 });
      await toggle(page, market.favourite).click();
      await expect(toggle(page, market.favourite)).toBeChecked();
      await settled(page);
      await expect(heading(page, 'Apartment 105')).toBeVisible();
      platform.answerNormally();
      await openTab(page, market.Favourite);
      await press(card(page, 'Apartment 108'), market.viewDetails);
      await expect(text(page, 'SAR 256,000')).toBeVisible();
      await openTab(page, market.Explore);
      await expect(heading(page, 'Apartment 105')).toBeVisible();
      await toggle(page, market.favourite).click();
      await expect(toggle(page, market.favourite)).not.toBeChecked();
    });

    await test.step('the last favourite goes', async () => {
      await openTab(page, market.Favourite);
      await press(page, texts.common.back);
      await toggle(page, 'Favourite, Apartment 108').click();
      await expect(text(page, market.noFavouriteFound)).toBeVisible();
      await sent(
        platform,
        'POST /marketplace/favorites',
        { rf_unit_id: forSale, currentState: true },
        { rf_unit_id: forRent, currentState: true },
        { rf_unit_id: forRent, currentState: false },
        { rf_unit_id: forSale, currentState: false },
      );
    });
  });

  test('a unit page shows its own unit, with what it has', async ({ page, platform }) => {
    await asStranger(page);

    await test.step('a slow answer for the unit opened before is dropped', async () => {
      const slow = platform.hold(`GET /marketplace/units/${forRent}`);
      await openUnit(page, forRent);
      await slow.arrived;
      await openUnit(page, known.listings.villa);
      await expect(heading(page, 'Villa 7')).toBeVisible();
      await slow.release();
      await settled(page);
      await expect(heading(page, 'Villa 7')).toBeVisible();
      await expect(button(page, market.viewOnMap)).toBeVisible();
    });

    await test.step('all its amenities, and its pictures one by one', async () => {
      await expect(text(page, 'Mosque')).toBeHidden();
      await press(page, texts.dashboard.ownerFlow.showMore);
      await expect(text(page, 'Mosque')).toBeVisible();
      await press(page, texts.common.enlarge);
      await expect(button(page, '1 / 4')).toHaveAttribute('aria-current', 'true');
      await press(page, texts.dashboard.ownerFlow.close);
    });

    await test.step('a failed read shows no other unit', async () => {
      platform.order('GET /marketplace/units/*', { status: 500, times: 1 });
      await openUnit(page, known.listings.withoutPosition);
      await expect(text(page, texts.common.tryAgainError)).toBeVisible();
      await expect(heading(page, 'Villa 7')).toBeHidden();
      await press(page, texts.notEnabledButtonTitle);
    });

    await test.step('no map without a position, no viewer without pictures, no visit to a reserved unit', async () => {
      await expect(button(page, market.scheduleAVisit)).toBeVisible();
      await expect(button(page, market.viewOnMap)).toBeHidden();
      await openUnit(page, known.listings.withoutPictures);
      await expect(button(page, market.viewOnMap)).toBeVisible();
      await expect(button(page, texts.common.enlarge)).toBeHidden();
      await openUnit(page, known.listings.reserved);
      await expect(text(page, 'Reserved')).toBeVisible();
      await expect(button(page, market.scheduleAVisit)).toBeHidden();
    });
  });

  test('a unit that a manager lists appears, and goes when it is taken off', async ({ page, platform }) => {
    const unit = heading(page, 'Apartment 103');
    const visitCommunity = async () => {
      await open(page, 'MarketStack');
      await press(card(page, 'Al Yasmin Oasis'), market.viewDetails);
      await expect(heading(page, 'Apartment 105')).toBeAttached();
    };
    await signIn(page, people.admin);
    await open(page, 'PropertiesUnitDetails', { unitID: vacant });
    await press(page, texts.listUnit);
    await write(field(page, texts.unitForm.enterValue), '61500');
    await press(page, texts.common.save);
    await press(page, texts.viewOnMarketplace);
    await expect(text(page, 'SAR 61,500')).toBeVisible();
    await press(page, texts.common.back);

    await visitCommunity();
    await expect(unit).toBeAttached();

    await page.reload();
    await open(page, 'PropertiesUnitDetails', { unitID: vacant });
    await press(page, texts.removeFromMarketplace);
    const late = platform.hold('GET /rf/units/*');
    await press(page, texts.common.yes);
    await told(page, texts.unitHasBeenRemovedFromMarketPlace);
    await expect(button(page, texts.removeFromMarketplace)).toBeHidden();
    await late.release();
    await visitCommunity();
    await expect(unit).toBeHidden();
    await openUnit(page, vacant);
    await expect(text(page, market.unitTakenOff)).toBeVisible();
  });

  test('the search asks once for a text, with its filters, page by page', async ({ page, platform }) => {
    const search = { page: '1', is_buy: '0', petFriendly: '0', 'cities[0]': '1' };
    const searches = (query: object) =>
      lastQuery(platform, 'GET /properties').toEqual({ ...search, ...query });
    await asMember(page, platform, known.members.fresh);
    await open(page, 'Explore/SearchPropertyScreen', { searchTab: 'rent', filter: { location: [1] } });
    await searches({});
    await expect(field(page, market.Search)).toBeFocused();

    await test.step('a heart fills without losing the list', async () => {
      await toggle(page, 'Favourite, Apartment 105').first().click();
      await expect(toggle(page, 'Favourite, Apartment 105').first()).toBeChecked();
      expect(platform.requests('GET /properties')).toHaveLength(1);
    });

    await test.step('a failed page is asked for again by the user', async () => {
      platform.order('GET /properties?page=2', { status: 500, times: 1 });
      await scrollTo(page, button(page, texts.notEnabledButtonTitle));
      await press(page, texts.notEnabledButtonTitle);
      await eventually(() => platform.requests('GET /properties?page=2')).toHaveLength(2);
    });

    await test.step('for sale, by a text and a filter', async () => {
      await press(page, 'BUY');
      await searches({ is_buy: '1' });
      await press(page, texts.common.filter);
      await press(page, market.unitType);
      await checkbox(page, 'Office').click();
      await press(page, market.unitArea);
      await write(field(page, market.minunitArea), '90');
      await press(page, market.apply);
      const offices = { is_buy: '1', 'propertyType[0]': '7', 'areaRange[0]': '90' };
      await searches(offices);
      await expect(text(page, market.filter)).toBeHidden();

      await page.clock.install();
      await page.clock.pauseAt(Date.now() + 60_000);
      for (const typed of ['V', 'Vil', 'Villa']) {
        await write(field(page, market.Search), typed);
        await page.clock.runFor(900);
      }
      await page.clock.resume();
      await searches({ ...offices, query: 'Villa' });
      expect(platform.received.filter(({ query }) => query.query)).toHaveLength(1);
      await expect(text(page, market.noResultFound)).toBeVisible();
      await expect(text(page, `${market.totalProperties}: 0`)).toBeVisible();
    });
  });

  test('a member books a unit with the receipts of the deposit', async ({ page, platform }) => {
    const booking = 'POST /bookings/properties';
    const addFile = (file: typeof paper) =>
      attach(page, [market.uploadTransferReceipt, texts.common.chooseFile], file);
    const addPhoto = (file: typeof paper) =>
      attach(page, [market.uploadTransferReceipt, texts.propertyDetails1.Choosefromlibrary], file);
    const longestIban = `SA${'0'.repeat(28)}`;
    platform.company.bankAccount.iban = longestIban;
    await asMember(page, platform);
    await open(page, 'Explore/PayScreen', { unitID: forSale, deposit: 2000 });
    await expect(text(page, 'SAR 2,000')).toBeVisible();
    const isCutOff = (words: Element) => words.scrollWidth > words.clientWidth;
    expect(await text(page, longestIban).evaluate(isCutOff)).toBe(false);
    await expect(button(page, market.confirmBooking)).toBeDisabled();

    await test.step('what is too much, or of another kind, is not sent', async () => {
      await addPhoto({ ...picture, name: 'moving.gif', mimeType: 'image/gif' });
      await told(page, market.notValidFileType);
      await addFile(paper);
      await addPhoto(picture);
      await addFile({ ...paper, name: 'large.pdf', buffer: Buffer.alloc(5 * 1024 * 1024) });
      await expect(button(page, `${texts.common.delete} large.pdf`)).toBeVisible();
      await expect(button(page, market.uploadTransferReceipt)).toBeHidden();
      await press(page, market.confirmBooking);
      await told(page, market.maxSizeMsg);
      expect(bodies(platform, booking)).toEqual([]);
      await press(page, `${texts.common.delete} large.pdf`);
    });

    await test.step('only 200 is a success', async () => {
      platform.order(booking, { status: 201, times: 1 });
      await press(page, market.confirmBooking);
      await told(page, market.bookingFailure);
      await press(page, market.confirmBooking);
      await told(page, market.bookingSuccess);
      expect(bodies(platform, booking).at(-1)).toMatchObject({
        property_id: String(forSale),
        'images[]': [
          { name: paper.name, type: 'application/pdf' },
          { name: picture.name, type: 'image/png' },
        ],
      });
    });

    await press(page, market.viewBooking);
    await expect(text(page, 'Reserved')).toBeVisible();

    await test.step('one whose answer is lost has not failed: the unit is reserved', async () => {
      await open(page, 'PropertyDetailsScreen', { id: forRent });
      await expect(button(page, market.scheduleAVisit)).toBeVisible();
      await open(page, 'PayScreen', { unitID: forRent });
      await addFile(paper);
      platform.order(booking, { lost: 'answer', times: 1 });
      await press(page, market.confirmBooking);
      await told(page, texts.common.noConnection);
      await press(page, texts.common.back);
      await expect(text(page, 'Reserved')).toBeVisible();
    });
  });
});
