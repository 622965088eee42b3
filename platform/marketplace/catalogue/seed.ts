/*
 * Fills the marketplace with sample offers: it decides which units of each community are listed,
 * gives them a description, pictures, prices and plans, and then adds a member's favourites,
 * interest and reservation. Units, owners, leases and communities have to exist before it runs, as
 * it only picks from them. The units in knownUnits are kept out of the general pass, and some of
 * them are set up one by one afterwards. Choices follow from ids and positions rather than chance
 * here, so the same records give the same offers.
 */
import { fromToday, momentOn } from '../../common/days';
import { inTurn } from '../../common/dice';
import type { Text } from '../../common/words';
import type { Company } from '../../company';
import { addFile, type Content } from '../../files/records';
import { floorPlan, paper, photos } from '../../files/samples';
import { known } from '../../known';
import { leasesByUnit } from '../../leasing/records';
import { amenities } from '../../properties/catalogue';
import { isCommercial, type Listing, type Unit } from '../../properties/records';
import { knownUnits, priceOf } from '../../properties/seed';

const { living, bedroom, kitchen, dining, majlis, villa, pool, terrace, townhouses } = photos;
const { office, shops, tower, court, evening, marina, corniche } = photos;

/**
 * The albums and descriptions are picked by the same turn but may differ in number, so a picture
 * set isn't tied to one text. Neither list may be empty.
 */
type Looks = { albums: Content[][]; descriptions: Text[] };

/**
 * The texts make general claims about a unit, such as its entrances or wardrobes, which aren't
 * compared with the unit's own rooms and specifications.
 */
const flats: Looks = {
  albums: [
    [living, kitchen, bedroom, court],
    [dining, majlis, bedroom, tower],
    [kitchen, living, bedroom, evening],
    [majlis, dining, kitchen, marina],
    [bedroom, living, dining, corniche],
  ],
  descriptions: [
    [
      'وحدة مشرقة بتشطيب حديث، قريبة من المدخل والمواقف، وجاهزة للتسليم الفوري.',
      'A bright, newly finished unit near the entrance and the parking, ready to be handed over at once.',
    ],
    [
      'شقة عائلية بمدخلين ومجلس مستقل للضيوف، تطل نوافذها على الحديقة الداخلية، وعلى بعد دقائق سيرًا من المسجد والمدرسة والسوق.',
      'A family apartment with two entrances and a separate majlis for guests. It looks onto the inner garden, a short walk from the mosque, the school and the market.',
    ],
    [
      'شقة زاوية هادئة تدخلها الشمس من جهتين، بمطبخ مفتوح على الصالة وخزائن مدمجة في غرف النوم، وتشمل الصيانة الدورية للتكييف.',
      'A quiet corner apartment with sun from two sides, a kitchen that opens onto the living room, and built-in wardrobes. Servicing of the air conditioning is included.',
    ],
  ],
};

const villas: Looks = {
  albums: [
    [pool, terrace, majlis, kitchen, bedroom],
    [villa, living, dining, bedroom],
    [townhouses, majlis, kitchen, bedroom],
  ],
  descriptions: [
    [
      'فيلا من دورين بواجهة حجرية وحديقة خاصة، يضم دورها الأرضي المجلس والصالة والمطبخ، وتفتح غرف النوم في الدور العلوي على شرفة واسعة.',
      'A two-storey villa in stone with a garden of its own. The majlis, living room and kitchen are downstairs; the bedrooms open onto a wide terrace.',
    ],
  ],
};

const premises: Looks = {
  albums: [
    [office, evening],
    [shops, office],
  ],
  descriptions: [
    [
      'مساحة تجارية مفتوحة على الشارع الرئيسي، بواجهة زجاجية ومواقف للعملاء.',
      'Open premises on the main street, with a glass front and parking for clients.',
    ],
  ],
};

type Kind = Listing['type'];

/** What a community offers, and how many more of its units have found somebody since they were listed. */
type Story = { kinds: Kind[]; taken: number; isFull?: true; cover: Content[] };

/**
 * Community 1 gets the first story, community 2 the second, and so on by id. The order matters:
 * moving an entry changes what the communities after it offer.
 */
const stories: Story[] = [
  { kinds: ['rent', 'sale'], taken: 8, cover: [court, townhouses, evening, pool] },
  { kinds: ['sale'], taken: 22, cover: [pool, terrace, villa] },
  { kinds: ['rent'], taken: 5, cover: [townhouses, court, shops] },
  { kinds: ['sale'], taken: 14, isFull: true, cover: [evening, tower, court] },
  { kinds: ['sale', 'rent'], taken: 12, cover: [tower, shops, evening] },
  { kinds: [], taken: 0, cover: [] },
  { kinds: ['rent'], taken: 18, isFull: true, cover: [villa, townhouses, terrace] },
  { kinds: ['sale'], taken: 9, cover: [marina, corniche, tower] },
  { kinds: ['rent'], taken: 26, cover: [corniche, marina, court] },
  { kinds: [], taken: 0, cover: [terrace, pool] },
  { kinds: ['rent', 'sale'], taken: 3, cover: [shops, marina, townhouses] },
];

