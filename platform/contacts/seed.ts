/*
 * Fills a company with sample staff, owners and tenant companies. `seedContacts` runs the three
 * steps in turn and hands them one dice, so a draw that is added, dropped or moved changes what
 * the later steps get. The known people and units are looked up by id and have to be in the
 * company beforehand, as do its communities. Roles, trades and company names are dealt by index
 * and don't touch the dice.
 */
import type { Person, Role } from '../accounts/records';
import { seedFamily, seedPerson } from '../accounts/seed';
import { addDays, momentOn, today } from '../common/days';
import { createDice, type Dice, inTurn } from '../common/dice';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { logo, paper } from '../files/samples';
import { known } from '../known';
import { cityOf, districtOf } from '../properties/cities';
import { knownUnits } from '../properties/seed';

const managers: Role[] = [
  'serviceManagers',
  'salesAndLeasingManagers',
  'Managers',
  'accountingManagers',
  'serviceManagers',
  'marketingManagers',
  'Admins',
];

const trades: Text[] = [
  ['فني تكييف', 'Air conditioning technician'],
  ['سبّاك', 'Plumber'],
  ['كهربائي', 'Electrician'],
  ['عامل نظافة', 'Cleaner'],
  ['حارس أمن', 'Security guard'],
  ['نجّار', 'Carpenter'],
  ['بستاني', 'Gardener'],
];

/** When the one of so many has joined: the first some years ago, the last in these days. */
const joining = (day: string, index: number, count: number) =>
  momentOn(addDays(day, -Math.ceil((1 - index / count) * 1200)), (index % 9) / 9);

function seedStaff(company: Company, dice: Dice) {
  const day = today();
  const communities = company.communities.all().map(({ id }) => id);
  const everywhere = { communities: 'all', buildings: 'all' } as const;
  // Called afresh for each person, so that scopes differ. The list of communities can come out
  // empty; the two buildings come from separate ranges and are never the same.
  const somewhere = () => ({
    communities: communities.filter(() => dice.chance(25)),
    buildings: [dice.between(1, 150), dice.between(151, 300)],
  });

  // This has to come before the loops below: run after them, it would replace the narrower scopes
  // they hand out.
  for (const person of company.people.all()) {
    if (person.role.endsWith('Managers') || person.role === 'serviceProfessionals') person.scope = everywhere;
  }
  company.people.require(known.people.professional).job_title = ['فني صيانة', 'Maintenance technician'];

  // The seven roles go round three times, which makes six service managers. By `joining`, index 0
  // came 1200 days ago and index 20 came 58 days ago.
  for (let index = 0; index < 21; index += 1) {
    const manager = seedPerson(company, dice, inTurn(managers, index), joining(day, index, 21));
    manager.email = manager.email?.replace('mail.', 'vora.');
    manager.scope = manager.role === 'Admins' ? undefined : somewhere();
    manager.isActive = index % 8 !== 2;
  }
  // Service managers who were in the company before are included, not only the six new ones.
  for (const [index, manager] of company.people.filter(({ role }) => role === 'serviceManagers').entries()) {
    manager.serviceTypes = inTurn([[1, 2], [1], [2, 3]], index);
  }
  for (let index = 0; index < 36; index += 1) {
    const professional = seedPerson(company, dice, 'serviceProfessionals', joining(day, index, 36), 'male');
    professional.job_title = inTurn(trades, index);
    professional.scope = index % 3 === 0 ? everywhere : somewhere();
    professional.isActive = index % 9 !== 4;
    // Active ones were last here 0 to 3 days ago, as index 7 gives 3; the inactive ones 30 days
    // ago.
    professional.last_login_at = momentOn(addDays(day, professional.isActive ? -(index % 4) : -30), 0.3);
  }
}

function seedOwners(company: Company, dice: Dice) {
  const { units, people } = company;
  const { home, ownersFlat, ownersVilla } = known.units;
  const owned = {
    [known.people.owner]: [ownersFlat, 21, 44, 205, ownersVilla],
    [known.people.landlord]: [home, 4, 6, 7, 10, 11, 590],
  };
  for (const [owner, ids] of Object.entries(owned)) {
    // Object keys are strings, so the id has to become a number again to equal a person's id.
    for (const id of ids) units.require(id).owner = Number(owner);
  }

  const day = today();
  // The chance is drawn first, so each unit uses up one draw whether or not it can be sold. The
  // units given out above already have an owner and drop out here.
  const sold = units.filter(
    ({ id, owner, listing }) => dice.chance(30) && !owner && !listing && !knownUnits.has(id),
  );
  // Only a starting value: index 0 brings in a new owner before any unit is assigned.
  let owner = people.require(known.people.landlord);
  for (const [index, unit] of sold.entries()) {
    // One who buys often takes the flat next door as well.
    if (index === 0 || dice.chance(65)) {
      const created_at = joining(day, index, sold.length);
      // Who has sold again is kept, deactivated.
      if (dice.chance(1)) seedPerson(company, dice, 'Owners', created_at).isActive = false;
      owner = seedPerson(company, dice, 'Owners', created_at);
      if (dice.chance(8)) seedFamily(company, dice, owner, dice.between(1, 3));
    }
    unit.owner = owner.id;
  }
}

