import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { Platform } from '../platform/app';
import arabic from '../src/localization/texts/translation.ar.json';
import english from '../src/localization/texts/translation.en.json';
import { expect, signIn, test } from './journey';

const owner = '500000004';
const device = { fcm_token: 'browser', device_id: expect.any(String) };

const bodies = (platform: Platform, request: string) =>
  platform.received.filter(({ method, path }) => `${method} ${path}` === request).map(({ body }) => body);

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/** Waits for a banner with the text and puts it away. */
async function told(page: Page, text: string) {
  const banner = page.getByRole('alert').filter({ hasText: text });
  await expect(banner).toBeVisible();
  await banner.click();
}

const field = (page: Page, name: string) => page.getByRole('textbox', { name: name.trim() });

type Fiber = {
  memoizedProps?: {
    ref?: { current?: { resetRoot?: unknown; navigate(name: string, params?: object): void } };
  };
  child?: Fiber;
  sibling?: Fiber;
};

/** Opens a route that no screen leads to, through the navigation container that the page holds. */
async function openRoute(page: Page, name: string, params?: object) {
  await page.goto('/');
  await page.getByRole('textbox').waitFor();
  await page.evaluate(
    ([name, params]) => {
      const root = document.getElementById('root') as unknown as Record<string, Fiber>;
      const left = [root[Object.keys(root).find(key => key.startsWith('__reactContainer')) ?? '']];
      for (let fiber = left.pop(); fiber; fiber = left.pop()) {
        const container = fiber.memoizedProps?.ref?.current;
        if (container?.resetRoot) return container.navigate(name, params);
        for (const next of [fiber.sibling, fiber.child]) if (next) left.push(next);
      }
      throw new Error('The page has no navigation container.');
    },
    [name, params] as const,
  );
}

