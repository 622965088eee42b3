/*
 * Builds sample property records in Arabic and English from fixed lists and arithmetic on ids, so
 * an id gives the same record at each call. Cities and districts are computed at load; communities
 * follow one per district, and createBuildings expands the communities it is given. Units, people
 * and leases are computed on demand: seededOutline derives a unit's place, kind, status and
 * people, seededUnit adds details using the buildings and communities passed in, and seededLease
 * starts from an outline. Records refer to each other by computed ids, so the formulas and the
 * counts they share must change together.
 */
import { UnitStatusNames } from '@/components/filters/unitStatus';
import type { MapPosition } from '@/components/map/position';
import type { MarketEntry, UnitLease, UnitPart, UnitTenant } from '@/properties/data/unitDetails';
import { amenities, categoryOf, type Text } from './propertiesCatalogue';

/**
 * The names come first, Arabic then English, and the order of the numbers matters: latitude before
 * longitude.
 */
type Place = [arabic: string, english: string, latitude: number, longitude: number];

/**
 * Order is identity here: city and district ids are positions in this list plus one. A city or
 * district inserted anywhere but at the end renumbers those after it, and with them their
 * communities, buildings and units.
 */
const places: [arabic: string, english: string, ...districts: Place[]][] = [
  [
    'الرياض',
    'Riyadh',
    ['الياسمين', 'Al Yasmin', 24.8271, 46.6452],
    ['الملقا', 'Al Malqa', 24.8056, 46.6075],
    ['النرجس', 'An Narjis', 24.8642, 46.6788],
    ['حطين', 'Hittin', 24.7637, 46.6028],
    ['العليا', 'Al Olaya', 24.6953, 46.6854],
    ['قرطبة', 'Qurtubah', 24.8156, 46.7357],
    ['العقيق', 'Al Aqiq', 24.7756, 46.6271],
  ],
  [
    'جدة',
    'Jeddah',
    ['الحمراء', 'Al Hamra', 21.5262, 39.1644],
    ['الشاطئ', 'Ash Shati', 21.5981, 39.1122],
    ['الروضة', 'Al Rawdah', 21.5672, 39.1547],
    ['أبحر', 'Obhur', 21.7246, 39.1262],
  ],
  [
    'مكة المكرمة',
    'Makkah',
    ['العزيزية', 'Al Aziziyah', 21.4032, 39.8653],
    ['الشوقية', 'Ash Shawqiyyah', 21.3796, 39.7892],
  ],
  [
    'المدينة المنورة',
    'Madinah',
    ['قباء', 'Quba', 24.4393, 39.6172],
    ['العريض', 'Al Aridh', 24.4907, 39.5763],
  ],
  [
    'الدمام',
    'Dammam',
    ['الشاطئ', 'Ash Shati', 26.4767, 50.1284],
    ['الفيصلية', 'Al Faisaliyah', 26.3919, 50.0653],
  ],
  [
    'الخبر',
    'Al Khobar',
    ['العقربية', 'Al Aqrabiyah', 26.2977, 50.1938],
    ['الكورنيش', 'Al Corniche', 26.2791, 50.2231],
  ],
  ['أبها', 'Abha', ['المنسك', 'Al Mansak', 18.2465, 42.5117]],
];

export const cities = places.map(([arabic, english], index) => ({
  id: index + 1,
  name: [arabic, english] satisfies Text,
}));

/**
 * District ids run on across cities instead of restarting. Riyadh has seven, so its districts are
 * 1 to 7 and Al Hamra in Jeddah is 8, with city 2.
 */
export const districts = places
  .flatMap(([, , ...inCity], index) => inCity.map(place => ({ place, city: index + 1 })))
  .map(({ place: [arabic, english, latitude, longitude], city }, index) => ({
    id: index + 1,
    city,
    name: [arabic, english] satisfies Text,
    latitude,
    longitude,
  }));

export const cityOf = (id: number) => cities.find(city => city.id === id);
export const districtOf = (id?: number) => districts.find(district => district.id === id);

