/*
 * Answers searches for places and addresses from a fixed table of districts, without a call to the
 * outside. The table is flattened once into places, and the three routes only read it: a position
 * leads to the nearest place, typed words lead to suggestions, and the place_id of a suggestion
 * leads to its position.
 */
import { Hono } from 'hono';
import type { DetailsAnswer, GeocodeAnswer, SuggestionsAnswer } from '../src/data/places';

type Place = { id: string; name: string; city: string; lat: number; lng: number };

const districts: [city: string, ...places: [name: string, lat: number, lng: number][]][] = [
  [
    'Riyadh',
    ['Al Olaya', 24.6953, 46.6854],
    ['As Sulimaniyah', 24.7036, 46.7009],
    ['Al Murabba', 24.6636, 46.7092],
    ['Al Malqa', 24.8056, 46.6075],
    ['Al Yasmin', 24.8271, 46.6452],
    ['An Narjis', 24.8642, 46.6788],
    ['Hittin', 24.7637, 46.6028],
    ['Al Wurud', 24.7243, 46.6753],
    ['King Abdullah Financial District', 24.7617, 46.6402],
    ['Diplomatic Quarter', 24.6822, 46.6228],
    ['Al Aqiq', 24.7756, 46.6271],
    ['Qurtubah', 24.8156, 46.7357],
  ],
  [
    'Jeddah',
    ['Al Hamra', 21.5262, 39.1644],
    ['Ash Shati', 21.5981, 39.1122],
    ['Al Rawdah', 21.5672, 39.1547],
    ['Al Balad', 21.4858, 39.1869],
    ['Obhur', 21.7246, 39.1262],
  ],
  ['Makkah', ['Al Aziziyah', 21.4032, 39.8653], ['Ash Shawqiyyah', 21.3796, 39.7892]],
  ['Madinah', ['Quba', 24.4393, 39.6172], ['Al Aridh', 24.4907, 39.5763]],
  ['Dammam', ['Ash Shati', 26.4767, 50.1284], ['Al Faisaliyah', 26.3919, 50.0653]],
  ['Al Khobar', ['Al Aqrabiyah', 26.2977, 50.1938], ['Al Corniche', 26.2791, 50.2231]],
];

/**
 * The city is part of the id because names repeat: Ash Shati is in Jeddah and in Dammam, and gives
 * Jeddah-Ash-Shati and Dammam-Ash-Shati.
 */
const places: Place[] = districts.flatMap(([city, ...inCity]) =>
  inCity.map(([name, lat, lng]) => ({ id: `${city}-${name}`.replaceAll(' ', '-'), name, city, lat, lng })),
);

const streets = [
  'King Fahd Road',
  'Olaya Street',
  'Prince Sultan Street',
  'Al Takhassusi Street',
  'Palm Street',
];

function nearest(lat: number, lng: number) {
  // Measured in degrees on a flat plane, so the result serves to compare places and isn't a length
  // in metres.
  const distance = (place: Place) => Math.hypot(place.lat - lat, place.lng - lng);
  // On a tie the earlier place stays. Without a starting value reduce throws on an empty list, so
  // places needs at least one entry.
  return places.reduce((best, place) => (distance(place) < distance(best) ? place : best));
}

/** Stands in for the web services that find places and addresses, in their own form. */
export const placeRoutes = new Hono();

placeRoutes.get('/geocode/json', context => {
  const [lat = Number.NaN, lng = Number.NaN] = (context.req.query('latlng') ?? '').split(',').map(Number);
  // NaN carries through the sum, so one test covers both numbers. A missing latlng gives 0 and NaN
  // and is refused here.
  if (Number.isNaN(lat + lng)) return context.json({ status: 'INVALID_REQUEST', results: [] }, 400);
  // The country ends somewhere.
  if (lat < 16 || lat > 33 || lng < 34 || lng > 56)
    return context.json({ status: 'ZERO_RESULTS', results: [] });
  const { id, name, city } = nearest(lat, lng);
  // Derived from the position, so the same point gets the same address again. For 24.7,46.7 the
  // sum 71.4 becomes 714000, the remainder by 9000 is 3000, the street is the first one and the
  // address begins with 4000.
  const house = Math.abs(Math.round((lat + lng) * 1e4)) % 9000;
  const street = streets[house % streets.length] ?? '';
  const answer: GeocodeAnswer = {
    results: [
      {
        formatted_address: `${house + 1000} ${street}, ${name}, ${city}, Saudi Arabia`,
        place_id: `${id}-${house}`,
        address_components: [street, name, city, 'Saudi Arabia'].map(long_name => ({ long_name })),
      },
    ],
  };
  return context.json({ status: 'OK', ...answer });
});

placeRoutes.get('/place/autocomplete/json', context => {
  // Each word must occur somewhere in the name or city: "shati dam" finds the place in Dammam and
  // not the one in Jeddah. Empty input becomes one empty word, which matches everything, so the
  // first five places are suggested.
  const words = (context.req.query('input') ?? '').toLowerCase().split(/\s+/);
  const found = places.filter(({ name, city }) =>
    words.every(word => `${name} ${city}`.toLowerCase().includes(word)),
  );
  const answer: SuggestionsAnswer = {
    predictions: found
      .slice(0, 5)
      .map(({ id, name, city }) => ({ place_id: id, description: `${name}, ${city}, Saudi Arabia` })),
  };
  return context.json({ status: 'OK', ...answer });
});

placeRoutes.get('/place/details/json', context => {
  const found = places.find(({ id }) => id === context.req.query('place_id'));
  // An unknown or missing id is told by the status in the body; the HTTP status stays 200.
  if (!found) return context.json({ status: 'NOT_FOUND' });
  const answer: DetailsAnswer = { result: { geometry: { location: { lat: found.lat, lng: found.lng } } } };
  return context.json({ status: 'OK', ...answer });
});
