/*
 * Fills the directory with sample entries. Most come from a table of rows; two are written out
 * because they carry fixed ids from `known`, by which other code can find them. Between them the
 * entries cover the optional fields both present and absent.
 */
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { logo } from '../files/samples';
import { known } from '../known';

/**
 * A tuple, so the order counts: a row with a look but no representative needs undefined in the
 * third place.
 */
type Row = [name: Text, phone: string, representative?: Text, look?: [icon: string, colour: string]];

const others: Row[] = [
  [['الدفاع المدني', 'Civil Defence'], '998', undefined, ['fire-extinguisher', '#C2452D']],
  [['الإسعاف', 'Ambulance'], '997', undefined, ['first-aid-kit', '#B3263E']],
  [['طوارئ الكهرباء', 'Electricity Emergencies'], '933', undefined, ['bolt', '#D9922E']],
  [['صهاريج الغدير للمياه', 'Ghadeer Water Tankers'], '920000341', ['ماجد الحربي', 'Majed Al-Harbi']],
  [
    ['شبكة المدى للإنترنت', 'Mada Fibre Internet'],
    '8001240077',
    ['خدمة العملاء', 'Customer Care'],
    ['wifi-high', '#5B4B9A'],
  ],
  [
    ['الرحّال لنقل الأثاث', 'Rahhal Movers'],
    '0551230418',
    ['عادل الشهري', 'Adel Al-Shehri'],
    ['couch', '#6B705C'],
  ],
  [
    ['تموينات ركن الحي', 'Corner Grocery'],
    '0114502276',
    ['يوسف باوزير', 'Yousef Bawazir'],
    ['storefront', '#8A5A3C'],
  ],
  [['مؤسسة الدرع لمكافحة الحشرات', 'Shield Pest Control'], '0503317790', ['سامي العنزي', 'Sami Al-Anazi']],
];

export function seedDirectory(company: Company) {
  const { directory } = company;
  for (const [name, phone_number, representative, look] of others) {
    // Only a row with a look gets a file; its icon and colour are spread into logo as two
    // arguments.
    directory.add({ name, phone_number, representative, logo: look && addFile(company, logo(...look)).id });
  }
  // The sparse case, without email or logo. Its representative is the text 'null', not a null
  // value: it is truthy, so entryView passes it on like any name.
  directory.add({
    id: known.directory.bare,
    name: ['مفاتيح وأقفال الأمين', 'Al-Amin Locksmith'],
    representative: 'null',
    phone_number: '0567741203',
  });
  // The full case, with each optional field of an entry filled in.
  directory.add({
    id: known.directory.complete,
    name: ['مغسلة الغيمة', 'Cloud Laundry'],
    representative: ['هند القحطاني', 'Hind Al-Qahtani'],
    phone_number: '0542208861',
    email: 'orders@cloud-laundry.example',
    logo: addFile(company, logo('washing-machine', '#1F9A8C')).id,
  });
}
