/*
 * Fills the company with people for the demo data. `seedAccounts` first adds the known people
 * under their fixed ids, then adjusts two of them and gives two others a family. `seedFamily`
 * builds each relative with `seedPerson` and then overwrites what relatives share with the head.
 * The steps must keep this order, because the later ones look up people whom the first has added.
 */
import { addDays, fromToday, type Moment, momentOn } from '../common/days';
import { createDice, type Dice } from '../common/dice';
import type { Company } from '../company';
import { known } from '../known';
import { foreignFamilies, men, saudiFamilies, women } from './names';
import type { Person, Role } from './records';

/** Somebody with a name, papers and a phone number of their own, who has joined at that moment. */
export function seedPerson(
  { people }: Company,
  dice: Dice,
  role: Role,
  created_at: Moment,
  gender: 'male' | 'female' = dice.chance(30) ? 'female' : 'male',
) {
  // First names are pairs of Arabic and English; the email below is made from the English half.
  const first_name = dice.oneOf(gender === 'male' ? men : women);
  // Either false or an entry with a family name and a country. Professionals are far more often
  // foreign than the others.
  const foreign = dice.chance(role === 'serviceProfessionals' ? 80 : 12) && dice.oneOf(foreignFamilies);
  const person = people.add({
    role,
    first_name,
    last_name: foreign ? foreign.name : dice.oneOf(saudiFamilies),
    phone_number: '',
    phone_country_code: 'SA',
    email: '',
    national_id: '',
    nationality: foreign ? foreign.country : 'SA',
    gender,
    georgian_birthdate: addDays('1965-01-01', dice.between(0, 900) * 14),
    isActive: true,
    privacy_policy_accepted: true,
    created_at,
    last_login_at: created_at,
  });
  // The step shares no factor with the range, so no two ids get one number. None begins with 50 or 51.
  const serial = (person.id * 7_919_311) % 70_000_000;
  // The number depends on the id, which is known only after `add`, hence the empty strings above.
  // Id 10 gives 79,193,110, less 70,000,000 is 9,193,110, so the phone is 539193110 and a Saudi's
  // national id 1029193110. The serial stays below 70,000,000, which keeps phones at nine digits
  // starting with 5, as `phoneIn` demands for SA, and national ids at ten.
  person.phone_number = `${530_000_000 + serial}`;
  person.national_id = `${foreign ? 2 : 1}0${20_000_000 + serial}`;
  person.email = `${first_name[1].toLowerCase()}${person.id}@mail.example`;
  return person;
}

const [wife, son, daughter] = [3, 4, 5];

/** A wife, if the head is a man, and children. */
export function seedFamily(company: Company, dice: Dice, head: Person, children: number) {
  // A man with 2 children gets `slice(0, 3)`: wife, son, daughter. A woman gets `slice(1, 3)`:
  // son, daughter. The list holds three children, so a larger count adds nobody.
  const relations = [wife, son, daughter, son].slice(head.gender === 'male' ? 0 : 1, children + 1);
  // Replaces the head's earlier birthdate, so that the children, born 24 to 28 times 360 days
  // later, are born in 2009 at the latest.
  head.georgian_birthdate = addDays('1968-01-01', dice.between(0, 5000));
  for (const relation of relations) {
    const member = seedPerson(
      company,
      dice,
      head.role,
      head.created_at,
      relation === son ? 'male' : 'female',
    );
    member.family = { head: head.id, relation };
    const age = relation === wife ? dice.between(1, 4) : dice.between(24, 28);
    member.georgian_birthdate = addDays(head.georgian_birthdate, age * 360);
    // A wife keeps the family name, nationality and national id that she was given; only children
    // take over those of the head.
    if (relation === wife) continue;
    member.last_name = head.last_name;
    // A family name that stands in Arabic alone gets no English first name before it.
    if (typeof head.last_name === 'string') member.first_name = member.first_name[0];
    member.nationality = head.nationality;
    // Only the first digit comes from the head, to agree with the nationality: 2029193110 under a
    // head with 1045200303 becomes 1029193110.
    member.national_id = `${head.national_id?.[0]}${member.national_id?.slice(1)}`;
  }
}

/**
 * Without a gender the person is male.
 */
type Known = [role: Role, first_name: string, last_name: string, email: string, gender?: 'female'];

/** Their names stand as they have typed them, in Arabic. */
const knownPeople: Record<keyof typeof known.people, Known> = {
  admin: ['Admins', 'عبدالله', 'القحطاني', 'abdullah@vora.example'],
  accountAdmin: ['accountAdmins', 'نورة', 'العتيبي', 'noura@vora.example', 'female'],
  manager: ['Managers', 'فيصل', 'الدوسري', 'faisal@vora.example'],
  owner: ['Owners', 'سارة', 'الشمري', 'sarah@mail.example', 'female'],
  tenant: ['Tenants', 'محمد', 'الحربي', 'mohammed@mail.example'],
  professional: ['serviceProfessionals', 'رشيد', 'خان', 'rasheed@mail.example'],
  accountingManager: ['accountingManagers', 'هند', 'الغامدي', 'hind@vora.example', 'female'],
  leasingManager: ['salesAndLeasingManagers', 'تركي', 'المطيري', 'turki@vora.example'],
  marketingManager: ['marketingManagers', 'ريم', 'الزهراني', 'reem@vora.example', 'female'],
  serviceManager: ['serviceManagers', 'سلطان', 'العنزي', 'sultan@vora.example'],
  newcomer: ['Tenants', 'خالد', 'السبيعي', 'khalid@mail.example'],
  landlord: ['Owners', 'منصور', 'العبدالكريم', 'mansour@mail.example'],
  neighbour: ['Tenants', 'لولوة', 'المهنا', 'lulwah@mail.example', 'female'],
  representative: ['Tenants', 'عادل', 'الزامل', 'adel@ofoq.example'],
  formerTenant: ['Tenants', 'حمد', 'المري', 'hamad@mail.example'],
};

export function seedAccounts(company: Company) {
  const dice = createDice('accounts');
  const { people } = company;

  // The phone is 500,000,000 plus the id, below the 530,000,000 where `seedPerson` starts, so the
  // two ranges can't meet while ids stay small. Birthdates step by 397 days per id, counted from
  // the owner's.
  for (const [key, [role, first_name, last_name, email, gender]] of Object.entries(knownPeople)) {
    const id = known.people[key as keyof typeof knownPeople];
    people.add({
      id,
      role,
      first_name,
      last_name,
      phone_number: `${500_000_000 + id}`,
      phone_country_code: 'SA',
      email,
      national_id: `${1_045_200_303 + id * 7}`,
      nationality: 'SA',
      gender: gender ?? 'male',
      georgian_birthdate: addDays('1988-04-12', (known.people.owner - id) * 397),
      isActive: id !== known.people.formerTenant,
      privacy_policy_accepted: true,
      created_at: momentOn('2023-02-01', dice.share()),
      last_login_at: momentOn(fromToday(-1), dice.share()),
    });
  }

  Object.assign(people.require(known.people.professional), { nationality: 'PK', national_id: '2045200345' });
  // Somebody who joined yesterday, has not yet accepted the terms and has never signed in.
  Object.assign(people.require(known.people.newcomer), {
    privacy_policy_accepted: false,
    created_at: momentOn(fromToday(-1), 0),
    last_login_at: undefined,
  });
  // Both heads are men, so the tenant gets a wife, a son and a daughter, and the landlord a second
  // son as well.
  seedFamily(company, dice, people.require(known.people.tenant), 2);
  seedFamily(company, dice, people.require(known.people.landlord), 3);
}
