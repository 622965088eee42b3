import { readFile } from 'node:fs/promises';
import { setImmediate } from 'node:timers/promises';
import { deflateSync } from 'node:zlib';
import { remembered } from '../common/remembered';
import { inArabic, inEnglish, type Text } from '../common/words';
import type { Content } from './records';

type Labelled = readonly [label: Text, value: Text | undefined];

export type Document = {
  title: Text;
  /** Stands under the title: a number, a period. */
  subtitle?: Text;
  /** Two a row. Those without a value are left out. */
  facts?: readonly Labelled[];
  table?: {
    /** `share` of the width, 1 by default. Amounts stand at the end of their cells. */
    columns: readonly { title: Text; share?: number; isAmount?: boolean }[];
    rows: readonly (readonly Text[])[];
  };
  /** Under the table; the last is the one that counts. */
  totals?: readonly Labelled[];
  /** A paragraph at the end. */
  note?: Text;
  /** For a table of many columns. */
  isLandscape?: boolean;
};

const arabic = '\\u0621-\\u065F\\u066E-\\u06D3';
const hasArabic = new RegExp(`[${arabic}]`);
const [arabicRun, latinRun] = [
  new RegExp(`([${arabic}](?:[${arabic} .،]*[${arabic}])?)`),
  /([A-Za-z](?:[ -~]*[A-Za-z\d])?%?|\+?\d(?:[\d.,:/-]*\d)?%?)/,
];
const wordOrSign = new RegExp(`[${arabic}]+|.`, 'gu');
const mirrored: Record<string, string> = { '(': ')', ')': '(' };

/**
 * The pieces of a line from left to right. The font joins and turns Arabic words itself, but would turn the
 * numbers and Latin names among them too.
 */
export function piecesOf(line: string, isRtl: boolean): string[] {
  if (!hasArabic.test(line)) return [line];
  if (!isRtl && /[A-Za-z]/.test(line)) return line.split(arabicRun).filter(Boolean);
  const turned = (signs: string) => [...signs].map(sign => mirrored[sign] ?? sign);
  return line
    .split(latinRun)
    .flatMap((part, index) =>
      index % 2 ? part : part.split(arabicRun).flatMap((piece, place) => (place % 2 ? piece : turned(piece))),
    )
    .reverse();
}

function linesOf(text: string, fits: (line: string) => boolean) {
  return text.split('\n').flatMap(paragraph => {
    if (fits(paragraph)) return paragraph;
    const lines: string[] = [];
    for (const word of paragraph.split(/\s+/)) {
      const longer = `${lines.at(-1)} ${word}`;
      if (lines.length > 0 && fits(longer)) lines[lines.length - 1] = longer;
      else lines.push(word);
    }
    return lines;
  });
}

const [margin, inset] = [48, 8];
const [ink, grey, brand, tint] = ['0.14 0.14 0.15', '0.42 0.44 0.46', '0.55 0.36 0.21', '0.97 0.95 0.92'];

