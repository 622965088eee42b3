/*
 * Builds one scene out of a set of named ones, for a tracer that wants a mesh, a camera, a light
 * and a material function. The name is read from the query of the module's own URL as the module
 * loads, so the same file under another query is another module with another scene. Small helpers
 * append boxes to a mesh that the caller owns. An entry of `photos` combines them with blocks and
 * palms, starts from one of three shared lights and adds its mesh and camera.
 */
import {
  afternoon,
  bronze,
  City,
  dusk,
  grass,
  leaf,
  limestone,
  materials,
  paving,
  road,
  sandstone,
  water,
} from './city.mjs';
import { camera } from './mesh.mjs';

// Further materials, of rooms.
const plaster = 20;
/**
 * The tracer keeps material numbers in bytes and notes 255 for the sky, so a new one must stay
 * below that and differ from those of city.mjs used in the same scene.
 */
const wood = 21;
const cloth = 22;
const rug = 23;
const linen = 24;
const slate = 25;
const sage = 26;
const indigo = 27;
/**
 * Has no entry in `colours`: withSea() handles it, so a scene with this material needs a light
 * whose material goes through there.
 */
const sea = 28;

/**
 * Shares of red, green and blue thrown back; the tracer multiplies them into a path at a diffuse
 * bounce. Wood is absent because its colour depends on the place.
 */
const colours = {
  [plaster]: [0.82, 0.78, 0.72],
  [cloth]: [0.34, 0.38, 0.36],
  [rug]: [0.55, 0.3, 0.2],
  [linen]: [0.8, 0.74, 0.64],
  [slate]: [0.07, 0.075, 0.08],
  [sage]: [0.27, 0.4, 0.33],
  [indigo]: [0.1, 0.2, 0.36],
};

/**
 * Wraps another material function: what has no colour here goes on to `outside`, a parameter that
 * hides the constant of that name further down.
 */
