import {
  afternoon,
  bronze,
  City,
  dusk,
  grass,
  limestone,
  materials,
  paving,
  sandstone,
  water,
} from './city.mjs';
import { camera } from './mesh.mjs';

// Further materials, of rooms.
const plaster = 20;
const wood = 21;
const cloth = 22;
const rug = 23;
const linen = 24;

const colours = {
  [plaster]: [0.82, 0.78, 0.72],
  [cloth]: [0.34, 0.38, 0.36],
  [rug]: [0.55, 0.3, 0.2],
  [linen]: [0.8, 0.74, 0.64],
};

const furnished = outside => (surface, material, at) => {
  if (material === wood) {
    const plank = Math.floor(at[0] / 0.18);
    surface.colour = [0.46, 0.3, 0.19].map(value => value * (0.88 + 0.06 * (Math.abs(plank * 7) % 5)));
    surface.gloss = 0.4;
  } else if (colours[material]) surface.colour = colours[material];
  else outside(surface, material, at);
};

/** A room with a window to the left, through which the sun falls. */
function room([width, depth]) {
  const mesh = new City(grass);
  const height = 3;
  mesh.box(wood, [0, 0, 0], [width, 0.1, depth]);
  mesh.box(plaster, [0, height, 0], [width, height + 0.2, depth]);
  mesh.box(plaster, [width, 0, 0], [width + 0.2, height, depth]);
  mesh.box(plaster, [0, 0, depth], [width, height, depth + 0.2]);
  mesh.box(plaster, [-0.2, 0, 0], [0, 0.4, depth]);
  mesh.box(plaster, [-0.2, 2.6, 0], [0, height, depth]);
  for (let z = 0; z <= depth; z += depth / 3)
    mesh.box(bronze, [-0.15, 0.4, z - 0.04], [-0.05, 2.6, z + 0.04]);
  mesh.box(linen, [0.05, 0.1, depth - 0.7], [0.15, 2.9, depth - 0.05]);
  return mesh;
}

function sofa(mesh, [x, z], width) {
  mesh.box(cloth, [x, 0.1, z], [x + width, 0.5, z + 0.95]);
  mesh.box(cloth, [x, 0.5, z + 0.7], [x + width, 0.95, z + 0.95]);
  for (const side of [x - 0.18, x + width]) mesh.box(cloth, [side, 0.1, z], [side + 0.18, 0.7, z + 0.95]);
  for (const cushion of [x + 0.1, x + width - 0.6])
    mesh.box(linen, [cushion, 0.5, z + 0.5], [cushion + 0.5, 0.92, z + 0.7]);
}

const street = () => {
  const mesh = new City();
  mesh.box(grass, [-30, 0, 4], [40, 0.12, 12]);
  return mesh;
};

const inside = { ...afternoon, exposure: 1.02, material: furnished(materials()) };
const outside = { ...afternoon, exposure: 0.62, material: materials({ lit: 0.15, shine: 0.3 }) };
const evening = { ...dusk, exposure: 1.2, material: materials({ lit: 0.45 }) };

