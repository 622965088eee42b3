/*
 * Fills an empty company with communities, buildings, units and their files. For each district
 * seedProperties adds one community, then its buildings with their flats, then its villas, and
 * seedUnit prices and lists each unit as it goes. Choices that look random mostly follow from
 * remainders of running numbers; the dice give only building years and unit areas. Unit ids come
 * from one counter, so the order of the loops decides which unit the ids in known stand for.
 * Names, specifications and lists are shared between units, so later steps replace them and do not
 * change them.
 */
import type { MarketEntry, UnitPart } from '@/properties/data/unitDetails';
import { fromToday, momentOn } from '../common/days';
import { createDice, inTurn } from '../common/dice';
import type { Position } from '../common/positions';
import { remembered } from '../common/remembered';
import type { Text } from '../common/words';
import type { Company } from '../company';
import type { Content } from '../files/records';
import { floorPlan, paper, photos } from '../files/samples';
import { known } from '../known';
import { amenities, commercial, residential } from './catalogue';
import { cityOf, districtOf, districts } from './cities';
import {
  areaOf,
  type Building,
  type Community,
  isCommercial,
  type Listing,
  type Unit,
  withTax,
} from './records';

/**
 * Step 0 is the community itself and 1 to 15 are its buildings. Latitude grows with each step
 * while longitude repeats every five, so no two steps share a point. District 1 at step 7 gives
 * 24.832, 46.647 and house 1459. Rounding to six places removes floating-point tails from the map
 * link.
 */
const positionOf = (district: number, step: number): Position | null => {
  const place = districtOf(district);
  if (!place) return null;
  const latitude = Number((place.latitude + step * 0.0007).toFixed(6));
  const longitude = Number((place.longitude + (step % 5) * 0.0009).toFixed(6));
  const city = cityOf(place.city)?.name;
  const [arabic, english] = [`${place.name[0]}، ${city?.[0]}`, `${place.name[1]}, ${city?.[1]}`];
  const house = 1200 + step * 37;
  return {
    latitude,
    longitude,
    latitudeDelta: 0.02,
    longitudeDelta: 0.01,
    formattedAddress: [`${house} ${arabic}، المملكة العربية السعودية`, `${house} ${english}, Saudi Arabia`],
    districtName: [arabic, english],
    mapsLink: `https://www.google.com/maps/search/?api=1&query=${latitude},${longitude}`,
    place_id: `place-${district}-${step}`,
  };
};

const communityKinds = [
  ['واحة', 'Oasis'],
  ['حدائق', 'Gardens'],
  ['مساكن', 'Homes'],
  ['أبراج', 'Towers'],
] as const;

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

const { community: skyline, court, tower, evening, villa, living, bedroom } = photos;

const communityPhotos = [
  [skyline, court, evening],
  [court, evening, skyline],
  [evening, skyline, tower],
];

const buildingPhotos = [
  [tower, court],
  [evening, tower],
  [court, evening],
];

const villaPhotos = [
  [villa, living, bedroom],
  [living, villa],
  [villa, bedroom, court],
  [bedroom, villa],
];

const flatPhotos = [
  [bedroom, living],
  [living, bedroom],
];

/**
 * The contents are made once, when the module loads; each community or building then gets file
 * records of its own that point to them.
 */
const communityPapers = [paper(['صك الملكية', 'Title deed']), paper(['لائحة السكن', 'House rules'])];
const buildingPapers = [paper(['رخصة البناء', 'Building permit'])];
const manual = paper(['دليل الاستخدام', 'User manual']);
const warranty = paper(['ضمان الأجهزة', 'Warranty']);
const handover = paper(['محضر التسليم', 'Handover']);

const numbered = (arabic: string, english: string) =>
  remembered((number: number): Text => [`${arabic} ${number}`, `${english} ${number}`]);

type Kind = { name: (number: number) => Text; category: number; type: number; area: [number, number] };

/**
 * The type numbers are the option ids of the catalogue, and area is the range in square metres
 * that the dice draw from. Duplexes are named as villas and studios as apartments, because they
 * share one run of numbers with them.
 */
const kinds = {
  flat: { name: numbered('شقة', 'Apartment'), category: residential.id, type: 1, area: [85, 190] },
  villa: { name: numbered('فيلا', 'Villa'), category: residential.id, type: 2, area: [280, 460] },
  duplex: { name: numbered('فيلا', 'Villa'), category: residential.id, type: 3, area: [210, 290] },
  studio: { name: numbered('شقة', 'Apartment'), category: residential.id, type: 4, area: [38, 55] },
  shop: { name: numbered('محل', 'Shop'), category: commercial.id, type: 6, area: [45, 160] },
  office: { name: numbered('مكتب', 'Office'), category: commercial.id, type: 7, area: [70, 240] },
} satisfies Record<string, Kind>;

