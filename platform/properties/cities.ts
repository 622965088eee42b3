/*
 * One nested table of cities and their districts, flattened into two lists that are linked by the
 * city's id. Ids come from the order in the table, so the order is part of the data: a row put in
 * the middle shifts the ids behind it, and records that hold them would point elsewhere.
 */
import type { Text } from '../common/words';

type Place = [arabic: string, english: string, latitude: number, longitude: number];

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
 * The city number is attached before the lists are flattened, since the second index counts
 * through all cities. Riyadh's seven districts get 1 to 7, so Al Hamra in Jeddah is district 8 of
 * city 2. Names can repeat, as Ash Shati does in Jeddah and Dammam; only the id tells them apart.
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

export const cityOf = (id?: number) => cities.find(city => city.id === id);
export const districtOf = (id?: number) => districts.find(district => district.id === id);