/**
 * Wraps round the list, so any whole number from zero up picks an item: number 7 in a list of 3
 * gives index 1. The list must not be empty, since the cast would hide the undefined.
 */
const one = <Item>(items: readonly Item[], number: number) => items[number % items.length] as Item;

/** Scatters what follows from a running number, always in the same way. */
const scatter = (number: number, salt: number) => ((number * 2_654_435_761 + salt * 40_503) >>> 0) % 9973;

// Pictures and documents that the company had from the beginning.
const pictures = 1_000_000;
/**
 * Pictures and papers share one number space, and this is the border between them. The highest
 * picture computed here is the plan of unit 12,000 at most, 1,620,007 or less, which stays below
 * it.
 */
const papers = 2_000_000;

/** The last digit of a picture's id says what it shows. */
const photos = ['community', 'court', 'tower', 'evening', 'villa', 'living', 'bedroom', 'plan'] as const;
type Photo = (typeof photos)[number];
/**
 * Gives undefined for ids that end in 8 or 9, because there are eight kinds. Reordering the list
 * changes what an already stored id shows.
 */
export const photoOf = (id: number) => photos[id % 10];

/** Ids of pictures of their own for one record; `first` tells apart communities, buildings and units. */
const picturesFor = (first: number, ...shown: Photo[]) =>
  shown.map((photo, index) => pictures + (first + index) * 10 + photos.indexOf(photo));

/**
 * The upper bound keeps papers from being taken for pictures. The test for papers has no upper
 * end.
 */
export const isSeededPicture = (id: number) => id >= pictures && id < papers;
export const isSeededPaper = (id: number) => id >= papers;

/**
 * Step 0 is the district's own point, used for the community; buildings use steps 1 to 15. Step 3
 * in Al Yasmin gives 24.8292, 46.6479 and the street number 1311. An unknown district gives null.
 */
const positionOf = (district: number, step: number): MapPosition | null => {
  const place = districtOf(district);
  if (!place) return null;
  // Rounding to six decimals removes the noise of floating-point addition, which would otherwise
  // show up in the map link.
  const latitude = Number((place.latitude + step * 0.0007).toFixed(6));
  // The remainder makes longitude start again after five steps while latitude goes on rising, so
  // buildings form short slanted rows and no two steps share a point.
  const longitude = Number((place.longitude + (step % 5) * 0.0009).toFixed(6));
  const city = cityOf(place.city)?.name[1];
  return {
    latitude,
    longitude,
    latitudeDelta: 0.02,
    longitudeDelta: 0.01,
    formattedAddress: `${1200 + step * 37} ${place.name[1]}, ${city}, Saudi Arabia`,
    districtName: `${place.name[1]}, ${city}`,
    mapsLink: `https://www.google.com/maps/search/?api=1&query=${latitude},${longitude}`,
    place_id: `place-${district}-${step}`,
  };
};

/**
 * A community's id equals its district's id when it comes from createCommunities, but district
 * stays optional in the type.
 */
export type Community = {
  id: number;
  name: Text;
  city: number;
  district?: number;
  description: Text;
  map: MapPosition | null;
  images: number[];
  documents: number[];
  amenities: number[];
};

/**
 * No list here may be longer than three: each community reserves three picture numbers, starting
 * at three times its id, and a fourth would run into the next community's.
 */
const communityPhotos: Photo[][] = [
  ['community', 'court', 'evening'],
  ['court', 'evening', 'community'],
  ['evening', 'community', 'tower'],
];

const communityKinds = [
  ['واحة', 'Oasis'],
  ['حدائق', 'Gardens'],
  ['مساكن', 'Homes'],
  ['أبراج', 'Towers'],
] as const;

/**
 * Makes one community for each district and reuses the district's id. Community 1 becomes Al
 * Yasmin Oasis; Arabic puts the kind first and English puts it last. Every sixth community has no
 * images, which gives the empty case something to show, and every third community amenity is left
 * out, starting at a point that shifts with the id.
 */
