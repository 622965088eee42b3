/*
 * Lays out 64 plots in rows of eight, with houses and palms on all but one, and exports them as a
 * scene seen from above.
 */
import { afternoon, City, grass, limestone, materials, paving, road, sandstone, water } from './city.mjs';
import { camera, hash } from './mesh.mjs';

const mesh = new City(road);
for (let plot = 0; plot < 64; plot++) {
  // Plots are 20 wide and start every 26, which leaves 6 of road between them.
  const [x, z] = [((plot % 8) - 3) * 26, Math.floor(plot / 8) * 26];
  const size = hash(plot);
  mesh.box(paving, [x, 0, z], [x + 20, 0.15, z + 20]);
  // Column 3 of row 2 becomes a park with a pool.
  if (plot === 19) {
    mesh.box(grass, [x + 1, 0, z + 1], [x + 19, 0.2, z + 19]);
    mesh.box(water, [x + 5, 0, z + 6], [x + 15, 0.26, z + 14]);
    for (let palm = 0; palm < 8; palm++) {
      mesh.palms([x + 2 + (palm % 4) * 5.2, z + (palm < 4 ? 3 : 17), 5 + 2 * hash(palm)]);
    }
    continue;
  }
  // A size of 0.5 gives 3 storeys; the wing beside has one fewer.
  const storeys = 2 + Math.floor(size * 2.4);
  const stone = hash(plot, 1) < 0.5 ? sandstone : limestone;
  mesh.block([x + 2, 0.1, z + 3], [10, 14], storeys, { stone, walls: 0.3 });
  mesh.block([x + 12, 0.1, z + 6], [6, 9], storeys - 1, { stone, walls: 0.3 });
  mesh.palms([x + 15, z + 2.5, 5 + 2 * size]);
}

export const scene = {
  ...afternoon,
  mesh,
  camera: camera({ at: [-52, 50, -44], towards: [20, 60], width: 0.62, shift: -0.72 }),
  material: materials({ shine: 0.3 }),
  exposure: 0.62,
};