/**
 * A community holds 15 buildings of 39 doors and 15 villas, which makes 600 units.
 */
const [doorsAFloor, doorsABuilding, villasACommunity] = [8, 39, 15];

/** Every fourth building has shops and offices on its first floor. */
function kindBehind(door: number, building: number): Kind {
  // Buildings and doors count from 0 here, so these are the buildings at 3, 7 and 11, where door 0
  // is an office and door 1 a shop. Elsewhere doors 7, 20 and 33 are studios; in these three
  // buildings door 7 is already a shop.
  if (building % 4 === 3 && door < doorsAFloor) return door % 2 ? kinds.shop : kinds.office;
  return door % 13 === 7 ? kinds.studio : kinds.flat;
}

/** Their stories are told by name; no seed sells, lets or lists them by chance. */
export const knownUnits = new Set<number>(Object.values(known.units));
const knownListings: number[] = [known.units.forRent, known.units.forSale];

/** In riyals. */
export const yearlyRentOf = (unit: Unit) =>
  Math.round((areaOf(unit) * (isCommercial(unit) ? 900 : 340)) / 1000) * 1000;

/**
 * The tax rate is fixed first, and the inner function then makes one entry per price, which units
 * of equal price can share.
 */
const pricedWith = (tax_rate: number) =>
  remembered(
    (price: number): MarketEntry => ({
      id: 1,
      price,
      tax_rate,
      deposit: 2000,
      amount_type: 'total',
      total_amount: withTax(price, tax_rate),
    }),
  );
const [homeRent, businessRent, sale] = [pricedWith(0), pricedWith(15), pricedWith(5)];

/**
 * A home of 100 square metres rents for 34,000 a year without tax. Its sale price is sixteen
 * yearly rents, 544,000, or 571,200 with the 5 percent. The area must already be among the
 * specifications, or the price comes out as 0.
 */
export function priceOf(unit: Unit, type: Listing['type']) {
  if (type === 'sale') return sale(yearlyRentOf(unit) * 16);
  return (isCommercial(unit) ? businessRent : homeRent)(yearlyRentOf(unit));
}

const none: readonly never[] = [];
const partOf = (name_ar: string, name_en: string, value: number): UnitPart => ({ name_ar, name_en, value });
const areas = [partOf('الصالة', 'Hall', 32), partOf('الشرفة', 'Balcony', 9)];
const rooms = [partOf('غرفة خادمة', 'Maid Room', 1)];

/**
 * Deals the items into three lists, each item in exactly one. The eight home amenities become 101,
 * 104, 107, then 103, 106, then 102, 105, 108.
 */
const everyThird = (items: { id: number }[]) =>
  [0, 1, 2].map(turn => items.filter((_, index) => (turn + index) % 3 === 0).map(({ id }) => id));
const homeAmenities = everyThird(amenities.residential);
const businessAmenities = everyThird(amenities.commercial);

/** By the ids of the catalogue. */
const homeOf = remembered((area: number) => {
  // An area of 200 gives 4 bedrooms, 4 bathrooms, 1 living room and furnishing 3, Unfurnished. The
  // cap of 6 matters for villas above 360 square metres. The net area is kept as text, like input
  // from its text field, and areaOf turns it back into a number.
  const bedrooms = Math.min(6, Math.ceil(area / 60));
  return { 1: bedrooms, 2: bedrooms, 3: Math.ceil(area / 200), 4: `${area}`, 5: 1 + (area % 3) };
});
const businessOf = remembered((area: number) => ({ 4: `${area}`, 8: 1, 9: Math.ceil(area / 60) }));

/** Photos, plans, papers and meters. */
function furnish(unit: Unit, file: (content: Content, notes?: string) => number) {
  const { id } = unit;
  const shown = isCommercial(unit) ? [evening] : inTurn(unit.building ? flatPhotos : villaPhotos, id);
  // Some units are left without photos, plans or papers on purpose, so the empty cases occur too:
  // unit 13 has no photos but has a plan, as 13 leaves 1 when divided by 4.
  if (id % 10 !== 3) unit.photos = shown.map(photo => file(photo));
  if (id % 4 === 1) unit.plans = [file(floorPlan)];
  if (id % 2 === 0 || knownUnits.has(id)) {
    unit.documents = [file(manual), file(warranty), file(handover, 'handover-contract')];
  }
  // Builds a new object, because units of the same area can share the old one and would otherwise
  // all receive this unit's meter numbers. Unit 10 gets 30000081 and 41000082.
  unit.specifications = {
    ...unit.specifications,
    11: `${30_000_011 + id * 7}`,
    12: `${41_000_012 + id * 7}`,
  };
}

