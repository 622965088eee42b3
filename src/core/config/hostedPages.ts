import { platformAddress } from './addresses';

type HostedPage = { en: string; ar: string };

const page = (document: string, brand: string): HostedPage => ({
  en: `${platformAddress}/pages/${document}/${brand}/en`,
  ar: `${platformAddress}/pages/${document}/${brand}/ar`,
});

const bookingTerms = (brand: string) => page('facility-booking-terms', brand);

/** Facility-booking terms, by the brand's link key. Some brands share pages. */
export const facilityBookingLinks = {
  kivo: bookingTerms('kivo'),
  torvanek: bookingTerms('torvanek'),
  qilo: bookingTerms('qilo'),
  velnora: bookingTerms('velnora'),
  vora: bookingTerms('vora'),
  tesk: bookingTerms('tesk'),
  porveline: bookingTerms('porveline'),
  bentol: bookingTerms('bentol'),
  quelmar: bookingTerms('quelmar'),
  frim: bookingTerms('frim'),
  sulpra: bookingTerms('sulpra'),
  glov: bookingTerms('glov'),
  quend: bookingTerms('quend'),
  marlevo: bookingTerms('marlevo'),
  holmir: { en: bookingTerms('holmir').en, ar: bookingTerms('marlevo').ar },
  briskel: bookingTerms('briskel'),
  travin: bookingTerms('quend'),
  torlanridges: bookingTerms('kivo'),
  kelmo: bookingTerms('kelmo'),
  brosk: bookingTerms('brosk'),
  grandbureau: bookingTerms('grandbureau'),
  fantrik: bookingTerms('fantrik'),
};

/** Maintenance-request terms, by the brand's link key. */
export const maintenanceTermsLinks: { vora: HostedPage } & Record<string, HostedPage | undefined> = {
  vora: page('maintenance-terms', 'vora'),
};
