/** The paths of the management client that several rooms share. */
export const ApiLinks = {
  complexes_lite_list: 'rf/complexes/lite-list',
  communities: 'rf/communities',
  buildings: 'rf/buildings',
  units: 'rf/units',
  contacts: {
    tenants_list: 'rf/tenants',
    tenants_companies_list: 'rf/companies',
    related_companies: 'rf/related-companies',
    statistics: 'rf/contacts/statistics',
  },
  leases: { leases_list: 'rf/leases', sublease: 'rf/sub-leases' },
  requests: { availableBooking: 'rf/users/requests/available-slots' },
  settings: {
    marketplace_visits: 'marketplace/admin/settings/visits',
    marketplace_visits_update: 'marketplace/admin/settings/visits/store',
  },
  market: {
    favourites: 'marketplace/favorites',
    properties: 'properties',
    propertyDetails: 'property',
    communityFilters: 'marketplace/community/get-filter',
    communityList: 'marketplace/community',
    scheduleVisit: 'marketplace/visits',
    visits: 'marketplace/visits',
    cancelVisit: 'marketplace/visits/canceled',
    visitDetails: 'marketplace/visits',
  },
} as const;
