/*
 * Builds scenes out of boxes and palms, and says how their surfaces look. `City` gives each shape
 * a material number as it adds it to the mesh; the function from `materials` later gets that
 * number with a place, and sets colour, gloss, mirror, light or normal on the surface. Variety
 * comes from `hash` of cells and places, not from chance. `afternoon` and `dusk` hold the sun and
 * sky that a scene spreads into itself.
 */
import { hash, Mesh } from './mesh.mjs';

/**
 * `film.mjs` also looks for `leaf` and `water` by these numbers, in the guide of a traced picture.
 */
export const paving = 0;
export const sandstone = 1;
export const limestone = 2;
export const bronze = 3;
const glass = 4;
const trunk = 5;
export const leaf = 6;
export const water = 7;
export const pierced = 8;
export const grass = 9;
export const road = 10;

/**
 * `block` stacks its floors by this height and `room` finds its windows by it, so both must use
 * the same one.
 */
const storey = 3.5;

/** The shapes that every scene is built from: blocks of flats, palms, walls. */
export class City extends Mesh {
  constructor(ground = paving) {
    super();
    // The top of the ground is at height 0, where everything else stands.
    this.box(ground, [-300, -1, -100], [300, 0, 500]);
  }

  palms(...places) {
    for (const [x, z, height] of places)
      this.palm({ x, z, height, key: Math.abs(x * 31 + z * 17), trunk, leaf });
  }

  /** A block with stone piers before glass; some bays are walls, some have blades of bronze. */
  block([x, y, z], [width, depth], storeys, { stone = sandstone, bay = 3, walls = 0.2, blades = 0 } = {}) {
    const pier = 0.7;
    const recess = 0.9;
    const top = y + storeys * storey;
    const [right, back] = [x + width, z + depth];
    // The glass is one box set back on all sides; piers, walls and blades fill the gap before it.
    this.box(glass, [x + recess, y, z + recess], [right - recess, top, back - recess]);
    this.box(stone, [x, top, z], [right, top + 1.1, back]);
    // One slab more than there are storeys, since the last closes the top.
    for (let floor = 0; floor <= storeys; floor++) {
      const level = y + floor * storey;
      this.box(stone, [x, level - 0.35, z], [right, level + 0.35, back]);
    }

    // `wall` puts a box into the front or a side: where it begins and ends along it, its height and its depth.
    const front = (material, [from, to], [low, high], [near, far]) =>
      this.box(material, [x + from, low, z + near], [x + to, high, z + far]);
    const left = (material, [from, to], [low, high], [near, far]) =>
      this.box(material, [x + near, low, z + from], [x + far, high, z + to]);
    // Near and far change places, so that the box still runs from low to high: in a width of 17,
    // depths 0.25 to 0.9 become 16.1 to 16.75.
    const rightSide = (material, along, heights, [near, far]) =>
      left(material, along, heights, [width - far, width - near]);

    // The back gets no piers or walls. The last number goes into `hash`, so that the sides differ.
    const sides = [
      [front, width, 1],
      [left, depth, 2],
      [rightSide, depth, 3],
    ];
    for (const [wall, length, key] of sides) {
      // Bays are stretched to fit: 17 at 3 a bay gives 6 bays of 2.83. A side must be at least
      // half a bay long, or there would be none to divide by.
      const bays = Math.round(length / bay);
      const pitch = length / bays;
      for (let index = 0; index <= bays; index++) {
        // The last pier ends flush with the corner: 16.3 to 17 on a side of 17.
        const start = ((length - pier) * index) / bays;
        wall(stone, [start, start + pier], [y, top], [0, recess + 0.1]);
      }
      for (let cell = 0; cell < bays * storeys; cell++) {
        const start = (cell % bays) * pitch;
        const low = y + Math.floor(cell / bays) * storey;
        // One number decides: with `walls` 0.2 and `blades` 0.12, below 0.2 is a wall, below 0.32
        // blades, and the rest stays glass.
        const chance = hash(cell, key, x, z);
        if (chance < walls) wall(stone, [start, start + pitch], [low, low + storey], [0.25, recess]);
        else if (chance < walls + blades) {
          for (let blade = start + pier; blade < start + pitch - 0.1; blade += 0.3) {
            wall(bronze, [blade, blade + 0.07], [low, low + storey], [0.3, 0.55]);
          }
        }
      }
    }
  }
}

const paint = (surface, colour, light = 1) => {
  surface.colour = colour.map(value => value * light);
};

/** Coursed stone: paler and darker blocks with thin joints. */
function stonework(surface, u, v, colour, [length, height] = [1.2, 0.6]) {
  const row = Math.floor(v / height);
  // Every other row is moved by half a block.
  const along = u / length + (row % 2) / 2;
  const block = Math.floor(along);
  const joint = Math.min((along - block) * length, v - row * height) < 0.014;
  const grain = (hash(block, row) - 0.5) * 0.1 + (hash(u * 9, v * 40) - 0.5) * 0.03;
  paint(surface, colour, (1 + grain) * (joint ? 0.72 : 1));
}