/** The shop window: what each community has on offer, dressed with pictures and words. */
export function seedMarketCatalogue(company: Company) {
  const { units, communities } = company;
  // One filing moment, ninety days back, is shared by all the files added here.
  const filed = momentOn(fromToday(-90), 0);
  const files = (contents: Content[]) => contents.map(content => addFile(company, content, filed).id);
  const leased = leasesByUnit(company);

  // Puts a unit on offer and changes the record in place. The turn alone selects the text, the
  // album and whether a plan is added.
  function show(unit: Unit, type: Kind, turn: number) {
    // Commercial comes first, so an office inside a building gets the pictures of premises. Of the
    // rest, a unit with a building is a flat and one without is a villa.
    const { albums, descriptions } = isCommercial(unit) ? premises : unit.building ? flats : villas;
    unit.listing = { type, description: inTurn(descriptions, turn) };
    // Terms the unit already has for this kind are kept. Only a missing set is priced here.
    unit[type] ??= priceOf(unit, type);
    unit.photos = files(inTurn(albums, turn));
    // Plans that are there already stay. Otherwise two turns in three get one: turns 0 and 1 do,
    // turn 2 doesn't, as 2 % 3 is 2.
    if (unit.plans.length === 0 && turn % 3 !== 2) unit.plans = files([floorPlan]);
  }

  const byCommunity = new Map(communities.all().map(({ id }) => [id, [] as Unit[]]));
  // Leaving out the known units here keeps the loop below from clearing or changing their
  // listings.
  for (const unit of units.all()) if (!knownUnits.has(unit.id)) byCommunity.get(unit.community)?.push(unit);

  for (const [id, own] of byCommunity) {
    const { kinds, taken, isFull, cover } = inTurn(stories, id - 1);
    communities.require(id).images = files(cover);
    // Where a story has two kinds, every fourth unit by id takes the second: with rent and sale,
    // unit 8 is for sale and unit 9 for rent. With one kind all units take it.
    const kindOf = (unit: Unit) => inTurn(kinds, Number(unit.id % 4 === 0));
    // Units that arrive here with a listing are remembered before the next line clears it.
    // Swapping the two lines would leave this list empty.
    const free = own.filter(({ listing }) => listing);
    for (const unit of free) unit.listing = undefined;
    // The listings are already cleared by now, so a story without kinds leaves these units off the
    // market. The step also keeps kindOf from choosing out of an empty list.
    if (kinds.length === 0) continue;

    // A listed unit can't be edited, so those at the ends of the lists are left alone.
    const gone = own
      .slice(300, 500)
      .filter(unit => (kindOf(unit) === 'sale' ? unit.owner : leased.has(unit.id)));
    // A full community shows only units that have an owner or a lease, which is what statusOf
    // calls sold or rented. Others keep their free units and add up to `taken` of the gone ones;
    // fewer are added if fewer are found.
    const shown = [...(isFull ? [] : free), ...gone.slice(0, taken)];
    // Starting from the community's id makes neighbours begin with different albums: the first
    // unit of community 3 has turn 3, that of community 4 has turn 4.
    for (const [turn, unit] of shown.entries()) show(unit, kindOf(unit), id + turn);
  }

  // These two are listed by hand because the loop passed them over.
  show(units.require(known.units.forRent), 'rent', 0);
  show(units.require(known.units.forSale), 'sale', 7);
  const { withoutPictures, withoutPosition, reserved, villa: finest } = known.listings;
  // Comes after the calls of show, which sets the photos of any unit it is given and would fill
  // them again.
  units.require(withoutPictures).photos = [];
  units.require(withoutPosition).map = null;
  Object.assign(units.require(finest), {
    amenities: amenities.residential.map(({ id }) => id),
    plans: files([floorPlan, floorPlan]),
  });

  const member = known.members.regular;
  // A favourite refers to the unit, not to its listing, so it would outlast a change of what is on
  // offer.
  for (const unit of [reserved, known.units.forSale, finest]) company.favourites.add({ member, unit });
  company.interests.add({ member, community: 2 });
  // This record alone makes the unit reserved; nothing is set on the unit itself. Its receipt is a
  // sample paper filed like the pictures.
  company.reservations.add({
    member,
    unit: reserved,
    receipts: files([paper(['إيصال التحويل', 'Transfer receipt'])]),
    created_at: momentOn(fromToday(-2), 0.5),
  });
  // Replaces the empty strings that a new company starts with.
  company.bankAccount = {
    beneficiary_name: 'Vora Real Estate',
    bank_name: 'Al Waha Bank',
    account_number: '608010167519004',
    iban: 'SA4499000608010167519004',
  };
}
