import { known } from '../platform/known';
import {
  arabic,
  attach,
  bodies,
  button,
  card,
  eventually,
  expect,
  field,
  fromOutside,
  inBothLanguages,
  open,
  orderedMessage,
  people,
  picture,
  press,
  queries,
  scrollTo,
  signIn,
  test,
  text,
  told,
  write,
} from './journey';

inBothLanguages(({ texts, say }) => {
  const { suggestion: form } = texts.newProfile;
  const { submit } = texts.formRequest;

  test('a resident sends a suggestion, which staff read', async ({ page, platform }) => {
    await test.step('the form keeps what was entered until it has arrived', async () => {
      await signIn(page, people.tenant);
      await press(page, texts.common.menu);
      await text(page, texts.dashboard.ownerFlow.suggestion).click();
      await write(field(page, form.title), '   ');
      await press(page, submit);
      await told(page, texts.reportIssue.errorTitle);
      await expect(text(page, texts.complaint.errorDescription)).toBeVisible();

      await write(field(page, form.title), 'Benches & ٣ trees');
      await write(field(page, form.descriptions), 'By the gate');
      await attach(page, [form.ChooseFile, texts.attachImage.selectFromGallery], picture);
      platform.order('POST /suggestions', { status: 500, times: 1 });
      await press(page, submit);
      await told(page, orderedMessage);
      await press(page, submit);
      await told(page, texts.common.success);
      await expect(button(page, submit)).toBeHidden();
      const parts = [
        ['image', expect.any(File)],
        ['model_id', '1'],
        ['model_type', 'property'],
        ['title', 'Benches & 3 trees'],
        ['description', 'By the gate'],
        ['type', 'suggestion'],
        ['category_id', '1'],
      ];
      expect(bodies<object>(platform, 'POST /suggestions').map(Object.entries)).toEqual([parts, parts]);
    });

    await test.step('staff find it, with its sender and his home', async () => {
      await signIn(page, people.marketingManager);
      await open(page, 'SuggestionsStack');
      const other = text(page, say('مظلات في الساحة', 'Shade in the courtyard'));
      await expect(other).toBeVisible();
      await expect(button(page, texts.common.add)).toBeHidden();
      await write(field(page, texts.common.Search), '& ٣');
      await press(page, texts.common.Search);
      await expect(other).toBeHidden();
      await press(card(page, 'Benches & 3 trees'), texts.suggestions.viewDetails);
      await expect(text(page, say('شقة 101', 'Apartment 101'))).toBeVisible();
      await expect(text(page, texts.requests.attachments)).toBeVisible();
      // The last thing here: the browser then asks whether another program may open, and takes no more touches.
      const number = `+966${people.tenant}`;
      await Promise.all([
        page.waitForRequest(`tel:${number}`),
        press(page, `${texts.myUnits.call} ${number}`),
      ]);
    });
  });
});

test('the list of suggestions begins again when staff come back to it', async ({ page, platform }) => {
  const { common, newProfile, suggestions } = arabic;
  const pages = () => queries(platform, 'GET /suggestions');
  await signIn(page, people.admin);

  await test.step('push messages open one of staff, and one that is gone', async () => {
    const pushed = (id: number) =>
      fromOutside(page, 'push-opened', { data: { notify_type: 'SUGGESTION', id } });
    await pushed(known.suggestions.ofStaff);
    await expect(text(page, 'لوحات إرشادية للزوار')).toBeVisible();
    await expect(text(page, arabic.na)).toHaveCount(3);
    await pushed(999);
    await expect(text(page, suggestions.suggestionDetails.ticketID)).toBeHidden();
    await press(page, common.back);
    await expect(text(page, 'لوحات إرشادية للزوار')).toBeVisible();
    await press(page, common.back);
  });

  await test.step('after its last page', async () => {
    await open(page, 'SuggestionsStack');
    await scrollTo(page, text(page, 'حاويات لإعادة التدوير'));
    await press(card(page, 'حاويات لإعادة التدوير'), suggestions.viewDetails);
    await press(page, common.back);
    await eventually(pages).toEqual([{ page: '1' }, { page: '2' }, { page: '1' }]);
  });

  await test.step('with the one that was just added, whatever was searched for', async () => {
    await write(field(page, common.Search), 'حاويات');
    await press(page, common.Search);
    await press(page, common.add);
    await write(field(page, newProfile.suggestion.title), 'مقاعد');
    await write(field(page, newProfile.suggestion.descriptions), 'عند البوابة');
    await press(page, arabic.formRequest.submit);
    await expect(button(card(page, 'مقاعد'), suggestions.viewDetails)).toBeVisible();
    expect(bodies(platform, 'POST /suggestions')).toEqual([
      { title: 'مقاعد', description: 'عند البوابة', type: 'suggestion', category_id: '1' },
    ]);
  });
});