/** Rows of triangular openings with light behind them. */
function openings(surface, u, v, glow) {
  const size = 0.62;
  const row = Math.floor(v / size);
  const along = u / size + (row % 2) / 2;
  const [across, up] = [along - Math.floor(along) - 0.5, v / size - row];
  // Rows 4 to 8 lie between heights 2.48 and 5.58. Elsewhere the stone painted before stays, so
  // `stonework` must run first.
  if (row < 4 || row > 8 || up < 0.18 || up > 0.8 || Math.abs(across) > (0.8 - up) / 2) return;
  paint(surface, [0.08, 0.06, 0.05]);
  surface.light = [1.5 * glow, 0.62 * glow, 0.18 * glow];
}

/** A room behind a window: a warm light from its ceiling, perhaps a curtain. */
function room(surface, u, v, key, glow) {
  const [floor, bay] = [Math.floor(v / storey), Math.floor(u / 3)];
  // `part` gives one room several independent numbers that stay the same for all its points.
  const chance = part => hash(floor, bay, key, part);
  const up = v / storey - floor;
  const curtain = chance(1) < 0.4 && u / 3 - bay > 0.35 + 0.4 * chance(2);
  const strength = glow * (0.35 + 0.65 * chance(3)) * (0.35 + 0.9 * up * up) * (curtain ? 0.3 : 1);
  surface.light = [0.95 * strength, (0.33 + 0.08 * chance(4)) * strength, 0.1 * strength];
}

/** What things are made of; `lit` is the share of windows with a light behind them. */
export const materials =
  ({ lit = 0, glow = 1, shine = 0.12 } = {}) =>
  (surface, material, [x, y, z]) => {
    const [sideways, upwards, forwards] = surface.normal.map(Math.abs);
    // Flat tops are measured along x and z, upright faces along their own length and height, so
    // that patterns don't smear.
    const [u, v] = upwards > 0.5 ? [x, z] : [forwards > sideways ? x : z, y];
    if (material === sandstone) stonework(surface, u, v, [0.74, 0.59, 0.46]);
    else if (material === limestone) stonework(surface, u, v, [0.8, 0.72, 0.63]);
    else if (material === bronze) paint(surface, [0.3, 0.17, 0.1]);
    else if (material === trunk) paint(surface, [0.3, 0.21, 0.14]);
    else if (material === leaf) paint(surface, [0.14, 0.18, 0.075]);
    else if (material === road) paint(surface, [0.2, 0.19, 0.18]);
    else if (material === grass) paint(surface, [0.16, 0.2, 0.08], 0.85 + 0.3 * hash(x * 12, z * 12));
    else if (material === paving) {
      stonework(surface, x, z, [0.5, 0.42, 0.35], [1.2, 1.2]);
      surface.gloss = 0.6;
    } else if (material === pierced) {
      stonework(surface, u, v, [0.72, 0.56, 0.43]);
      openings(surface, u, v, glow);
    } else if (material === glass) {
      paint(surface, [0.03, 0.03, 0.03]);
      surface.gloss = 1;
      surface.mirror = shine;
      const key = forwards > sideways ? 1 : 2;
      // The cells are those of `room`, so a window is lit as a whole or not at all.
      if (hash(Math.floor(v / storey), Math.floor(u / 3), key) < lit) room(surface, u, v, key, glow);
    } else if (material === water) {
      paint(surface, [0.02, 0.03, 0.03]);
      surface.gloss = 1;
      surface.mirror = 0.1;
      const ripple = Math.sin(x * 5 + z * 2.1) + Math.sin(z * 7.3 - x * 3);
      // The normal is tilted only slightly, so that reflections waver while the surface stays
      // flat.
      surface.normal = [0.006 * ripple, surface.normal[1], 0.01 * Math.sin(z * 9 + x * 4)];
    }
  };

/** The low sun from the left that all pictures share, and its sky. */
export const afternoon = {
  sun: { at: [-0.95, 0.42, -0.42], softness: 0.03, colour: [3.3, 2, 1.1] },
  sky: (_, y) => {
    // Haze is 1 at the horizon and below it, and about 0.03 straight up, where the blue remains.
    const haze = Math.exp(-3.4 * Math.max(0, y));
    return [0.12 + 0.95 * haze, 0.25 + 0.62 * haze, 0.42 + 0.28 * haze];
  },
};

export const dusk = {
  sun: { at: [-0.9, 0.1, -0.4], softness: 0.12, colour: [0.4, 0.19, 0.1] },
  sky: (x, y) => {
    // The glow is stronger on the left, where the sun is: 1.1 at x = -1, 0.4 at x = 1.
    const haze = Math.exp(-5 * Math.max(0, y)) * (0.75 - 0.35 * x);
    return [0.02 + 0.66 * haze, 0.023 + 0.33 * haze, 0.03 + 0.17 * haze];
  },
};