for (const [language, texts] of [
  ['ar', arabic],
  ['en', english],
] as const) {
  const { newProfile, verifyPhone, common } = texts;

  test.describe(language, () => {
    test.use({ language });

    test('a new company signs up and reaches its home', async ({ page, platform }) => {
      await openRoute(page, 'SignUp');
      const submit = button(page, texts.signUp.title);
      await submit.click();
      await told(page, texts.signUp.errorName);

      await field(page, texts.UserDetailsForm.first_name).fill('نورة');
      await field(page, texts.UserDetailsForm.last_name).fill('العتيبي');
      await field(page, texts.signUp.mobile).fill('٠٥١٢٣٤٥٦٧۸');
      await submit.dblclick();
      await field(page, verifyPhone.title).fill('١٢٣٤');
      await expect(page.getByRole('tablist')).toBeVisible();

      expect(bodies(platform, 'POST /api/tenancy/api/signup/send-verification')).toEqual([
        { phone_number: '0512345678', phone_country_code: 'SA', privacy_policy_accept: true },
      ]);
      expect(bodies(platform, 'POST /api/tenancy/login')).toEqual([
        {
          code: '1234',
          vid: 'verification-1',
          phone_number: '0512345678',
          phone_country_code: { id: 'SA' },
          ...device,
        },
      ]);
    });

    test('an owner accepts the terms, changes the profile and leaves', async ({ page, platform }) => {
      test.slow(language === 'ar', 'A browser reads a very large picture slowly.');
      const record = platform.people.find(({ phone_number }) => phone_number === owner);
      Object.assign(record ?? {}, { privacy_policy_accepted: false, national_id: undefined });

      await page.goto('/');
      await page.getByRole('textbox').fill(owner);
      await button(page, texts.signIn.signIn).click();
      await field(page, verifyPhone.title).fill('1234');
      await button(page, texts.terms['agree&continue']).click();
      await button(page, newProfile.header).first().click();

      // In one of the languages the picture is far too large to be sent as it is.
      const size = language === 'ar' ? 30_000_000 : 0;
      const picture = Buffer.concat([readFileSync('assets/app/icon.png'), Buffer.alloc(size)]);
      const chooser = page.waitForEvent('filechooser');
      await button(page, common.uploadPhoto).click();
      await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: picture });
      await expect(page.locator('[style*="/stored/"]').last()).toBeVisible();
      const [upload] = bodies(platform, 'POST /api/tenancy/api/profile-image-update') as { image: File }[];
      expect(upload?.image.size).toBeLessThan(1_000_000);

      await button(page, newProfile.editProfile).click();
      const name = field(page, newProfile.edit.firstName);
      await name.fill('سارة 🙂');
      await field(page, newProfile.edit.ownerEmail).fill(`${'a'.repeat(200)}@`);
      await button(page, newProfile.edit.save).click();
      await expect(page.getByText(newProfile.edit.lettersOnly)).toBeVisible();
      await expect(name).toBeFocused();
      await expect(page.getByText(newProfile.edit.notValid)).toBeVisible();
      expect(bodies(platform, 'POST /api/tenancy/api/profile-update')).toEqual([]);

      await name.fill('Sarah');
      await field(page, newProfile.edit.ownerEmail).fill('');
      await field(page, newProfile.edit.nationalityId).fill('١٠٤٥٢٠٠٣٣١');
      await button(page, newProfile.edit.save).dblclick();
      await expect(page.getByText('Sarah الشمري')).toBeVisible();
      const updates = bodies(platform, 'POST /api/tenancy/api/profile-update') as object[];
      expect(updates.map(update => Object.entries(update))).toEqual([
        [
          ['national_id', '1045200331'],
          ['georgian_birthdate', '1988-04-12'],
          ['first_name', 'Sarah'],
          ['last_name', 'الشمري'],
          ['gender', 'female'],
          ['phone_country_code[id]', 'SA'],
          ['phone_number', owner],
          ['nationality', 'SA'],
          ['email', ''],
        ],
      ]);

      await button(page, newProfile.digitalId).click();
      await expect(page.getByRole('img', { name: 'فيلا 12' })).toBeVisible();
      await button(page, texts.dashboard.ownerFlow.close).last().click();

      await button(page, newProfile.logout).click();
      await expect(button(page, newProfile.logout)).toBeHidden();
      await page.reload();
      await expect(page.getByText(texts.signIn.hello)).toBeVisible();
      expect(bodies(platform, 'POST /api/tenancy/api/logout')).toEqual([{}]);
    });

    test('a family grows, changes and shrinks', async ({ page, platform }) => {
      const { myFamily } = newProfile;
      await signIn(page, owner);
      await button(page, newProfile.header).first().click();
      await button(page, myFamily.header).click();
      await button(page, myFamily.addFamilyMember).click();

      const send = button(page, myFamily.sendAnInvite);
      await send.click();
      // At its place, which may lie below what is seen, and above the form.
      await expect(page.getByText(myFamily.relationshipErr)).toHaveCount(2);
      await field(page, texts.dashboard.ownerOnboarding.firstname).fill('ليلى');
      await field(page, texts.dashboard.ownerOnboarding.lastname).fill('الشمري');
      await field(page, myFamily.idNumber).fill('۱۰۹۹');
      await field(page, newProfile.edit.phoneNumber).fill('٥٠١٢٣٤٥٦٧');
      await field(page, newProfile.edit.ownerEmail).fill('laila');
      await page.getByRole('radio', { name: myFamily.relationships.daughter }).click();
      const country = language === 'ar' ? 'الأردن' : 'Jordan';
      await button(page, texts.tenantDetails.Nationality).click();
      await page.getByPlaceholder(texts.search, { exact: true }).fill(country.slice(0, 4));
      await page.getByText(country, { exact: true }).click();

      // The platform refuses the address; what was typed stays.
      await send.click();
      await expect(page.getByRole('alert').filter({ hasText: /email/i }).last()).toBeVisible();
      await expect(field(page, texts.dashboard.ownerOnboarding.firstname)).toHaveValue('ليلى');
      await field(page, newProfile.edit.ownerEmail).fill('laila@mail.example');
      await send.dblclick();
      await expect(page.getByText('ليلى الشمري')).toBeVisible();
      const added = {
        first_name: 'ليلى',
        last_name: 'الشمري',
        national_id: '1099',
        nationality: country,
        email: 'laila@mail.example',
        phone_number: '501234567',
        phone_country_code: 'SA',
        relation: 5,
        gender: '',
      };
      expect(bodies(platform, 'POST /api/tenancy/api/family_members').slice(1)).toEqual([added]);

      await button(page, `${common.edit} ليلى الشمري`).click();
      await field(page, texts.dashboard.ownerOnboarding.firstname).fill('لمى');
      await button(page, common.save).click();
      await expect(page.getByText('لمى الشمري')).toBeVisible();
      expect(bodies(platform, 'POST /api/tenancy/api/family_members/1')).toEqual([
        { ...added, id: 1, relation_key: 5, first_name: 'لمى' },
      ]);

      await button(page, `${common.edit} لمى الشمري`).click();
      await button(page, texts.dashboard.ownerFlow.deleteUser).click();
      await button(page, common.yes).dblclick();
      await expect(page.getByText(myFamily.noFamily)).toBeVisible();
    });
  });
}