const photos = {
  tower() {
    const mesh = street();
    mesh.block([-6, 0, 22], [15, 15], 9, { blades: 0.2 });
    mesh.block([16, 0, 34], [15, 14], 6, { stone: limestone });
    mesh.block([-34, 0, 40], [15, 14], 5);
    mesh.palms([-12, 9, 8], [11, 10, 9], [16, 14, 8], [-18, 15, 9]);
    return {
      ...outside,
      mesh,
      camera: camera({ at: [-22, 1.7, -14], towards: [2, 30], width: 0.95, shift: 0.42 }),
    };
  },
  court() {
    const mesh = street();
    mesh.box(water, [-6, 0, 5], [7, 0.16, 11]);
    mesh.block([-24, 0, 18], [16, 14], 4, { stone: limestone, walls: 0.3 });
    mesh.block([-5, 0, 26], [14, 12], 5, { walls: 0.3, blades: 0.15 });
    mesh.block([13, 0, 18], [16, 14], 4, { stone: limestone, walls: 0.3 });
    mesh.palms([-9, 13, 7], [-3, 15, 8], [5, 15, 7.5], [10, 13, 8.5]);
    return {
      ...outside,
      mesh,
      camera: camera({ at: [-8, 2.2, -16], towards: [1, 24], width: 0.95, shift: 0.2 }),
    };
  },
  villa() {
    const mesh = street();
    mesh.box(paving, [3, 0, 4], [7, 0.14, 12]);
    mesh.block([-8, 0.1, 15], [19, 12], 1, { stone: limestone, bay: 3.8, walls: 0.25, blades: 0.2 });
    mesh.box(sandstone, [-9, 3.7, 13], [12, 4.1, 28]);
    mesh.block([0, 4.1, 15.5], [10, 11], 1, { bay: 3.3, walls: 0.2, blades: 0.4 });
    mesh.box(sandstone, [-30, 0, 13], [-9.5, 1.9, 13.4]);
    mesh.box(sandstone, [12.5, 0, 13], [40, 1.9, 13.4]);
    mesh.palms([-12, 10, 7], [14, 9, 7.6], [18, 17, 9], [-16, 18, 8]);
    return {
      ...outside,
      mesh,
      camera: camera({ at: [14, 1.7, -11], towards: [0, 18], width: 0.85, shift: 0.16 }),
    };
  },
  evening() {
    const mesh = street();
    mesh.block([-12, 0, 20], [24, 14], 6, { blades: 0.12 });
    mesh.block([20, 0, 36], [14, 14], 9, { stone: limestone });
    mesh.palms([-15, 9, 8], [-4, 12, 7], [7, 11, 8.4], [16, 15, 9]);
    return {
      ...evening,
      mesh,
      camera: camera({ at: [12, 1.7, -14], towards: [-2, 24], width: 0.95, shift: 0.34 }),
    };
  },
  living() {
    const mesh = room([6, 6.5]);
    mesh.box(rug, [1.6, 0.1, 2.6], [4.6, 0.12, 4.9]);
    sofa(mesh, [1.9, 5.1], 2.4);
    mesh.box(bronze, [2.4, 0.42, 3.4], [3.8, 0.47, 4.1]);
    for (const x of [2.5, 3.65]) mesh.box(bronze, [x, 0.1, 3.5], [x + 0.05, 0.42, 4]);
    mesh.box(wood, [5.5, 0.1, 2.4], [5.98, 0.6, 4.8]);
    mesh.box(bronze, [2.2, 1.5, 6.46], [3.9, 2.4, 6.5]);
    mesh.box(linen, [2.26, 1.56, 6.44], [3.84, 2.34, 6.47]);
    return {
      ...inside,
      mesh,
      camera: camera({ at: [4.3, 1.5, 0.3], towards: [2.5, 5], width: 1.25, shift: -0.06 }),
    };
  },
  bedroom() {
    const mesh = room([5, 5.5]);
    mesh.box(rug, [1, 0.1, 2.4], [4.4, 0.12, 4]);
    mesh.box(wood, [1.5, 0.1, 3.1], [3.5, 0.35, 5.3]);
    mesh.box(linen, [1.52, 0.35, 3.12], [3.48, 0.62, 5.3]);
    mesh.box(cloth, [1.5, 0.62, 3.1], [3.5, 0.66, 4.3]);
    for (const x of [1.6, 2.55]) mesh.box(plaster, [x, 0.62, 4.75], [x + 0.85, 0.78, 5.2]);
    mesh.box(cloth, [1.3, 0.1, 5.35], [3.7, 1.3, 5.48]);
    for (const x of [0.75, 3.75]) mesh.box(wood, [x, 0.1, 4.9], [x + 0.5, 0.6, 5.4]);
    return {
      ...inside,
      mesh,
      camera: camera({ at: [4.2, 1.5, 0.2], towards: [2.1, 4.6], width: 1.25, shift: -0.1 }),
    };
  },
};

/** One of the photos that the local platform shows; its name stands behind the file's. */
export const scene = photos[new URL(import.meta.url).search.slice(1)]();
