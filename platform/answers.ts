import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { ZodType } from 'zod';

export const ok = (context: Context, data: unknown, message = '') =>
  context.json({ code: 200, message, data });

/** Ends the request with the platform's error body. */
export function refuse(
  status: ContentfulStatusCode,
  message: string,
  errors?: Record<string, string[]>,
): never {
  const body = JSON.stringify({ code: status, message, errors });
  throw new HTTPException(status, {
    res: new Response(body, { status, headers: { 'Content-Type': 'application/json' } }),
  });
}

export const refuseField = (field: string, message: string) => refuse(422, message, { [field]: [message] });

/** What was sent, if it is as it should be; what is wrong with it is told field by field. */
export function checked<Body>(schema: ZodType<Body>, sent: unknown): Body {
  const { success, data, error } = schema.safeParse(sent);
  if (success) return data;
  const errors: Record<string, string[]> = {};
  for (const { path, message } of error.issues) {
    const field = path.join('.') || 'body';
    errors[field] = [...(errors[field] ?? []), message];
  }
  return refuse(422, Object.values(errors)[0]?.[0] ?? 'The given data was invalid.', errors);
}

/** The request's JSON body, checked. */
export const bodyOf = async <Body>(context: Context, schema: ZodType<Body>): Promise<Body> =>
  checked(schema, await context.req.json().catch(() => refuse(400, 'The body is not JSON.')));

export const isArabic = (context: Context) => context.req.header('X-App-Locale') !== 'en';

/** A text in the language that the request asks for. */
export const say = (context: Context, arabic: string, english: string) =>
  isArabic(context) ? arabic : english;

const pageSize = 10;

/** The page that the request asks for, with its paging record. */
export function pageOf<Row>(context: Context, rows: Row[], size = pageSize) {
  const current_page = Math.max(1, Math.trunc(Number(context.req.query('page') ?? 1)) || 1);
  const last_page = Math.max(1, Math.ceil(rows.length / size));
  return {
    rows: rows.slice((current_page - 1) * size, current_page * size),
    paging: { current_page, last_page, total: rows.length },
  };
}

/** A list in the standard form, or whole when the request wants no pages. */
export function list<Row>(context: Context, rows: Row[]) {
  if (context.req.query('is_paginate') === '0') return ok(context, rows);
  const { rows: page, paging } = pageOf(context, rows);
  return ok(context, { list: page, paginator: paging });
}
