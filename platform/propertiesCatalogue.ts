import { hairlines, strokes } from '@/icons/outlines';
import type { UnitSpecificationField } from '@/properties/data/unitForm';

/** One wording, or Arabic and English. */
export type Text = string | readonly [arabic: string, english: string];

type Option = { id: number; name: Text };
type Amenity = Option & { icon: string };

export type Specification = Omit<UnitSpecificationField, 'name' | 'options'> & {
  name: Text;
  icon: string;
  options?: Option[];
};

const options = (...names: Text[]): Option[] => names.map((name, index) => ({ id: index + 1, name }));

const netArea: Specification = {
  id: 4,
  name: ['المساحة الصافية (م²)', 'Net Unit Area (Sqm)'],
  input_type: 'text',
  icon: 'set-square',
};
const meters: Specification[] = [
  { id: 11, name: ['رقم عداد الكهرباء', 'Electricity Meter No.'], input_type: 'text', icon: 'gear-six' },
  { id: 12, name: ['رقم عداد المياه', 'Water Meter No.'], input_type: 'text', icon: 'bathtub' },
];

const counter = (id: number, name: Text, icon: string, max?: number): Specification => ({
  id,
  name,
  input_type: 'counter',
  max,
  icon,
});

type Category = {
  id: number;
  name: Text;
  type: string;
  options: Option[];
  specifications: Specification[];
};

const residential: Category = {
  id: 2,
  name: ['سكني', 'Residential'],
  type: 'unit_residential',
  options: [
    { id: 1, name: ['شقة', 'Apartment'] },
    { id: 2, name: ['فيلا', 'Villa'] },
    { id: 3, name: ['دوبلكس', 'Duplex'] },
    { id: 4, name: ['استوديو', 'Studio'] },
  ],
  specifications: [
    netArea,
    counter(1, ['غرف النوم', 'Bedrooms'], 'bed', 10),
    counter(2, ['دورات المياه', 'Bathrooms'], 'shower', 10),
    counter(3, ['الصالات', 'Living Rooms'], 'couch', 5),
    {
      id: 5,
      name: ['التأثيث', 'Furnishing'],
      input_type: 'select',
      icon: 'couch',
      options: options(
        ['مؤثثة', 'Furnished'],
        ['مؤثثة جزئيًا', 'Partly Furnished'],
        ['غير مؤثثة', 'Unfurnished'],
      ),
    },
    ...meters,
  ],
};

const commercial: Category = {
  id: 3,
  name: ['تجاري', 'Commercial'],
  type: 'unit_commercial',
  options: [
    { id: 6, name: ['محل', 'Shop'] },
    { id: 7, name: ['مكتب', 'Office'] },
    { id: 8, name: ['معرض', 'Showroom'] },
  ],
  specifications: [
    netArea,
    counter(8, ['المداخل', 'Entrances'], 'door-open', 6),
    counter(9, ['مواقف السيارات', 'Parking Lots'], 'car'),
    ...meters,
  ],
};

export const categories = [residential, commercial];
export const categoryOf = (id: number) => (id === commercial.id ? commercial : residential);

export const specifications = new Map<number, Specification>(
  categories.flatMap(category => category.specifications).map(field => [field.id, field]),
);

/** Amenities of units share the numbers of the specifications. */
export const amenities: Record<'residential' | 'commercial' | 'community', Amenity[]> = {
  residential: [
    { id: 101, name: ['مصعد', 'Elevator'], icon: 'building' },
    { id: 102, name: ['موقف خاص', 'Private Parking'], icon: 'car' },
    { id: 103, name: ['مسبح', 'Swimming Pool'], icon: 'swimming-pool' },
    { id: 104, name: ['تكييف مركزي', 'Central Air'], icon: 'snowflake' },
    { id: 105, name: ['مطبخ راكب', 'Fitted Kitchen'], icon: 'kitchen' },
    { id: 106, name: ['شرفة', 'Balcony'], icon: 'patio' },
    { id: 107, name: ['غرفة غسيل', 'Laundry Room'], icon: 'washing-machine' },
    { id: 108, name: ['إنترنت', 'Internet'], icon: 'wifi-high' },
  ],
  commercial: [
    { id: 121, name: ['واجهة زجاجية', 'Glass Front'], icon: 'storefront' },
    { id: 122, name: ['طفايات حريق', 'Fire Extinguishers'], icon: 'fire-extinguisher' },
    { id: 123, name: ['تكييف مركزي', 'Central Air'], icon: 'snowflake' },
    { id: 124, name: ['قاعة اجتماعات', 'Meeting Room'], icon: 'workspace' },
  ],
  community: [
    { id: 1, name: ['مسجد', 'Mosque'], icon: 'building-office' },
    { id: 2, name: ['نادٍ رياضي', 'Gym'], icon: 'barbell' },
    { id: 3, name: ['مسبح مشترك', 'Shared Pool'], icon: 'swimming-pool' },
    { id: 4, name: ['حديقة أطفال', 'Playground'], icon: 'patio' },
    { id: 5, name: ['حراسة', 'Security'], icon: 'eye' },
    { id: 6, name: ['سوق مصغّر', 'Mini Market'], icon: 'storefront' },
  ],
};

export const unitAmenities = [...amenities.residential, ...amenities.commercial];

const outlines: { [name: string]: string | undefined } = { ...hairlines, ...strokes };

/** An icon of the platform as a drawing. */
export function drawnIcon(name: string) {
  const outline = outlines[name];
  if (!outline) return undefined;
  const look =
    name in strokes ? 'fill="none" stroke="#000" stroke-width="14"' : 'stroke="#000" stroke-width="5"';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 256 256"><path ${look} d="${outline}"/></svg>`;
}

const skies = ['#CBE4EE', '#F3DCC0', '#DCE6DA', '#E7DDEB', '#D5E3F3'];
const walls = ['#E9DFCF', '#D8C3A5', '#C9D1D3', '#EFE7DA', '#B99B7B'];

/** A picture of a building, the same for the same number. */
export function drawnBuilding(seed: number) {
  const of = <Item>(items: Item[], salt: number) => items[(seed * 7 + salt * 3) % items.length];
  const floors = 3 + (seed % 5);
  const columns = 3 + (seed % 3);
  const [width, height] = [columns * 62 + 34, floors * 46 + 40];
  const [left, top] = [(480 - width) / 2, 320 - height];
  const windows = Array.from({ length: floors * columns }, (_, index) => {
    const x = left + 24 + (index % columns) * 62;
    const y = top + 22 + Math.floor(index / columns) * 46;
    const light = (index * 5 + seed) % 4 === 0 ? '#F7D27A' : '#7F98A3';
    return `<rect x="${x}" y="${y}" width="36" height="28" rx="3" fill="${light}"/>`;
  });
  return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="360" viewBox="0 0 480 360">
<rect width="480" height="360" fill="${of(skies, 1)}"/><circle cx="${80 + (seed % 9) * 38}" cy="62" r="26" fill="#fff" opacity=".75"/>
<rect x="${left - 90}" y="${top + 70}" width="${width + 180}" height="${height - 70}" fill="#A9B5B4" opacity=".5"/>
<rect x="${left}" y="${top}" width="${width}" height="${height}" rx="4" fill="${of(walls, 2)}"/>${windows.join('')}
<rect y="318" width="480" height="42" fill="#C7B08C"/><path d="M60 320v-60m0 0q-26-8-34 12m34-12q26-8 34 12m-34-12q-10-20-30-14m30 14q10-20 30-14" stroke="#5F7F5B" stroke-width="7" fill="none"/></svg>`;
}
