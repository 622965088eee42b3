import type { Context } from 'hono';
import { languageOf, say, type Text } from '../common/words';
import type { Content } from './records';

/** A text stays a text, whatever it begins with: no cell is a formula. */
type Cell = Text | number | undefined;

/** An Excel file of one sheet, in the language of the request and in its direction. */
export function spreadsheet(context: Context, name: string, headings: Text[], rows: Cell[][]): Content {
  const titles = headings.map(heading => ({ value: say(context, heading), fontWeight: 'bold' as const }));
  const cells = rows.map(row => row.map(cell => (typeof cell === 'object' ? say(context, cell) : cell)));
  const columns = titles.map(({ value }, column) => {
    const longest = cells.reduce(
      (most, row) => Math.max(most, String(row[column] ?? '').length),
      value.length,
    );
    return { width: Math.min(longest + 2, 60) };
  });
  const rightToLeft = languageOf(context) === 'ar';
  return {
    name: `${name}.xlsx`,
    mime: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
    extension: 'xlsx',
    async read() {
      // Few journeys make a sheet, and all would pay for loading this.
      const { default: write } = await import('write-excel-file/node');
      return new Uint8Array(
        await write([titles, ...cells], { columns, rightToLeft, stickyRowsCount: 1 }).toBuffer(),
      );
    },
  };
}
