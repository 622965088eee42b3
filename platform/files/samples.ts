/*
 * Builds file contents without storing them: photos from disk, SVG drawings from outline paths,
 * and a one-page PDF. Each content pairs its name and type with a read function that yields the
 * bytes or text when asked. For drawings, outlineOf makes the path, square wraps it in a document,
 * and drawing turns that into a content.
 */
import { readFile } from 'node:fs/promises';
import { hairlines, strokes } from '@/icons/outlines';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Content } from './records';

// What seeds fill their files with.

export const photo = (name: string, path = `platform/files/photos/${name}.webp`): Content => ({
  name: `${name}.webp`,
  mime: 'image/webp',
  extension: 'webp',
  // The disk is read at each call, not when the module loads, and the relative path is resolved
  // against the working directory of the process.
  read: () => readFile(path),
});

/**
 * Only the first entry names its own path; "court", for one, resolves to
 * platform/files/photos/court.webp.
 */
export const photos = {
  community: photo('community', 'assets/images/communityPic@3x.webp'),
  court: photo('court'),
  tower: photo('tower'),
  evening: photo('evening'),
  villa: photo('villa'),
  marina: photo('marina'),
  corniche: photo('corniche'),
  pool: photo('pool'),
  terrace: photo('terrace'),
  townhouses: photo('townhouses'),
  shops: photo('shops'),
  living: photo('living'),
  bedroom: photo('bedroom'),
  kitchen: photo('kitchen'),
  dining: photo('dining'),
  majlis: photo('majlis'),
  office: photo('office'),
};

export const drawing = (name: string, svg: string): Content => ({
  name: `${name}.svg`,
  mime: 'image/svg+xml',
  extension: 'svg',
  read: () => svg,
});

const lines = { ...strokes, bolt: 'M150 24 56 144h62l-12 88 94-120h-62z' };
/**
 * Lines are spread last, so a name in both sets keeps its stroked path, in step with the test in
 * outlineOf. A Map also keeps inherited object keys such as "constructor" from passing as icon
 * names.
 */
const outlines = new Map<string, string>(Object.entries({ ...hairlines, ...lines }));

/**
 * The name must be a key of `outlines`: icon checks this first, and logo leaves it to its caller.
 */
function outlineOf(name: string, colour: string) {
  const look = name in lines ? 'fill="none" stroke-width="14"' : `fill="${colour}" stroke-width="5"`;
  return `<path ${look} stroke="${colour}" d="${outlines.get(name)}"/>`;
}

/**
 * Shapes use a box of 256 units, shown at 96 pixels. The logo's outline shrinks to 153.6 units,
 * and (256 − 153.6) / 2 is about the 51 by which it is shifted to the centre.
 */
const square = (shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 256 256">${shapes}</svg>`;

/** One of the application's own outlines, if it has one of that name. */
export const icon = (name: string) =>
  outlines.has(name) ? drawing(name, square(outlineOf(name, '#000'))) : undefined;

/** Such an outline on a coloured ground. */
export const logo = (name: string, colour: string) =>
  drawing(
    'logo',
    square(
      `<rect width="256" height="256" fill="${colour}"/><g transform="translate(51 51) scale(.6)">${outlineOf(name, '#fff')}</g>`,
    ),
  );

/** A page with nothing but its English title. */
export const paper = (title: Text): Content => ({
  name: [`${inArabic(title)}.pdf`, `${inEnglish(title)}.pdf`],
  mime: 'application/pdf',
  extension: 'pdf',
  read() {
    const line = `BT /F1 32 Tf 72 720 Td (${inEnglish(title)}) Tj ET`;
    // An object's number is its place in this list, and references such as "4 0 R" rely on it, so
    // a new object belongs at the end.
    const objects = [
      '<</Type/Catalog/Pages 2 0 R>>',
      '<</Type/Pages/Kids[3 0 R]/Count 1>>',
      '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
      `<</Length ${line.length}>>stream\n${line}\nendstream`,
      '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
    ].map((object, index) => `${index + 1} 0 obj${object}endobj\n`);
    // Size is one more than the highest object number: five objects give 6.
    return `%PDF-1.4\n${objects.join('')}trailer<</Root 1 0 R/Size 6>>\n%%EOF`;
  },
});

/** The floor plan of a flat: its walls with their doors, and the beds. */
export const floorPlan = drawing(
  'plan',
  `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="360" viewBox="0 0 480 360">
<rect width="480" height="360" fill="#fff"/><g fill="none" stroke="#4A4F52">
<path stroke-width="9" d="M40 40h400v280H290M250 320H40V40M200 40v70M200 150v50H150M110 200H40M200 200v120M300 40v40M300 120v60h60M400 180h40"/>
<path stroke-width="2" d="M200 110a40 40 0 0 1 40 40h-40M150 200a40 40 0 0 0-40 40v-40M300 80a40 40 0 0 0-40 40h40M360 180a40 40 0 0 1 40 40v-40M290 320a40 40 0 0 0-40-40v40"/>
<path stroke-width="2" d="M60 60h60v80H60zM60 80h60M60 225h60v75H60zM60 245h60M330 60h90v40h-90zM330 240h90v60h-90zM225 60h50v30h-50z"/></g></svg>`,
);
