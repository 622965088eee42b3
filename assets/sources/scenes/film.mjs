/*
 * Blends two developed pictures into a video and sends the same raw frames to several ffmpeg
 * processes at once. The guide of the first picture tells where palms and water are, so both must
 * show the same view at the same size.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { leaf, water } from './city.mjs';
import { guideSize } from './trace.mjs';

const seconds = 12;
const rate = 25;
const [width, height] = [720, 1280];

/** How much of one material is around each pixel, from 0 to 1. */
function around(picture, material, reach) {
  let values = Float32Array.from({ length: picture.width * picture.height }, (_, pixel) =>
    picture.guide[pixel * guideSize + 7] === material ? 1 : 0,
  );
  // Blurs along the rows, then down the columns, which costs far less than a whole square at once.
  for (const step of [1, picture.width]) {
    const length = step === 1 ? picture.width : picture.height;
    const blurred = new Float32Array(values.length);
    for (let pixel = 0; pixel < values.length; pixel++) {
      const place = step === 1 ? pixel % picture.width : Math.floor(pixel / picture.width);
      // Near a border fewer pixels are added but the divisor stays, so the value falls: with a
      // reach of 2, a border pixel has at most 3/5.
      const [from, to] = [Math.max(-reach, -place), Math.min(reach, length - 1 - place)];
      for (let i = from; i <= to; i++) blurred[pixel] += values[pixel + i * step] / (2 * reach + 1);
    }
    values = blurred;
  }
  return values;
}

/** Evening falls and lifts again while the palms move and the water ripples; the end meets the beginning. */
export async function film(picture, dusk, night, files) {
  // The wide, soft border lets the movement fade out around the leaves instead of tearing them off
  // the sky.
  const palms = around(picture, leaf, 24);
  const pool = around(picture, water, 2);
  const input = `-y -loglevel error -f rawvideo -pix_fmt rgb24 -s ${width}x${height} -r ${rate} -i -`;
  // The options are split at spaces, so none may hold one; the file name is added afterwards and
  // may.
  const encoders = Object.entries(files).map(([file, encoder]) =>
    spawn('ffmpeg', [...`${input} -an -pix_fmt yuv420p ${encoder}`.split(' '), file], {
      stdio: ['pipe', 'inherit', 'inherit'],
    }),
  );
  const frame = Buffer.alloc(width * height * 3);
  const scale = picture.width / width;
  // Of the height that doesn't fit, 62% is cut at the top.
  const top = (picture.height - height * scale) * 0.62;

  for (let count = 0; count < seconds * rate; count++) {
    // One full circle: dusk at frame 0, night at 150. Wind and ripple turn 3 and 8 whole times in
    // it, so the film closes without a jump.
    const turn = (2 * Math.PI * count) / (seconds * rate);
    const late = 0.5 - 0.5 * Math.cos(turn);
    const fade = (late * Math.PI) / 2;
    const zoom = scale * (1 - 0.05 * late);
    for (let y = 0; y < height; y++) {
      const fromY = top + (height * scale) / 2 + (y - height / 2) * zoom;
      for (let x = 0; x < width; x++) {
        const fromX = picture.width / 2 + (x - width / 2) * zoom;
        const place = Math.floor(fromY) * picture.width + Math.floor(fromX);
        const wind = 3 * Math.sin(3 * turn + fromX / 90 + fromY / 140) * palms[place];
        const ripple = 2.5 * Math.sin(8 * turn + fromY / 3 + fromX / 40) * pool[place];
        // Stops one short of the last column, because `pick` also reads the pixel to the right;
        // the row below likewise.
        const sourceX = Math.min(picture.width - 2, Math.max(0, fromX + wind + ripple));
        const sourceY = Math.min(picture.height - 2, fromY + wind / 3);
        const [column, row] = [Math.floor(sourceX), Math.floor(sourceY)];
        const [right, down] = [sourceX - column, sourceY - row];
        const at = (row * picture.width + column) * 3;
        const below = at + picture.width * 3;
        for (let i = 0; i < 3; i++) {
          const pick = pixels =>
            (pixels[at + i] * (1 - right) + pixels[at + 3 + i] * right) * (1 - down) +
            (pixels[below + i] * (1 - right) + pixels[below + 3 + i] * right) * down;
          // Adds squares, as light adds more nearly than stored values do: halfway between 100 and
          // 20 gives 72, not 60.
          frame[(y * width + x) * 3 + i] = Math.hypot(
            pick(dusk) * Math.cos(fade),
            pick(night) * Math.sin(fade),
          );
        }
      }
    }
    // Each encoder gets a copy, since `frame` is overwritten while a pipe may still hold it.
    // Waiting for `drain` keeps frames from piling up in memory.
    await Promise.all(encoders.map(({ stdin }) => stdin.write(Buffer.from(frame)) || once(stdin, 'drain')));
  }
  await Promise.all(
    encoders.map(encoder => {
      // The end of the input lets ffmpeg finish its file; `exit` tells when it has.
      encoder.stdin.end();
      return once(encoder, 'exit');
    }),
  );
}
