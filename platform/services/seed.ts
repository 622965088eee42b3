/*
 * Fills a company with a sample catalogue, outside companies and their offers. Tables of plain
 * data come first, and the seed functions walk them in order, so an entry's position decides its
 * id and its place in the lists. Other entries refer to those ids as bare numbers, so inserting or
 * moving an entry shifts what they point to. The professionals must be in the company already,
 * because trades are handed to those found there.
 */
import { fromToday, week } from '../common/days';
import { halalas } from '../common/money';
import { inEnglish, type Text } from '../common/words';
import type { Company } from '../company';
import { addFile } from '../files/records';
import { logo, photos } from '../files/samples';
import { known } from '../known';
import { everywhere, free, type SubCategory } from './records';

/** In riyals: nothing, a price, or a range. */
type Fee = [] | [price: number] | [from: number, to: number];

/**
 * Name, description and icon follow SubCategory, where the last two are optional. Any other field
 * given here replaces a default of seedCatalogue.
 */
type Entry = Pick<SubCategory, 'name' | 'description' | 'icon'> &
  Partial<SubCategory> & {
    /** The job title of the professionals who do it. */
    doneBy: string;
    /**
     * The length of the row sets the fee: two names alone are free, one number is a fixed price,
     * and two are a range.
     */
    types: [arabic: string, english: string, ...Fee][];
  };

/**
 * Shared by several entries, so the array must not be changed in place.
 */
const sixDays = week.filter(day => day !== 'friday');
/**
 * Written in the form that the schema for hours accepts, so a form filled from it can be saved
 * again.
 */
const daytime = { start: '08:00 AM', end: '06:00 PM' };

/** In the order of their ids. */
const home: Entry[] = [
  {
    name: ['التكييف', 'Air Conditioning'],
    description: ['إصلاح المكيفات وغسيلها', 'Repair and cleaning of air conditioners'],
    icon: 'snowflake',
    hours: daytime,
    doneBy: 'Air conditioning technician',
    types: [
      ['المكيف لا يبرّد', 'Not cooling', 100, 400],
      ['غسيل مكيف', 'Unit cleaning', 120],
      ['فحص دوري', 'Routine check'],
      ['تعبئة فريون', 'Gas refill', 150, 300],
    ],
  },
  {
    name: ['السباكة', 'Plumbing'],
    description: ['التسربات والصرف والسخانات', 'Leaks, drains and water heaters'],
    icon: 'shower',
    hours: daytime,
    working_days: sixDays,
    doneBy: 'Plumber',
    types: [
      ['تسرب مياه', 'Water leak', 80, 350],
      ['انسداد الصرف', 'Blocked drain', 100],
      ['إصلاح سخان', 'Water heater repair', 120, 450],
      ['تغيير خلاط', 'Tap replacement', 75],
    ],
  },
  {
    name: ['غسيل السيارات', 'Car Cleaning'],
    description: ['نغسل سيارتك في موقفها', 'We wash your car where it is parked'],
    icon: 'car',
    code: '3',
    hours: { start: '06:00 AM', end: '10:00 PM' },
    doneBy: 'Cleaner',
    types: [
      ['غسيل خارجي', 'Outside wash', 35],
      ['غسيل داخلي وخارجي', 'Inside and outside', 60],
      ['تلميع', 'Polish', 150, 400],
    ],
  },
  {
    name: ['الكهرباء', 'Electrical'],
    description: ['الأعطال والإنارة، على مدار الساعة', 'Faults and lighting, around the clock'],
    icon: 'bolt',
    doneBy: 'Electrician',
    types: [
      ['انقطاع الكهرباء', 'Power cut'],
      ['تغيير مقبس أو مفتاح', 'Socket or switch', 50],
      ['تركيب إنارة', 'Light fitting', 60, 250],
    ],
  },
  {
    name: ['النظافة', 'Cleaning'],
    description: ['تنظيف المنزل والأثاث', 'Cleaning of home and furniture'],
    icon: 'couch',
    hours: { start: '09:00 AM', end: '05:00 PM' },
    working_days: sixDays,
    doneBy: 'Cleaner',
    types: [
      ['تنظيف عام', 'General cleaning', 180],
      ['تنظيف عميق', 'Deep cleaning', 350, 900],
      ['غسيل كنب وسجاد', 'Sofas and carpets', 150, 500],
    ],
  },
  {
    name: ['النجارة', 'Carpentry'],
    description: ['الأبواب والأقفال والخزائن', 'Doors, locks and cupboards'],
    icon: 'hammer',
    hours: { start: '09:00 AM', end: '04:00 PM' },
    working_days: week.slice(0, 5),
    scope: { communities: [known.community, 2, 3], buildings: [100, 101] },
    doneBy: 'Carpenter',
    types: [
      ['إصلاح باب', 'Door repair', 80, 300],
      ['تغيير قفل', 'Lock replacement', 130],
    ],
  },
  {
    name: ['الأجهزة المنزلية', 'Appliances'],
    description: ['الغسالات والثلاجات والأفران', 'Washers, fridges and ovens'],
    icon: 'washing-machine',
    hours: daytime,
    isActive: false,
    doneBy: 'Electrician',
    types: [['إصلاح غسالة', 'Washer repair', 100, 500]],
  },
  { name: ['الدهانات', 'Painting'], hours: daytime, working_days: sixDays, doneBy: 'Carpenter', types: [] },
];

