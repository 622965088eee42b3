import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import { photos } from '../platform/files/samples';
import { known } from '../platform/known';
import {
  arabic,
  arabicMarket,
  attach,
  bodies,
  button,
  expect,
  field,
  front,
  inBothLanguages,
  open,
  orderedMessage,
  people,
  press,
  settled,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

const partsSent = (platform: Platform, request: string) =>
  bodies<object>(platform, request).map(Object.entries);
const searches = (platform: Platform) =>
  platform.requests('GET /directories').map(({ query }) => query.search);
const uploaded = (page: Page, id: number) =>
  front(page).locator(`img[src*="/stored/${id}."]`).filter({ visible: true });

inBothLanguages(({ texts, market, say }) => {
  const { common, contacts, attachImage } = texts;
  const words = texts.dashboard.ownerFlow;
  const name = 'نور & Sons #1 + 2';

  test('staff keep an entry with its logo, and a tenant finds it', async ({ page, platform }) => {
    const content = (await photos.shops.read()) as Buffer<ArrayBuffer>;
    const logo = { name: 'logo.webp', mimeType: 'image/webp', buffer: content };

    await test.step('an empty search leads to the form, which keeps what was entered, and hides no new entry', async () => {
      await signIn(page, people.serviceManager);
      await open(page, 'DirectoryList');
      await write(field(page, common.Search), `${name}?`);
      await expect(text(page, market.noResultFound)).toBeVisible();
      await press(page, common.add);
      await press(page, common.save);
      await told(page, words.nameRequired);
      await expect(text(page, words.phoneNumberRequired)).toBeVisible();

      await write(field(page, words.entityName), name);
      for (const wrong of ['512345678', '09', '055 123']) {
        await write(field(page, words.phoneNumber), wrong);
        await press(page, common.save);
        await told(page, words.phoneNotValid);
      }
      await write(field(page, words.phoneNumber), '٩٢٠٠١٢٣٤٥');
      await write(field(page, words.emailId), 'noor');
      await press(page, common.save);
      await told(page, say('البريد الإلكتروني غير صحيح', 'The email address is not valid'));

      await write(field(page, words.emailId), '');
      await attach(page, [contacts.addLogo, attachImage.selectFromGallery], logo);
      await press(page, common.save);
      await told(page, texts.contactCreatedSuccesfullyMsg);
      const parts = [
        ['entity_name', name],
        ['representative_name', ''],
        ['phone_number', '920012345'],
      ];
      expect(partsSent(platform, 'POST /directories')).toEqual([
        [...parts, ['email', 'noor'], ['status', '1']],
        [['logo', expect.any(File)], ...parts, ['status', '1']],
      ]);
    });

    await test.step('a change counts only when the platform says so', async () => {
      await press(page, name);
      await expect(text(page, new RegExp(`^${words.noValue}$`))).toHaveCount(2);
      await expect(tab(page, texts.dashboardTab)).toBeHidden();
      await expect(uploaded(page, 1)).toBeVisible();
      await press(page, common.edit);
      await write(field(page, words.representativeName), 'Noor');
      await write(field(page, words.emailId), 'noor@sons.example');
      const body = { success: false, message: 'Locked' };
      platform.order('POST /directories/*', { status: 200, body, times: 1 });
      await press(page, common.save);
      await told(page, 'Locked');

      await attach(page, contacts.addLogo, logo);
      await expect(uploaded(page, 1)).toBeHidden();
      await press(page, common.save);
      await told(page, common.success);
      await expect(text(page, 'noor@sons.example')).toBeVisible();
      const parts = [
        ['phone_number', '920012345'],
        ['email', 'noor@sons.example'],
        ['entity_name', name],
        ['status', '1'],
        ['representative_name', 'Noor'],
      ];
      expect(partsSent(platform, 'POST /directories/*?_method=PUT')).toEqual([
        parts,
        [['logo', expect.any(File)], ...parts],
      ]);
    });

    await test.step('the tenant may look and call, and nothing else', async () => {
      await signIn(page, people.tenant);
      await press(page, common.menu);
      await page.getByRole('link', { name: words.directory }).click();
      await expect(button(page, `${texts.myUnits.call} 920012345`)).toBeVisible();
      await expect(uploaded(page, 2)).toBeVisible();
      await expect(button(page, common.add)).toBeHidden();
      await write(field(page, common.Search), 'nobody');
      await expect(text(page, market.noResultFound)).toBeVisible();
      await expect(button(page, words.addNewContact)).toBeHidden();
      await write(field(page, common.Search), 'Noor');
      await text(page, name).click();
      await expect(text(page, 'noor@sons.example')).toBeVisible();
      await expect(button(page, common.edit)).toBeHidden();
    });
  });
});

test('the directory gets through slow and failed answers', { tag: '@poorConnection' }, async ({
  page,
  platform,
}) => {
  const { common } = arabic;
  const words = arabic.dashboard.ownerFlow;
  const [laundry, locksmith] = ['مغسلة الغيمة', 'مفاتيح وأقفال الأمين'];

  await test.step('a list that failed is not called empty', async () => {
    await signIn(page, people.admin);
    platform.order('GET /directories', { status: 403, times: 1 });
    await open(page, 'DirectoryList');
    await expect(text(page, common.tryAgainError)).toBeVisible();
    await expect(button(page, common.add)).toBeVisible();
    await press(page, arabic.notEnabledButtonTitle);
    await expect(text(page, laundry)).toBeVisible();
    expect(searches(platform)).toEqual(['', '']);
  });

  await test.step('rows stay during a search, and a late answer is passed over', async () => {
    const slow = platform.hold('GET /directories?search=Laundry');
    await write(field(page, common.Search), 'Laundry');
    await slow.arrived;
    await expect(text(page, locksmith)).toBeVisible();
    await write(field(page, common.Search), 'أقفال');
    await expect(text(page, laundry)).toBeHidden();
    await slow.release();
    await settled(page);
    await expect(text(page, laundry)).toBeHidden();
  });

  await test.step('the pen waits for the entry, and Cancel forgets what was typed', async () => {
    const slow = platform.hold(`GET /directories/${known.directory.bare}`);
    await press(page, locksmith);
    await expect(text(page, words.noValue)).toHaveCount(4);
    await expect(button(page, common.edit)).toBeHidden();
    await slow.release();
    await press(page, common.edit);
    await expect(field(page, words.representativeName)).toHaveValue('');
    await write(field(page, words.entityName), '');
    await press(page, common.save);
    await told(page, arabic.UserDetailsForm.requiredField);
    await press(page, common.cancel);
    await press(page, common.edit);
    await expect(field(page, words.entityName)).toHaveValue(locksmith);
  });

  await test.step('it is deleted at the second try', async () => {
    platform.order('DELETE /directories/*', { status: 500, times: 1 });
    for (const outcome of [orderedMessage, common.success]) {
      await press(page, words.deleteUser);
      await press(page, common.delete);
      await told(page, outcome);
    }
    await expect(text(page, arabicMarket.noResultFound)).toBeVisible();
    expect(platform.company.directory.get(known.directory.bare)).toBeUndefined();
  });

  await test.step('who may edit need not be allowed to delete', async () => {
    platform.company.people.require(known.people.manager).permissions = [
      { action: 'VIEW', subject: 'directories' },
      { action: 'UPDATE', subject: 'directories' },
    ];
    await signIn(page, people.manager);
    await open(page, 'ViewDirectory', { item: { id: known.directory.complete } });
    await press(page, common.edit);
    await expect(field(page, words.entityName)).toHaveValue(laundry);
    await expect(button(page, words.deleteUser)).toBeHidden();
  });
});