async function draw(document: Document, isRtl: boolean) {
  const { title, subtitle, facts = [], table, totals = [], note } = document;
  const [pageWidth, pageHeight] = document.isLandscape ? [842, 595] : [595, 842];
  const width = pageWidth - 2 * margin;
  // Only who opens a document pays for loading these.
  const { PDFDocument, PDFName } = await import('pdf-lib');
  const { default: fontkit } = await import('@pdf-lib/fontkit');
  const said = isRtl ? inArabic : inEnglish;
  const pdf = await PDFDocument.create();
  pdf.registerFontkit(fontkit);
  pdf.setTitle(said(title));

  // The fonts go in whole: the library's subsets of them lose letters.
  async function fontOf(weight: string) {
    const font = await pdf.embedFont(
      (await readFile(`assets/fonts/URWDINArabic-${weight}.ttf`)).toString('base64'),
    );
    // Shaping is slow. A long table has few Arabic words, and whatever else it holds is set sign by sign.
    const shaped = remembered((text: string) => ({
      glyphs: font.encodeText(text).asString(),
      width: font.widthOfTextAtSize(text, 1),
    }));
    const set = remembered((line: string) => {
      const parts = piecesOf(line, isRtl).flatMap(piece => {
        const parts = (piece.match(wordOrSign) ?? []).map(shaped);
        return hasArabic.test(piece) ? parts.reverse() : parts;
      });
      return {
        glyphs: parts.map(({ glyphs }) => glyphs).join(''),
        width: parts.reduce((sum, { width }) => sum + width, 0),
      };
    });
    return { name: weight, ref: font.ref, set };
  }
  const [regular, bold] = [await fontOf('Medium'), await fontOf('Bold')];
  const lookOf = (font: typeof regular, size: number, color = ink) => ({ font, size, color });
  const looks = {
    title: lookOf(bold, 24, brand),
    total: lookOf(bold, 12, brand),
    head: lookOf(bold, 9, brand),
    value: lookOf(bold, 11),
    plain: lookOf(regular, 10),
    label: lookOf(regular, 9, grey),
  };

  // A page is its drawing operators as text: the library's objects for them take seconds in a long report.
  let page: string[] = [];
  const pages = [page];
  let y = pageHeight - margin;
  const band = (height: number, color = tint) =>
    page.push(`${color} rg ${margin} ${(y - height).toFixed(2)} ${width} ${height.toFixed(2)} re f`);
  const write = (line: string, { font, size, color }: typeof looks.plain, x: number, y: number) =>
    page.push(
      `BT ${color} rg /${font.name} ${size} Tf ${x.toFixed(2)} ${y.toFixed(2)} Td <${font.set(line).glyphs}> Tj ET`,
    );

  type Cell = { text?: Text; look: keyof typeof looks; share?: number; isAmount?: boolean };

  /** Cells side by side, from the edge at which reading begins. */
  function row(cells: Cell[], { padding = 0, isTinted = false, onNewPage = () => {} } = {}) {
    const shares = cells.reduce((sum, { share = 1 }) => sum + share, 0);
    let start = margin;
    const placed = cells.map(({ text = '', share = 1, isAmount, look }) => {
      const { font, size } = looks[look];
      const room = (width * share) / shares - 2 * inset;
      const left = isRtl ? pageWidth - start - inset - room : start + inset;
      start += room + 2 * inset;
      const lines = linesOf(said(text), line => font.set(line).width * size <= room).map(line => ({
        line,
        x: left + (isRtl === Boolean(isAmount) ? 0 : room - font.set(line).width * size),
      }));
      return { lines, look: looks[look] };
    });

    const height = Math.max(...placed.map(({ lines, look }) => lines.length * look.size * 1.6)) + 2 * padding;
    if (y - height < margin) {
      page = [];
      pages.push(page);
      y = pageHeight - margin;
      onNewPage();
    }
    if (isTinted) band(height);
    for (const { lines, look } of placed) {
      for (const [index, { line, x }] of lines.entries()) {
        write(line, look, x, y - padding - look.size * (1.6 * index + 1.12));
      }
    }
    y -= height;
  }

  row([
    { text: title, look: 'title', share: 3 },
    { text: ['فورا', 'Vora'], look: 'title', isAmount: true },
  ]);
  if (subtitle) row([{ text: subtitle, look: 'plain' }]);
  y -= 14;
  band(1.5, brand);
  y -= 20;

  const given = facts.filter(([, value]) => value);
  for (let index = 0; index < given.length; index += 2) {
    const pair = [given[index], given[index + 1]];
    row(pair.map(fact => ({ text: fact?.[0], look: 'label' })));
    row(pair.map(fact => ({ text: fact?.[1], look: 'value' })));
    y -= 12;
  }

  if (table) {
    const cellsOf = (texts: readonly Text[], look: Cell['look']) =>
      table.columns.map((column, index) => ({ ...column, text: texts[index], look }));
    const titles = table.columns.map(column => column.title);
    const head = () => row(cellsOf(titles, 'head'), { padding: 7, isTinted: true });
    y -= 8;
    head();
    for (const [index, texts] of table.rows.entries()) {
      // Other requests are answered meanwhile.
      if (index % 200 === 199) await setImmediate();
      row(cellsOf(texts, 'plain'), { padding: 7, onNewPage: head });
      band(0.75);
    }
    y -= 12;
  }

  for (const [index, [label, value]] of totals.entries()) {
    const isLast = index === totals.length - 1;
    const look = isLast ? 'total' : 'plain';
    if (isLast) y -= 6;
    row(
      [
        { text: label, look, share: 2 },
        { text: value, look, isAmount: true },
      ],
      { padding: isLast ? 8 : 3, isTinted: isLast },
    );
  }

  y -= 20;
  if (note) for (const text of said(note).split('\n')) row([{ text, look: 'label' }]);

  for (const operators of pages) {
    const { node } = pdf.addPage([pageWidth, pageHeight]);
    for (const { name, ref } of [regular, bold]) node.setFontDictionary(PDFName.of(name), ref);
    const content = new Uint8Array(deflateSync(operators.join('\n')));
    node.addContentStream(pdf.context.register(pdf.context.stream(content, { Filter: 'FlateDecode' })));
  }
  return new Uint8Array(await pdf.save());
}

/** An invoice, a receipt or a report as a PDF. It is drawn when somebody opens it; a long table goes on overleaf. */
export const documentOf = (language: string | undefined, document: Document): Content => ({
  name: [`${inArabic(document.title)}.pdf`, `${inEnglish(document.title)}.pdf`],
  mime: 'application/pdf',
  extension: 'pdf',
  read: () => draw(document, language !== 'en'),
});
