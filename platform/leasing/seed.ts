/*
 * Fills a company with sample leases and what hangs on them: tenants, subleases, contract files
 * and notifications. Dates are kept as days from today until a lease is added, so the samples stay
 * current whenever the seed runs. A few known lettings are written out by hand and the rest are
 * drawn by dice, but both take the same path through `seedLeases`. The leases have to come first:
 * subleases, contract files and news look them up afterwards, and the file names need the finished
 * contract numbers. People, units and tenant companies must already be in the company.
 */
import type { Person } from '../accounts/records';
import { seedFamily, seedPerson } from '../accounts/seed';
import { addDays, addMonths, type Day, dayOf, daysBetween, momentOn, today } from '../common/days';
import { createDice, type Dice } from '../common/dice';
import { halalas } from '../common/money';
import { may } from '../common/rights';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { seedTenantPapers } from '../contacts/seed';
import { documentOf } from '../files/documents';
import { addFile } from '../files/records';
import { paper } from '../files/samples';
import { known } from '../known';
import { notify } from '../notifications/records';
import { isCommercial, type Unit } from '../properties/records';
import { knownUnits, yearlyRentOf } from '../properties/seed';
import { leaseMessage, type NewsKind } from './news';
import { leaseDocumentOf } from './papers';
import { awaitsMoveOut, holdsUnits, type Lease } from './records';

const terms: Text = [
  'يلتزم المستأجر بالمحافظة على الوحدة وتسليمها بالحالة التي استلمها عليها، ولا يجري أي تعديل فيها دون موافقة خطية. تقع فواتير الكهرباء والمياه على المستأجر، والصيانة الأساسية على المؤجر. يُشعر كل طرف الآخر بعدم رغبته في التجديد قبل ستين يومًا من نهاية العقد.',
  'The tenant keeps the unit in good order, returns it as it was received, and alters nothing without written consent. Electricity and water are paid by the tenant, basic maintenance by the lessor. A party that does not wish to renew says so sixty days before the lease ends.',
];

/**
 * Drawn for business leases alone; a home's lease has no fit-out.
 */
const fitOuts: Text[] = [
  ['جاهز', 'Ready'],
  ['نصف تشطيب', 'Partly fitted'],
  ['على العظم', 'Shell and core'],
];

/** What happens when, in days from today. */
type Course = { signed: number; starts: number; years: number; left?: number; isTerminated?: boolean };

/**
 * Without a `tenant`, `seedLeases` finds one. It also takes a given tenant as the sign of a known
 * letting, with fixed payments, deposit, terms and deal owner instead of drawn ones.
 */
type Letting = Course & { units: Unit[]; tenant?: Person };

function knownLettings({ people, units }: Company, day: Day): Letting[] {
  const { home, newHome, ownersFlat, office, shop, overstayed, vacant } = known.units;
  const { tenant, newcomer, neighbour, representative, formerTenant } = known.people;
  const by = (person: number | undefined, ...ids: number[]) => ({
    tenant: people.get(person),
    units: ids.map(id => units.require(id)),
  });
  // Negative once that date has passed. With 400 days gone it is -400, so the company's lease was
  // signed at -409 and runs 2 + ceil(400 / 365) = 4 years. The added years keep its end about two
  // years or more ahead, however late the seed runs.
  const old = daysBetween(day, '2024-06-01');
  // The key type asks for one letting per known lease, so a new entry in `known.leases` doesn't
  // compile until it has its letting here.
  const lettings: Record<keyof typeof known.leases, Letting> = {
    active: { ...by(tenant, home), signed: -210, starts: -200, years: 1 },
    new: { ...by(newcomer, newHome), signed: -1, starts: 7, years: 1 },
    endingSoon: { ...by(neighbour, ownersFlat), signed: -350, starts: -345, years: 1 },
    ofCompany: {
      ...by(representative, office, shop),
      signed: old - 9,
      starts: old,
      years: 2 + Math.ceil(-old / 365),
    },
    expired: { ...by(undefined, overstayed), signed: -380, starts: -375, years: 1 },
    terminated: {
      ...by(formerTenant, vacant),
      signed: -300,
      starts: -290,
      years: 1,
      left: 0,
      isTerminated: true,
    },
  };
  // The values come in the order written above, and the leases are added in that order without an
  // id of their own. The ids in `known.leases` have to agree with it, so don't reorder the
  // entries.
  return Object.values(lettings);
}