export const createCommunities = (): Community[] =>
  districts.map(({ id, city, name }) => {
    const kind = one(communityKinds, id - 1);
    return {
      id,
      name: [`${kind[0]} ${name[0]}`, `${name[1]} ${kind[1]}`],
      city,
      district: id,
      description: [
        `مجمع متكامل في حي ${name[0]} يجمع بين السكن والتجارة، على مقربة من المدارس والمراكز الصحية والطرق الرئيسية، وتخدمه حراسة على مدار الساعة.`,
        `A community of homes and shops in ${name[1]}, close to schools, clinics and the main roads, with security around the clock and gardens between the buildings.`,
      ],
      map: positionOf(id, 0),
      images: id % 6 === 0 ? [] : picturesFor(id * 3, ...one(communityPhotos, id)),
      documents: [papers + id, papers + id + 1],
      amenities: amenities.community.filter((_, index) => (id + index) % 3 !== 0).map(amenity => amenity.id),
    };
  });

/**
 * A null year or map and an empty list of images or documents are ordinary values here, so readers
 * of a building have to handle them.
 */
export type Building = {
  id: number;
  name: Text;
  community: number;
  no_floors: number;
  year_build: number | null;
  map: MapPosition | null;
  images: number[];
  documents: number[];
};

/**
 * Two pictures at most, because building ids step through the picture numbers by two, from 502
 * upwards.
 */
const buildingPhotos: Photo[][] = [
  ['tower', 'court'],
  ['evening', 'tower'],
  ['court', 'evening'],
];

const buildingNames = [
  ['النخيل', 'Al Nakheel'],
  ['الورد', 'Al Ward'],
  ['المرجان', 'Al Murjan'],
  ['اللؤلؤ', 'Al Lulu'],
  ['الفيروز', 'Al Fayrouz'],
  ['الزمرد', 'Al Zumurrud'],
  ['الريحان', 'Al Rayhan'],
  ['السدر', 'As Sidr'],
  ['الغاف', 'Al Ghaf'],
  ['الأرز', 'Al Arz'],
  ['الزيتون', 'Az Zaytoun'],
  ['الرمان', 'Ar Rumman'],
  ['السنابل', 'As Sanabil'],
  ['الواحة', 'Al Waha'],
  ['الندى', 'An Nada'],
] as const;

/**
 * Of the 600 units in a community, 15 buildings of 39 take the first 585, and the last 15 are
 * villas. Changing any of these numbers moves existing unit ids to other places.
 */
const inCommunity = { buildings: buildingNames.length, units: 600 };
/**
 * Eight doors to a storey make five storeys, the top one with seven doors.
 */
const inBuilding = 39;

/**
 * Expects communities numbered from 1, as the ids are computed from theirs. A community without a
 * district is placed in district 1.
 */
export const createBuildings = (communities: Community[]): Building[] =>
  communities.flatMap(({ id: community, district = 1 }) =>
    buildingNames.map(([arabic, english], index) => {
      // The same formula as in seededOutline, which names a unit's building without looking it up.
      // The first building of community 2 is 1 * 15 + 0 + 1 = 16.
      const id = (community - 1) * inCommunity.buildings + index + 1;
      return {
        id,
        name: [`عمارة ${arabic} ${community}`, `${english} ${community}`] satisfies Text,
        community,
        no_floors: Math.ceil(inBuilding / 8),
        year_build: id % 11 === 0 ? null : 1998 + (scatter(id, 1) % 26),
        map: id % 9 === 0 ? null : positionOf(district, index + 1),
        images: id % 8 === 0 ? [] : picturesFor(500 + id * 2, ...one(buildingPhotos, id)),
        documents: id % 3 === 0 ? [] : [papers + 100 + id],
      };
    }),
  );

/** What the list of units can be asked for. */
export type UnitOutline = {
  id: number;
  name: Text;
  category: number;
  type: number;
  community: number;
  building: number | null;
  status: UnitStatusNames;
  /** People by their ids. */
  owner?: number;
  tenant?: number;
};

/**
 * The full record behind an outline. seededUnit fills either rent or sale and leaves the other
 * undefined.
 */
