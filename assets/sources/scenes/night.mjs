import { materials } from './city.mjs';
import { scene as dusk } from './dusk.mjs';

/** The same place an hour later, with more windows lit. */
export const scene = {
  ...dusk,
  sun: { ...dusk.sun, colour: [0.13, 0.07, 0.045] },
  sky: (x, y) => dusk.sky(x, y).map((value, i) => value * [0.42, 0.46, 0.56][i]),
  material: materials({ lit: 0.5, glow: 0.7 }),
  exposure: 1.3,
};
