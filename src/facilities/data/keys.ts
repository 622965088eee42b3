/** The first elements of the cache keys of this room. */
export const FacilitiesQueryKeys = {
  COMMUNITIES: 'CommunitesList',
  FACILITY_LIST: 'FacilityList',
  FACILITY_DETAILS: 'FacilityDetails',
  BOOKINGS_LIST: 'BookingsList',
  BOOKING_DETAILS: 'BookingDetails',
  UNITS: 'UserUnitsByCommunity',
  SLOTS: 'GenerateBookingAvailableTime',
  LEGACY_BOOKING: 'LegacyBooking',
} as const;
