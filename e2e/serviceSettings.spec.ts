import { addDays } from '../platform/common/days';
import { known } from '../platform/known';
import { agree, book, chooseMonday, dayButton, monday, option } from './booking';
import {
  arabic,
  banners,
  bodies,
  button,
  checkbox,
  choose,
  english,
  englishMarket,
  expect,
  field,
  front,
  group,
  open,
  orderedMessage,
  people,
  pickHour,
  press,
  radio,
  sent,
  settled,
  signIn,
  tab,
  test,
  text,
  toggle,
  told,
  write,
} from './journey';

const { subCategories, serviceTypes, provider } = known;

test('a service that the company adds is booked by a tenant, in its hours', {
  tag: '@poorConnection',
}, async ({ page, platform }) => {
  const texts = arabic;
  const { common, serviceCatalogue } = texts;
  const { facilities } = texts.newProfile;
  const [service, type] = ['مكافحة الحشرات', 'رش المبيدات'];
  const { company } = platform;
  // The new sub-category is the only card, so that no list has to be scrolled.
  company.subCategories.remove(...company.subCategories.filter(({ category }) => category === 1));

  await test.step('the form of a sub-category says what it lacks', async () => {
    await signIn(page, people.admin);
    await open(page, 'Settings/ServiceSettingsList');
    await press(page, common.serviceCategories);
    await expect(front(page).getByRole('switch')).toHaveCount(2);
    await press(group(page, 'خدمات الوحدة'), texts.settings.subCategories);
    await expect(text(page, texts.noDataAvailable)).toBeVisible();
    await press(page, common.add);
    await press(page, common.save);
    await expect(front(page).getByRole('alert')).toHaveText([
      texts.subcategoryNameRequired,
      texts.subcategoryArabicNameRequired,
      facilities.pleaseSelectWorkingDays,
      facilities.pleaseSelectProperty,
    ]);
  });

  await test.step('hours that end before they begin are told at once', async () => {
    await write(field(page, 'اسم الفئة الفرعية'), 'Pest Control');
    await write(field(page, 'اسم الفئة الفرعية بالعربية'), service);
    await press(page, 'الأثنين');
    await press(page, 'الأحد');
    await radio(page, facilities.custom).click();
    await pickHour(page, texts, facilities.startTime, '02', 'PM');
    await pickHour(page, texts, facilities.endTime, '08', 'AM');
    await expect(text(page, texts.tenant.errorEndTime)).toBeVisible();
    await pickHour(page, texts, facilities.endTime, '04', 'PM');
    await expect(text(page, texts.tenant.errorEndTime)).toBeHidden();
  });

  await test.step('places count once they are saved', async () => {
    for (const answer of [texts.dashboard.ownerFlow.close, common.save]) {
      await press(page, texts.selectAvailableFor);
      await checkbox(page, facilities.selectAll).click();
      await press(page, answer);
    }
    await expect(button(page, 'المجمعات: الكل، العمائر: 0')).toBeVisible();
    await button(page, common.save).dblclick();
    await told(page, serviceCatalogue.subcategoryCreated);
    await sent(platform, 'POST /rf/requests/sub-categories', {
      name_ar: service,
      name_en: 'Pest Control',
      working_days: ['sunday', 'monday'],
      rf_category_id: 1,
      is_all_day: 0,
      available_for: ['all_community'],
      start: '02:00 PM',
      end: '04:00 PM',
      allselected: true,
    });
  });

  await test.step('a type gets its fee, but not upside down', async () => {
    await press(page, texts.viewTypes);
    await expect(text(page, texts.noTypesFound)).toBeVisible();
    await press(page, common.add);
    await write(field(page, 'اسم النوع'), 'Spraying');
    await write(field(page, 'اسم النوع بالعربية'), type);
    await radio(page, texts.settings.maintenanceSettings.priceRange).click();
    await write(field(page, common.from), '200');
    await write(field(page, common.to), '100');
    await press(page, common.save);
    await expect(text(page, serviceCatalogue.rangeRequired)).toBeVisible();
    await write(field(page, common.to), '٣٥٠');
    await expect(text(page, serviceCatalogue.rangeRequired)).toBeHidden();
    await press(page, common.save);
    await told(page, serviceCatalogue.typeSaved);
    await sent(platform, 'POST /rf/requests/types', {
      name_en: 'Spraying',
      name_ar: type,
      fee_type: 'range',
      price: 0,
      fee_from: '200',
      fee_to: '350',
      rf_sub_category_id: company.subCategories.all().at(-1)?.id,
    });
    await expect(group(page, type)).toContainText('200 إلى 350 ر.س');
  });

  await test.step('the tenant is offered those days and hours', async () => {
    await signIn(page, people.tenant);
    await open(page, 'AddMainRequestsType');
    await option(page, 'خدمات الوحدة').click();
    await option(page, service).click();
    await choose(page, texts.requests.unitType, type);
    await write(field(page, texts.newRequest.description), 'نمل في المطبخ');
    await agree(page);
    await press(page, texts.bookAppointment);
    await chooseMonday(page);
    await expect(dayButton(page, addDays(monday, 1))).toBeDisabled();
    await press(page, texts.newAnnouncement.select);
    await expect(front(page).getByRole('radio')).toHaveText([/02:00 PM/, /03:00 PM/]);
    await press(page, texts.cancel);
    await book(page, texts, '03:00 PM');
    await told(page, texts.msgRequestCreatedSuccessfully);
    const booked = company.requests.all().at(-1);
    expect(booked?.appointment).toBe(`${monday} 15:00`);
    expect(company.serviceTypes.get(booked?.type)).toMatchObject({ fee_from: 20_000, fee_to: 35_000 });
  });
});

