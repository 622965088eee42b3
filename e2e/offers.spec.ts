import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { known } from '../platform/known';
import {
  arabic,
  attach,
  banners,
  bodies,
  button,
  card,
  checkbox,
  choose,
  delaySending,
  eventually,
  expect,
  field,
  fromOutside,
  front,
  inBothLanguages,
  open,
  orderedMessage,
  people,
  picker,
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
  turnMonth,
  write,
} from './journey';

/** A real one, as it is cropped. */
const photo = {
  name: 'cafe.webp',
  mimeType: 'image/webp',
  buffer: readFileSync('platform/offers/pictures/cafe.webp'),
};

const tile = (page: Page, title: string) => front(page).getByRole('group', { name: title });

/** The parts of the last form that was sent there, in their order. */
const partsSent = (platform: Platform, request: string) =>
  Object.entries(bodies<object>(platform, request).at(-1) ?? {});

const details = (page: Page, title: string, words = arabic.suggestions.viewDetails) =>
  press(card(page, title), words);

inBothLanguages(({ texts, say }) => {
  const { common, createOffer, newAnnouncement, offers } = texts;
  const title = 'Tea for two';

  test('staff publish an offer to the tenants of a community, and one of them redeems it', async ({
    page,
    platform,
  }) => {
    await test.step('the form says what is missing', async () => {
      await signIn(page, people.marketingManager);
      await open(page, 'Offers');
      await press(page, say('المنزل', 'Home'));
      await press(page, common.add);
      await press(page, createOffer.publish);
      await told(page, offers.category_id);
      for (const message of [
        offers.providerLogoRequired,
        offers.offerDetailsRequired,
        texts.sendNotificationToRole,
      ]) {
        await expect(text(page, message)).toBeVisible();
      }

      await choose(page, createOffer.category, say('صحة', 'Health'));
      for (const name of [createOffer.providerLogo, createOffer.detailPhoto]) {
        await press(tile(page, name), common.uploadPhoto);
        await attach(page, texts.attachImage.selectFromGallery, photo);
        await expect(button(tile(page, name), common.delete)).toBeVisible();
      }
      await write(field(page, createOffer.provider), 'Mint');
      await write(field(page, createOffer.title), title);
      await write(field(page, createOffer.description), 'Ask at the counter');
      await checkbox(page, newAnnouncement.tenant).click();
      await press(page, createOffer.publish);
      await told(page, texts.tenant.errorStarEndCompare);

      const { dayAndTime, endDate, time } = newAnnouncement.formRequest;
      await picker(page, dayAndTime.replace('{{day}}', endDate).replace('{{time}}', time)).click();
      await turnMonth(page);
      await front(page)
        .getByRole('button', { name: /^\S+ 15 / })
        .click();
      await press(page, common.confirm);
      await press(page, createOffer.publish);
      await told(page, offers.pleaseSelect.COMMUNITY);
    });

    await test.step('a community that a search hides stays selected', async () => {
      const [far, home] = [say('أبراج المنسك', 'Al Mansak Towers'), say('واحة الياسمين', 'Al Yasmin Oasis')];
      await text(page, texts.selectCommunities).click();
      await radio(page, far).click();
      await write(field(page, common.Search), home);
      await field(page, common.Search).press('Enter');
      await expect(radio(page, far)).toBeHidden();
      await radio(page, home).click();
      await press(page, common.save);
    });

    await test.step('a refused offer is kept, and sent once more', async () => {
      platform.order('POST /offers', { status: 422, times: 1 });
      await press(page, createOffer.publish);
      await told(page, common.error);
      await button(page, createOffer.publish).dblclick();
      await expect(text(page, title)).toBeVisible();
      await expect(text(page, `${offers.total} 16`)).toBeVisible();
      expect(bodies(platform, 'POST /offers')).toHaveLength(2);
      const moment = expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:00$/);
      expect(partsSent(platform, 'POST /offers')).toEqual([
        ['title', title],
        ['description', 'Ask at the counter'],
        ['provider_name', 'Mint'],
        ['category_id', '5'],
        ['provider_logo', expect.any(File)],
        ['image', expect.any(File)],
        ['date_from', moment],
        ['date_to', moment],
        ['role', 'Tenants'],
        ['model_type', 'community'],
        ['model_ids[0]', String(platform.company.communities.all().at(-1)?.id)],
        ['model_ids[1]', String(known.community)],
      ]);
    });

    await test.step('an owner finds only what is meant for owners', async () => {
      await signIn(page, people.owner);
      await tab(page, texts.OffersTab).click();
      await press(page, say('صحة', 'Health'));
      await expect(text(page, offers.emptyOffers)).toBeVisible();
      await press(page, say('المنزل', 'Home'));
      await expect(text(page, say('تأثيث الوحدات', 'furnishing a unit'))).toBeVisible();
    });

    await test.step('the tenant learns how to redeem it by redeeming it', async () => {
      await signIn(page, people.tenant);
      await tab(page, texts.OffersTab).click();
      await expect(text(page, title)).toBeVisible();
      await expect(button(page, common.add)).toBeHidden();
      await expect(text(page, texts.totalRedemption)).toBeHidden();
      await details(page, title, texts.suggestions.viewDetails);
      await expect(text(page, texts.disclaimer)).toBeVisible();
      await expect(text(page, 'Ask at the counter')).toBeHidden();
      await button(page, texts.redeemOffer).click();
      await told(page, texts.offerRedeemedMsg);
      await expect(front(page).getByRole('img', { name: /\/redeem\// })).toBeVisible();
      const offer_id = platform.company.offers.all().at(-1)?.id;
      await sent(platform, 'POST /offer_requests', { offer_id, user_id: known.people.tenant });
      await press(page, texts.done);
      await expect(button(page, offers.redeemed)).toBeDisabled();
      await expect(text(page, 'Ask at the counter')).toBeVisible();
      await press(page, common.back);
      await expect(text(card(page, title), offers.redeemed)).toBeVisible();
    });
  });
});

const { common, createOffer, offers } = arabic;

test('a resident takes a code to the website, whatever fails on the way', async ({
  page,
  platform,
  context,
}) => {
  const { withCode, withQrCode, forOwners, plain, ofProvider } = known.offers;
  const pushed = (id: number) =>
    fromOutside(page, 'push-opened', { data: { notify_type: 'OFFER', id: String(id) } });
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await context.route('https://shop.example.com/', route => route.fulfill({ body: 'shop' }));
  await signIn(page, people.tenant);

  await test.step('an offer for others closes again', async () => {
    await pushed(forOwners);
    await told(page, 'هذا السجل لم يعد موجودًا');
    await expect(tab(page, arabic.OffersTab)).toBeVisible();
  });

  await test.step('a refused redemption is told', async () => {
    await pushed(withCode);
    platform.order('POST /offer_requests', { status: 422, times: 1 });
    await press(page, arabic.redeemOffer);
    await told(page, orderedMessage);
  });

  await test.step('the code stays when the offer cannot be read again', async () => {
    platform.order('GET /offers/*', { status: 504 });
    await press(page, arabic.redeemOffer);
    await expect(button(page, arabic.visitWebsite)).toBeDisabled();
    await settled(page);
    await press(page, 'CLEAN20');
    const [shop] = await Promise.all([context.waitForEvent('page'), press(page, arabic.visitWebsite)]);
    await expect(shop).toHaveURL('https://shop.example.com/');
    await shop.close();
    expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('CLEAN20');
    await press(page, arabic.dashboard.ownerFlow.close);
  });

  await test.step('the next offer is not redeemed yet, and has no code', async () => {
    platform.answerNormally();
    await pushed(plain);
    await press(page, arabic.redeemOffer);
    await expect(button(page, offers.redeemed)).toBeDisabled();
    await expect(button(page, arabic.done)).toBeHidden();
  });

  await test.step('a code shows also when the answer to the redemption was lost', async () => {
    platform.order('POST /offer_requests', { lost: 'answer', times: 1 });
    await pushed(withQrCode);
    await press(page, arabic.redeemOffer);
    await press(page, arabic.done);
    await expect(button(page, offers.redeemed)).toBeDisabled();
  });

  await test.step('an offer that is gone when it is redeemed closes, and is told once', async () => {
    await pushed(ofProvider);
    await expect(button(page, arabic.redeemOffer)).toBeVisible();
    await settled(page);
    platform.company.offers.remove(platform.company.offers.require(ofProvider));
    await press(page, arabic.redeemOffer);
    await expect(button(page, arabic.redeemOffer)).toBeHidden();
    platform.order(`GET /offers/${forOwners}`, { status: 422 });
    await pushed(forOwners);
    await eventually(() => banners(page)).toEqual([expect.any(String), orderedMessage]);
  });
});

test('staff look after the offers', async ({ page, platform }) => {
  const { redeemed, ofProvider } = known.offers;
  const edit = `POST /offers/${redeemed}?_method=PUT`;
  await signIn(page, people.admin);
  await open(page, 'Offers');

  await test.step('the total of redemptions grows with the pages', async () => {
    const all = text(page, `${arabic.totalRedemption}: ${platform.company.redemptions.all().length}`);
    await expect(text(page, `${offers.total} 15`)).toBeVisible();
    await expect(all).toBeHidden();
    await scrollTo(page, all);
  });

  await test.step("an outside provider's offer can only be read", async () => {
    await press(page, 'سيارات');
    await details(page, 'الغسلة الثالثة مجانًا');
    await expect(button(page, arabic.viewOffersRedeemers)).toBeVisible();
    await expect(button(page, common.edit).or(button(page, offers.deleteOffer))).toBeHidden();
    expect(queries(platform, `GET /offers/${ofProvider}`)).toEqual([{ service_provider_status: 'active' }]);
  });

  await test.step('a push message leads to the redeemers', async () => {
    await fromOutside(page, 'push-opened', {
      data: { notify_type: 'OFFER_REQUEST', id: '9', offer_id: redeemed },
    });
    await expect(text(page, 'مشويات جمر الوادي')).toBeVisible();
    await press(page, arabic.viewOffersRedeemers);
    await expect(text(page, 'سارة الشمري')).toBeVisible();
    await press(page, common.back);
  });

  await test.step('an edit sends the texts, and only the picture that is new', async () => {
    await press(page, common.edit);
    await write(field(page, createOffer.title), 'خصم 20%');
    await press(tile(page, createOffer.providerLogo), common.delete);
    await press(page, common.save);
    await told(page, offers.providerLogoRequired);
    await attach(page, [common.uploadPhoto, arabic.attachImage.selectFromGallery], photo);
    await expect(button(page, common.delete)).toHaveCount(2);
    await press(page, common.save);
    await told(page, arabic.alerts.success);
    await expect(text(page, 'خصم 20%')).toBeVisible();
    expect(partsSent(platform, edit)).toEqual([
      ['title', 'خصم 20%'],
      ['description', expect.stringContaining('اعرض رمز')],
      ['provider_name', 'مشويات جمر الوادي'],
      ['category_id', '1'],
      ['provider_logo', expect.any(File)],
    ]);
  });

  await test.step('what is saved after the form was left shows too', async () => {
    const send = await delaySending(page, `**/offers/${redeemed}?_method=PUT`);
    await press(page, common.edit);
    await write(field(page, createOffer.title), 'خصم 25%');
    await press(page, common.save);
    await press(page, common.back);
    await expect(button(page, common.edit)).toBeVisible();
    send();
    await expect(text(page, 'خصم 25%')).toBeVisible();
  });

  await test.step('a deletion that fails leaves the offer on the screen', async () => {
    platform.order('DELETE /offers/*', { status: 500, times: 1 });
    for (const words of [offers.deleteFailed, 'تم حذف العرض']) {
      await press(page, offers.deleteOffer);
      await press(page, common.yes);
      await told(page, words);
    }
    // Under it lies the offer above which the message had opened it.
    await expect(text(page, 'الغسلة الثالثة مجانًا')).toBeVisible();
    await press(page, common.back);
    await press(page, common.All);
    await expect(text(page, `${offers.total} 14`)).toBeVisible();
  });
});