export type Unit = UnitOutline & {
  photos: number[];
  year_build: string | number | null;
  map: Partial<MapPosition> | null;
  specifications: Record<number, string | number>;
  amenities: number[];
  areas: UnitPart[];
  rooms: UnitPart[];
  rent?: MarketEntry;
  sale?: MarketEntry;
  isListed: boolean;
  plans: number[];
  documents: number[];
};

/**
 * The 20 is the number of districts, and so of communities, giving 12,000 units. It is written
 * out, so it does not follow when a district is added.
 */
export const seededUnits = 20 * inCommunity.units;

const { SOLD, SOLD_LEASED, LEASED, VACANT } = UnitStatusNames;
/**
 * Repetition sets the weights: out of ten places four are leased, three vacant, two sold and
 * leased, and one sold.
 */
const statuses = [
  VACANT,
  LEASED,
  LEASED,
  SOLD_LEASED,
  VACANT,
  LEASED,
  SOLD,
  VACANT,
  LEASED,
  SOLD_LEASED,
] as const;

/**
 * Owners are 201 to 245 and tenants 301 to 360. seededPerson relies on the gap, as it treats ids
 * above 300 as tenants.
 */
export const ownerIds = Array.from({ length: 45 }, (_, index) => 201 + index);
const tenantIds = Array.from({ length: 60 }, (_, index) => 301 + index);

/** The homes of the people who can sign in. */
const homes: Record<number, Partial<UnitOutline>> = {
  1: { status: SOLD_LEASED, owner: 202, tenant: 5 },
  20: { status: SOLD_LEASED, owner: 4, tenant: 302 },
  597: { status: SOLD, owner: 4 },
};

/** A unit follows from its number: thousands of them cost nothing until somebody looks. */
export function seededOutline(id: number): UnitOutline {
  // Unit ids start at 1, hence the rounding up: 600 still belongs to community 1 and 601 opens
  // community 2.
  const community = Math.ceil(id / inCommunity.units);
  const place = (id - 1) % inCommunity.units;
  // Despite its name this is the building's index within the community, 0 to 14. Places 585 to 599
  // give 15, which marks a villa.
  const floor = Math.floor(place / inBuilding);
  const isVilla = floor >= inCommunity.buildings;
  const door = place % inBuilding;
  // In the buildings with index 3, 7 and 11 the first eight doors, the whole lowest storey, are
  // shops and offices.
  const isShop = !isVilla && floor % 4 === 3 && door < 8;
  // Villas count from 1 to 15. Elsewhere the hundreds are the storey: door 10 is on storey 2,
  // third door, so 203.
  const number = isVilla
    ? place - inCommunity.buildings * inBuilding + 1
    : (Math.floor(door / 8) + 1) * 100 + (door % 8) + 1;
  // Odd doors become shops and even doors offices. Among the apartments, doors 7, 20 and 33 get
  // type 4 instead of 1.
  const [type, arabic, english] = isVilla
    ? ([2, 'فيلا', 'Villa'] as const)
    : isShop
      ? ([door % 2 ? 6 : 7, door % 2 ? 'محل' : 'مكتب', door % 2 ? 'Shop' : 'Office'] as const)
      : ([door % 13 === 7 ? 4 : 1, 'شقة', 'Apartment'] as const);
  // Each choice below passes another salt, so that a unit's owner or tenant isn't tied to the
  // number that chose its status.
  const status = one(statuses, scatter(id, 2));
  // The fixed homes are spread last, so whatever they name replaces the computed value; fields
  // they leave out keep it.
  return {
    id,
    name: [`${arabic} ${number}`, `${english} ${number}`],
    category: isShop ? 3 : 2,
    type,
    community,
    building: isVilla ? null : (community - 1) * inCommunity.buildings + floor + 1,
    status,
    owner: status === SOLD || status === SOLD_LEASED ? one(ownerIds, scatter(id, 3)) : undefined,
    tenant: status === LEASED || status === SOLD_LEASED ? one(tenantIds, scatter(id, 4)) : undefined,
    ...homes[id],
  };
}

const partOf = (name_ar: string, name_en: string, value: number): UnitPart => ({ name_ar, name_en, value });