const stems = [
  ['أفق', 'Ofoq'],
  ['روافد', 'Rawafed'],
  ['نماء', 'Namaa'],
  ['سنام', 'Sanam'],
  ['مدار', 'Madar'],
  ['ركائز', 'Rakaiz'],
  ['إتقان', 'Itqan'],
  ['وتد', 'Watad'],
  ['بيادر', 'Bayader'],
  ['أصالة', 'Asalah'],
  ['منارة', 'Manarah'],
  ['سدرة', 'Sidrah'],
  ['رواسي', 'Rawasi'],
  ['مرسى', 'Marsa'],
  ['تلال', 'Tilal'],
  ['ينابيع', 'Yanabee'],
  ['صروح', 'Sorouh'],
] as const;

const businesses = [
  ['للتجارة', 'Trading', 'storefront'],
  ['للتقنية', 'Technology', 'wifi-high'],
  ['للاستشارات', 'Consulting', 'workspace'],
  ['للمقاولات', 'Contracting', 'building'],
  ['للنقل', 'Logistics', 'car'],
  ['للأثاث', 'Furniture', 'couch'],
  ['للأغذية', 'Foods', 'kitchen'],
] as const;

const colours = ['#1F6F78', '#8A5A2B', '#34508C', '#7A3E65', '#3F7046'];

const sources: Text[] = [
  ['موقع الشركة', 'Company website'],
  ['وسيط عقاري', 'Estate agent'],
  ['توصية ساكن', 'Recommended by a resident'],
  ['زيارة للمكتب', 'Walk-in'],
];

const identity = paper(['صورة الهوية', 'Identity card']);
const register = paper(['السجل التجاري', 'Commercial register']);

/** What the office files of a new tenant. */
export function seedTenantPapers(company: Company, dice: Dice, tenant: Person, shown = identity) {
  tenant.source = dice.oneOf(sources);
  tenant.documents = [addFile(company, shown, tenant.created_at).id];
}

function seedTenantCompanies(company: Company, dice: Dice) {
  // 17 stems and 7 businesses have no common factor, so counting both up together meets each of
  // the 119 pairs once. Lists whose lengths share a factor would repeat names.
  const count = stems.length * businesses.length;
  // Moves the joining dates back, before those of the staff and owners seeded above: index 1
  // joined 2390 days ago and index 118 joined 1211 days ago.
  const day = addDays(today(), -1200);
  let lastRelated = 0;

  const firm = (index: number) => {
    const [stem, business] = [inTurn(stems, index), inTurn(businesses, index)];
    return {
      name: [`${stem[0]} ${business[0]}`, `${stem[1]} ${business[1]}`] as const,
      website: `https://${stem[1]}-${business[1]}.example`.toLowerCase(),
      logo: index % 4 === 3 ? undefined : addFile(company, logo(business[2], inTurn(colours, index))).id,
    };
  };

  for (let index = 0; index < count; index += 1) {
    const user =
      index === 0
        ? company.people.require(known.people.representative)
        : seedPerson(company, dice, 'Tenants', joining(day, index, count));
    user.isActive = index % 20 !== 7;
    seedTenantPapers(company, dice, user, register);
    const relations = index % 5 === 0 ? (['parent', 'sister'] as const) : [];
    const district = districtOf(dice.oneOf(company.communities.all()).district);
    const city = district && cityOf(district.city);
    // The numbers fit the 10 and 15 digits that `companyBody` asks for: index 1 has 1010208237 as
    // its registration.
    company.tenantCompanies.add({
      ...firm(index),
      primaryUser: user.id,
      commercial_registration_no: `${1_010_204_518 + index * 3_719}`,
      tax_identifier_no: `3${1_002_458_817 + index * 90_127}0003`,
      address: city && [`${district.name[0]}، ${city.name[0]}`, `${district.name[1]}, ${city.name[1]}`],
      related: relations.map((relation_type, step) => {
        // Ids run on through all companies. Steps of 17 keep the stem and change the business:
        // index 0, Ofoq Trading, gets Ofoq Contracting as parent and Ofoq Foods as sister.
        lastRelated += 1;
        return { ...firm(index + (step + 1) * stems.length), id: lastRelated, relation_type };
      }),
      created_at: user.created_at,
      updated_at: user.created_at,
    });
  }
}

/** Staff, owners and companies. The other tenants come with their leases. */
export function seedContacts(company: Company) {
  const dice = createDice('contacts');
  seedStaff(company, dice);
  seedOwners(company, dice);
  seedTenantCompanies(company, dice);
}
