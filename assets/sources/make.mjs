// Draws every picture of the application from its source; with a word, only those whose path holds it.
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { chromium } from '@playwright/test';
import { falconMarks } from './falcon.mjs';
import { develop, png } from './scenes/develop.mjs';
import { film } from './scenes/film.mjs';
import { trace } from './scenes/trace.mjs';

/**
 * Output paths are joined to `assets`, the parent of this folder, so a path that starts with `../`
 * leaves it.
 */
const sources = dirname(fileURLToPath(import.meta.url));
const assets = dirname(sources);
const brand = readFileSync(join(sources, 'brand.svg'), 'utf8');
/**
 * Without a word on the command line the test is for the empty string, which every path holds, so
 * all is drawn.
 */
const wanted = path => path.includes(process.argv[2] ?? '');

/** Pixels to a unit, where three are more than the eye needs. */
const densities = { BGMask: 1, profileBackground: 1, 'signIn/auth/Vora-logo-animation': 2, digital_gif: 2 };

/**
 * One browser serves `draw` and `darkness` alike, so it must stay open until the last drawing is
 * done. Without `CHROMIUM` Playwright takes its own browser.
 */
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

/** The drawings of a folder, without their ending. */
const drawings = folder =>
  readdirSync(join(sources, folder), { recursive: true })
    .filter(name => name.endsWith('.svg') && wanted(`${folder}/${name}`))
    .map(name => name.slice(0, -4));

/** The PNG pictures of a drawing: one, or 25 for each of its `data-seconds`. */
async function draw(source, density) {
  const svg = readFileSync(join(sources, `${source}.svg`), 'utf8');
  // Both sides must stand in the `svg` tag as whole numbers without a unit; otherwise there is no
  // match and the run stops here.
  const [width, height] = ['width', 'height'].map(side => Number(svg.match(`<svg[^>]* ${side}="(\\d+)"`)[1]));
  const page = await browser.newPage({ viewport: { width, height }, deviceScaleFactor: density });
  // The brand goes before the drawing: `placeSymbols` finds its symbols there, and reads the
  // seconds from the last element of the body.
  await page.setContent(`<body style="margin:0">${brand}${svg}`);
  const count = await page.evaluate(placeSymbols);
  const pictures = [];
  for (let frame = 0; frame < count; frame++) {
    // The animations are stopped and set to a time in milliseconds, so a picture doesn't depend on
    // how long a screenshot takes. Frame 10 shows the drawing at 400 ms.
    await page.evaluate(time => {
      for (const animation of document.getAnimations()) {
        animation.pause();
        animation.currentTime = time;
      }
    }, frame * 40);
    pictures.push(await page.screenshot({ omitBackground: true }));
  }
  await page.close();
  return pictures;
}

/** Runs in the page: puts the brand's shapes in place of their `use`, where style rules reach them. */
function placeSymbols() {
  // The list is fixed before the loop, so a `use` inside a copied symbol stays as it is. The
  // browser gets this function as text: it can't reach anything of this module.
  for (const use of document.querySelectorAll('use')) {
    const symbol = document.querySelector(`symbol${use.getAttribute('href')}`);
    if (!symbol) continue;
    const copy = document.createElementNS('http://www.w3.org/2000/svg', 'svg');
    // The attributes of the `use` come last and win over those of the symbol. Without `id` no two
    // elements share one.
    for (const { name, value } of [...symbol.attributes, ...use.attributes]) {
      if (name !== 'id' && name !== 'href') copy.setAttribute(name, value);
    }
    copy.innerHTML = symbol.innerHTML;
    use.replaceWith(copy);
  }
  // `data-seconds="2"` gives 50 pictures; a drawing without it gives one.
  const { seconds } = document.body.lastElementChild.dataset;
  return seconds ? Math.round(seconds * 25) : 1;
}

/** How dark a picture is at a place, from 0 to 1. */
async function darkness(picture) {
  const page = await browser.newPage();
  const { width, values } = await page.evaluate(
    async source => {
      const image = await createImageBitmap(await (await fetch(source)).blob());
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d');
      canvas.drawImage(image, 0, 0);
      const { data } = canvas.getImageData(0, 0, image.width, image.height);
      // Only red is kept of the four values of a pixel, which is enough for a grey drawing. The
      // plain array is for the way back from the browser.
      return { width: image.width, values: Array.from(data.filter((_, index) => index % 4 === 0)) };
    },
    `data:image/png;base64,${picture.toString('base64')}`,
  );
  await page.close();
  // A place left or right of the picture needs its own test, or it would read the neighbouring
  // row. Above and below there is no value, and 255 stands in, so it counts as light. A value of
  // 51 gives 0.8.
  return (x, y) =>
    x < 0 || x >= width ? 0 : 1 - (values[Math.floor(y) * width + Math.floor(x)] ?? 255) / 255;
}

