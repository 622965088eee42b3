export type Draft = {
  values: object;
  /** What the form began with. */
  stored: object;
  /** On its way to the platform, or there already. */
  isSent?: boolean;
};

/**
 * What was entered in forms and not saved, by form and record.
 * It stays as long as the application runs and the user is signed in.
 */
export const drafts = new Map<string, Draft>();

/** Saves a form. While its values are on their way they don't come back in a new form, or they would be stored twice. */
export async function sendDraft<Answer>(key: string, request: () => Promise<Answer>) {
  const draft = drafts.get(key);
  if (draft) draft.isSent = true;
  try {
    const answer = await request();
    if (drafts.get(key) === draft) drafts.delete(key);
    return answer;
  } catch (failure) {
    if (draft) draft.isSent = false;
    throw failure;
  }
}

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** What a form opens with: the stored values, with those over them that were changed and not saved. */
export function openDraft<Values extends object>(key: string, stored: Values) {
  const draft = drafts.get(key);
  if (!draft || draft.isSent) return { values: stored, isRestored: false, hasNewerStored: false };

  const valueIn = (record: object, name: string) => (record as Record<string, unknown>)[name];
  const differs = (name: string, one: object, other: object) =>
    !isSame(valueIn(one, name), valueIn(other, name));
  // What has been stored since, like the removal of a file, is no draft any more.
  const changed = Object.keys(draft.values).filter(
    name => differs(name, draft.values, draft.stored) && differs(name, draft.values, stored),
  );
  return {
    values: { ...stored, ...Object.fromEntries(changed.map(name => [name, valueIn(draft.values, name)])) },
    isRestored: changed.length > 0,
    hasNewerStored: changed.some(name => differs(name, draft.stored, stored)),
  };
}
