const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

const paging = /^(paginator|meta|links|current_page|last_page|per_page|next_page_url)$/;

/** The same lists and pages, but of every record in them only the id. */
export function withNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(row => (isObject(row) ? withNulls(row) : row));
  if (!isObject(value)) return null;
  const isRecord = 'id' in value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => {
      if (isRecord) return [name, name === 'id' ? field : null];
      return [name, paging.test(name) ? field : withNulls(field)];
    }),
  );
}