/**
 * These belong to category 2, and their ids go on after the eight home entries: the first one here
 * is 9, the last 13. They have to stay below managersSubCategory, which is 20 and already taken.
 */
const neighbourhood: Entry[] = [
  {
    name: ['المصاعد والمداخل', 'Lifts and Entrances'],
    description: ['المصاعد والبوابات والأبواب', 'Lifts, gates and doors'],
    icon: 'door-open',
    doneBy: 'Electrician',
    types: [
      ['مصعد متوقف', 'Lift out of order'],
      ['بوابة لا تعمل', 'Gate not working'],
    ],
  },
  {
    name: ['الإنارة', 'Lighting'],
    description: ['الممرات والمواقف والشوارع', 'Corridors, car parks and streets'],
    icon: 'bolt',
    doneBy: 'Electrician',
    types: [
      ['إنارة الممر', 'Corridor light'],
      ['إنارة المواقف', 'Car park light'],
    ],
  },
  {
    name: ['النظافة العامة', 'Public Cleaning'],
    description: ['النفايات والممرات', 'Waste and corridors'],
    icon: 'trash',
    doneBy: 'Cleaner',
    types: [
      ['حاوية ممتلئة', 'Full bin'],
      ['تنظيف الدرج والممرات', 'Stairs and corridors'],
      ['نقل أثاث قديم', 'Bulky waste', 90],
    ],
  },
  {
    name: ['الحدائق والمسابح', 'Gardens and Pools'],
    description: ['الري والتقليم ومياه المسبح', 'Watering, pruning and pool water'],
    icon: 'swimming-pool',
    doneBy: 'Gardener',
    types: [
      ['تسرب في شبكة الري', 'Irrigation leak'],
      ['تقليم الأشجار', 'Tree pruning'],
      ['تنظيف المسبح', 'Pool cleaning'],
    ],
  },
  {
    name: ['الأمن والسلامة', 'Safety and Security'],
    description: ['الإزعاج والمواقف والإنذار', 'Noise, parking and alarms'],
    icon: 'fire-extinguisher',
    doneBy: 'Security guard',
    types: [
      ['إزعاج', 'Noise'],
      ['وقوف خاطئ', 'Wrong parking'],
      ['عطل في جهاز الإنذار', 'Faulty alarm'],
    ],
  },
];

/**
 * Compares with undefined, so a price of 0 would still be a fixed fee. [120] gives a fixed price
 * of 120 riyals, [100, 400] a range, and [] the free fee. Spreading free first leaves the amounts
 * that don't count at zero.
 */