const { signIn: entry, verifyPhone, common, newProfile } = arabic;

test('the founder of a company chooses its name and is welcomed', async ({ page, platform, request }) => {
  const phone = { phone_number: '512345678', phone_country_code: { id: 'SA' } };
  const answer = await request.post('/api/tenancy/api/signup/send-verification', {
    data: { ...phone, privacy_policy_accept: true },
  });
  const { vid } = (await answer.json()).data;
  const person = { first_name: 'نورة', last_name: 'العتيبي', national_id: '', email: 'noura@mail.example' };
  const details = { ...person, ...phone, privacy_policy_accept: true, vid, code: '1234' };
  await openRoute(page, 'CreateBussinessUsername', { data: details });

  const name = field(page, arabic.createBusinessName.createUsername);
  const next = button(page, common.next);
  for (const refused of ['نورة', 'Noura Co', 'Noura-Co', 'Noüra']) {
    await name.fill(refused);
    await expect(next).toBeDisabled();
  }
  await name.fill('NouraCo');
  await next.dblclick();
  await expect(page.getByText('مرحباً، نورة العتيبي!')).toBeVisible();
  expect(bodies(platform, 'POST /api/tenancy/api/signup/create-tenant')).toEqual([
    { ...details, phone_country_code: 'SA', business_name: 'NouraCo' },
  ]);

  await button(page, arabic.welcome.next).click();
  await expect(page.getByRole('tablist')).toBeVisible();
  expect(platform.received.at(-1)?.headers['x-tenant']).toBe('NouraCo');
});