const furnished = outside => (surface, material, at) => {
  if (material === wood) {
    // Planks are 0.18 m wide along x. At x = 0.5 the plank is 2, 14 % 5 is 4 and the shade 1.12;
    // plank 0 has 0.88. Math.abs keeps the remainder from turning negative left of x = 0.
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
  // Its upper side lies at 0.1, which is why the furniture starts at that height.
  mesh.box(wood, [0, 0, 0], [width, 0.1, depth]);
  mesh.box(plaster, [0, height, 0], [width, height + 0.2, depth]);
  mesh.box(plaster, [width, 0, 0], [width + 0.2, height, depth]);
  mesh.box(plaster, [0, 0, depth], [width, height, depth + 0.2]);
  // With the next box this leaves an opening from 0.4 to 2.6 along the whole depth. No box closes
  // the side at z = 0, near which the cameras of the rooms stand.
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
  // The arms lie outside `width`: a sofa at x = 1.9 with width 2.4 reaches from 1.72 to 4.48.
  for (const side of [x - 0.18, x + width]) mesh.box(cloth, [side, 0.1, z], [side + 0.18, 0.7, z + 0.95]);
  // Two cushions of 0.5 with a margin of 0.1; below a width of 1.2 they would overlap.
  for (const cushion of [x + 0.1, x + width - 0.6])
    mesh.box(linen, [cushion, 0.5, z + 0.5], [cushion + 0.5, 0.92, z + 0.7]);
}

function table(mesh, [x, z], [width, depth], top = wood) {
  mesh.box(top, [x, 0.8, z], [x + width, 0.86, z + depth]);
  // Two slabs along the depth instead of four legs, both 0.05 in from the ends of the top.
  for (const leg of [x + 0.05, x + width - 0.1])
    mesh.box(slate, [leg, 0.1, z + 0.1], [leg + 0.05, 0.8, z + depth - 0.1]);
}

/** Its back is away from the viewer. */
function chair(mesh, [x, z], cover) {
  mesh.box(cover, [x, 0.5, z], [x + 0.48, 0.58, z + 0.48]);
  mesh.box(cover, [x, 0.58, z + 0.42], [x + 0.48, 1.08, z + 0.48]);
  for (const left of [x, x + 0.44])
    for (const near of [z, z + 0.44]) mesh.box(slate, [left, 0.1, near], [left + 0.04, 0.5, near + 0.04]);
}

function lamp(mesh, [x, z]) {
  // The rod ends at 3, the height at which room() puts its ceiling.
  mesh.box(slate, [x + 0.12, 2.3, z + 0.12], [x + 0.135, 3, z + 0.135]);
  mesh.box(bronze, [x, 2.05, z], [x + 0.25, 2.3, z + 0.25]);
}

/** A picture on the far wall. */
function painting(mesh, [from, to], z, ...bands) {
  mesh.box(bronze, [from, 1.45, z - 0.04], [to, 2.45, z]);
  // The 0.1 is a margin of 0.05 at either end: from 1.8 to 3.9, four bands are 0.5 wide each.
  const width = (to - from - 0.1) / bands.length;
  for (const [index, band] of bands.entries()) {
    const left = from + 0.05 + index * width;
    // Stands 0.02 out in front of the frame, which would otherwise hide it or share its plane.
    mesh.box(band, [left, 1.5, z - 0.06], [left + width, 2.4, z - 0.03]);
  }
}

/** Water that is deep enough to have a colour. */
const withSea = others => (surface, material, at) => {
  // This call comes first because `others` may set a colour too, which the next line then
  // replaces.
  others(surface, material === sea ? water : material, at);
  if (material === sea) surface.colour = [0.03, 0.26, 0.32];
};

const street = () => {
  const mesh = new City();
  mesh.box(grass, [-30, 0, 4], [40, 0.12, 12]);
  return mesh;
};

/**
 * The three lights differ in exposure and in what their materials know: this one has the colours
 * of furniture, the other two have the sea.
 */
const inside = { ...afternoon, exposure: 1.02, material: furnished(materials()) };
const outside = { ...afternoon, exposure: 0.62, material: withSea(materials({ lit: 0.15, shine: 0.3 })) };
const evening = { ...dusk, exposure: 1.2, material: withSea(materials({ lit: 0.45 })) };

const seen = (light, mesh, view) => ({ ...light, mesh, camera: camera(view) });

function waterfront() {
  const mesh = new City();
  // Lies under both cameras that look at this mesh, at z = -42 and z = -34.
  mesh.box(sea, [-300, 0, -100], [300, 0.05, 20]);
  mesh.box(limestone, [-300, 0, 20], [300, 0.9, 23]);
  mesh.block([-44, 0, 44], [18, 15], 6, { stone: limestone });
  mesh.block([-20, 0, 38], [15, 15], 10, { blades: 0.2 });
  mesh.block([1, 0, 46], [15, 15], 13, { stone: limestone, walls: 0.1 });
  mesh.block([22, 0, 40], [21, 15], 7, { blades: 0.1 });
  for (let x = -42; x < 50; x += 9) mesh.palms([x, 26, 8 + (Math.abs(x) % 3)]);
  return mesh;
}

function poolVilla() {
  const mesh = new City(grass);
  mesh.box(paving, [-10, 0, -2], [12, 0.1, 14]);
  // Its top is 0.04 higher than the paving it overlaps, or the paving would hide it.
  mesh.box(sea, [-7, 0, 0], [6, 0.14, 9]);
  mesh.block([-9, 0.1, 14], [21, 12], 1, { stone: limestone, bay: 4.2, walls: 0.1 });
  // Its top at 4.1 is the base of the block that follows; move both together.
  mesh.box(limestone, [-10, 3.7, 11.5], [13, 4.1, 27]);
  mesh.block([-8, 4.1, 14], [13, 11], 1, { stone: limestone, bay: 3.3, walls: 0.15, blades: 0.3 });
  // The two hedges leave x = -10 to 13 open, the breadth of the slab above.
  for (const x of [-60, 13]) mesh.box(leaf, [x, 0, 18], [x + 50, 2.2, 19]);
  mesh.palms([-13, 9, 8], [15, 11, 8.6], [19, 22, 9], [-17, 21, 7]);
  return mesh;
}

/**
 * Functions, so that loading builds just the mesh that is asked for. A name that is not here gives
 * undefined, and calling that throws.
 */
const photos = {
  marina: () =>
    seen(outside, waterfront(), { at: [-30, 3, -42], towards: [-2, 40], width: 0.95, shift: 0.2 }),
  corniche: () => seen(evening, waterfront(), { at: [34, 2, -34], towards: [-2, 40], width: 1, shift: 0.2 }),
  pool: () => seen(outside, poolVilla(), { at: [-10, 2.4, -10], towards: [1, 16], width: 1, shift: 0.08 }),
  terrace: () => seen(evening, poolVilla(), { at: [9, 1.7, -10], towards: [0, 16], width: 1, shift: 0.1 }),
  townhouses() {
    const mesh = new City(road);
    mesh.box(paving, [-60, 0, 6], [90, 0.12, 40]);
    for (let house = 0; house < 7; house++) {
      // Houses start at x = -14, -2, 10 and so on up to 58, limestone first and then in turn with
      // sandstone.
      const [x, stone] = [-14 + house * 12, house % 2 ? sandstone : limestone];
      mesh.box(grass, [x, 0, 8], [x + 7, 0.2, 14]);
      mesh.block([x, 0.1, 15], [10, 12], 2, { stone, bay: 3.3, walls: 0.25, blades: 0.25 });
      mesh.block([x + 4, 8.1, 18], [6, 8], 1, { stone, walls: 0.3 });
      mesh.palms([x + 1, 10, 6.5 + (house % 3)]);
    }
    return seen(outside, mesh, { at: [-24, 1.8, -9], towards: [6, 20], width: 0.9, shift: 0.16 });
  },
  shops() {
    const mesh = new City();
    mesh.block([-16, 0.1, 14], [36, 14], 1, { stone: limestone, bay: 4.5, walls: 0 });
    mesh.block([-16, 4.6, 15], [36, 13], 3, { walls: 0.1, blades: 0.3 });
    for (let bay = 0; bay < 8; bay++) {
      // Eight awnings of 3.8 with gaps of 0.62, from x = -15.4 to 19.34.
      const x = -15.4 + bay * 4.42;
      mesh.box([rug, sage, indigo][bay % 3], [x, 2.75, 12.4], [x + 3.8, 3.15, 14.2]);
    }
    mesh.palms([-19, 9, 8], [-2, 8, 7], [13, 8, 8]);
    // The awnings get their colours from furnished(), which the material of `outside` does not go
    // through.
    const light = { ...outside, material: furnished(materials({ lit: 0.6, shine: 0.3 })) };
    return seen(light, mesh, { at: [-20, 1.7, -12], towards: [-1, 16], width: 1, shift: 0.24 });
  },
  kitchen() {
    const mesh = room([6, 6]);
    // Six cupboards 0.7 wide with joints of 0.02; a seventh would start at 5.22, past the limit.
    for (let x = 0.9; x < 5.2; x += 0.72) {
      mesh.box(sage, [x, 0.2, 5.4], [x + 0.7, 0.98, 6]);
      mesh.box(linen, [x, 1.7, 5.65], [x + 0.7, 2.5, 6]);
      mesh.box(bronze, [x + 0.2, 0.86, 5.37], [x + 0.5, 0.88, 5.4]);
    }
    mesh.box(plaster, [0.88, 0.98, 5.36], [5.24, 1.03, 6]);
    mesh.box(slate, [5.26, 0.1, 5.3], [5.98, 2.5, 6]);
    mesh.box(sage, [1.8, 0.1, 3.3], [4, 0.98, 4.1]);
    mesh.box(plaster, [1.7, 0.98, 3.05], [4.1, 1.04, 4.15]);
    mesh.box(rug, [2.3, 1.04, 3.5], [2.7, 1.14, 3.8]);
    for (const x of [2.1, 2.8, 3.5]) lamp(mesh, [x, 3.5]);
    return seen(inside, mesh, { at: [5, 1.55, 0.2], towards: [2.6, 5], width: 1.2, shift: -0.02 });
  },
  dining() {
    const mesh = room([5.5, 6]);
    mesh.box(linen, [1, 0.1, 2.6], [4.6, 0.12, 5.3]);
    table(mesh, [1.5, 3.3], [2.6, 1]);
    // The seats reach 0.1 under the table, which ends at z = 4.3; their top at 0.58 clears the
    // table's underside at 0.8.
    for (const x of [1.75, 2.55, 3.35]) chair(mesh, [x, 4.2], indigo);
    for (const x of [2.1, 3.2]) lamp(mesh, [x, 3.7]);
    painting(mesh, [1.8, 3.9], 6, indigo, linen, rug, linen);
    return seen(inside, mesh, { at: [3.9, 1.5, 0.2], towards: [2.5, 5], width: 1.15, shift: -0.03 });
  },
  majlis() {
    const mesh = room([6, 6.5]);
    mesh.box(indigo, [1, 0.1, 2], [5, 0.12, 5.4]);
    // Its top is 5 mm higher than that of the indigo one, so it shows instead of sharing a plane.
    mesh.box(linen, [1.3, 0.1, 2.3], [4.7, 0.125, 5.1]);
    mesh.box(rug, [0.5, 0.1, 5.6], [6, 0.45, 6.5]);
    mesh.box(rug, [5.1, 0.1, 2], [6, 0.45, 5.6]);
    for (let place = 0; place < 6; place++) {
      const [along, cover] = [0.6 + place * 0.86, place % 2 ? linen : rug];
      mesh.box(cover, [along, 0.45, 6.22], [along + 0.8, 0.98, 6.48]);
      // The same number serves as z along the right wall. The first two places are left out
      // because the seat there starts at z = 2.
      if (place > 1) mesh.box(cover, [5.72, 0.45, along], [5.98, 0.98, along + 0.8]);
    }
    mesh.box(wood, [2.4, 0.1, 3.5], [3.6, 0.42, 4.5]);
    painting(mesh, [1.6, 4.6], 6.5, rug, linen, sage, linen, rug);
    return seen(inside, mesh, { at: [1.6, 1.5, 0.2], towards: [3.6, 5.5], width: 1.2, shift: -0.06 });
  },
  office() {
    const mesh = room([7, 8]);
    mesh.box(cloth, [0, 0.1, 0], [7, 0.11, 8]);
    for (const z of [3.2, 5.8]) {
      for (const x of [0.9, 2.7, 4.5]) {
        table(mesh, [x, z], [1.6, 0.8], plaster);
        // The screen hangs 0.09 above the table top at 0.86; the next box is the foot that joins
        // them.
        mesh.box(slate, [x + 0.5, 0.95, z + 0.15], [x + 1.1, 1.3, z + 0.18]);
        mesh.box(slate, [x + 0.76, 0.86, z + 0.12], [x + 0.84, 1, z + 0.16]);
        chair(mesh, [x + 0.55, z + 0.85], rug);
      }
    }
    painting(mesh, [2, 5], 8, sage, linen, indigo);
    return seen(inside, mesh, { at: [6, 1.7, 0.2], towards: [3, 6], width: 1.15, shift: -0.06 });
  },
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
    // Its top at 0.16 is above the 0.12 of the grass from street(), so the water shows.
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
    // This wall and the next stop 0.5 short of the slab, which runs from x = -9 to 12.
    mesh.box(sandstone, [-30, 0, 13], [-9.5, 1.9, 13.4]);
    mesh.box(sandstone, [12.5, 0, 13], [40, 1.9, 13.4]);
    mesh.palms([-12, 10, 7], [14, 9, 7.6], [18, 17, 9], [-16, 18, 8]);
    return {
      ...outside,
      mesh,
      camera: camera({ at: [14, 1.7, -11], towards: [0, 18], width: 0.85, shift: 0.16 }),
    };
  },
  // A method does not bind its own name, so `...evening` below spreads the constant from further
  // up and not this function.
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
    // Lies 0.06 inside the edges of the bronze and 0.02 in front of it, as the bands in painting()
    // do.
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
    // Ends at z = 4.3 and leaves the linen bare towards the pillows, which start at 4.75.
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
