import { drafts, openDraft, sendDraft } from './drafts';
import { logOut } from './session';
import { store } from './store/store';

const stored = { name: 'A', floors: 3, images: [{ id: 1 }] };

test('what was changed comes back over what is stored now', () => {
  expect(openDraft('form', stored)).toEqual({ values: stored, isRestored: false, hasNewerStored: false });

  drafts.set('form', { stored, values: { ...stored, name: 'B' } });
  const restored = { values: { ...stored, name: 'B' }, isRestored: true, hasNewerStored: false };
  expect(openDraft('form', stored)).toEqual(restored);
  // Others have changed another field, and then the same one.
  expect(openDraft('form', { ...stored, floors: 4 })).toEqual({
    ...restored,
    values: { ...restored.values, floors: 4 },
  });
  expect(openDraft('form', { ...stored, name: 'C' })).toEqual({ ...restored, hasNewerStored: true });

  // In the meantime it has been stored all the same.
  expect(openDraft('form', { ...stored, name: 'B' }).isRestored).toBe(false);
});

test('a draft ends when it is stored, and with the sign-in', async () => {
  const isThere = () => openDraft('form', stored).isRestored;
  drafts.set('form', { stored, values: { ...stored, name: 'B' } });

  const refused = sendDraft('form', () => Promise.reject(new Error('refused')));
  expect(isThere()).toBe(false);
  await expect(refused).rejects.toThrow('refused');
  expect(isThere()).toBe(true);

  await sendDraft('form', () => Promise.resolve());
  expect(drafts.size).toBe(0);

  drafts.set('form', { stored, values: { ...stored, name: 'B' } });
  await store.dispatch(logOut());
  expect(drafts.size).toBe(0);
});
