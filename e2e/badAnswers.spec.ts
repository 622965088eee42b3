import {
  arabic,
  banners,
  button,
  enter,
  expect,
  field,
  heading,
  open,
  people,
  press,
  settled,
  signIn,
  test,
  text,
  told,
  write,
} from './journey';

const { common, newProfile } = arabic;

test('nothing leads past the terms: no web page in place of the answer, and no keyboard', async ({
  page,
  platform,
}) => {
  const agree = button(page, arabic.terms['agree&continue']);

  await test.step('terms that do not come say so, and come at another try', async () => {
    await page.route('**/pages/**', route => route.abort());
    await enter(page, people.newcomer);
    await expect(text(page, common.tryAgainError)).toBeVisible();
    await page.unrouteAll();
    await press(page, arabic.notEnabledButtonTitle);
    await expect(page.frameLocator('iframe').getByRole('heading').first()).toBeVisible();
  });

  await test.step("the drawer's ways are not there for a keyboard to find", async () => {
    await settled(page);
    await expect(page.locator('[role=link]', { hasText: arabic.dashboard.ownerFlow.suggestion })).toHaveCount(
      0,
    );
  });

  platform.order('POST /tenancy/api/accept-terms', { status: 200, body: '<html>Hotel</html>', times: 1 });
  await agree.click();
  await told(page, common.noConnection);
  await agree.click();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('maintenance is shown even when it is known before the first screen', async ({ page, platform }) => {
  await signIn(page, people.manager);
  await settled(page);
  platform.order('GET /tenancy/api/me', { status: 503, times: 1 });
  const refused = page.waitForResponse('**/tenancy/api/me').then(answer => answer.finished());
  await page.route('**/rooms-*.js', route => refused.then(() => route.continue()));
  await page.reload();
  await expect(heading(page, arabic.hangOn)).toBeVisible();
});

test('no user record, and then one without rules, leave the way out open', async ({ page, platform }) => {
  platform.order('GET /tenancy/api/me', { status: 200, body: { data: null }, times: 1 });
  await enter(page, people.owner);
  await told(page, common.tryAgainError);

  const data = { id: 4, role: 'Owners', permissions: null, token: null };
  platform.order('GET /tenancy/api/me', { status: 200, body: { data } });
  await press(page, arabic.verifyPhone.verify);
  await open(page, 'NewProfile');
  await press(page, newProfile.logout);
  await expect(text(page, arabic.signIn.hello)).toBeVisible();
});

test('after a lost answer the screen shows what was stored', async ({ page, platform }) => {
  await signIn(page, people.owner);
  await open(page, 'NewProfile');
  await press(page, newProfile.editProfile);
  await write(field(page, newProfile.edit.firstName), 'Sarah');
  platform.order('POST /tenancy/api/profile-update', { lost: 'answer' });
  await press(page, newProfile.edit.save);
  await told(page, common.noConnection);
  await settled(page);
  expect(await banners(page)).toEqual([]);
  await press(page, common.back);
  await expect(text(page, /^Sarah /)).toBeVisible();
});
