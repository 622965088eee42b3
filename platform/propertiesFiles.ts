/*
 * Joins two sources of property files under one numbering: seeded papers and pictures, whose
 * records are computed from the id, and uploaded files, which the given store looks up. Forms
 * check their ids and views read their records through the same lookup, so a deleted file
 * disappears for both. Two routers are returned, one for deleting and one that serves the icons,
 * pictures and papers to which the records point.
 */
import { readFile } from 'node:fs/promises';
import { type Context, Hono } from 'hono';
import type { PropertyDocument } from '@/properties/data/unitDetails';
import { ok, refuse, refuseField, say } from './answers';
import type { Files } from './files';
import { drawnIcon, drawnPlan } from './propertiesCatalogue';
import { isSeededPaper, isSeededPicture, photoOf } from './propertiesSeed';

const paperNames = [
  ['دليل الاستخدام.pdf', 'User manual.pdf'],
  ['ضمان الأجهزة.pdf', 'Warranty.pdf'],
  ['محضر التسليم.pdf', 'Handover.pdf'],
] as const;

/**
 * Resolves the path against the address of the request, so links carry the host under which the
 * client reached the server.
 */
export const addressOf = (context: Context, path: string) => new URL(path, context.req.url).href;

/** The files of the company's properties: those that forms have sent, and those that were always there. */
export function createPropertyFiles(files: Files) {
  // Kept in memory for each call of createPropertyFiles, so the marks are gone after a restart.
  const deleted = new Set<number>();

  function seededPaper(context: Context, id: number): PropertyDocument {
    // The name follows from the id: 7 % 3 is 1, which gives the warranty. Remainder 2 is the
    // handover, the one paper that also gets a note.
    const [arabic, english] = paperNames[id % 3] ?? paperNames[0];
    return {
      id,
      url: addressOf(context, `/pages/papers/${id}.pdf`),
      name: say(context, arabic, english),
      mime: 'application/pdf',
      date: '2025-10-14',
      notes: id % 3 === 2 ? 'handover-contract' : null,
    };
  }

  // Deleted ids are skipped, so the result can be shorter than the list of ids, and checkFiles
  // relies on that.
  const recordsOf = (context: Context, ids: readonly number[]): PropertyDocument[] =>
    ids
      .filter(id => !deleted.has(id))
      .flatMap(id => {
        if (isSeededPaper(id)) return seededPaper(context, id);
        // Ids that belong to neither seeded group go to the store, whose list flatMap merges into
        // the result.
        if (!isSeededPicture(id)) return files.recordsOf([id]);
        return {
          id,
          url: addressOf(context, `/pages/pictures/${id}`),
          name: `${photoOf(id)}.webp`,
          mime: 'image/webp',
        };
      });

  /** Files that were deleted in the meantime can't be part of a form. */
  function checkFiles(context: Context, field: string, ids: number[]) {
    // For two ids of which one was deleted, one record is left; 1 is less than 2, and the form is
    // refused.
    if (recordsOf(context, ids).length < ids.length) {
      refuseField(field, say(context, 'أحد الملفات لم يعد موجودًا', 'One of the files no longer exists'));
    }
  }

  // Only marks the ids, which then stay hidden from recordsOf; the store itself isn't told.
  function remove(ids: number[]) {
    for (const id of ids) deleted.add(id);
  }

  const routes = new Hono();
  routes.delete('/rf/files/:id', (context, next) => {
    const id = Number(context.req.param('id'));
    // An id that isn't seeded is passed on, so a handler registered later can deal with it.
    if (!isSeededPicture(id) && !isSeededPaper(id)) return next();
    remove([id]);
    return Promise.resolve(ok(context, null));
  });

  /** The pictures, icons and papers themselves, to be served from the root. */
  const shown = new Hono();
  const drawing = (context: Context, picture?: string) =>
    picture
      ? context.body(picture, 200, { 'Content-Type': 'image/svg+xml' })
      : refuse(404, 'No such picture.');
  shown.get('/pages/icons/:name', context =>
    drawing(context, drawnIcon(context.req.param('name').replace('.svg', ''))),
  );
  shown.get('/pages/pictures/:id', async context => {
    const photo = photoOf(Number(context.req.param('id')));
    // An id without a photo gets the floor plan too, so this route doesn't answer 404 for unknown
    // pictures.
    if (!photo || photo === 'plan') return drawing(context, drawnPlan);
    // Both paths are relative, so the process has to run from the directory that holds assets and
    // platform.
    const file =
      photo === 'community' ? 'assets/images/communityPic@3x.webp' : `platform/photos/${photo}.webp`;
    return context.body(await readFile(file), 200, { 'Content-Type': 'image/webp' });
  });
  // The name isn't looked at: every paper has the same content.
  shown.get('/pages/papers/:name', context =>
    context.body(paper('Vora'), 200, { 'Content-Type': 'application/pdf' }),
  );

  return { routes, shown, recordsOf, checkFiles, remove };
}

/** A page with one line. */
function paper(text: string) {
  // The text stands in a PDF string between parentheses, so a backslash or an unpaired parenthesis
  // in it would have to be escaped first.
  const line = `BT /F1 32 Tf 72 720 Td (${text}) Tj ET`;
  // Objects are numbered by position, and references such as "4 0 R" depend on this order. Length
  // counts characters, which equals the bytes only while the text is ASCII.
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${line.length}>>stream\n${line}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ].map((object, index) => `${index + 1} 0 obj${object}endobj\n`);
  // Size is the highest object number plus one, so 6 for five objects; it has to change with the
  // list.
  return `%PDF-1.4\n${objects.join('')}trailer<</Root 1 0 R/Size 6>>\n%%EOF`;
}