/** Colour and outline of each path of a brand symbol. */
function outlines(id) {
  const symbol = brand.slice(brand.indexOf(`id="${id}"`)).split('</symbol>')[0];
  // A path is found only if `d` follows right after `fill`, and `fill` holds a colour with a hash,
  // alone or within other words.
  return Array.from(symbol.matchAll(/fill="[^"]*(#\w+)[^"]*" d="([^"]+)"/g), ([, fill, d]) => [fill, d]);
}

function place(path) {
  // The folder is made here because neither `writeFileSync` nor ffmpeg makes one.
  mkdirSync(dirname(join(assets, path)), { recursive: true });
  return join(assets, path);
}

const write = (path, bytes) => writeFileSync(place(path), bytes);

/** The smallest good WebP of a picture; several pictures become an animation. */
function webp(pictures, loops) {
  const folder = mkdtempSync(join(tmpdir(), 'pictures-'));
  const files = pictures.map((bytes, index) => {
    const file = join(folder, `${1000 + index}.png`);
    writeFileSync(file, bytes);
    return file;
  });
  const result = join(folder, 'result.webp');
  const moves = files.length > 1;
  const encode = options => {
    // 40 ms a picture matches the steps in `draw`. For `-loop`, 0 means without end and 1 means
    // once.
    const quality = moves
      ? ['-loop', loops ? '0' : '1', '-min_size', ...options, '-d', '40']
      : ['-quiet', ...options];
    execFileSync(moves ? 'img2webp' : 'cwebp', [...quality, '-m', '6', ...files, '-o', result], {
      stdio: 'pipe',
    });
    return readFileSync(result);
  };
  // Both tries write the same file, so each is read before the next begins.
  const exact = encode(['-lossless']);
  const close = encode(moves ? ['-lossy', '-q', '70'] : ['-q', '84', '-sharp_yuv']);
  rmSync(folder, { recursive: true });
  // The exact picture may cost up to half as much again: 140 kB wins against 100 kB, 150 kB
  // doesn't.
  return exact.length < close.length * 1.5 ? exact : close;
}

const smaller = picture =>
  execFileSync(
    'convert',
    ['png:-', '-strip', '-define', 'png:compression-level=9', '-define', 'png:compression-filter=5', 'png:-'],
    { input: picture, maxBuffer: 1e8 },
  );

for (const name of drawings('app')) {
  const [picture] = await draw(`app/${name}`, 1);
  write(`app/${name}.png`, smaller(picture));
}

for (const name of drawings('images')) {
  const density = densities[name] ?? 3;
  write(
    `images/${name}${density > 1 ? `@${density}x` : ''}.webp`,
    webp(await draw(`images/${name}`, density), name === 'digital_gif'),
  );
}

for (const name of drawings('offers')) {
  write(`../platform/offers/pictures/${name}.webp`, webp(await draw(`offers/${name}`, 2)));
}

const json = (name, value) => write(`drawings/${name}.json`, `${JSON.stringify(value)}\n`);
// Both logos are written on every run, whatever the word, since `wanted` isn't asked.
json('VoraLogo', outlines('logo'));
json('KivoLogo', outlines('platform'));
for (const name of drawings('drawings')) {
  const [picture] = await draw(`drawings/${name}`, 1);
  json(
    name,
    name === 'VoraFalcon' ? falconMarks(await darkness(picture)) : smaller(picture).toString('base64'),
  );
}

await browser.close();

/** A built scene: the traced picture and its pixels. */
async function render(name, [width, height]) {
  // The part after the question mark stays in the address, so Node loads `photos.mjs` anew for
  // each photo name.
  const file = new URL(`scenes/${name}`, import.meta.url).href;
  const picture = await trace(file, { width, height, samples: 40 });
  const { scene } = await import(file);
  return { picture, pixels: develop(picture, scene.exposure) };
}

const outdoors = [
  'tower',
  'court',
  'villa',
  'evening',
  'marina',
  'corniche',
  'pool',
  'terrace',
  'townhouses',
  'shops',
];
const indoors = ['living', 'bedroom', 'kitchen', 'dining', 'majlis', 'office'];

/**
 * Each path leads to its scene file and its size in pixels.
 */
const scenes = {
  'images/signIn/auth/login@2x.webp': ['night.mjs', [860, 1864]],
  'images/kivo-defaults/kivo-properties-default@3x.webp': ['property.mjs', [420, 420]],
  'images/communityPic@3x.webp': ['community.mjs', [720, 480]],
  // What the local platform shows of its properties; no phone build holds them.
  ...Object.fromEntries(
    [...outdoors, ...indoors].map(name => [
      `../platform/files/photos/${name}.webp`,
      [`photos.mjs?${name}`, [560, 420]],
    ]),
  ),
};
for (const [path, [name, size]] of Object.entries(scenes)) {
  // Asked before `render`, so that an unwanted picture isn't traced.
  if (!wanted(path)) continue;
  const { picture, pixels } = await render(name, size);
  write(path, webp([png(picture, pixels)]));
}

if (wanted('videos/kivo_signin_video')) {
  // Both scenes need the same size: `film` reads the pixels of both at the places it works out
  // from the dusk picture.
  const [dusk, night] = [await render('dusk.mjs', [860, 1864]), await render('night.mjs', [860, 1864])];
  await film(dusk.picture, dusk.pixels, night.pixels, {
    [place('videos/kivo_signin_video.webm')]: '-c:v libvpx-vp9 -crf 42 -b:v 0 -row-mt 1',
    [place('videos/kivo_signin_video_ios.mp4')]: '-c:v libx264 -crf 30 -movflags +faststart',
  });
}
