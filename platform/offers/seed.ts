/*
 * Fills a company with offer categories, offers, redemptions and two notifications. Each entry of
 * `seeds` names a provider, which supplies the name, category and pictures, and adds a title; its
 * last part overrides the defaults that the loop works out from the entry's position and the dice.
 * Ids from `known` fix the offers that are looked up again after the loop. The people must already
 * be in the company, since redemptions are drawn from them.
 */
import { isResident } from '../accounts/records';
import { fromToday, momentOn } from '../common/days';
import { createDice } from '../common/dice';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { addFile, type Content } from '../files/records';
import { logo, photo, photos } from '../files/samples';
import { known } from '../known';
import { notify } from '../notifications/records';
import { newOfferMessage, type Offer, redeemedMessage } from './records';

/**
 * Offers take their category id from here and not from the table, so the ids are fixed.
 */
const categories = {
  food: { id: 1, name: ['مطاعم ومقاهٍ', 'Food & Drink'], icon: 'outdoor-dining', isActive: true },
  fitness: { id: 2, name: ['لياقة', 'Fitness'], icon: 'barbell', isActive: true },
  home: { id: 3, name: ['المنزل', 'Home'], icon: 'couch', isActive: true },
  cars: { id: 4, name: ['سيارات', 'Cars'], icon: 'car', isActive: true },
  /** Has no offer. */
  health: { id: 5, name: ['صحة', 'Health'], icon: 'first-aid-kit', isActive: true },
  travel: { id: 6, name: ['سفر', 'Travel'], icon: 'beach', isActive: false },
} as const;

const picture = (name: string) => photo(name, `platform/offers/pictures/${name}.webp`);

type Provider = [name: Text, category: keyof typeof categories, logo: Content, picture: Content];

/**
 * `satisfies` checks every entry yet keeps the exact keys, so a misspelt provider in `seeds`
 * doesn't compile.
 */
const providers = {
  cafe: [
    ['مقهى هيل وزعفران', 'Cardamom & Saffron Café'],
    'food',
    logo('storefront', '#8A5A3C'),
    picture('cafe'),
  ],
  grill: [['مشويات جمر الوادي', 'Valley Embers Grill'], 'food', logo('grill', '#C2452D'), picture('grill')],
  gym: [['نادي همّة الرياضي', 'Himma Fitness Club'], 'fitness', logo('barbell', '#23395B'), picture('gym')],
  cleaning: [
    ['بريق الدار للتنظيف', 'Bright Home Cleaning'],
    'home',
    logo('washing-machine', '#1F9A8C'),
    picture('cleaning'),
  ],
  furniture: [
    ['أثاث ركن المجلس', 'Majlis Corner Furniture'],
    'home',
    logo('couch', '#6B705C'),
    photos.living,
  ],
  carWash: [['مغسلة رذاذ للسيارات', 'Drizzle Car Wash'], 'cars', logo('car', '#2178C4'), picture('car-wash')],
} satisfies Record<string, Provider>;

/**
 * The keys are the promo types, with `none` for an offer that has no promo.
 */
const instructions = {
  online: [
    'انسخ الرمز وأدخله في صفحة الدفع على موقع المزود. يُستخدم مرة واحدة ولا يُجمع مع عروض أخرى.',
    "Copy the code and enter it at the checkout on the provider's website. It can be used once, and not with other offers.",
  ],
  qrcode: [
    'اعرض رمز الاستجابة السريعة على الموظف قبل الدفع. يسري العرض في جميع الفروع طوال أيام الأسبوع.',
    'Show the QR code at the counter before you pay. Valid in all branches, on every day of the week.',
  ],
  none: ['اعرض هويتك الرقمية عند الاستقبال.', 'Show your digital ID at the reception.'],
} as const;

const byQrCode = { type: 'qrcode' } as const;
const byCode = (code: string) => ({ type: 'online', code, website: 'https://shop.example.com' }) as const;
/**
 * Midnight in local time; a date without a time would be read as UTC. `seeds` is a function, so
 * its days are counted when a company is filled and not when the module loads.
 */
const inDays = (days: number) => Date.parse(`${fromToday(days)}T00:00:00`);

