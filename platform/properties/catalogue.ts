/*
 * Fixed lists that describe units: the categories with their types and specification fields, and
 * the amenities of units and communities, each with an Arabic and an English name. Fields are
 * defined once and placed in the categories that need them, then gathered into one map by id.
 * Records store only the ids, so an id that changes here gives stored values another meaning.
 */
import type { UnitSpecificationField } from '@/properties/data/unitForm';
import type { Text } from '../common/words';

type Option = { id: number; name: Text };
type Amenity = Option & { icon: string };

type Specification = Omit<UnitSpecificationField, 'name' | 'options'> & {
  name: Text;
  icon: string;
  options?: Option[];
};

/**
 * Ids follow the position, counted from 1: for furnishing, Furnished is 1, Partly Furnished 2 and
 * Unfurnished 3. Add new names at the end, since inserting one renumbers those behind it.
 */
const options = (...names: Text[]): Option[] => names.map((name, index) => ({ id: index + 1, name }));

/**
 * Stands apart because both categories list it and areaOf in the records reads a unit's area under
 * its id.
 */
export const netArea: Specification = {
  id: 4,
  name: ['المساحة الصافية (م²)', 'Net Unit Area (Sqm)'],
  input_type: 'text',
  icon: 'set-square',
};
export const meters: Specification[] = [
  { id: 11, name: ['رقم عداد الكهرباء', 'Electricity Meter No.'], input_type: 'text', icon: 'gear-six' },
  { id: 12, name: ['رقم عداد المياه', 'Water Meter No.'], input_type: 'text', icon: 'shower' },
];

/**
 * Without a max the field carries max as undefined, as for parking lots, and so states no upper
 * limit.
 */
const counter = (id: number, name: Text, icon: string, max?: number): Specification => ({
  id,
  name,
  input_type: 'counter',
  max,
  icon,
});

export const bedrooms = counter(1, ['غرف النوم', 'Bedrooms'], 'bed', 10);
export const bathrooms = counter(2, ['دورات المياه', 'Bathrooms'], 'bathtub', 10);
export const furnishing: Specification = {
  id: 5,
  name: ['التأثيث', 'Furnishing'],
  input_type: 'select',
  icon: 'couch',
  options: options(['مؤثثة', 'Furnished'], ['مؤثثة جزئيًا', 'Partly Furnished'], ['غير مؤثثة', 'Unfurnished']),
};

type Category = {
  id: number;
  name: Text;
  type: string;
  options: Option[];
  specifications: Specification[];
};

export const residential: Category = {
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
    bedrooms,
    bathrooms,
    counter(3, ['الصالات', 'Living Rooms'], 'couch', 5),
    furnishing,
    ...meters,
  ],
};

/**
 * The type ids do not overlap with the residential ones, so a type id alone tells which category
 * it belongs to.
 */
export const commercial: Category = {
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
/**
 * Any id other than the commercial one gives residential, an unknown id included; it never returns
 * undefined.
 */
export const categoryOf = (id: number) => (id === commercial.id ? commercial : residential);

/**
 * The two categories list twelve fields in all, but net area and the two meters appear in both, so
 * the map holds nine. A repeated id overwrites the earlier entry, which is harmless only while
 * both are the same object: give a different field its own id, even in the other category.
 */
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

/**
 * Community amenities stay out because their ids, 1 to 6, count separately and would collide with
 * specification ids: 1 is a mosque there and bedrooms among the fields.
 */
export const unitAmenities = [...amenities.residential, ...amenities.commercial];
