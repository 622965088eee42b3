/*
 * Covers making, assigning, scheduling and rescheduling requests, as seen by tenants, an owner, a
 * professional and managers. Several rows change the platform's own records first, such as a
 * unit's map or owner, to reach a branch the usual data does not lead to. The checks then look at
 * the routes in front or at a text on screen.
 */
import { known } from '../../../platform/known';
import { fill, open, press, routesInFront, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const { subCategories, serviceTypes, requests, units } = known;

/**
 * Shared by the rows that open the request form, so that they differ only in the person, the units
 * and what is done.
 */
const carWash = {
  mainRequestType: 1,
  mainCategoryID: 1,
  subCategoryID: subCategories.carCleaning,
  type: '3',
};

walk([
  {
    route: 'RequestsList',
    in: 'requestsTab',
    who: 'admin',
    press: ['requests.neighborhoodRequests', 'إلغاء', 'requests.cancelRequestPlaceholder'],
  },
  { route: 'RequestsList', in: 'requestsTab', who: 'professional', press: ['visitors', 'scanQR1'] },
  {
    route: 'requestsTab',
    who: 'tenant',
    title: 'forwarded',
    params: { goTo: 'AddMainRequestsType' },
    // The tab forwards to the screen named in goTo. Going back must land on the tab's own list, so
    // the forwarding may not replace it.
    async steps() {
      expect(routesInFront().slice(-2)).toEqual(['requestsTab', 'AddMainRequestsType']);
      await press('common.back');
      see('requests.myRequests');
    },
  },
  {
    route: 'AddMainRequestsType',
    who: 'marketingManager',
    title: 'without the tab',
    // Returning the whole chain matters: without it a failure in the final look would be lost to
    // the caller.
    steps: () => press('خدمات الوحدة', 'التكييف').then(() => see('newRequest.title')),
  },
  { route: 'RequestsSelectCategory', in: 'requestsTab', who: 'admin' },
  {
    route: 'RequestsType',
    in: 'requestsTab',
    who: 'tenant',
    params: { mainRequestType: 2, title: 'الحي' },
    // Alters the subcategory held by the platform, so this must happen before the screen reads its
    // list.
    before: () =>
      Object.assign(platform.company.subCategories.require(subCategories.lighting), { code: '4' }),
    // With the code changed, lighting leads to the visitor form instead of a service request.
    // Comparing the last two routes also proves which tab it opened in.
    async steps() {
      await press('الإنارة');
      expect(routesInFront().slice(-2)).toEqual(['VisitorsTab', 'VisitorAddNewAccess']);
    },
  },
  {
    route: 'AddNewRequest',
    who: 'tenant',
    params: carWash,
    async steps() {
      await fill('newRequest.description', 'عند البوابة');
      await press('requests.subtype', 'تلميع', 'requests.agreeToThe', 'bookAppointment');
      see('selectDate');
      await press('cancel');
      // The first try reached the date picker, so it is cancelled. With the home unit's map
      // removed, the same button asks for a location instead, and adding one opens the map.
      platform.company.units.require(units.home).map = null;
      await press('bookAppointment', 'common.add');
      expect(routesInFront()).toContain('GoogleMap');
    },
  },
  {
    route: 'AddNewRequest',
    who: 'tenant',
    title: 'an only unit is given up when there are more',
    params: carWash,
    // With one unit the form can choose it unasked. Giving the tenant a second one and opening the
    // form afresh must leave the choice open, so booking stops at the missing unit.
    async steps() {
      await press('common.back');
      platform.company.units.require(units.vacant).owner = known.people.tenant;
      await open(['AddNewRequest'], carWash);
      await press('requests.agreeToThe', 'bookAppointment');
      see('newRequest.errorUnit');
    },
  },
  {
    route: 'AddNewRequest',
    who: 'owner',
    title: 'rescheduling',
    params: { ...carWash, isReschedule: true, requestID: requests.ofOwner },
    // Nothing is pressed here: a reschedule has to show the date picker by itself.
    steps: () => see('selectDate'),
  },
  {
    route: 'AssignToReq',
    who: 'admin',
    params: { requestID: requests.new },
    press: ['contacts.roles.serviceProfessional', 'assign'],
  },
  { route: 'AssignToReqCont', in: 'contactsTab', who: 'admin', params: { requestID: requests.new } },
  {
    route: 'ServiceProviderList',
    in: 'requestsTab',
    who: 'tenant',
    params: { typeID: serviceTypes.fixed },
    press: [/^نسيم/, 'common.next'],
  },
  {
    route: 'ScheduleRequestTime',
    in: 'requestsTab',
    who: 'tenant',
    params: { type: 2, data: { model_id: units.home } },
  },
]);