test('what goes wrong at the door is told, and nothing typed is lost', async ({
  page,
  context,
  platform,
  request,
}) => {
  const sent = { phone_number: owner, phone_country_code: { id: 'SA', callingCode: '+966' } };
  await page.clock.install();
  await page.goto('/');
  const phone = page.getByRole('textbox');

  await phone.fill('50000000');
  await expect(button(page, entry.signIn)).toBeHidden();
  await phone.fill('5x0000004');
  await button(page, entry.signIn).click();
  await told(page, 'رقم الجوال غير صحيح');

  await phone.fill('٥٠٠٠٠٠٠٠٤');
  await context.setOffline(true);
  await button(page, entry.signIn).click();
  await told(page, common.noConnection);
  await context.setOffline(false);
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('kivo:captcha', { detail: 'a person' })));
  await button(page, entry.signIn).dblclick();
  await page.clock.runFor(1000);

  const code = field(page, verifyPhone.title);
  await code.fill('0000');
  await told(page, 'رمز التحقق غير صحيح');
  await expect(code).toHaveValue('0000');

  // Another phone asks for a code: the one under way is out of date.
  await request.post('/api/tenancy/send-verification', { data: sent });
  await code.fill('1234');
  await told(page, 'انتهت صلاحية رمز التحقق');

  await expect(button(page, verifyPhone.newCode)).toBeHidden();
  await page.clock.runFor(60_000);
  await button(page, verifyPhone.newCode).click();
  await expect(button(page, verifyPhone.newCode)).toBeHidden();

  // The code is accepted, but the user can't be read: another try reads only.
  platform.order('GET /api/tenancy/api/me', { status: 500, times: 1 });
  await button(page, verifyPhone.verify).click();
  await told(page, 'Ordered by a test.');
  await button(page, verifyPhone.verify).click();
  await expect(page.getByRole('tablist')).toBeVisible();

  const asked = { subdomain: 'Vora', ...sent, password: '' };
  expect(bodies(platform, 'POST /api/tenancy/send-verification')).toEqual([
    { ...asked, phone_number: '5x0000004', g_token: null },
    { ...asked, g_token: 'a person' },
    sent,
    { ...asked, vid: 'verification-1' },
  ]);
  const checked = { phone_number: owner, phone_country_code: { id: 'SA' }, ...device };
  expect(bodies(platform, 'POST /api/tenancy/login')).toEqual([
    { ...checked, code: '0000', vid: 'verification-1' },
    { ...checked, code: '1234', vid: 'verification-1' },
    { ...checked, code: '1234', vid: 'verification-3' },
  ]);
});

test('a face that the phone knows is enough from the second time on', async ({ page, platform }) => {
  const face = (answer: object) =>
    page.addInitScript(face => Object.assign(window, { kivo: { face } }), {
      state: 'ready',
      knowsFace: true,
      ...answer,
    });
  const leave = async () => {
    await button(page, newProfile.header).first().click();
    await button(page, newProfile.logout).click();
    await button(page, arabic.useFaceID).waitFor();
  };

  await face({});
  await page.goto('/');
  await page.getByRole('textbox').fill(owner);
  await button(page, entry.signIn).click();
  await field(page, verifyPhone.title).fill('1234');
  await expect(page.getByText(arabic.WouldYouLikeToEnableFaceID)).toBeVisible();
  expect(bodies(platform, 'POST /api/tenancy/login')).toEqual([]);
  await button(page, common.yes).click();
  await leave();

  await button(page, arabic.useFaceID).click();
  await expect(page.getByRole('tablist')).toBeVisible();
  expect(bodies(platform, 'POST /api/tenancy/api/auto-login')).toEqual([
    { phone_number: owner, phone_country_code: { id: 'SA' }, ...device },
  ]);
  await leave();

  for (const [answer, words] of [
    [{ knowsFace: false }, arabic.notMatchTitle],
    [{ state: 'locked' }, arabic.lockScreenFirstTitle],
    [{ state: 'refused' }, arabic.noPermissionTitle],
  ] as const) {
    await face(answer);
    await page.reload();
    await button(page, arabic.useFaceID).click();
    await expect(page.getByText(words)).toBeVisible();
  }
  expect(bodies(platform, 'POST /api/tenancy/api/auto-login')).toHaveLength(1);
});

test('an account is deleted by its owner, after a change of language', async ({ page, platform }) => {
  await signIn(page, owner);
  await button(page, newProfile.header).first().click();
  await button(page, arabic.changeLanguage).click();
  await page.getByRole('radio', { name: common.english }).click();
  await button(page, common.update).click();
  await button(page, common.update).last().click();
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');

  await button(page, english.newProfile.header).first().click();
  await button(page, english.newProfile.editProfile).click();
  await expect(button(page, `${english.tenantDetails.Nationality}, Saudi Arabia`)).toBeVisible();
  await button(page, english.newProfile.edit.delete).click();
  platform.order('DELETE /api/api-management/contacts/4', { status: 500, times: 1 });
  await button(page, english.common.yes).click();
  await told(page, 'Ordered by a test.');
  await button(page, english.common.yes).click();
  await expect(page.getByText(english.signIn.hello)).toBeVisible();
});
