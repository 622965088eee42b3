import type { Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { type ZodType, z } from 'zod';
import type { Table } from './table';
import { say, type Text } from './words';

/** Where the paths of `http` and of `mngmtHttp` begin. */
export const api = '/api';
export const management = '/api/api-management';

export const ok = (context: Context, data: unknown = null, message: Text = '') =>
  context.json({ code: 200, message: say(context, message), data });

/** The platform writes most switches as texts. */
export const flag = (isOn: boolean) => (isOn ? '1' : '0');

export class Refusal extends HTTPException {
  constructor(
    status: ContentfulStatusCode,
    private readonly text: Text,
    private readonly fields: [name: string, text: Text][] = [],
  ) {
    super(status);
  }

  answer(context: Context) {
    let errors: Record<string, string[]> | undefined;
    for (const [name, text] of this.fields) {
      errors = { ...errors, [name]: [...(errors?.[name] ?? []), say(context, text)] };
    }
    return context.json({ code: this.status, message: say(context, this.text), errors }, this.status);
  }
}

/** Ends the request with the platform's error body. */
export function refuse(status: ContentfulStatusCode, text: Text): never {
  throw new Refusal(status, text);
}

export function refuseField(name: string, text: Text): never {
  throw new Refusal(422, text, [[name, text]]);
}

/** A record's id in a body. */
export const id = z.int().positive();

/** What was sent, if it is as it should be; what is wrong with it is told field by field. */
export function checked<Body>(schema: ZodType<Body>, sent: unknown): Body {
  const { success, data, error } = schema.safeParse(sent);
  if (success) return data;
  const fields = error.issues.map(({ path, message }): [string, Text] => [path.join('.') || 'body', message]);
  throw new Refusal(422, fields[0]?.[1] ?? 'The given data was invalid.', fields);
}

/** The request's JSON body, checked. */
export const bodyOf = async <Body>(context: Context, schema: ZodType<Body>): Promise<Body> =>
  checked(schema, await context.req.json().catch(() => refuse(400, 'The body is not JSON.')));

export const formOf = (context: Context) =>
  context.req.formData().catch(() => refuse(400, 'The upload is not a whole form.'));

const gone: Text = ['هذا السجل لم يعد موجودًا', 'This record no longer exists'];

/** The record that the path's `id` names. One that the user must not see is as good as gone. */
export function recordIn<Row extends { id: number }>(
  context: Context,
  table: Table<Row>,
  isSeen: (row: Row) => boolean = () => true,
): Row {
  const row = table.get(context.req.param('id'));
  return row && isSeen(row) ? row : refuse(404, gone);
}

/** The record that a field of the body names. */
export const recordSent = <Row extends { id: number }>(field: string, table: Table<Row>, id: number): Row =>
  table.get(id) ?? refuseField(field, gone);
