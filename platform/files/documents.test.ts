/** @jest-environment node */
import { PDFDocument } from 'pdf-lib';
import { documentOf, piecesOf } from './documents';

// Pieces are listed from left to right, so a right-to-left line begins with its end. Its closing
// bracket comes first and is mirrored into an opening one.
test.each([
  ['شقة 304 (B)', true, ['(', 'B', ')', ' ', '304', ' ', 'شقة']],
  ['1,257.50 ر.س', true, ['ر.س', ' ', '1,257.50']],
  ['+966 50 000', true, ['+966 50 000']],
  ['Flat 3, واحة الياسمين', false, ['Flat 3, ', 'واحة الياسمين']],
  ['شقة 12', false, ['12', ' ', 'شقة']],
])('"%s" is drawn in its order', (line, isRtl, pieces) => {
  expect(piecesOf(line, isRtl)).toEqual(pieces);
});

test('a long table goes on overleaf', async () => {
  // A row takes 10 × 1.6 + 2 × 7 = 30 points, so thirty need 900, more than the page's 842.
  const rows = Array.from({ length: 30 }, (_, index) => [`${index}`]);
  const bytes = await documentOf('ar', { title: 'تقرير', table: { columns: [{ title: '#' }], rows } }).read();
  const pdf = await PDFDocument.load(await new Response(bytes).arrayBuffer());
  expect([pdf.getTitle(), pdf.getPageCount()]).toEqual(['تقرير', 2]);
});
