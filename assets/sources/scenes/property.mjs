/*
 * Builds one fixed scene as the module loads, a house with garden walls, neighbours and palms, and
 * exports it with the settings of `afternoon`, of which it replaces the material and the exposure.
 */
import { afternoon, bronze, City, grass, limestone, materials, paving, sandstone } from './city.mjs';
import { camera } from './mesh.mjs';

const mesh = new City();
mesh.box(grass, [-16, 0, 2], [22, 0.12, 13]);
mesh.box(paving, [2, 0, 2], [6, 0.14, 13]);
mesh.block([-10, 0.1, 18], [22, 12], 1, { bay: 3.6, walls: 0.3, blades: 0.3 });
mesh.box(limestone, [-11, 3.7, 15.4], [12.6, 4.15, 30]);
// Starts at 4.15, the top of the slab before it; change both together.
mesh.block([-6, 4.15, 16.6], [16, 13], 2, { stone: limestone, bay: 3.2, walls: 0.25, blades: 0.3 });
mesh.box(bronze, [-10.6, 0, 17], [-10, 9, 21]);
mesh.box(sandstone, [-22, 0, 14], [-11, 1.9, 14.4]);
mesh.box(sandstone, [13, 0, 14], [34, 1.9, 14.4]);
mesh.block([22, 0, 44], [13, 12], 4, { stone: limestone });
mesh.block([-38, 0, 52], [14, 12], 5);
mesh.block([40, 0, 60], [14, 12], 7);
mesh.palms([-15, 12, 8], [15.5, 10, 8.8], [18.5, 19, 10], [-18, 20, 9.5], [25, 12, 7]);

export const scene = {
  ...afternoon,
  mesh,
  camera: camera({ at: [-15, 1.7, -12], towards: [1, 20], width: 0.76, shift: 0.25 }),
  material: materials({ lit: 0.25, glow: 0.9, shine: 0.3 }),
  exposure: 0.62,
};
