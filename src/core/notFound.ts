/** Requests whose path contains one of these turn the screen into the not-found view when they answer 404. */
export const notFoundUrlEndpoint = [
  'rf/users/visitor-access/',
  'rf/users/requests/',
  'rf/leases/',
  'rf/announcements/',
  '/transactions/',
  '/suggestions/',
  '/directories/',
  '/rf/tenants/',
  '/rf/owners/',
  '/rf/admins/',
  'rf/professionals/',
  '/offers/',
  '/rf/communities/',
  '/buildings/',
  '/rf/units/',
  '/rf/bookings/',
  '/rf/facilities/',
];

/** The screens that show the not-found view, each with the key of the title that it then carries. */
export const noPageFoundScreenList = [
  { routeName: 'EventDetails', headerTitle: 'announcements.eventDetails.title1' },
  { routeName: 'RequestDetails', headerTitle: 'requestDetails.title' },
  { routeName: 'VisitorDetails', headerTitle: 'requestDetails.visitorDetails' },
  { routeName: 'TransactionOverview', headerTitle: 'transactionOverview.title' },
  { routeName: 'SuggestionDetails', headerTitle: 'suggestions.suggestionDetails.header' },
  { routeName: 'ViewDirectory', headerTitle: 'dashboard.ownerFlow.viewDirectory' },
  { routeName: 'ViewTenant', headerTitle: 'contacts.tenant.tenantDetails' },
  { routeName: 'ViewOwner', headerTitle: 'UserDetailsForm.Owner Details' },
  { routeName: 'ViewManager', headerTitle: 'UserDetailsForm.Manager Details' },
  { routeName: 'ViewProfessional', headerTitle: 'UserDetailsForm.Professional Details' },
  { routeName: 'LeaseDetails', headerTitle: 'ViewTenant.Lease Details' },
  { routeName: 'OfferDetails', headerTitle: 'createOffer.details' },
  { routeName: 'PropertiesUnitDetails', headerTitle: 'unitDetails.unitDetails' },
  { routeName: 'PropertiesCommunityOrBuildingDetails', headerTitle: 'propertyDetails.header' },
  { routeName: 'FacilityDetails', headerTitle: 'dashboard.ownerFlow.facilityDetails' },
  { routeName: 'BookingDetails', headerTitle: 'dashboard.ownerFlow.bookingDetails' },
] as const;

/**
 * Builds a plain action object and changes nothing by itself; the caller has to dispatch it.
 * `switchNotFoundScreenAction(true)` gives the type `SWITCH_NOT_FOUND_SCREEN` with the payload
 * `true`. The type is inferred as a general string, so the compiler won't notice if the text here
 * and the text that a reducer compares with drift apart.
 */
export const switchNotFoundScreenAction = (flag: boolean) => ({
  type: 'SWITCH_NOT_FOUND_SCREEN',
  payload: flag,
});

/**
 * The entry is `unknown`, so the compiler accepts whatever is passed, and code that reads the
 * payload has to narrow it first. It goes in by reference, not as a copy, so a later change to the
 * same object would show in the payload as well.
 */
export const addToNotFoundList = (entry: unknown) => ({ type: 'ADD_TO_NOT_FOUND_LIST', payload: entry });