test.describe('en', () => {
  test.use({ language: 'en' });
  const texts = english;
  const { common, serviceFlowRules: rules, serviceProvider: words } = texts;

  test('the catalogue is switched, changed and cleared', async ({ page, platform }) => {
    const subcategoryID = subCategories.carpentry;
    await signIn(page, people.serviceManager);

    await test.step('a switch moves at once, goes back when it is refused, and waits for no reading', async () => {
      const change = 'POST /rf/requests/categories/change-status/2';
      const commonAreas = toggle(page, 'Common Area Services');
      await open(page, 'Settings/ServiceCategoriesList');
      platform.order(change, { status: 403, times: 1 });
      await commonAreas.click();
      await told(page, orderedMessage);
      await expect(commonAreas).toBeChecked();

      const answer = platform.hold(change);
      await commonAreas.click();
      await expect(commonAreas).not.toBeChecked();
      await answer.arrived;
      const reading = platform.hold('GET /rf/requests/categories');
      await answer.release();
      await reading.arrived;
      await expect(commonAreas).toBeEnabled();
      await expect(commonAreas).not.toBeChecked();
      await press(page, common.back);
      await open(page, 'ServiceCategoriesList');
      await expect(commonAreas, 'in a list that is opened again').not.toBeChecked();
      await reading.release();
      await settled(page);
      await expect(commonAreas).not.toBeChecked();
    });

    await test.step('there is no form without the stored record', async () => {
      platform.order(`GET /rf/requests/sub-categories/${subcategoryID}`, { status: 403, times: 1 });
      await open(page, 'ServiceAddNewSubcategory', { type: 'EDIT', subcategoryID, mainCategoryID: 1 });
      await expect(text(page, common.tryAgainError)).toBeVisible();
      await expect(button(page, common.save)).toBeHidden();
      await press(page, texts.notEnabledButtonTitle);
      await expect(button(page, '3 Community, 2 Buildings')).toBeVisible();
      await press(page, common.back);
    });

    await test.step('the details show what was edited, and the places that stayed', async () => {
      await open(page, 'ServiceSubcategoryDetails', { subcategoryID, mainCategoryID: 1 });
      await expect(text(page, '09:00 AM - 04:00 PM')).toBeVisible();
      await settled(page);
      platform.company.subCategories.require(subcategoryID).name = ['النجارة', 'Joinery'];
      const reading = platform.hold(`GET /rf/requests/sub-categories/${subcategoryID}`);
      await press(page, common.edit);
      await press(page, 'Sun');
      await radio(page, 'All Day').click();
      await reading.release();
      await expect(field(page, 'Subcategory Name'), 'a newer record fills what is untouched').toHaveValue(
        'Joinery',
      );
      await press(page, common.save);
      await told(page, texts.serviceCatalogue.subcategoryEdited);
      await expect(text(page, /^MO,TU,WE,TH$/)).toBeVisible();
      await expect(text(page, 'All Day')).toBeVisible();
      await press(page, texts.viewAll);
      await expect(text(page, texts.totalIncome)).toHaveCount(3);
      await tab(page, texts.properties.buildings).click();
      await expect(text(page, texts.totalIncome)).toHaveCount(2);
    });

    await test.step('a type is found, edited and switched off', async () => {
      await open(page, 'ServiceSubcategoryTypesList', { subcategoryID: subCategories.airConditioning });
      await write(field(page, texts.search), 'cleaning');
      await expect(front(page).getByRole('switch')).toHaveCount(1);
      await press(page, texts.viewDetails);
      await expect(text(page, 'رشيد خان')).toBeVisible();
      await press(page, common.edit);
      await expect(field(page, texts.addPrice)).toHaveValue('120');
      await write(field(page, texts.addPrice), '135.5');
      await press(page, common.save);
      await expect(text(page, '135.5 SAR')).toBeVisible();
      await toggle(page, 'Unit cleaning').click();
      await expect(toggle(page, 'Unit cleaning')).not.toBeChecked();
    });

    await test.step('it is deleted only when it has no open request', async () => {
      const { requests } = platform.company;
      await press(page, texts.delete);
      await press(page, texts.yes);
      await told(page, 'it has open requests');
      requests.remove(...requests.filter(({ type }) => type === serviceTypes.fixed));
      await press(page, texts.yes);
      await told(page, common.success);
      await expect(text(page, englishMarket.noResultFound)).toBeVisible();
      await expect(button(page, texts.addNewType)).toBeHidden();
    });

    await test.step('a deleted sub-category leaves its list', async () => {
      const { subCategories: stored } = platform.company;
      stored.remove(...stored.filter(({ id }) => id < subCategories.switchedOff));
      await open(page, 'ServiceSubcategoriesList', { mainCategory: { id: 1 } });
      await expect(toggle(page, 'Appliances')).not.toBeChecked();
      await press(group(page, 'Painting'), texts.delete);
      await press(page, texts.yes);
      await expect(front(page).getByRole('switch')).toHaveCount(1);
    });
  });

  test("a rule of the flow drops the professional's step", async ({ page, platform }) => {
    const save = 'POST /rf/requests/service-settings/updateOrCreate';
    const capacity = group(page, texts.capacity);
    await signIn(page, people.admin);
    await open(page, 'Settings/ServiceFlowList');
    await press(page, texts.settings.homeServices);

    await test.step('the unified number stands in place of the other choices', async () => {
      await checkbox(page, rules.hide_resident_name).click();
      await checkbox(page, rules.show_unified_number_only).click();
      await expect(text(page, '920001234')).toBeVisible();
      await expect(checkbox(page, rules.hide_resident_name)).not.toBeChecked();
      await expect(checkbox(page, rules.hide_resident_name)).toBeDisabled();
    });

    await test.step('a limit needs its period, and a refusal keeps what was chosen', async () => {
      await checkbox(page, rules.not_require_professional_upload_request_photo).click();
      await radio(capacity, texts.noLimit).click();
      await radio(capacity, texts.custom).click();
      await write(capacity.getByRole('textbox'), '٠');
      await press(page, common.save);
      await told(page, rules.periodRequired);
      await radio(capacity, rules.weekly).click();
      await press(page, common.save);
      await told(page, 'at least one request');
      await write(capacity.getByRole('textbox'), '90');
      await press(page, common.save);
      await press(page, common.ok);
      await expect(text(page, texts.settings.serviceFlowSettings)).toBeVisible();

      const body = {
        permissions: { not_require_professional_upload_request_photo: true },
        visibilities: {
          hide_resident_number: false,
          hide_resident_name: false,
          hide_professional_number_and_name: false,
          show_unified_number_only: true,
        },
        submit_request_before_type: 'hour',
        submit_request_before_value: 2,
        capacity_type: 'week',
        rf_category_id: 1,
      };
      await sent(platform, save, { ...body, capacity_value: '0' }, { ...body, capacity_value: '90' });
    });

    await test.step('the professional starts without a photo', async () => {
      const rf_request_id = known.requests.accepted;
      await signIn(page, people.professional);
      await open(page, 'RequestDetails', { requestID: rf_request_id });
      await press(page, 'Start');
      await sent(platform, 'POST /rf/requests/change-status/start', { rf_request_id });
    });

    await test.step('a company without a unified number is told where to add one', async () => {
      platform.company.profile = {};
      await signIn(page, people.admin);
      await open(page, 'Settings/ServiceFlowDetails', { categoryID: 2, flow: 'NEIBOURHOOD' });
      await expect(text(page, texts.toSelectOptionText)).toBeVisible();
      await expect(checkbox(page, rules.show_unified_number_only)).toBeDisabled();
      await expect(radio(capacity, texts.noLimit)).toBeChecked();

      await press(page, texts.drawer.settings);
      await write(field(page, texts['Unified Number']), '920004321');
      await press(page, common.save);
      await told(page, common.success);
      await press(page, common.back);
      await checkbox(page, rules.show_unified_number_only).click();
      await expect(text(page, '920004321')).toBeVisible();
    });
  });

  test('providers and their offers are switched, and another is invited', async ({ page, platform }) => {
    const change = (path: string) => `POST /api/api/serviceprovider/${path}`;
    const company_id = provider;
    await signIn(page, people.admin);
    await open(page, 'Settings/ServicesProvidersSettings');
    await expect(text(page, `${words.totalProviders} 5`)).toBeVisible();
    await option(page, 'Naseem Cooling').click();

    await test.step("a service's switch moves at once, and goes back when it is refused", async () => {
      const service = toggle(page, 'Not cooling (Basic) - SAR 100');
      platform.order(change('services/change-status'), { status: 403, times: 1 });
      await service.click();
      await told(page, orderedMessage);
      await expect(service).toBeChecked();
      expect(await banners(page)).toEqual([]);

      const answer = platform.hold(change('services/change-status'));
      await service.click();
      await expect(service).not.toBeChecked();
      await answer.arrived;
      const reading = platform.hold('GET /api/api/serviceprovider/companies/*');
      await answer.release();
      await reading.arrived;
      await expect(service).toBeEnabled();
      await expect(service).not.toBeChecked();
      await reading.release();
      const body = { company_id, service_id: 1 };
      await sent(platform, change('services/change-status'), body, body);
    });

    await test.step('an offer moves to the tab of its new status', async () => {
      const cards = button(page, texts.viewDetails);
      await expect(text(page, `${texts.credit.expiry}:`)).toHaveCount(4);
      await press(page, texts.walkThrough.viewAll);
      await expect(cards).toHaveCount(3);
      await button(page, words.Deactivate).first().click();
      await expect(cards).toHaveCount(2);
      await tab(page, words.offerStatus.expired).click();
      await expect(cards).toHaveCount(1);
      await expect(button(page, words.reactivate)).toBeHidden();
      await tab(page, words.offerStatus.deactive).click();
      await expect(cards).toHaveCount(2);
      await cards.first().click();
      await press(page, words.Activate);
      await expect(button(page, words.Deactivate)).toBeVisible();
      const body = { company_id, offer_id: known.providerOffers.active };
      await sent(platform, change('offers/change-status'), body, body);
      await press(page, common.back);
      await expect(cards).toHaveCount(1);
      await press(page, common.back);
    });

    await test.step('only an active provider publishes offers', async () => {
      await toggle(page, words.EnableOffer).click();
      await expect(toggle(page, words.EnableOffer)).not.toBeChecked();
      await press(page, words.Deactivate);
      await expect(text(page, texts.providerDisclaimerDeactivated)).toBeVisible();
      await toggle(page, words.EnableOffer).click();
      await told(page, words.activateFirst);
      await settled(page);
      expect(bodies(platform, change('companies/change-offer-available'))).toEqual([{ company_id }]);
      await press(page, common.back);
      await expect(option(page, 'Naseem Cooling')).toContainText(texts.ViewTenant.inactive);
    });

    await test.step('an invitation is checked, and leads back to the list', async () => {
      const phone = field(page, texts.tenantDetails.PhoneNumber);
      await press(page, common.sendInvite);
      await write(field(page, 'Full name'), 'Saad Al Otaibi');
      await write(field(page, 'Email'), 'saad@gardens.example');
      await write(phone, '000');
      await press(page, common.sendInvite);
      await told(page, words.invalidEmail);
      await write(field(page, 'Email'), 'saad@gardens.sa');
      await press(page, common.sendInvite);
      await expect(text(page, texts.dashboard.ownerFlow.phoneNumberRequired)).toBeVisible();
      await write(phone, '٥٥١٢٣٠٠٠٠');
      await button(page, common.sendInvite).dblclick();
      await press(page, texts.done);
      await expect(text(page, words.totalProviders)).toBeVisible();
      await sent(platform, change('invite/send'), {
        name: 'Saad Al Otaibi',
        phone_number: '551230000',
        dial_code: 966,
        phone_country_code: 'SA',
        email: 'saad@gardens.sa',
      });
    });
  });
});
