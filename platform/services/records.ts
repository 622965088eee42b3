import type { WeekDay } from '@/core/days';
import type { ServiceFlowSettingsRecord } from '@/requests/data/categories';
import type { Person } from '../accounts/records';
import { type Day, today, week } from '../common/days';
import type { Halalas } from '../common/money';
import { Table } from '../common/table';
import type { Text } from '../common/words';
import type { Company } from '../company';
import { isInScope, type Scope, type Unit } from '../properties/records';

export type Category = {
  id: number;
  name: Text;
  description: Text;
  /** The name of an outline. */
  icon: string;
  isActive: boolean;
  /** As it was saved. */
  flow: ServiceFlowSettingsRecord;
};

export type SubCategory = {
  id: number;
  category: number;
  name: Text;
  description?: Text;
  /** Tells the application which form to show. */
  code: string;
  icon?: string;
  isActive: boolean;
  working_days: readonly WeekDay[];
  /** As "09:00 AM". Without them it is offered all day. */
  hours?: { start: string; end: string };
  scope: Scope;
};

export type ServiceType = {
  id: number;
  subCategory: number;
  name: Text;
  isActive: boolean;
  /** Says which of the amounts count. */
  fee_type: 'free' | 'fixed' | 'range';
  price: Halalas;
  fee_from: Halalas;
  fee_to: Halalas;
};

/** Work that a professional does: that of a sub-category, or of a category that has none. */
export type Trade = { category: number; subCategory?: number };

type ProviderService = {
  id: number;
  type: number;
  name: Text;
  description: Text;
  price: Halalas;
  /** Per cent. */
  discount?: number;
  isActive: boolean;
};

/** An outside company that serves requests in place of the company's own staff. */
export type Provider = {
  id: number;
  name: Text;
  /** A file's id. */
  logo?: number;
  website?: string;
  registration_date: Day;
  admin: { first_name: Text; last_name: Text; full_phone_number: string };
  isActive: boolean;
  /** Its offers reach the residents without being looked at first. */
  publishesOffers: boolean;
  services: ProviderService[];
};

export type ProviderOffer = {
  id: number;
  provider: number;
  title: Text;
  description: Text;
  /** A file's id. */
  image: number;
  /** Its last day. */
  end_at: Day;
  isActive: boolean;
};

export const everywhere: Scope = { communities: 'all', buildings: 'all' };
export const free = { fee_type: 'free', price: 0, fee_from: 0, fee_to: 0 } as const;

const categories: [name: Text, description: Text, icon: string][] = [
  [
    ['خدمات الوحدة', 'Home Services'],
    ['صيانة ونظافة داخل وحدتك', 'Maintenance and cleaning inside your unit'],
    'house',
  ],
  [
    ['خدمات المرافق المشتركة', 'Common Area Services'],
    ['أبلغ عن عطل في العمارة أو المجمع', 'Report a fault in the building or the community'],
    'buildings',
  ],
  [['دخول الزوار', 'Visitor Access'], ['تصاريح دخول لضيوفك', 'Passes for your guests'], 'person-check'],
  [
    ['طلب إلى المدير', 'Manager Request'],
    ['احجز موعدًا مع إدارة العقار', 'Make an appointment with the management'],
    'briefcase',
  ],
];

/** No company arranges this one itself. */
export const managersSubCategory = 20;

export function serviceRecords() {
  const records = {
    categories: new Table<Category>(),
    subCategories: new Table<SubCategory>(),
    serviceTypes: new Table<ServiceType>(),
    providers: new Table<Provider>(),
    providerOffers: new Table<ProviderOffer>(),
  };
  for (const [name, description, icon] of categories) {
    records.categories.add({ name, description, icon, isActive: true, flow: {} });
  }
  const { id } = records.subCategories.add({
    id: managersSubCategory,
    category: 4,
    name: ['مقابلة مدير العقار', 'Meet the manager'],
    description: ['للاستفسارات والشكاوى', 'For questions and complaints'],
    code: '9',
    icon: 'chats',
    isActive: true,
    working_days: week.slice(0, 5),
    hours: { start: '09:00 AM', end: '04:00 PM' },
    scope: everywhere,
  });
  const matters: Text[] = [
    ['استفسار', 'A question'],
    ['شكوى', 'A complaint'],
  ];
  for (const [index, name] of matters.entries()) {
    records.serviceTypes.add({ id: id * 10 + index + 1, subCategory: id, name, isActive: true, ...free });
  }
  return records;
}

export const flowOf = ({ categories }: Company, category: number) => categories.get(category)?.flow ?? {};

export const typesOf = ({ serviceTypes }: Company, id: number) =>
  serviceTypes.filter(({ subCategory }) => subCategory === id);

/** Whether the unit stands in one of the communities, or in one of the buildings. */
export const covers = (scope: Scope | undefined, { community, building }: Unit) =>
  isInScope(scope, 'communities', community) ||
  (building !== null && isInScope(scope, 'buildings', building));

export const hasTrade = ({ trades }: Person, { category, subCategory }: Trade) =>
  trades?.some(trade => trade.category === category && (trade.subCategory ?? subCategory) === subCategory) ??
  false;

/** The active professionals who do that work, and where a unit is named, do it there. */
export const professionalsFor = ({ people }: Company, trade: Trade, unit?: Unit) =>
  people.filter(
    person => person.isActive && hasTrade(person, trade) && (!unit || covers(person.scope, unit)),
  );

export function offerStatusOf({ end_at, isActive }: ProviderOffer) {
  if (end_at < today()) return 'expired';
  return isActive ? 'active' : 'deactive';
}
