/**
 * A record as the platform may send it: at any depth, every field but `id` can be missing or null.
 * Write the fields as they are when all is well: `FromServer<{ id: number; owner: { name: string } }>`.
 */
export type FromServer<Value> = Value extends (infer Item)[]
  ? FromServer<Item>[]
  : Value extends object
    ? { [Name in keyof Value as Extract<Name, 'id'>]: Value[Name] } & {
        [Name in keyof Value as Exclude<Name, 'id'>]?: FromServer<Value[Name]> | null;
      }
    : Value;
