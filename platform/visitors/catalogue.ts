/*
 * Holds the car makes and colours with their names in Arabic and English, for validation, views
 * and sample data alike.
 */
import type { Text } from '../common/words';

/** The names of what a car can be, by the value that is sent and kept. */
export type Catalogue = Map<string, Text>;

/**
 * Each key doubles as the English name, so `Kia: 'كيا'` becomes the entry `Kia` with the pair
 * ['كيا', 'Kia']. Renaming a key leaves cars kept under the old value without a title here.
 */
export const carMakes: Catalogue = new Map(
  Object.entries({
    Toyota: 'تويوتا',
    Hyundai: 'هيونداي',
    Nissan: 'نيسان',
    Kia: 'كيا',
    Ford: 'فورد',
    Chevrolet: 'شيفروليه',
    GMC: 'جي إم سي',
    Honda: 'هوندا',
    Mazda: 'مازدا',
    Lexus: 'لكزس',
    Mercedes: 'مرسيدس',
    BMW: 'بي إم دبليو',
    Changan: 'شانجان',
    Geely: 'جيلي',
  }).map(([make, arabic]) => [make, [arabic, make]]),
);

export const carColors: Catalogue = new Map([
  ['#FFFFFF', ['أبيض', 'White']],
  ['#1C1C1E', ['أسود', 'Black']],
  ['#C0C4C8', ['فضي', 'Silver']],
  ['#6E7175', ['رمادي', 'Grey']],
  ['#D9C7A5', ['بيج', 'Beige']],
  ['#1F4E9E', ['أزرق', 'Blue']],
  ['#C62828', ['أحمر', 'Red']],
  ['#2E6B45', ['أخضر', 'Green']],
]);