/** Six in ten units are let, a few of them beyond their time; some of the others were until lately. */
function lettingOf(unit: Unit, dice: Dice): Letting | undefined {
  const years = isCommercial(unit) ? dice.between(2, 3) : dice.chance(15) ? 2 : 1;
  // Days from signing to start, the same in both branches below. A negative lead means that the
  // lease was signed after it had begun: signed at -100 with a lead of -14, it starts at -114.
  const lead = dice.between(-14, 12);
  if (!unit.listing && dice.chance(62)) {
    // Signing may lie a little more than the whole term back, which is what leaves some tenants
    // beyond their time. A one-year lease signed at -370 with a lead of -10 starts at -380 and
    // ended about two weeks ago, yet has no `left`.
    const signed = -dice.between(0, years * 365 + 8);
    return { units: [unit], years, signed, starts: signed + lead };
  }
  if (!dice.chance(8)) return undefined;
  const left = -dice.between(0, 200);
  const isTerminated = dice.chance(40);
  // A terminated lease began 60 to 300 days before the tenant left, so less than a year had
  // passed. Otherwise the tenant stayed just past the end: with one year, `left` at -50 and a roll
  // of 3, it starts at -419 and ends around -55. Counting 366 days a year covers leap years.
  const starts = left - (isTerminated ? dice.between(60, 300) : years * 366 + dice.between(1, 5));
  return { units: [unit], years, signed: starts - lead, starts, left, isTerminated };
}

function seedLeases(company: Company, dice: Dice) {
  const { people, leases, tenantCompanies, units } = company;
  const day = today();
  const agents = people.filter(({ role, isActive }) => isActive && role === 'salesAndLeasingManagers');
  const firms = tenantCompanies
    .all()
    .slice(1)
    .map(({ primaryUser }) => people.require(primaryUser))
    .filter(({ isActive }) => isActive);
  // Known units are taken out because their lettings are written by hand, and a second one would
  // let them twice. Units without a letting drop out as empty lists. Sorting by signing day puts
  // the oldest first, so that later contracts get later records.
  const others = units
    .filter(({ id }) => !knownUnits.has(id))
    .flatMap(unit => lettingOf(unit, dice) ?? [])
    .sort((a, b) => a.signed - b.signed);

  // Makes a person for a home's lease. Half of those who have left are made inactive; anyone not
  // made so has a small chance of a family. Tenants who signed within the last two weeks are far
  // likelier to have never logged in, and then they haven't accepted the privacy policy either.
  function seedTenant({ signed, left }: Letting, created_at: number) {
    const tenant = seedPerson(company, dice, 'Tenants', created_at);
    if (left !== undefined && dice.chance(50)) tenant.isActive = false;
    else if (dice.chance(4)) seedFamily(company, dice, tenant, dice.between(1, 3));
    if (dice.chance(signed > -14 ? 40 : 3)) {
      tenant.last_login_at = undefined;
      tenant.privacy_policy_accepted = false;
    }
    return tenant;
  }

  for (const letting of [...knownLettings(company, day), ...others]) {
    const { years, left, isTerminated = false } = letting;
    const isBusiness = letting.units.some(isCommercial);
    const signed = addDays(day, letting.signed);
    const start_date = addDays(day, letting.starts);
    const created_at = momentOn(signed, dice.share());
    // A given tenant wins, even for a business unit. Otherwise a business lease takes the primary
    // user of an existing firm, so one person may hold several leases, while a home gets a newly
    // made person.
    const tenant = letting.tenant ?? (isBusiness ? dice.oneOf(firms) : seedTenant(letting, created_at));
    if (!tenant.documents && (letting.tenant || letting.signed > -30))
      seedTenantPapers(company, dice, tenant);
    // Compared with undefined because 0 is a real value: the known terminated letting was left
    // today.
    const actual_end_at = left === undefined ? undefined : addDays(day, left);
    const rent = letting.units.reduce((sum, unit) => sum + yearlyRentOf(unit), 0);
    const isKnown = letting.tenant !== undefined;

    // The end date is the last day of the lease: one year from 2025-03-01 ends on 2026-02-28. The
    // deposit is 500 riyals for every 10,000 of rent begun, so a rent of 84,000 gives 9 × 500 =
    // 4,500. When the tenant has left, `updated_at` falls on that day, and `newsOf` reads the day
    // of a termination from it.
    const lease = leases.add({
      contract_number: '',
      tenant: tenant.id,
      units: letting.units.map(({ id }) => id),
      handover_date: addDays(start_date, -dice.between(0, 3)),
      start_date,
      end_date: addDays(addMonths(start_date, 12 * years), -1),
      years,
      free_period: isBusiness ? 30 : 0,
      rent: halalas(rent),
      increase: years > 1 ? 5 : 0,
      vat: isBusiness ? 15 : 0,
      paymentsAYear: isKnown ? 4 : dice.oneOf([1, 1, 2, 2, 2, 4] as const),
      deposit: isKnown || dice.chance(85) ? halalas(Math.ceil(rent / 10_000) * 500) : 0,
      dealOwner: isKnown ? known.people.leasingManager : dice.oneOf(agents).id,
      fitOut: isBusiness ? dice.oneOf(fitOuts) : undefined,
      terms: isKnown || dice.chance(60) ? terms : undefined,
      authorization_number: isBusiness ? `${dice.between(41_000_000, 46_999_999)}` : undefined,
      actual_end_at,
      isTerminated,
      created_at,
      updated_at: actual_end_at ? momentOn(actual_end_at, dice.share()) : created_at,
    });
    // The number is built from the id, which is there only once the lease is added; id 7 gives
    // VR-100007. It has to be set before `seedContractFiles` names its files by it.
    lease.contract_number = `VR-${100_000 + lease.id}`;
  }
}

