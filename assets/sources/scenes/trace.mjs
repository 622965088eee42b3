/*
 * Renders a scene by following random light paths, spread over worker threads. The main thread
 * sorts the mesh, copies what the workers need into shared memory and starts this same module once
 * for each processor it may use. Workers take rows from a shared counter until none are left and
 * add to `light` and `guide` in place, so the picture is complete when they have ended and nothing
 * is sent back. Functions cannot be passed to a worker, so each imports the scene file again for
 * its sky and material.
 */
import { availableParallelism } from 'node:os';
import { isMainThread, Worker, workerData } from 'node:worker_threads';
import { sortTriangles } from './tree.mjs';

/** Numbers kept for each pixel beside its light: colour of the surface, its normal, its distance, its material. */
export const guideSize = 8;

const far = 500;

/**
 * Workers see the same bytes; an ordinary array would be cloned for each of them and their results
 * lost.
 */
function share(array) {
  const shared = new array.constructor(new SharedArrayBuffer(array.byteLength));
  shared.set(array);
  return shared;
}

/** Follows the light of a scene, `samples` rays to a pixel. */
export async function trace(file, { width, height, samples }) {
  const { scene } = await import(file);
  const { corners, materials } = scene.mesh;
  const { order, boxes, links } = sortTriangles(corners);
  const triangles = new Float32Array(order.length * 9);
  // `from` is a triangle's place in the mesh, `to` its place in the sorted order, to which the
  // leaves in `links` refer.
  order.forEach((from, to) => {
    for (let i = 0; i < 9; i++) {
      // a corner and the two edges that begin there
      triangles[to * 9 + i] = corners[from * 9 + i] - (i < 3 ? 0 : corners[from * 9 + (i % 3)]);
    }
  });
  const picture = {
    width,
    height,
    light: share(new Float32Array(width * height * 3)),
    guide: share(new Float32Array(width * height * guideSize)),
  };
  const data = {
    ...picture,
    file,
    samples,
    triangles: share(triangles),
    surfaces: share(Uint8Array.from(order, index => materials[index])),
    boxes: share(boxes),
    links: share(links),
    nextRow: share(new Int32Array(1)),
  };
  const work = () =>
    new Promise((resolve, reject) => {
      // A failing worker emits its error before its exit, so the rejection comes first and the
      // later resolve has no effect.
      new Worker(new URL(import.meta.url), { workerData: data }).on('error', reject).on('exit', resolve);
    });
  await Promise.all(Array.from({ length: availableParallelism() }, work));
  return picture;
}

