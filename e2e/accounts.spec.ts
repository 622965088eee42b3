import { readFileSync } from 'node:fs';
import { familyOf } from '../platform/accounts/records';
import { known } from '../platform/known';
import {
  arabic,
  attach,
  bodies,
  button,
  english,
  enter,
  expect,
  field,
  inBothLanguages,
  open,
  orderedMessage,
  people,
  picture,
  press,
  radio,
  sent,
  settled,
  signIn,
  test,
  text,
  told,
  write,
} from './journey';

const { owner } = people;
const device = { fcm_token: 'browser', device_id: expect.any(String) };

inBothLanguages(({ texts, say }) => {
  const { newProfile, verifyPhone, common } = texts;

  test('a new company signs up and reaches its home', async ({ page, platform }) => {
    await page.goto('/');
    await open(page, 'SignUp');
    const submit = button(page, texts.signUp.title);
    await submit.click();
    await told(page, texts.signUp.errorName);

    await write(field(page, texts.UserDetailsForm.first_name), 'نورة');
    await write(field(page, texts.UserDetailsForm.last_name), 'العتيبي');
    await write(field(page, texts.signUp.mobile), '٠٥١٢٣٤٥٦٧۸');
    await submit.dblclick();
    await write(field(page, verifyPhone.title), '١٢٣٤');
    await expect(page.getByRole('tablist')).toBeVisible();

    expect(bodies(platform, 'POST /tenancy/api/signup/send-verification')).toEqual([
      { phone_number: '0512345678', phone_country_code: 'SA', privacy_policy_accept: true },
    ]);
    expect(bodies(platform, 'POST /tenancy/login')).toEqual([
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
    const record = platform.company.people.require(known.people.owner);
    Object.assign(record, { privacy_policy_accepted: false, national_id: undefined });

    await enter(page, owner);
    await press(page, texts.terms['agree&continue']);
    await button(page, newProfile.header).first().click();

    await test.step('a photo that is too large is sent smaller', async () => {
      const buffer = Buffer.concat([readFileSync('assets/app/icon.png'), Buffer.alloc(1_500_000)]);
      await attach(page, common.uploadPhoto, { ...picture, buffer });
      await expect(page.locator('[style*="/stored/"]').last()).toBeVisible();
      const [upload] = bodies<{ image: File }>(platform, 'POST /tenancy/api/profile-image-update');
      expect(upload?.image.size).toBeLessThan(1_000_000);
    });

    await test.step('the details are checked, then saved once', async () => {
      await press(page, newProfile.editProfile);
      const name = field(page, newProfile.edit.firstName);
      await write(name, 'سارة 🙂');
      await write(field(page, newProfile.edit.ownerEmail), `${'a'.repeat(200)}@`);
      await press(page, newProfile.edit.save);
      await expect(text(page, newProfile.edit.lettersOnly)).toBeVisible();
      await expect(name).toBeFocused();
      await expect(text(page, newProfile.edit.notValid)).toBeVisible();
      expect(bodies(platform, 'POST /tenancy/api/profile-update')).toEqual([]);

      await write(name, 'Sarah');
      await write(field(page, newProfile.edit.ownerEmail), '');
      await write(field(page, newProfile.edit.nationalityId), '١٠٤٥٢٠٠٣٣١');
      await button(page, newProfile.edit.save).dblclick();
      await expect(text(page, 'Sarah الشمري')).toBeVisible();
      const updates = bodies<object>(platform, 'POST /tenancy/api/profile-update');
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
    });

    await test.step('the digital ID names the unit', async () => {
      await press(page, newProfile.digitalId);
      await expect(page.getByRole('img', { name: say('فيلا 12', 'Villa 12') })).toBeVisible();
      await button(page, texts.dashboard.ownerFlow.close).last().click();
    });

    await test.step('signing out lasts', async () => {
      await press(page, newProfile.logout);
      await expect(button(page, newProfile.logout)).toBeHidden();
      await sent(platform, 'POST /tenancy/api/logout', {});
      await page.reload();
      await expect(text(page, texts.signIn.hello)).toBeVisible();
    });
  });

  test('a family grows, changes and shrinks', async ({ page, platform }) => {
    const { myFamily } = newProfile;
    await signIn(page, owner);
    await button(page, newProfile.header).first().click();
    await press(page, myFamily.header);
    await press(page, myFamily.addFamilyMember);

    const send = button(page, myFamily.sendAnInvite);
    const country = say('الأردن', 'Jordan');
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

    await test.step('the form says what is missing', async () => {
      await send.click();
      await told(page, myFamily.relationshipErr);
      await expect(text(page, myFamily.relationshipErr)).toBeVisible();
      await write(field(page, texts.dashboard.ownerOnboarding.firstname), 'ليلى');
      await write(field(page, texts.dashboard.ownerOnboarding.lastname), 'الشمري');
      await write(field(page, myFamily.idNumber), '۱۰۹۹');
      await write(field(page, newProfile.edit.phoneNumber), '٥٠١٢٣٤٥٦٧');
      await write(field(page, newProfile.edit.ownerEmail), 'laila');
      await radio(page, myFamily.relationships.daughter).click();
      await press(page, texts.tenantDetails.Nationality);
      await write(page.getByPlaceholder(texts.search, { exact: true }), country.slice(0, 4));
      await text(page, new RegExp(`^${country}$`)).click();
    });

    await test.step('the platform refuses the address, and what was typed stays', async () => {
      await send.click();
      await told(page, 'email');
      await expect(field(page, texts.dashboard.ownerOnboarding.firstname)).toHaveValue('ليلى');
      await write(field(page, newProfile.edit.ownerEmail), 'laila@mail.example');
      await send.dblclick();
      await expect(text(page, 'ليلى الشمري')).toBeVisible();
      expect(bodies(platform, 'POST /tenancy/api/family_members').slice(1)).toEqual([added]);
    });

    await test.step('the name changes', async () => {
      await press(page, `${common.edit} ليلى الشمري`);
      await write(field(page, texts.dashboard.ownerOnboarding.firstname), 'لمى');
      await press(page, common.save);
      await expect(text(page, 'لمى الشمري')).toBeVisible();
      const id = familyOf(platform.company, known.people.owner)[0]?.id;
      expect(bodies(platform, `POST /tenancy/api/family_members/${id}`)).toEqual([
        { ...added, id, relation_key: 5, first_name: 'لمى' },
      ]);
    });

    await test.step('the member is deleted', async () => {
      await press(page, `${common.edit} لمى الشمري`);
      await press(page, texts.dashboard.ownerFlow.deleteUser);
      const late = platform.hold('GET /tenancy/api/family_members');
      await button(page, common.yes).dblclick();
      await expect(text(page, myFamily.noFamily)).toBeVisible();
      await late.release();
    });
  });
});

const { signIn: entry, verifyPhone, common, newProfile } = arabic;

test('the founder of a company chooses its name and is welcomed', async ({ page, platform, request }) => {
  const phone = { phone_number: '512345678', phone_country_code: { id: 'SA' } };
  const answer = await request.post('/api/tenancy/api/signup/send-verification', {
    data: { ...phone, privacy_policy_accept: true },
  });
  const { vid } = (await answer.json()).data;
  const person = { first_name: 'نورة', last_name: 'العتيبي', national_id: '', email: 'noura@mail.example' };
  const details = { ...person, ...phone, privacy_policy_accept: true, vid, code: '1234' };
  await page.goto('/');
  await open(page, 'CreateBussinessUsername', { data: details });

  const name = field(page, arabic.createBusinessName.createUsername);
  const next = button(page, common.next);
  for (const refused of ['نورة', 'Noura Co', 'Noura-Co', 'Noüra']) {
    await write(name, refused);
    await expect(next).toBeDisabled();
  }
  await write(name, 'NouraCo');
  await next.dblclick();
  await expect(text(page, 'مرحباً، نورة العتيبي!')).toBeVisible();
  expect(bodies(platform, 'POST /tenancy/api/signup/create-tenant')).toEqual([
    { ...details, phone_country_code: 'SA', business_name: 'NouraCo' },
  ]);

  await press(page, arabic.welcome.next);
  await expect(page.getByRole('tablist')).toBeVisible();
  expect(platform.received.at(-1)?.headers['x-tenant']).toBe('NouraCo');
});

test('what goes wrong at the door is told, and nothing typed is lost', async ({
  page,
  context,
  platform,
  request,
}) => {
  const number = { phone_number: owner, phone_country_code: { id: 'SA', callingCode: '+966' } };
  await page.clock.install();
  await page.goto('/');
  const phone = page.getByRole('textbox');
  const code = field(page, verifyPhone.title);

  await test.step('a wrong number, and no connection', async () => {
    await write(phone, '50000000');
    await expect(button(page, entry.signIn)).toBeHidden();
    await write(phone, '5x0000004');
    await press(page, entry.signIn);
    await told(page, 'رقم الجوال غير صحيح');

    await write(phone, '966511100004');
    await expect(phone, 'without the code that stands beside it').toHaveValue('511100004');
    for (const key of ['Home', 'ArrowRight', 'Delete', 'Delete', 'Delete']) await phone.press(key);
    await page.keyboard.type('٠٠٠');
    await expect(phone, 'corrected in its place').toHaveValue(owner);
    await context.setOffline(true);
    await press(page, entry.signIn);
    await told(page, common.noConnection);
    await context.setOffline(false);
    await page.evaluate(() => window.dispatchEvent(new CustomEvent('kivo:captcha', { detail: 'a person' })));
    await button(page, entry.signIn).dblclick();
  });

  await test.step('a wrong code', async () => {
    await write(code, '0000');
    await told(page, 'رمز التحقق غير صحيح');
    await expect(code).toHaveValue('0000');
  });

  await test.step('another phone asks for a code, so this one needs a new one', async () => {
    await request.post('/api/tenancy/send-verification', { data: number });
    await page.keyboard.insertText('1234');
    await told(page, 'انتهت صلاحية رمز التحقق');

    await expect(button(page, verifyPhone.newCode)).toBeHidden();
    await page.clock.runFor(60_000);
    await press(page, verifyPhone.newCode);
    await expect(button(page, verifyPhone.newCode)).toBeHidden();
    await settled(page);
  });

  await test.step('the user cannot be read: another try reads only', async () => {
    platform.order('GET /tenancy/api/me', { status: 500, times: 1 });
    await press(page, verifyPhone.verify);
    await told(page, orderedMessage);
    await press(page, verifyPhone.verify);
    await expect(page.getByRole('tablist')).toBeVisible();
  });

  const asked = { subdomain: 'Vora', ...number, password: '' };
  expect(bodies(platform, 'POST /tenancy/send-verification')).toEqual([
    { ...asked, phone_number: '5x0000004', g_token: null },
    { ...asked, g_token: 'a person' },
    number,
    { ...asked, vid: 'verification-1' },
  ]);
  const checked = { phone_number: owner, phone_country_code: { id: 'SA' }, ...device };
  expect(bodies(platform, 'POST /tenancy/login')).toEqual([
    { ...checked, code: '0000', vid: 'verification-1' },
    { ...checked, code: '1234', vid: 'verification-1' },
    { ...checked, code: '1234', vid: 'verification-3' },
  ]);
});

test('a face that the phone knows is enough from the second time on, also under a new number', async ({
  page,
  platform,
}) => {
  const face = (answer: object) =>
    page.addInitScript(face => Object.assign(window, { kivo: { face } }), {
      state: 'ready',
      knowsFace: true,
      ...answer,
    });
  const leave = async () => {
    await button(page, newProfile.header).first().click();
    await press(page, newProfile.logout);
    await button(page, arabic.useFaceID).waitFor();
  };

  await face({});
  await enter(page, owner);
  await expect(text(page, arabic.WouldYouLikeToEnableFaceID)).toBeVisible();
  expect(bodies(platform, 'POST /tenancy/login')).toEqual([]);
  await press(page, common.yes);

  const newNumber = '500000099';
  await open(page, 'Settings', { screen: 'EditProfile' });
  await write(field(page, newProfile.edit.phoneNumber), newNumber);
  await press(page, newProfile.edit.save);
  await leave();

  await press(page, arabic.useFaceID);
  await expect(page.getByRole('tablist')).toBeVisible();
  expect(bodies(platform, 'POST /tenancy/api/auto-login')).toEqual([
    { phone_number: newNumber, phone_country_code: { id: 'SA' }, ...device },
  ]);
  await leave();

  for (const [answer, words] of [
    [{ knowsFace: false }, arabic.notMatchTitle],
    [{ state: 'locked' }, arabic.lockScreenFirstTitle],
    [{ state: 'refused' }, arabic.noPermissionTitle],
  ] as const) {
    await face(answer);
    await page.reload();
    await press(page, arabic.useFaceID);
    await expect(text(page, words)).toBeVisible();
  }
  expect(bodies(platform, 'POST /tenancy/api/auto-login')).toHaveLength(1);
});

test('an account is deleted by its owner, after a change of language', async ({ page, platform }) => {
  await signIn(page, owner);
  await button(page, newProfile.header).first().click();
  await press(page, arabic.changeLanguage);
  await radio(page, common.english).click();
  await press(page, common.update);
  await press(page, common.update);
  await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');

  await button(page, english.newProfile.header).first().click();
  await press(page, english.newProfile.editProfile);
  await expect(button(page, `${english.tenantDetails.Nationality}, Saudi Arabia`)).toBeVisible();
  await press(page, english.newProfile.edit.delete);
  platform.order('DELETE /contacts/4', { status: 500, times: 1 });
  await press(page, english.common.yes);
  await told(page, orderedMessage);
  await press(page, english.common.yes);
  await expect(text(page, english.signIn.hello)).toBeVisible();
});
