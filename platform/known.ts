/** Records that keep their ids and their stories whatever else is seeded, for tests and for other seeds. */
export const known = {
  /** The first eleven sign in with the numbers from 500000001 on. */
  people: {
    admin: 1,
    accountAdmin: 2,
    manager: 3,
    /** Has five units and no family. */
    owner: 4,
    /** Lives with his family in `units.home`, by `leases.active`. */
    tenant: 5,
    professional: 6,
    accountingManager: 7,
    leasingManager: 8,
    marketingManager: 9,
    serviceManager: 10,
    /** Hasn't accepted the terms, and moves into `units.newHome`, by `leases.new`. */
    newcomer: 11,
    /** Has seven units, `units.home` among them, and a family. */
    landlord: 12,
    /** Lives in `units.ownersFlat`, by `leases.endingSoon`. */
    neighbour: 13,
    /** Speaks for `tenantCompany`. */
    representative: 14,
    /** Deactivated since `leases.terminated`. */
    formerTenant: 15,
  },
  /** Of an owner who has two handover agreements to sign, and no ID number yet. */
  buyersPhone: '500000020',
  /** Accounts of the marketplace, which sign in with the numbers from 550000001 on. */
  members: {
    /** Has favourites, and visits in every status. */
    regular: 900001,
    /** Has done nothing yet. */
    fresh: 900002,
  },
  /** Has a logo and related companies, and rents `units.office` and `units.shop` by `leases.ofCompany`. */
  tenantCompany: 1,
  /** All known units are here, and those with low ids in this building. */
  community: 1,
  building: 1,
  units: {
    home: 1,
    newHome: 2,
    /** Nobody's, and not on the marketplace. */
    vacant: 3,
    forRent: 5,
    forSale: 8,
    /** Its tenant has stayed on after `leases.expired`. */
    overstayed: 9,
    ownersFlat: 20,
    office: 118,
    shop: 119,
    ownersVilla: 597,
  },
  /** One in each status, all to the tenant's home. The approved one has a car, a photo and further visitors. */
  visitorRequests: {
    new: 1,
    waiting: 2,
    approved: 3,
    rejected: 4,
    cancelled: 5,
    checkedIn: 6,
    checkedOut: 7,
  },
  /** `people.professional` does the work of all but the last, everywhere. */
  subCategories: {
    /** At home: every day from 8 to 6. */
    airConditioning: 1,
    /** At home: not on Fridays. */
    plumbing: 2,
    carCleaning: 3,
    /** At home: all day. */
    electrical: 4,
    /** At home: only in some places, `community` among them. */
    carpentry: 6,
    switchedOff: 7,
    withoutTypes: 8,
    /** In the neighbourhood. */
    lighting: 10,
    toManager: 20,
  },
  /** The first four are of `subCategories.airConditioning`. */
  serviceTypes: {
    /** From 100 to 400 riyals. */
    range: 11,
    /** 120 riyals. The first two providers offer it too. */
    fixed: 12,
    free: 13,
    switchedOff: 14,
    carWash: 31,
    corridorLight: 101,
  },
  provider: 1,
  /** Neither has an offer, and the second no logo. */
  providers: { switchedOff: 4, withoutServices: 5 },
  /** Three of the five of `provider`. */
  providerOffers: { active: 1, switchedOff: 3, expired: 4 },
  /** Of `people.tenant` for `units.home`, and once assigned with `people.professional`, unless it says otherwise. */
  requests: {
    rated: 1301,
    /** To the manager, and completed. */
    answered: 1302,
    canceled: 1303,
    /** Resolved, with spare parts and an invoice. */
    unrated: 1304,
    /** These two are of `people.neighbour`. */
    quoteRejected: 1305,
    quoteAccepted: 1306,
    quoteRaised: 1307,
    /** These two are of `people.representative`; the first is of `serviceTypes.range`. */
    started: 1308,
    rejected: 1309,
    /** Of `people.landlord`, and of `serviceTypes.fixed`. */
    accepted: 1310,
    /** A car wash. */
    assigned: 1311,
    /** These three are new, and of `people.owner`. `provider` serves the first. */
    provided: 1312,
    visit: 1313,
    ofOwner: 1314,
    /** These three are new. */
    toManager: 1315,
    neighbourhood: 1316,
    new: 1317,
  },
  /** Those of `community`. */
  facilities: {
    /** Booked at once, on every day from 15:00 to 23:00. */
    court: 1,
    /** Needs approval; a unit may book it twice a month. */
    hall: 2,
    /** Open to all, day and night. */
    garden: 3,
    pool: 4,
    ladiesGym: 5,
    /** Closed on Friday and Saturday. */
    meetingRoom: 6,
    /** Open past midnight. */
    terrace: 7,
  },
  /** The tenant's. */
  bookings: { past: 101, canceled: 102, rejected: 103, booked: 104, waiting: 105 },
  /** Further units on the marketplace. */
  listings: { withoutPosition: 74, reserved: 111, withoutPictures: 333, villa: 592 },
  leases: {
    active: 1,
    new: 2,
    endingSoon: 3,
    /** Marked as old; has escalations, terms and subleases. */
    ofCompany: 4,
    /** Waits for its move-out. */
    expired: 5,
    terminated: 6,
  },
  /** Beside those of the known leases, which are paid as far as they are due. */
  transactions: {
    /** These two are the tenant's. Of the second's 1,150 riyals, `payment` has paid 400. */
    overdue: 1,
    partlyPaid: 2,
    /** These two are the owner's: what he owes, and what he was paid today. */
    ofOwner: 3,
    payout: 4,
    /** The deposit that `people.formerTenant` is yet to get back. */
    refund: 5,
  },
  /** Has a description and a file. */
  payment: 1,
  announcements: {
    forOwners: 5,
    /** Lasts three days, and has two banners and a place on the map. */
    forEveryone: 7,
  },
  surveys: {
    /** Went to all; the tenant hasn't answered it. */
    closed: 1,
    forOwners: 2,
    /** Has a question of every kind, and waits for the tenant. */
    forTenants: 3,
  },
  offers: {
    /** Nobody that is known has redeemed these three. */
    withCode: 101,
    withQrCode: 102,
    /** Shows nothing after its redemption. */
    plain: 103,
    ofProvider: 104,
    /** By the tenant and the owner. */
    redeemed: 105,
    /** For the owners in `community`. */
    forOwners: 106,
    expired: 1,
  },
  directory: {
    /** Has neither logo nor e-mail address, and the word "null" for its representative. */
    bare: 101,
    complete: 102,
  },
  suggestions: {
    /** Of the tenant, with a photo. */
    withPhoto: 101,
    /** Of a manager, who has no unit. */
    ofStaff: 102,
  },
} as const;