/** Twenty communities of fifteen buildings and fifteen villas: 12,000 units. */
export function seedProperties(company: Company) {
  const dice = createDice('properties');
  const filed = momentOn(fromToday(-400), 0);
  const file = (content: Content, notes?: string) =>
    company.files.add({ content, created_at: filed, notes }).id;
  const files = (contents: Content[]) => contents.map(content => file(content));
  // Counts through all communities: district 1 takes units 1 to 600, the first 585 of them in
  // buildings, and district 2 starts at 601.
  let id = 0;

  function seedUnit(kind: Kind, number: number, community: Community, building?: Building) {
    id += 1;
    const isHome = kind.category === residential.id;
    const isLarge = isHome && kind !== kinds.studio && id % 3 === 0;
    // A building without a year passes its null on, and 2011 is for villas only. A building
    // without a map, in contrast, falls back to the map of the community. The empty lists are
    // shared, and furnish later puts new ones in their place.
    const unit = company.units.add({
      id,
      name: kind.name(number),
      category: kind.category,
      type: kind.type,
      community: community.id,
      building: building?.id ?? null,
      year_build: building ? building.year_build : 2011,
      map: building?.map ?? community.map,
      specifications: (isHome ? homeOf : businessOf)(dice.between(...kind.area)),
      amenities: inTurn(isHome ? homeAmenities : businessAmenities, id),
      areas: isLarge ? areas : none,
      rooms: isLarge ? rooms : none,
      photos: none,
      plans: none,
      documents: none,
    });

    const type = id % 4 === 0 ? 'sale' : 'rent';
    // The price is stored under the same type that the listing below names, so a listed unit has a
    // price to show.
    unit[type] = priceOf(unit, type);
    // Known units are listed only if they are the one for rent or the one for sale. Of the others,
    // each 37th is: unit 37 for rent, and unit 148 for sale, as it also divides by 4.
    if (knownUnits.has(id) ? knownListings.includes(id) : id % 37 === 0) {
      unit.listing = { type };
    }
    // Files take time to make. They are where people look first: at both ends of the list.
    if (community.id === known.community || community.id === districts.length) {
      furnish(unit, file);
    }
  }

  for (const { id: district, city, name } of districts) {
    const kind = inTurn(communityKinds, district - 1);
    const community = company.communities.add({
      name: [`${kind[0]} ${name[0]}`, `${name[1]} ${kind[1]}`],
      city,
      district,
      description: [
        `مجمع متكامل في حي ${name[0]} يجمع بين السكن والتجارة، على مقربة من المدارس والمراكز الصحية والطرق الرئيسية، وتخدمه حراسة على مدار الساعة.`,
        `A community of homes and shops in ${name[1]}, close to schools, clinics and the main roads, with security around the clock and gardens between the buildings.`,
      ],
      map: positionOf(district, 0),
      images: district % 6 === 0 ? none : files(inTurn(communityPhotos, district)),
      documents: files(communityPapers),
      amenities: amenities.community.filter((_, index) => (district + index) % 3 !== 0).map(({ id }) => id),
    });

    for (const [index, [arabic, english]] of buildingNames.entries()) {
      // Numbers the buildings from 1 to 300 across all communities, so the gaps below fall on
      // different buildings in each. The first building of district 2 is 16, and building 72 lacks
      // a map, images and documents at once.
      const turn = (district - 1) * buildingNames.length + index + 1;
      const building = company.buildings.add({
        name: [`عمارة ${arabic} ${district}`, `${english} ${district}`],
        community: community.id,
        no_floors: Math.ceil(doorsABuilding / doorsAFloor),
        year_build: turn % 11 === 0 ? null : dice.between(1998, 2022),
        map: turn % 9 === 0 ? null : positionOf(district, index + 1),
        images: turn % 8 === 0 ? none : files(inTurn(buildingPhotos, turn)),
        documents: turn % 3 === 0 ? none : files(buildingPapers),
      });
      for (let door = 0; door < doorsABuilding; door += 1) {
        // The hundreds are the floor and the rest is the door on it, both from 1: door 0 is 101,
        // door 8 is 201 and the last, door 38, is 507. This agrees with the five floors stored on
        // the building.
        const number = (Math.floor(door / doorsAFloor) + 1) * 100 + (door % doorsAFloor) + 1;
        seedUnit(kindBehind(door, index), number, community, building);
      }
    }
    for (let number = 1; number <= villasACommunity; number += 1) {
      // Villas 1, 4, 7, 10 and 13 are duplexes. No building is passed, so the unit stores null for
      // it and takes the community's map.
      seedUnit(number % 3 === 1 ? kinds.duplex : kinds.villa, number, community);
    }
  }
}