if (!isMainThread) {
  const { file, width, height, samples, light, guide, nextRow } = workerData;
  const { triangles, surfaces, boxes, links } = workerData;
  const { scene } = await import(file);
  const { camera, sun, sky, material } = scene;

  let seed = 0;
  const random = () => {
    seed = (seed + 0x6d2b79f5) | 0;
    let t = Math.imul(seed ^ (seed >>> 15), 1 | seed);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  };

  // Stack of children still to visit. At most one waits for each level of the tree, so there is
  // room for 64 levels.
  const waiting = new Int32Array(64);
  // Overwritten by each find(), the shadow test included, so follow() must read it before the next
  // call.
  const hit = { triangle: -1, distance: 0 };

  /** Finds the nearest triangle on a ray, or just any. */
  function find(ox, oy, oz, dx, dy, dz, any) {
    const [ix, iy, iz] = [1 / dx, 1 / dy, 1 / dz];
    let node = 0;
    let count = 0;
    hit.triangle = -1;
    hit.distance = Infinity;
    for (;;) {
      const at = node * 6;
      const [x0, x1] = [(boxes[at] - ox) * ix, (boxes[at + 3] - ox) * ix];
      const [y0, y1] = [(boxes[at + 1] - oy) * iy, (boxes[at + 4] - oy) * iy];
      const [z0, z1] = [(boxes[at + 2] - oz) * iz, (boxes[at + 5] - oz) * iz];
      const enter = Math.max(Math.min(x0, x1), Math.min(y0, y1), Math.min(z0, z1));
      const leave = Math.min(Math.max(x0, x1), Math.max(y0, y1), Math.max(z0, z1));
      // Skips boxes that the ray misses, that lie behind it or that begin beyond the nearest hit
      // so far.
      if (leave >= enter && leave > 0 && enter < hit.distance) {
        const first = links[node * 2];
        const size = links[node * 2 + 1];
        if (size < 0) {
          // -1, -2 and -3 mean a cut across x, y and z. The first child has the lower side, so a
          // ray running backwards visits the second one first; an early near hit then rules out
          // more boxes.
          const backwards = (size === -1 ? dx : size === -2 ? dy : dz) < 0;
          waiting[count++] = backwards ? node + 1 : first;
          node = backwards ? first : node + 1;
          continue;
        }
        for (let index = first; index < first + size; index++) {
          const t = index * 9;
          const [ax, ay, az] = [triangles[t + 3], triangles[t + 4], triangles[t + 5]];
          const [bx, by, bz] = [triangles[t + 6], triangles[t + 7], triangles[t + 8]];
          const [px, py, pz] = [dy * bz - dz * by, dz * bx - dx * bz, dx * by - dy * bx];
          const inverse = 1 / (ax * px + ay * py + az * pz);
          const [sx, sy, sz] = [ox - triangles[t], oy - triangles[t + 1], oz - triangles[t + 2]];
          const u = (sx * px + sy * py + sz * pz) * inverse;
          // Written as a negation so that NaN, which a triangle parallel to the ray can give, is
          // rejected too.
          if (!(u >= 0 && u <= 1)) continue;
          const [qx, qy, qz] = [sy * az - sz * ay, sz * ax - sx * az, sx * ay - sy * ax];
          const v = (dx * qx + dy * qy + dz * qz) * inverse;
          if (!(v >= 0 && u + v <= 1)) continue;
          const distance = (bx * qx + by * qy + bz * qz) * inverse;
          if (distance < 1e-3 || distance >= hit.distance) continue;
          hit.triangle = index;
          hit.distance = distance;
          if (any) return true;
        }
      }
      if (!count) return hit.triangle >= 0;
      node = waiting[--count];
    }
  }

  const unit = (x, y, z) => {
    const length = 1 / Math.sqrt(x * x + y * y + z * z);
    return [x * length, y * length, z * length];
  };

  /** The light that comes along one ray; `turn` from 0 to 1 spreads the reflections of a pixel evenly. */
  function follow([x, y, z], [dx, dy, dz], turn, notes) {
    const passed = [1, 1, 1];
    const sum = [0, 0, 0];
    const gain = (colour, times = 1) => {
      for (let i = 0; i < 3; i++) sum[i] += passed[i] * colour[i] * times;
    };
    for (let bounce = 0; bounce < 5; bounce++) {
      if (!find(x, y, z, dx, dy, dz, false)) {
        gain(sky(dx, dy, dz));
        if (!bounce) notes([1, 1, 1], [0, 0, 0], far, 255);
        break;
      }
      const t = hit.triangle * 9;
      const [ax, ay, az] = [triangles[t + 3], triangles[t + 4], triangles[t + 5]];
      const [bx, by, bz] = [triangles[t + 6], triangles[t + 7], triangles[t + 8]];
      let [nx, ny, nz] = unit(ay * bz - az * by, az * bx - ax * bz, ax * by - ay * bx);
      // Turns the normal to the side the ray comes from, so the order of a triangle's corners does
      // not matter.
      if (nx * dx + ny * dy + nz * dz > 0) [nx, ny, nz] = [-nx, -ny, -nz];
      x += dx * hit.distance;
      y += dy * hit.distance;
      z += dz * hit.distance;
      const surface = { colour: null, light: null, gloss: 0, mirror: 0, normal: [nx, ny, nz] };
      const kind = surfaces[hit.triangle];
      material(surface, kind, [x, y, z]);
      if (surface.light) gain(surface.light);
      if (!bounce) {
        const extra = surface.mirror ? 0.5 : 0;
        const seen = surface.colour.map((value, i) => value + extra + (surface.light?.[i] ?? 0));
        notes(seen, [nx, ny, nz], Math.min(far, hit.distance), kind);
      }
      // Lifts the start of the next ray 2 mm off the surface, or rounding could make it hit the
      // same triangle again.
      x += nx * 2e-3;
      y += ny * 2e-3;
      z += nz * 2e-3;

      if (surface.gloss) {
        const [mx, my, mz] = surface.normal;
        const facing = -(dx * mx + dy * my + dz * mz);
        // Schlick's approximation: a gloss of 0.4 without mirror reflects 1.6% seen head-on and
        // 40% at a grazing angle.
        const reflected = surface.mirror + surface.gloss * (0.04 + 0.96 * (1 - Math.max(0, facing)) ** 5);
        // The first bounce takes `turn`, spaced evenly over the samples of a pixel, which leaves
        // less noise than chance.
        if ((bounce ? random() : turn) < reflected) {
          dx += 2 * facing * mx;
          dy += 2 * facing * my;
          dz += 2 * facing * mz;
          continue;
        }
      }

      for (let i = 0; i < 3; i++) passed[i] *= surface.colour[i];
      const [sx, sy, sz] = unit(...sun.at.map(value => value + (random() - 0.5) * sun.softness));
      const facing = nx * sx + ny * sy + nz * sz;
      if (facing > 0 && !find(x, y, z, sx, sy, sz, true)) gain(sun.colour, facing);
      const angle = 2 * Math.PI * random();
      // A random point on the unit sphere, added to the normal, favours directions by their
      // cosine, so no further factor is needed. The 1e-9 guards against a length of 0.
      const height = 2 * random() - 1;
      const radius = Math.sqrt(1 - height * height);
      [dx, dy, dz] = unit(nx + radius * Math.cos(angle), ny + radius * Math.sin(angle), nz + height + 1e-9);
    }
    const brightest = Math.max(...sum);
    // Scales the three alike to keep the hue: [24, 12, 6] becomes [12, 6, 3].
    return brightest > 12 ? sum.map(value => (value * 12) / brightest) : sum;
  }

  // Cells along one side of the grid in a pixel: 10 samples give 4, and sample 5 falls in column 1
  // of row 1.
  const side = Math.ceil(Math.sqrt(samples));
  // Atomics.add returns the value before the addition, so a row goes to a single worker and its
  // pixels need no lock.
  for (let row = Atomics.add(nextRow, 0, 1); row < height; row = Atomics.add(nextRow, 0, 1)) {
    // Depends on the row alone, so the random numbers are the same whichever worker takes it.
    seed = row * 7919;
    for (let column = 0; column < width; column++) {
      const pixel = row * width + column;
      const notes = (colour, normal, distance, kind) => {
        const at = pixel * guideSize;
        for (let i = 0; i < 3; i++) {
          guide[at + i] += colour[i] / samples;
          guide[at + 3 + i] += normal[i] / samples;
        }
        guide[at + 6] += distance / samples;
        // A material number cannot be averaged, so the last sample's stays.
        guide[at + 7] = kind;
      };
      const start = random();
      for (let sample = 0; sample < samples; sample++) {
        const right = (column + ((sample % side) + random()) / side) / width - 0.5;
        const down = (row + (Math.floor(sample / side) + random()) / side) / height - 0.5;
        // The shift moves the picture plane and leaves the view level, so uprights stay upright.
        const up = (-down * height) / width + camera.shift;
        const [fx, , fz] = camera.forward;
        const [rx, , rz] = camera.right;
        const across = right * camera.width;
        const direction = unit(fx + rx * across, up * camera.width, fz + rz * across);
        // Steps of the golden ratio's fraction spread evenly over 0 to 1 for any number of
        // samples.
        const colour = follow(camera.at, direction, (start + sample * 0.618034) % 1, notes);
        for (let i = 0; i < 3; i++) light[pixel * 3 + i] += colour[i] / samples;
      }
    }
  }
}