/** The oldest first. */
const seeds = (): [keyof typeof providers, Text, Partial<Offer>][] => [
  [
    'grill',
    ['خصم 30% على ولائم العيد', '30% off Eid feasts'],
    { id: known.offers.expired, date_to: inDays(-5) },
  ],
  ['cafe', ['حلى مجاني مع كل دلة قهوة', 'A free dessert with every pot of coffee'], {}],
  ['gym', ['حصة تدريب شخصي مجانية', 'A free personal training session'], { promo: undefined }],
  ['furniture', ['توصيل وتركيب مجاني', 'Free delivery and assembly'], { promo: byCode('DELIVER0') }],
  ['carWash', ['خصم 35% على التلميع الداخلي', '35% off interior detailing'], {}],
  ['cleaning', ['غسيل السجاد بنصف السعر', 'Carpet cleaning at half price'], { promo: byCode('CARPET50') }],
  ['grill', ['غداء الموظفين بـ 25 ريالًا', 'Staff lunch for 25 riyals'], { role: 'Admins' }],
  ['gym', ['خصم 20% على دروس السباحة للأطفال', "20% off children's swimming lessons"], {}],
  ['cafe', ['فطور لشخصين بـ 59 ريالًا', 'Breakfast for two for 59 riyals'], { date_from: inDays(7) }],
  [
    'furniture',
    ['خصم 25% على تأثيث الوحدات للتأجير', '25% off furnishing a unit to let'],
    { id: known.offers.forOwners, role: 'Owners', places: { kind: 'community', ids: [known.community] } },
  ],
  ['grill', ['خصم 15% على الوجبات العائلية', '15% off family meals'], { id: known.offers.redeemed }],
  [
    'carWash',
    ['الغسلة الثالثة مجانًا', 'Every third wash is free'],
    { id: known.offers.ofProvider, isOfProvider: true },
  ],
  [
    'gym',
    ['شهر مجاني مع الاشتراك السنوي', 'A free month with a yearly membership'],
    { id: known.offers.plain, promo: undefined },
  ],
  [
    'cleaning',
    ['خصم 20% على التنظيف الشامل', '20% off a deep clean'],
    { id: known.offers.withCode, promo: byCode('CLEAN20') },
  ],
  ['cafe', ['كوبك الثاني علينا', 'Your second cup is on us'], { id: known.offers.withQrCode }],
];

export function seedOffers(company: Company) {
  const { offers, offerCategories, redemptions, people } = company;
  const dice = createDice('offers');
  // A copy for each company, so that switching a category off or renaming it leaves the constant
  // as it was.
  for (const category of Object.values(categories)) offerCategories.add({ ...category });

  const { tenant, owner, admin, marketingManager, formerTenant } = known.people;
  // The known former tenant and everybody with a lower id stay out of the draw.
  const redeemers = people.filter(person => isResident(person) && person.id > formerTenant).slice(0, 24);

  for (const [index, [provider, title, own]] of seeds().entries()) {
    const [provider_name, category, logo, picture] = providers[provider];
    // An entry with `promo: undefined` has no promo, while one that doesn't mention it gets the QR
    // code. `??` would give both the QR code, so the key itself is tested.
    const promo = 'promo' in own ? own.promo : byQrCode;
    // `own` is spread last and wins. Starts run from 45 days ago at index 0 to 3 days ago at index
    // 14, but index 8 sets its own, 7 days ahead. `date_to` is rolled even where `own` replaces
    // it.
    const offer = offers.add({
      title,
      description: instructions[promo?.type ?? 'none'],
      provider_name,
      provider_logo: addFile(company, logo).id,
      image: addFile(company, picture).id,
      category: categories[category].id,
      date_from: inDays(3 * index - 45),
      date_to: inDays(dice.between(20, 90)),
      promo,
      ...own,
    });
    // Neither an offer for one role nor one that hasn't begun gets random redemptions; one that
    // has ended does.
    if (offer.role || offer.date_from > Date.now()) continue;
    for (const { id } of redeemers) if (dice.chance(35)) redemptions.add({ offer: offer.id, person: id });
  }

  // These ids can be found only once the loop has added their offers.
  const [newest, redeemed] = [offers.require(known.offers.withQrCode), offers.require(known.offers.redeemed)];
  for (const person of [tenant, owner]) redemptions.add({ offer: redeemed.id, person });
  // Dated to the day on which the newest offer starts. `notify` leaves only the last two days
  // unread, so this message and the next are added as read.
  notify(
    company,
    [{ id: tenant }, { id: owner }],
    newOfferMessage(company, newest),
    momentOn(fromToday(-3), 0.2),
  );
  notify(
    company,
    [{ id: admin }, { id: marketingManager }],
    redeemedMessage(company, redeemed),
    momentOn(fromToday(-4), 0.7),
  );
}
