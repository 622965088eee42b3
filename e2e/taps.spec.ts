import {
  bodies,
  button,
  expect,
  field,
  front,
  group,
  heading,
  open,
  people,
  picker,
  press,
  pressQuickly,
  radio,
  setPause,
  signIn,
  test,
  text,
  english as texts,
  write,
} from './journey';

test.use({ language: 'en' });

const { common } = texts;

test('of quick taps only the first presses, whatever has come under the finger', async ({
  page,
  platform,
}) => {
  await test.step('the list of countries keeps the number Saudi', async () => {
    await page.goto('/');
    const country = front(page).getByRole('button', { name: /\+966/ });
    await pressQuickly(page, country, text(page, 'Albania'));
    await expect(text(page, 'Albania')).toBeVisible();
    await press(page, texts.dashboard.ownerFlow.close);
    await expect(country).toBeVisible();
  });

  await test.step('a question is not answered by the tap that asks it', async () => {
    await signIn(page, people.leasingManager);
    await open(page, 'Settings');
    await press(page, texts.leasingSettings);
    const remove = front(page)
      .getByRole('button', { name: new RegExp(`^${texts.delete} `) })
      .nth(3);
    await pressQuickly(page, remove, button(page, common.yes));
    await expect(button(page, common.yes)).toBeVisible();
    expect(platform.requests('DELETE /rf/additional-fees/1')).toEqual([]);
  });

  await test.step('the focus stays where the first tap has led it', async () => {
    await page.keyboard.press('Escape');
    await press(page, common.add);
    await pressQuickly(page, button(page, common.save), text(page, texts.arabicNameIsRequired));
    await expect(field(page, 'اسم الرسوم باللغة العربية')).toBeFocused();
  });

  await test.step("a manager's role is chosen, not skipped", async () => {
    await signIn(page, people.admin);
    await open(page, 'CreateManager');
    await write(field(page, texts.UserDetailsForm.first_name), 'Omar');
    await write(field(page, texts.UserDetailsForm.last_name), 'Tahir');
    await radio(page, common.male).click();
    await write(field(page, texts.UserDetailsForm.phoneNumber), '511234567');
    await pressQuickly(page, button(page, common.next), heading(page, texts.defineRole));
    await expect(heading(page, texts.defineRole)).toBeVisible();
    expect(bodies(platform, 'POST /rf/admins')).toEqual([]);
  });
});

test('what is pressed many times in a row counts quick taps', async ({ page }) => {
  await signIn(page, people.admin);

  await test.step('a stepper, and so do its two controls', async () => {
    await open(page, 'Settings');
    await press(page, texts.settings.visitorAccessSettings);
    await radio(page, texts.custom).click();
    await setPause(page, 100);
    for (const step of ['+', '+', '+', '−', '+']) await press(page, step);
    await setPause(page);
    await expect(text(page, /^\d+ $/)).toHaveText('13 ');
  });

  await test.step('a wheel of hours', async () => {
    await open(page, 'AddNewFacility');
    const { custom, setWorkingHours, startTime } = texts.newProfile.facilities;
    await radio(group(page, setWorkingHours), custom).click();
    await picker(page, startTime).click();
    await radio(page, '02').click();
    await setPause(page, 100);
    for (const hour of ['03', '04']) await radio(page, hour).click();
    await setPause(page);
    await expect(radio(page, '04')).toBeChecked();
    await press(page, common.save);
  });

  await test.step('the years of a period', async () => {
    await open(page, 'accountingTab');
    await front(page).getByRole('button', { name: / - / }).click();
    await press(page, '2022');
    await setPause(page, 100);
    for (const year of ['2023', '2024']) await press(page, year);
    await setPause(page);
    await expect(heading(page, '2024')).toBeVisible();
  });
});
