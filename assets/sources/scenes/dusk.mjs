/*
 * Sets a pool, a pierced wall, blocks and palms around a low camera, and exports them as an
 * evening scene.
 */
import { City, dusk, limestone, materials, pierced, sandstone, water } from './city.mjs';
import { camera } from './mesh.mjs';

const mesh = new City();
// The water lies at 0.02, inside a rim 0.16 high.
mesh.box(water, [-5.2, 0, 2], [3.2, 0.02, 17]);
mesh.box(sandstone, [-5.6, 0, 1.6], [3.6, 0.16, 2]);
mesh.box(sandstone, [-5.6, 0, 2], [-5.2, 0.16, 17.4]);
mesh.box(sandstone, [3.2, 0, 2], [3.6, 0.16, 17.4]);
mesh.box(sandstone, [-5.6, 0, 17], [3.6, 0.16, 17.4]);
// At 6.2 the wall is high enough for all rows of openings, which end at 5.58.
mesh.box(pierced, [-16, 0, 24], [-3.2, 6.2, 24.8]);
mesh.block([14.2, 0, 25], [17, 20], 10, { blades: 0.12 });
mesh.block([1.5, 0, 40], [13, 14], 6, { bay: 2.6, blades: 0.15 });
mesh.block([-26, 0, 44], [16, 16], 5, { stone: limestone });
mesh.block([-48, 0, 90], [14, 14], 13);
mesh.block([-22, 0, 120], [12, 12], 18);
mesh.palms([-7.4, 12, 8.5], [-8.6, 19, 10], [6.6, 12, 7.6], [7.4, 20, 9.6], [-12, 23, 8], [-1.2, 23, 7]);

export const scene = {
  ...dusk,
  mesh,
  camera: camera({ at: [-1, 1.6, -4], towards: [0.6, 30], width: 0.95, shift: 0.52 }),
  material: materials({ lit: 0.2 }),
  exposure: 1.15,
};
