import type { Context } from 'hono';
import { ok } from './answers';
import { languageOf, say, type Text } from './words';

/** Nothing when the query doesn't name the parameter. */
export function numberAsked(context: Context, name: string) {
  const value = context.req.query(name);
  return value ? Number(value) : undefined;
}

/** A parameter that comes once, or as `name[]` or `name[0]` again and again. */
export function numbersAsked(context: Context, name: string) {
  const values = Object.entries(context.req.queries())
    .filter(([key]) => key.replace(/\[\d*]$/, '') === name)
    .flatMap(([, values]) => values.filter(Boolean).map(Number));
  return values.length > 0 ? values : undefined;
}

export function flagAsked(context: Context, name: string) {
  const value = context.req.query(name);
  return value ? value === '1' || value === 'true' : undefined;
}

/** The rows that hold the text of `search` or `query`, in either language. */
export function searched<Row>(context: Context, rows: Row[], textsOf: (row: Row) => (Text | undefined)[]) {
  const { search, query } = context.req.query();
  const wanted = (search || query || '').trim().toLowerCase();
  if (!wanted) return rows;
  const holdsIt = (text?: string) => text?.toLowerCase().includes(wanted);
  return rows.filter(row => textsOf(row).flat().some(holdsIt));
}

/** By the key that `sortBy` names, and else by `created_at`; without such a key, ids tell the age. */
export function sorted<Row extends { id: number }>(
  context: Context,
  rows: Row[],
  keys: Record<string, (row: Row) => Text | number> = {},
) {
  const { sortBy = 'created_at', sortDirection } = context.req.query();
  const keyOf = (Object.hasOwn(keys, sortBy) ? keys[sortBy] : keys.created_at) ?? (row => row.id);
  const direction = sortDirection === 'asc' ? 1 : -1;
  const collator = new Intl.Collator(languageOf(context), { numeric: true });
  const compare = (a: Text | number, b: Text | number) =>
    typeof a === 'number' || typeof b === 'number'
      ? Number(a) - Number(b)
      : collator.compare(say(context, a), say(context, b));
  return [...rows].sort((a, b) => direction * (compare(keyOf(a), keyOf(b)) || a.id - b.id));
}

/** Searched and sorted, for records that are known by their name. */
export const byName = <Row extends { id: number; name: Text }>(context: Context, rows: Row[]) =>
  sorted(
    context,
    searched(context, rows, ({ name }) => [name]),
    { name: ({ name }) => name },
  );

/** The page that the request asks for, with its paging record. Who asks for no page gets a long first one. */
export function pageOf<Row>(context: Context, rows: Row[], size = context.req.query('page') ? 10 : 100) {
  const current_page = Math.max(1, Math.trunc(numberAsked(context, 'page') ?? 1) || 1);
  const last_page = Math.max(1, Math.ceil(rows.length / size));
  return {
    rows: rows.slice((current_page - 1) * size, current_page * size),
    paging: { current_page, last_page, total: rows.length },
  };
}

/** `{list, paginator}` to `is_paginate` 1, all rows to 0, and `{data, meta}` without it. */
export function list<Row>(context: Context, all: Row[], view: (context: Context, row: Row) => unknown) {
  const isPaginated = flagAsked(context, 'is_paginate');
  const { rows, paging } = pageOf(context, all);
  const data = (isPaginated === false ? all : rows).map(row => view(context, row));
  if (isPaginated === undefined) return context.json({ code: 200, data, meta: paging });
  return ok(context, isPaginated ? { list: data, paginator: paging } : data);
}
