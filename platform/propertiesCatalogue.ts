/*
 * Holds the fixed catalogue of units: the two categories with their types and specification
 * fields, the amenities, and the drawings for icons and a floor plan. Lookups such as categoryOf,
 * specifications and unitAmenities are derived from these tables when the module loads, so an
 * entry added to a table reaches them by itself. Wordings stay in both languages here. Ids are
 * what ties the entries to other data, so they have to stay stable and distinct within their kind.
 */
import { hairlines, strokes } from '@/icons/outlines';
import type { UnitSpecificationField } from '@/properties/data/unitForm';

/** One wording, or Arabic and English. */
export type Text = string | readonly [arabic: string, english: string];

type Option = { id: number; name: Text };
type Amenity = Option & { icon: string };

/**
 * The form's own field type, with the name and the options replaced by versions that can hold both
 * languages, and with an icon.
 */
export type Specification = Omit<UnitSpecificationField, 'name' | 'options'> & {
  name: Text;
  icon: string;
  options?: Option[];
};

/**
 * Ids follow the position, starting at 1: Furnished is 1, Partly Furnished 2 and Unfurnished 3.
 * Reordering the names or inserting one before the end changes what an id means.
 */
const options = (...names: Text[]): Option[] => names.map((name, index) => ({ id: index + 1, name }));

/**
 * The same object stands in both categories, so an edit here changes both.
 */
const netArea: Specification = {
  id: 4,
  name: ['المساحة الصافية (م²)', 'Net Unit Area (Sqm)'],
  input_type: 'text',
  icon: 'set-square',
};
/**
 * Also spread into both categories, at the end of their fields.
 */
const meters: Specification[] = [
  { id: 11, name: ['رقم عداد الكهرباء', 'Electricity Meter No.'], input_type: 'text', icon: 'gear-six' },
  { id: 12, name: ['رقم عداد المياه', 'Water Meter No.'], input_type: 'text', icon: 'bathtub' },
];

/**
 * Without a max the property is present but undefined, as for the parking lots.
 */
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

/**
 * The ids of types run on across categories, 1 to 4 here and 6 to 8 for commercial, so a type id
 * alone doesn't clash with one of the other category. The furnishing options, by contrast, are
 * numbered within their field.
 */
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

/**
 * Fields that aren't shared with the residential category need ids unused there, as both end up in
 * one map: 8 and 9 are free of the residential 1, 2, 3 and 5.
 */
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
/**
 * Any id other than 3 gives the residential category, an unknown one such as 7 included, so the
 * result is never undefined and doesn't prove that the id exists.
 */
export const categoryOf = (id: number) => (id === commercial.id ? commercial : residential);

/**
 * The categories list 12 fields in all, but net area and the two meters occur in both, so the map
 * holds 9. The repeated entries are the same objects, so it doesn't matter which one is kept.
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
 * Community amenities are left out: they are numbered 1 to 6, and 1 to 5 are also ids of
 * specifications. The unit amenities start at 101 and 121 and so can be told apart from the
 * fields.
 */
export const unitAmenities = [...amenities.residential, ...amenities.commercial];

/**
 * Where both sets have a name, the later spread wins and the outline comes from strokes. The style
 * test in drawnIcon also asks strokes first, so path and style match.
 */
const outlines: { [name: string]: string | undefined } = { ...hairlines, ...strokes };

/** An icon of the platform as a drawing. */
export function drawnIcon(name: string) {
  const outline = outlines[name];
  // An unknown name gives undefined and not an empty drawing, which lets the caller answer that
  // there is none.
  if (!outline) return undefined;
  // Outlines from strokes are open lines, drawn thick and without a fill. The others keep the
  // default black fill of SVG and get a thin stroke on top.
  const look =
    name in strokes ? 'fill="none" stroke="#000" stroke-width="14"' : 'stroke="#000" stroke-width="5"';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 256 256"><path ${look} d="${outline}"/></svg>`;
}

/** The floor plan of a flat: its walls with their doors, and the beds. */
export const drawnPlan = `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="360" viewBox="0 0 480 360">
<rect width="480" height="360" fill="#fff"/><g fill="none" stroke="#4A4F52">
<path stroke-width="9" d="M40 40h400v280H290M250 320H40V40M200 40v70M200 150v50H150M110 200H40M200 200v120M300 40v40M300 120v60h60M400 180h40"/>
<path stroke-width="2" d="M200 110a40 40 0 0 1 40 40h-40M150 200a40 40 0 0 0-40 40v-40M300 80a40 40 0 0 0-40 40h40M360 180a40 40 0 0 1 40 40v-40M290 320a40 40 0 0 0-40-40v40"/>
<path stroke-width="2" d="M60 60h60v80H60zM60 80h60M60 225h60v75H60zM60 245h60M330 60h90v40h-90zM330 240h90v60h-90zM225 60h50v30h-50z"/></g></svg>`;