/**
 * The tax rate is a percentage added to the price: 32,000 at 15 gives a total of 36,800.
 */
const entry = (id: number, price: number, tax_rate: number): MarketEntry => ({
  id,
  price,
  tax_rate,
  deposit: 2000,
  amount_type: 'total',
  total_amount: Math.round(price * (1 + tax_rate / 100)),
});

/**
 * Returns at most three pictures, the number reserved for each unit. Homes swap the order of their
 * rooms by odd and even id, so neighbours don't open with the same picture.
 */
function photosOf({ id, type, category }: UnitOutline): Photo[] {
  if (category === 3) return ['evening'];
  const rooms: Photo[] = id % 2 ? ['living', 'bedroom'] : ['bedroom', 'living'];
  return type === 2 ? ['villa', ...rooms] : rooms;
}

export function seededUnit(id: number, buildings: Building[], communities: Community[]): Unit {
  const outline = seededOutline(id);
  // Inside the callback, one is the building and hides the helper of that name. A villa's building
  // is null, which matches nothing and leaves this undefined.
  const building = buildings.find(one => one.id === outline.building);
  // Gives 70 to 299. Rent and sale price are both computed from it, so they agree with the area
  // shown in the specifications.
  const area = 70 + (scatter(id, 5) % 230);
  const isHome = outline.category === 2;
  const category = categoryOf(outline.category);
  const isForSale = id % 4 === 0;
  // The map falls back to the community's both for villas and for buildings without one, but a
  // building's unknown year stays null. Every fourth unit is for sale and the rest are for rent:
  // an area of 100 rents at 32,000, untaxed for homes. Specification 4 repeats the area as text;
  // other text fields get a long number, and the remaining ones 1 to 3.
  return {
    ...outline,
    photos: id % 10 === 3 ? [] : picturesFor(2000 + id * 3, ...photosOf(outline)),
    year_build: building ? building.year_build : 2011,
    map: building?.map ?? communities.find(one => one.id === outline.community)?.map ?? null,
    specifications: Object.fromEntries(
      category.specifications.map(field => [
        field.id,
        field.id === 4
          ? String(area)
          : field.input_type === 'text'
            ? String(30_000_000 + id * 7 + field.id)
            : 1 + (scatter(id, field.id) % 3),
      ]),
    ),
    amenities: amenities[isHome ? 'residential' : 'commercial']
      .filter((_, index) => (id + index) % 3 === 0)
      .map(amenity => amenity.id),
    areas: isHome && id % 3 === 0 ? [partOf('الصالة', 'Hall', 32), partOf('الشرفة', 'Balcony', 9)] : [],
    rooms: isHome && id % 3 === 0 ? [partOf('غرفة خادمة', 'Maid Room', 1)] : [],
    rent: isForSale ? undefined : entry(id, area * 320, isHome ? 0 : 15),
    sale: isForSale ? entry(id, area * 5200, 5) : undefined,
    isListed: outline.status === VACANT && id % 5 === 0,
    plans: id % 4 === 1 ? picturesFor(50_000 + id, 'plan') : [],
    documents: id % 5 === 0 ? [] : [papers + 500 + id * 3, papers + 501 + id * 3, papers + 502 + id * 3],
  };
}

/**
 * Men's and women's names alternate, and the even length keeps that in step with seededPerson,
 * which sets the gender by odd or even id. Add names in pairs.
 */
const firstNames = [
  ['عبدالرحمن', 'Abdulrahman'],
  ['منيرة', 'Munirah'],
  ['سعد', 'Saad'],
  ['الجوهرة', 'Aljawharah'],
  ['بندر', 'Bandar'],
  ['لطيفة', 'Latifah'],
  ['ماجد', 'Majed'],
  ['هيا', 'Haya'],
] as const;

const lastNames = [
  ['الراشد', 'Alrashed'],
  ['الشهري', 'Alshehri'],
  ['العمري', 'Alomari'],
  ['البقمي', 'Albuqami'],
  ['السلمي', 'Alsulami'],
  ['الخالدي', 'Alkhaldi'],
  ['المالكي', 'Almalki'],
] as const;