function seedSubleases(company: Company) {
  const lease = known.leases.ofCompany;
  // A function, so that each sublease gets a file of its own instead of sharing one.
  const contract = () => [addFile(company, paper(['عقد التأجير الفرعي', 'Sublease contract'])).id];
  company.subleases.add({
    lease,
    tenant_type: 'company',
    company: {
      name: ['محمصة البن الأول', 'First Bean Roastery'],
      registration_no: '1010773402',
      tax_identifier_no: '310442871900003',
    },
    note: ['ركن قهوة عند مدخل المحل', 'A coffee corner at the entrance of the shop'],
    documents: contract(),
  });
  company.subleases.add({
    lease,
    tenant_type: 'individual',
    tenant: {
      first_name: ['وائل', 'Wael'],
      last_name: ['الحسيني', 'Alhusseini'],
      national_id: '1093357721',
      phone_country_code: 'SA',
      phone_number: '507731842',
    },
    documents: contract(),
  });
}

/** The known leases are signed and filed, but for the new one. */
function seedContractFiles(company: Company) {
  for (const id of Object.values(known.leases).filter(id => id !== known.leases.new)) {
    const lease = company.leases.require(id);
    // The document is made when somebody reads the file, not while seeding, so it shows the lease
    // as it is at that moment. The file's name, in contrast, is fixed now.
    const read = () => documentOf('ar', leaseDocumentOf(company, lease)).read();
    const content = { name: `${lease.contract_number}.pdf`, mime: 'application/pdf', extension: 'pdf', read };
    // This link to the lease is what lets `contractView` find the file among the lease's
    // documents.
    addFile(company, content, lease.created_at).attachedTo = { model_type: 'lease', model_id: id };
  }
}

/** The latest that there is to tell of a lease, and on which day it was told. */
function newsOf(lease: Lease, day: Day): [NewsKind, Day] {
  // For a lease that ends on 2026-06-30 the warning falls on 2026-05-31.
  const warned = addDays(lease.end_date, -30);
  if (lease.isTerminated) return ['terminated', dayOf(lease.updated_at)];
  // Comes before the look at the warning day, which has also passed for a lease beyond its end.
  if (awaitsMoveOut(lease)) return ['expired', addDays(lease.end_date, 1)];
  return holdsUnits(lease) && warned <= day ? ['ending', warned] : ['signed', dayOf(lease.created_at)];
}

/** The staff who sign in hear of the last weeks in the known community. Residents don't: a message opens the staff's screen. */
function seedNews(company: Company, dice: Dice) {
  const { people, leases, units } = company;
  const day = today();
  const staff = Object.values(known.people)
    .map(id => people.require(id))
    .filter(person => may(person, 'UPDATE', 'leases'));

  for (const lease of leases.all()) {
    const unit = units.get(lease.units[0]);
    // The first unit decides for a lease of several.
    if (unit?.community !== known.community) continue;
    const [kind, on] = newsOf(lease, day);
    // News of 30 days or more is dropped. The known lease that is ending soon started 345 days ago
    // and ends in about 19 days, so its warning is some 11 days old and stays; a signing 210 days
    // ago doesn't.
    if (daysBetween(on, day) >= 30) continue;
    notify(
      company,
      staff,
      leaseMessage(company, lease, kind),
      kind === 'signed' ? lease.created_at : momentOn(on, dice.share()),
    );
  }
}

export function seedLeasing(company: Company) {
  seedLeases(company, createDice('leases'));
  seedSubleases(company);
  seedContractFiles(company);
  seedNews(company, createDice('lease news'));
}
