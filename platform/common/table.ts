type New<Row> = Row extends unknown ? Omit<Row, 'id'> & { id?: number } : never;

/** Records of one kind by their ids. Rows are changed in place. */
export class Table<Row extends { id: number }> {
  private readonly rows = new Map<number, Row>();
  private inOrder?: Row[];

  constructor(private nextId = 1) {}

  /** Gives the row the next id, unless it brings one. No id is given twice. */
  add(fields: New<Row>): Row {
    const row = fields as object as Row;
    row.id ??= this.nextId;
    this.nextId = Math.max(this.nextId, row.id + 1);
    this.rows.set(row.id, row);
    this.inOrder = undefined;
    return row;
  }

  /** Takes an id as it was sent, too. */
  get(id: number | string | null | undefined) {
    return this.rows.get(Number(id));
  }

  /** For seeds and tests, which know that the row is there. */
  require(id: number): Row {
    const row = this.get(id);
    if (!row) throw new Error(`There is no row ${id}.`);
    return row;
  }

  private get listed() {
    this.inOrder ??= [...this.rows.values()];
    return this.inOrder;
  }

  /** In the order in which they were added. */
  all() {
    return this.listed.slice();
  }

  filter(matches: (row: Row) => unknown) {
    return this.listed.filter(matches);
  }

  find(matches: (row: Row) => unknown) {
    return this.listed.find(matches);
  }

  remove(...rows: Row[]) {
    for (const { id } of rows) this.rows.delete(id);
    this.inOrder = undefined;
  }
}
