/** A number from 0 to 1 that is always the same for the same numbers. */
export function hash(...numbers) {
  let h = 2166136261;
  for (const number of numbers) {
    // Fractions are dropped, so 2.1 and 2.9 give the same result. Math.imul keeps the low 32 bits
    // of the product, which an ordinary product past 2 ** 53 would round away.
    h = Math.imul(h ^ (Math.floor(number) + 1000), 16777619);
    h ^= h >>> 13;
  }
  h = Math.imul(h ^ (h >>> 15), 2246822519);
  // The shift by 0 makes the signed number unsigned; the result can be 0 but not 1.
  return ((h ^ (h >>> 13)) >>> 0) / 2 ** 32;
}

const unit = a => a.map(value => value / Math.hypot(...a));
const cross = (a, b) => [a[1] * b[2] - a[2] * b[1], a[2] * b[0] - a[0] * b[2], a[0] * b[1] - a[1] * b[0]];
const add = (a, b, times = 1) => a.map((value, axis) => value + b[axis] * times);

/**
 * Corner numbers as box() lays them out: 0 to 3 go round the near side, 4 to 7 round the far side
 * in the same order. Each row goes round one side, as quad() needs.
 */
const faces = [
  [0, 1, 2, 3],
  [5, 4, 7, 6],
  [4, 0, 3, 7],
  [1, 5, 6, 2],
  [3, 2, 6, 7],
  [4, 5, 1, 0],
];

/** Triangles in metres (x to the right, y up, z away from the viewer), each with the number of its material. */
export class Mesh {
  /**
   * Nine numbers to a triangle, in step with `materials`: triangle i has the numbers 9i to 9i + 8.
   */
  corners = [];
  materials = [];

  triangle(material, ...points) {
    this.corners.push(...points.flat());
    this.materials.push(material);
  }

  /**
   * The points must go round the edge, since the cut runs from a to c.
   */
  quad(material, a, b, c, d) {
    this.triangle(material, a, b, c);
    this.triangle(material, a, c, d);
  }

  /** From one corner to the opposite one. */
  box(material, [x, y, z], [X, Y, Z]) {
    const near = [
      [x, y, z],
      [X, y, z],
      [X, Y, z],
      [x, Y, z],
    ];
    const points = [...near, ...near.map(([px, py]) => [px, py, Z])];
    for (const face of faces) this.quad(material, ...face.map(index => points[index]));
  }

  palm({ x, z, height, key, trunk, leaf }) {
    // The same key gives the same lean, at most 0.045 of the height along x and along z: 0.36 m
    // for a palm of 8 m.
    const lean = [1, 2].map(way => (hash(key, way) - 0.5) * 0.09 * height);
    const stem = t => [x + lean[0] * t * t, height * t, z + lean[1] * t * t];
    this.trunk(trunk, stem, Math.round(height * 4));
    const fronds = 54;
    for (let frond = 0; frond < fronds; frond++)
      this.frond(leaf, stem(1), frond / fronds, hash(key, frond), frond);
  }

  trunk(material, stem, rings) {
    const sides = 14;
    const ring = index => {
      const t = index / rings;
      const foot = Math.max(0, 0.12 - 2 * t);
      // 0.36 m at the ground and 0.17 m at the top, the foot being gone at t = 0.06; odd rings are
      // 9% wider, which makes ridges.
      const radius = (0.24 - 0.07 * t + foot) * (index % 2 ? 1.09 : 1);
      return Array.from({ length: sides }, (_, side) => {
        const angle = (side / sides) * 2 * Math.PI;
        return add(stem(t), [radius * Math.cos(angle), 0, radius * Math.sin(angle)]);
      });
    };
    for (let index = 0; index < rings; index++) {
      const [low, high] = [ring(index), ring(index + 1)];
      for (let side = 0; side < sides; side++) {
        const next = (side + 1) % sides;
        this.quad(material, low[side], low[next], high[next], high[side]);
      }
    }
  }

  /** Young fronds (age 0) stand, old ones (age 1) hang. */
  frond(material, root, age, chance, index) {
    const steps = 22;
    const turn = index * 2.4 + chance * 0.5;
    const step = ((3.1 + chance * 0.7) * (0.8 + 0.35 * Math.sin(age * 3))) / steps;
    const outward = [Math.cos(turn), 0, Math.sin(turn)];
    let pitch = 1.42 - age * 1.75 + (chance - 0.5) * 0.2;
    const bend = (0.085 + 0.035 * chance) * (0.5 + Math.cos(Math.max(-0.9, pitch)));
    let point = root;
    for (let s = 0; s < steps; s++) {
      const t = s / steps;
      const along = unit([outward[0] * Math.cos(pitch), Math.sin(pitch), outward[2] * Math.cos(pitch)]);
      // Near the vertical, the cross product with the y axis shrinks towards zero and unit() would
      // divide by almost nothing, so `outward` takes its place.
      const side = unit(cross(along, Math.abs(along[1]) > 0.98 ? outward : [0, 1, 0]));
      const up = unit(cross(side, along));
      const next = add(point, along, step);
      // Longest, 0.67 m, near t = 0.42, where the sine reaches 1. The sine must not fall below 0,
      // as its power of 0.6 would be NaN.
      const length = 0.62 * Math.sin(Math.PI * Math.min(1, 0.12 + t * 0.9)) ** 0.6 + 0.05;
      this.triangle(material, add(point, side, 0.018), add(point, side, -0.018), next);
      for (const way of s > 1 ? [1, -1] : []) {
        for (const start of [point, add(point, along, step / 2)]) {
          const tip = add(add(start, side, way * length * 0.86), along, length * 0.55);
          const lift = length * (0.28 - 0.35 * t) - 0.05;
          this.triangle(material, start, add(start, along, 0.055), add(tip, up, lift));
        }
      }
      pitch -= bend * (0.6 + t * 1.4);
      point = next;
    }
  }
}

/** A camera that keeps upright lines upright; `shift` moves the picture up. */
export function camera({ at, towards, width, shift = 0 }) {
  // `towards` is [x, z], and the height of `at` is left out: with a level view, uprights stay
  // parallel in the picture.
  const forward = unit([towards[0] - at[0], 0, towards[1] - at[2]]);
  return { at, forward, right: [forward[2], 0, -forward[0]], width, shift };
}
