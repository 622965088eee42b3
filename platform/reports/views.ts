/*
 * Turns a report into a file among the company's files and answers with its address: a spreadsheet
 * if the query's download_type is mobile_excel, otherwise a landscape document. Both makers take
 * the same Report, and reportView reads the content to its end before the file is stored.
 */
import type { Context } from 'hono';
import { formatNumbers } from '@/core/format';
import { type Halalas, moneyText, riyals } from '../common/money';
import { languageOf, say, type Text } from '../common/words';
import { type Document, documentOf } from '../files/documents';
import { addFile } from '../files/records';
import { spreadsheet } from '../files/sheets';
import { fileView } from '../files/views';

/**
 * A number in a row passes through riyals in both makers, so a plain count has to come as text.
 */
export type Report = Pick<Document, 'title' | 'subtitle'> & {
  columns: NonNullable<Document['table']>['columns'];
  /** Numbers are amounts. */
  rows: (Text | Halalas | undefined)[][];
  totals: [label: Text, amount: Halalas][];
};

const asSheet = (context: Context, { title, columns, rows }: Report) =>
  spreadsheet(
    context,
    say(context, title),
    columns.map(column => column.title),
    rows.map(row => row.map(cell => (typeof cell === 'number' ? riyals(cell) : cell))),
  );

/**
 * Without rows the totals are left out and the note stands in for them; a missing cell becomes
 * empty text.
 */
const asDocument = (context: Context, { columns, rows, totals, ...head }: Report) =>
  documentOf(languageOf(context), {
    ...head,
    isLandscape: true,
    table: {
      columns,
      rows: rows.map(row =>
        row.map((cell = '') => (typeof cell === 'number' ? formatNumbers(riyals(cell)) : cell)),
      ),
    },
    totals: rows.length > 0 ? totals.map(([label, amount]) => [label, moneyText(amount)]) : [],
    note: rows.length > 0 ? undefined : ['لا توجد سجلات تطابق التصفية.', 'No records match the filters.'],
  });

/** Makes the kind of file that was asked for, and gives its address once it is ready. */
export async function reportView(context: Context, report: Report) {
  const asFile = context.req.query('download_type') === 'mobile_excel' ? asSheet : asDocument;
  const content = asFile(context, report);
  const bytes = await content.read();
  // The stored file gets the bytes already made, so reading it doesn't build the content again.
  return fileView(context, addFile(context.var.company, { ...content, read: () => bytes }).id)?.url;
}