const companies = [
  ['شركة أفق التجارة', 'Ofoq Trading Co.'],
  ['مؤسسة روافد التقنية', 'Rawafed Technology Est.'],
  ['شركة نماء للاستشارات', 'Namaa Consulting Co.'],
] as const;

/** An owner or a tenant of the company, by number. Every fifth tenant is a company. */
export function seededPerson(id: number, language: 0 | 1): UnitTenant & { id: number } {
  // First names follow the id directly and last names are scattered, so people with the same first
  // name don't all share a last name.
  const first_name = one(firstNames, id)[language];
  const last_name = one(lastNames, scatter(id, 6))[language];
  // The id is a multiple of five here, so the division gives a whole index: tenant 305 gives 61,
  // and 61 % 3 picks the second company.
  const company = id > 300 && id % 5 === 0 ? one(companies, id / 5) : undefined;
  // A 5 and eight digits, without the leading zero that the national form adds. Person 201 gets
  // 531829527.
  const phone = `5${String(31_000_000 + id * 4_127).slice(0, 8)}`;
  // Birthdates stay valid because the month runs from 01 to 09 and the day from 10 to 19. Company
  // fields are spread last, so the company's name replaces the person's while first and last name
  // remain.
  return {
    id,
    first_name,
    last_name,
    name: `${first_name} ${last_name}`,
    phone_number: phone,
    national_phone_number: `0${phone}`,
    national_id: String(1_060_000_000 + id * 7_919),
    birthdate: `19${60 + (id % 35)}-0${1 + (id % 9)}-1${id % 10}`,
    nationality: language ? 'Saudi Arabia' : 'السعودية',
    gender: id % 2 ? 'female' : 'male',
    email: `contact${id}@mail.example`,
    ...(company && {
      name: company[language],
      name_ar: company[0],
      name_en: company[1],
      commercial_registration_no: String(1_010_000_000 + id * 37),
      tax_identifier_no: String(300_000_000_000_003 + id * 10),
      address: language ? 'Riyadh, Al Olaya' : 'الرياض، العليا',
      website: 'https://company.example',
    }),
  };
}

const leaseStatuses = {
  30: ['جديد', 'New'],
  31: ['نشط', 'Active'],
  32: ['منتهي الصلاحية', 'Expired'],
  33: ['منتهي', 'Terminated'],
} as const;

/** The lease of a unit that has a tenant, or the last one of some that have none. */
export function seededLease({ id, tenant }: UnitOutline, language: 0 | 1, document: string): UnitLease | [] {
  // Units without a tenant have a past lease when their id is a multiple of three; the others
  // answer with an empty list, not null.
  if (!tenant && id % 3 !== 0) return [];
  // A past lease is always terminated. With a tenant the last digit decides: ids ending in 2 or 7
  // are new, 4 or 9 expired, and the rest active.
  const status = !tenant ? 33 : (([31, 31, 30, 31, 32] as const)[id % 5] ?? 31);
  return {
    id: 50_000 + id,
    status: { id: status, name: leaseStatuses[status][language] },
    actual_end_at: tenant ? null : '2025-11-30',
    pdf_url: id % 2 ? document : null,
    lease_unit_type: { name: language ? 'Individual' : 'فردي' },
    contract_number: `VR-${100_000 + id}`,
    deal_owner: id % 4 === 0 ? null : { name: language ? 'Turki Almutairi' : 'تركي المطيري' },
    created_at: '2025-12-04 09:30:00',
    handover_date: '2025-12-28',
    start_date: '2026-01-01',
    end_date: '2026-12-31',
    free_period: id % 3,
    payment_schedule: { name: language ? 'Every 6 months' : 'كل 6 أشهر' },
    lease_escalations: id % 2 ? [{ year: 2, rate: 5 }] : [],
    fit_out_status: { name_en: 'Ready', name_ar: 'جاهز' },
    legal_representative: {
      name: language ? 'Fahad Alharthi' : 'فهد الحارثي',
      phone_number: '551234567',
    },
  };
}