function feeOf([least, most]: Fee) {
  if (least === undefined) return free;
  if (most === undefined) return { ...free, fee_type: 'fixed', price: halalas(least) } as const;
  return { ...free, fee_type: 'range', fee_from: halalas(least), fee_to: halalas(most) } as const;
}

function seedCatalogue(company: Company) {
  // Read once, before the loop; people added to the company later get no trades from here.
  const professionals = company.people.filter(({ role }) => role === 'serviceProfessionals');
  // The index of the list becomes the category: 1 for home, 2 for neighbourhood. Flattening before
  // numbering makes the ids run on across both lists.
  const entries = [home, neighbourhood].flatMap((ofOne, index) =>
    ofOne.map(entry => ({ ...entry, category: index + 1 })),
  );

  // doneBy and types are taken out of the entry, since they guide the seeding and aren't part of a
  // stored sub-category.
  for (const [index, { doneBy, types, ...entry }] of entries.entries()) {
    // The entry is spread last so that its own fields win over the defaults: the appliances stay
    // inactive, and carpentry keeps its narrower scope.
    const { id, category } = company.subCategories.add({
      id: index + 1,
      code: '1',
      isActive: true,
      working_days: week,
      scope: everywhere,
      ...entry,
    });
    // What is left of the row after the two names is its fee, which may be empty.
    for (const [place, [arabic, english, ...fee]] of types.entries()) {
      // Sub-category 9 at place 0 gives 91. This leaves room for nine types: an eleventh in
      // sub-category 1 would get 21, which is the first of sub-category 2.
      const type = { id: id * 10 + place + 1, subCategory: id, name: [arabic, english] as const };
      company.serviceTypes.add({ ...type, isActive: true, ...feeOf(fee) });
    }
    for (const person of professionals) {
      // The known professional takes on each sub-category whatever their job title. The others are
      // matched by the exact English title, so changing a title in one place alone leaves the work
      // with nobody else.
      if (person.id !== known.people.professional && inEnglish(person.job_title ?? '') !== doneBy) continue;
      // Adds to the trades from earlier rounds. A cleaner ends with three: sub-categories 3 and 5
      // in category 1, and 11 in category 2.
      person.trades = [...(person.trades ?? []), { category, subCategory: id }];
    }
  }
  // Has to wait until the loop has added the types, as the record is looked up by its id.
  company.serviceTypes.require(known.serviceTypes.switchedOff).isActive = false;
}

/**
 * The numbers are ids of service types: 12 is the second type of the first sub-category, and 91
 * the first of the ninth. The last provider serves none. Offers and known.providers refer to a
 * provider by its position, counted from 1.
 */
const providers: [name: Text, icon: string, colour: string, types: number[]][] = [
  [['نسيم للتكييف', 'Naseem Cooling'], 'snowflake', '#2B6CB0', [11, 12]],
  [['الحرفي للصيانة', 'Al Hirafi Maintenance'], 'spanner', '#B4530A', [12, 21, 22, 42]],
  [['لمعة للنظافة', 'Lamaa Cleaning'], 'couch', '#2F855A', [31, 32, 51]],
  [['درع للمصاعد', 'Diraa Lifts'], 'building', '#553C9A', [91]],
  [['واحة للحدائق', 'Waha Gardens'], 'swimming-pool', '#2C7A7B', []],
];

/**
 * Each type that a provider serves is sold at both levels. The position also multiplies the price,
 * so the order matters.
 */
const levels: [name: Text, description: Text, discount?: number][] = [
  [
    ['الباقة الأساسية', 'Basic'],
    ['زيارة واحدة، دون قطع الغيار', 'One visit, without spare parts'],
  ],
  [['الباقة الشاملة', 'Complete'], ['مع ضمان لمدة ثلاثة أشهر', 'With three months of warranty'], 15],
];

