import { readFile } from 'node:fs/promises';
import dayjs from 'dayjs';
import { strFromU8, unzipSync } from 'fflate';
import { inEnglish } from '../platform/common/words';
import { known } from '../platform/known';
import { notificationsOf } from '../platform/notifications/records';
import {
  arabic,
  button,
  card,
  checkbox,
  chooseNextMonth,
  english,
  eventually,
  expect,
  field,
  fromOutside,
  lookFor,
  open,
  people,
  picker,
  press,
  radio,
  sent,
  signIn,
  tab,
  test,
  text,
  told,
  write,
} from './journey';

test.describe('in English', () => {
  test.use({ language: 'en' });
  const { common } = english;

  test('staff build a survey, a tenant answers it, and the export holds the answers', async ({
    page,
    platform,
  }) => {
    const today = dayjs().startOf('day');
    await page.clock.install({ time: today.toDate() });
    await signIn(page, people.marketingManager);
    await open(page, 'Settings/FormSettingsList');
    await tab(page, english.history).click();
    await write(field(page, common.Search), 'Pool');
    await press(page, common.add);

    await test.step('a question of each kind', async () => {
      const begin = async (kind: string, title: string) => {
        await press(page, english.addQuestion);
        await press(page, english.selectQuestionType);
        await radio(page, kind).click();
        await write(field(page, english.untitledQuestion), title);
      };
      const offer = async (...options: string[]) => {
        for (const option of options) {
          await write(field(page, english.addOptionOrAddOther), option);
          await button(page, common.add).first().click();
        }
        await press(page, common.save);
      };

      await write(field(page, english.formName), 'Parking ٢');
      await write(field(page, english.formDescription), 'Before we paint the bays');
      await expect(button(page, common.next)).toBeDisabled();

      await begin(english.multipleChoice, 'Cars?');
      const refusals: string[] = [];
      page.on('dialog', alert => alert.accept().then(() => refusals.push(alert.message())));
      await press(page, common.save);
      await eventually(() => refusals).toEqual([english.putSomeValues]);
      await offer('One', 'Nine', 'Two');
      await press(page, `${common.delete} Nine`);
      await write(field(page, english.addNewOption), 'More');
      await field(page, english.addNewOption).press('Enter');

      await begin(english.checkbox, 'Needs?');
      await offer('Shade', 'Charger', 'other');
      await begin(english.date, 'When?');
      await press(page, common.save);
      await begin(english.shortAnswer, 'Remarks?');
      await write(field(page, english.shortAnswerText), 'Briefly');
      await press(page, common.save);
      await press(page, common.next);
    });

    await test.step('for the tenants of one community', async () => {
      await press(page, common.send);
      await told(page, english.tenant.errorEndTime);
      const lastDay = await chooseNextMonth(page, 'End Date & Time');
      await radio(page, english.contacts.roles.Tenants).click();
      await press(page, common.send);
      await told(page, 'Choose at least one community or building');

      const community = inEnglish(platform.company.communities.require(known.community).name);
      await press(page, `${english.selectCommunities} 0`);
      await checkbox(page, english.newProfile.facilities.selectAll).click();
      await lookFor(page, common.Search, community);
      await checkbox(page, community).first().click();
      await press(page, common.save);
      await press(page, common.send);
      await told(page, english.formCreated);

      const body = {
        title: 'Parking 2',
        description: 'Before we paint the bays',
        questions: [
          { type: 2, title: 'Cars?', options: ['One', 'Two', 'More'] },
          { type: 3, title: 'Needs?', options: ['Shade', 'Charger', 'other'] },
          { type: 4, title: 'When?', options: null },
          { type: 1, title: 'Remarks?', options: 'Briefly' },
        ],
        end_date: `${lastDay} 12:00`,
        start_date: expect.stringContaining(today.format('YYYY-MM-DD 00:')),
        send_to: ['tenant'],
      };
      await sent(platform, 'POST /forms', body, { ...body, communities: [known.community] });
      await expect(text(page, 'Before we paint the bays')).toBeVisible();
      await expect(button(page, common.next)).toHaveCount(0);
      expect(notificationsOf(platform.company, known.people.owner).map(({ text }) => text)).not.toContain(
        'Parking 2',
      );
    });

    await test.step('the tenant is led to it by a notification, and answers', async () => {
      await signIn(page, people.tenant);
      await page.getByRole('button', { name: english.notifications.title }).click();
      await button(page, english.Survey.applyForm).first().click();
      await radio(page, 'Two').click();
      for (const option of ['other', 'Charger', 'Shade', 'Charger']) await checkbox(page, option).click();
      await write(field(page, english.Survey.otherLike), 'a wider bay');
      await picker(page, 'When?').click();
      await press(page, common.confirm);
      await write(field(page, 'Remarks?'), '  ');
      await expect(button(page, common.submit)).toBeDisabled();
      await write(field(page, 'Remarks?'), '  =1+1');
      await press(page, common.submit);
      await told(page, english.formSentSuccessfully);
      await sent(platform, 'POST /forms/4/submit', {
        answers: [
          { question_id: '4001', answer: 'Two' },
          { question_id: '4002', answer: ['Shade', 'other : a wider bay'] },
          { question_id: '4003', answer: today.format('YYYY-MM-DD') },
          { question_id: '4004', answer: '=1+1' },
        ],
      });
      await page.getByRole('button', { name: english.notifications.title }).click();
      await expect(text(page, 'Parking 2')).toBeVisible();
      await expect(button(page, english.Survey.applyForm)).toBeHidden();
    });

    await test.step('staff preview it, and download the answers', async () => {
      await signIn(page, people.admin);
      await open(page, 'Settings/FormSettingsList');
      await write(field(page, common.Search), 'maintenance');
      await tab(page, english.history).click();
      await expect(text(page, 'How was our maintenance?')).toBeVisible();
      await tab(page, english.onGoing).click();
      await lookFor(page, common.Search, 'Parking');
      await press(card(page, 'Parking 2'), english.Preview);
      await expect(text(page, '3. More')).toBeVisible();

      const [file] = await Promise.all([
        page.waitForEvent('download'),
        press(page, english.BulkUpload.Download),
      ]);
      expect(file.suggestedFilename()).toMatch(/^Report-\d+\.xlsx$/);
      const parts = Object.values(unzipSync(await readFile(await file.path())));
      const sheet = parts.map(part => strFromU8(part)).join();
      for (const cell of ['Needs?', 'Shade, other : a wider bay', '=1+1'])
        expect(sheet).toContain(`>${cell}</t>`);
    });
  });
});

test('a survey that is closed or answered is refused, and the answers stay', async ({ page, platform }) => {
  const { closed, forOwners } = known.surveys;
  await signIn(page, people.owner);
  await fromOutside(page, 'push-opened', { data: { notify_type: 'FORM', id: String(closed) } });
  await radio(page, 'راضٍ').click();
  await write(field(page, 'ما الذي يمكننا تحسينه؟'), 'الإنارة');
  await press(page, arabic.common.submit);
  await told(page, 'انتهت فترة الإجابة عن هذا النموذج');
  await expect(field(page, 'ما الذي يمكننا تحسينه؟')).toHaveValue('الإنارة');
  await press(page, arabic.common.back);

  for (const words of [arabic.formSentSuccessfully, 'سبق أن أجبت عن هذا النموذج']) {
    await fromOutside(page, 'push-opened', { data: { notify_type: 'FORM', id: String(forOwners) } });
    await picker(page, 'أي يوم يناسبك؟').click();
    await press(page, arabic.common.confirm);
    await press(page, arabic.common.submit);
    await told(page, words);
  }
  expect(platform.company.surveys.require(forOwners).replies).toHaveLength(2);
});
