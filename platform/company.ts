/*
 * Puts together the one object that holds all records and settings of a company, from the parts
 * that each area supplies. It is built empty, then filled by the seeds, which take the whole
 * object and write into it one after another. Requests reach it as `company` in their context. A
 * reset changes this same object instead of making another, so whoever holds it sees the new
 * state.
 */
import { accountingRecords } from './accounting/records';
import { seedAccounting } from './accounting/seed';
import { accountRecords, type Person } from './accounts/records';
import { seedAccounts } from './accounts/seed';
import { announcementRecords } from './announcements/records';
import { seedAnnouncements } from './announcements/seed';
import { contactRecords } from './contacts/records';
import { seedContacts } from './contacts/seed';
import { dashboardRecords } from './dashboards/records';
import { seedDashboards } from './dashboards/seed';
import { directoryRecords } from './directory/records';
import { seedDirectory } from './directory/seed';
import { facilityRecords } from './facilities/records';
import { seedFacilities } from './facilities/seed';
import { feeRecords } from './fees/records';
import { seedFees } from './fees/seed';
import { fileRecords } from './files/records';
import { leasingRecords } from './leasing/records';
import { seedLeasing } from './leasing/seed';
import { marketAccountRecords } from './marketplace/accounts/records';
import { seedMarketAccounts } from './marketplace/accounts/seed';
import { marketCatalogueRecords } from './marketplace/catalogue/records';
import { seedMarketCatalogue } from './marketplace/catalogue/seed';
import { marketVisitRecords } from './marketplace/visits/records';
import { seedMarketVisits } from './marketplace/visits/seed';
import { notificationRecords } from './notifications/records';
import { offerRecords } from './offers/records';
import { seedOffers } from './offers/seed';
import { propertyRecords } from './properties/records';
import { seedProperties } from './properties/seed';
import { requestRecords } from './requests/records';
import { seedRequests } from './requests/seed';
import { serviceRecords } from './services/records';
import { seedServices } from './services/seed';
import { settingRecords } from './settings/records';
import { seedSettings } from './settings/seed';
import { suggestionRecords } from './suggestions/records';
import { seedSuggestions } from './suggestions/seed';
import { surveyRecords } from './surveys/records';
import { seedSurveys } from './surveys/seed';
import { visitorRecords } from './visitors/records';
import { seedVisitors } from './visitors/seed';

/** What a company has on its first day: empty tables, and settings as they come. */
const emptyCompany = () => ({
  ...accountingRecords(),
  ...accountRecords(),
  ...announcementRecords(),
  ...contactRecords(),
  ...dashboardRecords(),
  ...directoryRecords(),
  ...facilityRecords(),
  ...feeRecords(),
  ...fileRecords(),
  ...leasingRecords(),
  ...marketAccountRecords(),
  ...marketCatalogueRecords(),
  ...marketVisitRecords(),
  ...notificationRecords(),
  ...offerRecords(),
  ...propertyRecords(),
  ...requestRecords(),
  ...serviceRecords(),
  ...settingRecords(),
  ...suggestionRecords(),
  ...surveyRecords(),
  ...visitorRecords(),
});

/**
 * Derived from the parts above, so a table added to one of them is known everywhere without a
 * second declaration. Two parts must not use the same key, as the later spread would replace the
 * earlier one.
 */
export type Company = ReturnType<typeof emptyCompany>;

/**
 * Gives `context.var.company` its type in all handlers. It does not set the value.
 */
declare module 'hono' {
  interface ContextVariableMap {
    company: Company;
  }
}

/** A company after years of work. Each seed builds on those before it. */
export function createCompany() {
  // The seeds share this one object and return nothing that is used here, so their order is the
  // only thing that ties them together. A seed that looks up records has to come after the one
  // that adds them.
  const company = emptyCompany();
  seedSettings(company);
  seedAccounts(company);
  seedMarketAccounts(company);
  seedProperties(company);
  seedMarketVisits(company);
  seedContacts(company);
  seedServices(company);
  seedLeasing(company);
  seedAccounting(company);
  seedAnnouncements(company);
  seedSurveys(company);
  seedRequests(company);
  seedMarketCatalogue(company);
  seedOffers(company);
  seedSuggestions(company);
  seedVisitors(company);
  seedFacilities(company);
  seedDashboards(company);
  seedDirectory(company);
  seedFees(company);
  return company;
}

/** Takes every room back to its first day. Only the one who asked for it stays. */
export function resetCompany(company: Company, founder: Person) {
  // The table of people stays, so that no newcomer gets the id that an old token names.
  const { people } = company;
  // Compares by identity, so the founder must be the very row from this table. With a copy,
  // everybody would be removed. `remove` leaves the table's next id as it is: if the last person
  // had id 500, the next one gets 501.
  people.remove(...people.filter(person => person !== founder));
  // `people` comes last, so that it wins over the new, empty table of the same name. The other
  // tables are replaced and not emptied, so a reference to one of them taken before the reset
  // still shows the old rows.
  Object.assign(company, emptyCompany(), { people });
}