function seedProviders(company: Company) {
  // Counts on across providers, so that a service id is unique in the whole company: the first
  // provider, with two types at two levels, gets 1 to 4, and the second starts at 5.
  let lastService = 0;
  for (const [index, [name, icon, colour, types]] of providers.entries()) {
    // A provider without types gets no logo either. Registration dates lie 150 days apart, from
    // 700 days ago for the first to 100 days ago for the fifth. Publishing alternates, starting
    // with the first.
    company.providers.add({
      name,
      logo: types.length > 0 ? addFile(company, logo(icon, colour)).id : undefined,
      website: `https://${inEnglish(name).toLowerCase().replaceAll(' ', '-')}.example`,
      registration_date: fromToday(-700 + index * 150),
      admin: {
        first_name: ['ماجد', 'Majed'],
        last_name: ['الغامدي', 'Al Ghamdi'],
        full_phone_number: `+96653900100${index}`,
      },
      isActive: index + 1 !== known.providers.switchedOff,
      publishesOffers: index % 2 === 0,
      services: types.flatMap(type =>
        levels.map(([name, description, discount], level) => {
          // Raised before use, so the ids start at 1.
          lastService += 1;
          // Later providers are dearer, and the second level costs double: for the second provider
          // that is 120 and 240 riyals. The discount is stored beside the price, not taken off it.
          const price = halalas((100 + index * 20) * (level + 1));
          return { id: lastService, type, name, description, price, discount, isActive: true };
        }),
      ),
    });
  }
}

/**
 * Days are counted from the day of seeding, so the mix of states holds whenever it runs: the offer
 * at -30 has expired, and the one marked false is inactive though its end lies ahead. The first
 * provider has five offers, one of them in each of these two states.
 */
const offers: [provider: number, title: Text, daysLeft: number, isActive?: false][] = [
  [1, ['خصم 20% على غسيل المكيفات', '20% off unit cleaning'], 45],
  [1, ['فحص مجاني قبل الصيف', 'A free check before summer'], 90],
  [1, ['المكيف الثالث مجانًا', 'The third unit for free'], 20, false],
  [1, ['عرض اليوم الوطني', 'National Day offer'], -30],
  [1, ['عقد صيانة سنوي بسعر خاص', 'A yearly contract at a special price'], 120],
  [2, ['كشف التسربات بنصف السعر', 'Leak detection at half price'], 30],
  [3, ['غسيل السجاد مع التنظيف العام', 'Carpets included in a general cleaning'], 60],
];

function seedProviderOffers(company: Company) {
  const pictures = [photos.living, photos.bedroom, photos.majlis];
  // An offer without a fourth value is active.
  for (const [index, [provider, title, daysLeft, isActive = true]] of offers.entries()) {
    // The pictures repeat after three, so the fourth offer shows the first one again, but each
    // offer gets a file record of its own. The fallback only satisfies the type of an indexed
    // read, as the remainder stays within the list.
    company.providerOffers.add({
      provider,
      title,
      description: [
        'لسكان مجمعاتنا عند الحجز من التطبيق، ولا يُجمع مع عروض أخرى.',
        'For our residents who book in the application. It does not combine with other offers.',
      ],
      image: addFile(company, pictures[index % pictures.length] ?? photos.living).id,
      end_at: fromToday(daysLeft),
      isActive,
    });
  }
}

/** What can be asked for, and who does it. A type's id is that of its sub-category, followed by its place. */
export function seedServices(company: Company) {
  // People and the four categories must exist before this call.
  seedCatalogue(company);
  // Adds the providers whose positions the offers use; the type ids in its services are those that
  // seedCatalogue has just given out.
  seedProviders(company);
  seedProviderOffers(company);
  // Replaces the flow of home services alone; seeding leaves those of the other categories as they
  // are.
  company.categories.require(1).flow = {
    submit_request_before_type: 'hour',
    submit_request_before_value: 2,
    capacity_type: 'day',
    capacity_value: 40,
  };
}
