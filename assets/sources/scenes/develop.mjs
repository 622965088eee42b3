/*
 * Turns traced light into the bytes of a picture. `develop` divides the colour of the surfaces
 * out, lets `smooth` even the rest, then multiplies the colour back in and applies exposure and
 * film curve. `png` wraps such bytes, three a pixel, for other tools.
 */
import { execFileSync } from 'node:child_process';
import { guideSize } from './trace.mjs';

const kernel = [1 / 16, 1 / 4, 3 / 8, 1 / 4, 1 / 16];

/** Smooths the noise of the light, but not across edges, in steps that reach ever further. */
function smooth({ width, height, guide }, light) {
  // After the first pass the two arrays change places, so the second writes over the one handed
  // in. `develop` passes a fresh one.
  let [from, to] = [light, new Float32Array(light.length)];
  for (let pass = 0; pass < 4; pass++) {
    // Steps of 1, 2, 4 and 8 pixels reach far with only 25 samples each.
    const step = 2 ** pass;
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        const here = y * width + x;
        const g = here * guideSize;
        const level = from[here * 3] + from[here * 3 + 1] + from[here * 3 + 2];
        let [red, green, blue, total] = [0, 0, 0, 0];
        for (let j = -2; j <= 2; j++) {
          const row = y + j * step;
          if (row < 0 || row >= height) continue;
          for (let i = -2; i <= 2; i++) {
            const column = x + i * step;
            if (column < 0 || column >= width) continue;
            const there = row * width + column;
            const h = there * guideSize;
            const other = from[there * 3] + from[there * 3 + 1] + from[there * 3 + 2];
            const turned =
              (guide[g + 3] - guide[h + 3]) ** 2 +
              (guide[g + 4] - guide[h + 4]) ** 2 +
              (guide[g + 5] - guide[h + 5]) ** 2;
            const apart = Math.abs(guide[g + 6] - guide[h + 6]) / (0.02 * guide[g + 6] * step + 0.05);
            const painted = Math.abs(guide[g] - guide[h]) * 6;
            const lit = (Math.abs(level - other) * (pass + 1)) / (0.9 * level + 0.09);
            // Each difference between the two pixels shrinks the weight. The pixel itself differs
            // in nothing and keeps 9/64, so `total` doesn't fall to zero.
            const weight = kernel[i + 2] * kernel[j + 2] * Math.exp(-12 * turned - apart - painted - lit);
            red += from[there * 3] * weight;
            green += from[there * 3 + 1] * weight;
            blue += from[there * 3 + 2] * weight;
            total += weight;
          }
        }
        to[here * 3] = red / total;
        to[here * 3 + 1] = green / total;
        to[here * 3 + 2] = blue / total;
      }
    }
    [from, to] = [to, from];
  }
  return from;
}

/** Bright light fades into white as on film. */
const film = x => Math.min(1, (x * (2.51 * x + 0.03)) / (x * (2.43 * x + 0.59) + 0.14)) ** (1 / 2.2);

/** The traced light as three bytes a pixel. */
export function develop(picture, exposure) {
  // The colours of the surfaces stay sharp: only the light on them is smoothed.
  const colour = index => picture.guide[Math.floor(index / 3) * guideSize + (index % 3)] + 0.02;
  // The 0.02 in `colour` keeps black surfaces from dividing by zero.
  const light = smooth(
    picture,
    picture.light.map((value, index) => value / colour(index)),
  );
  // `film` ends at 1, so no value passes 255 and wraps round.
  return Buffer.from(Uint8Array.from(light, (value, index) => 255 * film(value * colour(index) * exposure)));
}

export const png = ({ width, height }, pixels) =>
  execFileSync('convert', ['-size', `${width}x${height}`, '-depth', '8', 'rgb:-', 'png:-'], {
    input: pixels,
    maxBuffer: 1e9,
  });
