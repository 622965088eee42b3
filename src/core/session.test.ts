/*
 * Drives the session actions against the application's own store and checks what they leave in
 * memory, in AsyncStorage and in the query cache. Memory is read through `user`, storage through
 * `startAgain`, which lets `getCurrUser` decide anew from the stored text. The store and the cache
 * outlive a single test, so before each one the storage is emptied and `logOut` resets what is
 * held in memory.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { queryClient } from './query';
import { acceptTermsAction, getCurrUser, logOut, saveMeData, saveUserData, setNotification } from './session';
import { withoutTokens, withTokens } from './storage';
import { logoutAction } from './store/marketplace';
import { store } from './store/store';

const session = {
  access_token: 'secret',
  subdomain: 'Vora',
  data: { id: 7, privacy_policy_accepted: false },
};
const user = () => store.getState().user;

beforeEach(async () => {
  await AsyncStorage.clear();
  await store.dispatch(logOut());
});

// Takes the spies off AsyncStorage, so that a failure planned for one test can't reach the next.
afterEach(() => jest.restoreAllMocks());

/** What the next start of the application makes of the storage. */
async function startAgain() {
  // Wipes the answer of the earlier run; the value returned below can then only come from what
  // `getCurrUser` read.
  store.dispatch({ type: 'SET_AUTHED', payload: undefined });
  await store.dispatch(getCurrUser());
  return user().authed;
}

test('a sign-in outlives the run, with its terms', async () => {
  await store.dispatch(saveUserData(session));
  expect(await startAgain()).toBe(true);
  expect(user()).toMatchObject({ access_token: 'secret', data: session.data, privacyPolicyAccepted: false });

  // The record in memory still says false, so the action also writes the changed record through
  // `saveMeData`, and the next start reads true from it.
  await store.dispatch(acceptTermsAction(true));
  await startAgain();
  expect(user().privacyPolicyAccepted).toBe(true);
});

test('terms are accepted only where the user record says so, or the platform has confirmed it', async () => {
  // Without `privacy_policy_accepted` in the record, `saveUser` falls back to false.
  const record = { ...session, data: { id: 7 } };
  await store.dispatch(saveUserData(record));
  expect(user().privacyPolicyAccepted).toBe(false);
  await store.dispatch(acceptTermsAction(true));
  expect(await startAgain()).toBe(true);
  expect(user().privacyPolicyAccepted).toBe(true);
});

// The first text fails to parse and is read as null, like the third; the second parses to a string
// that has no token; the last two lack the token and the user record in turn.
test.each([
  'not json',
  '"text"',
  'null',
  JSON.stringify({ subdomain: 'Vora', data: { id: 7 } }),
  JSON.stringify({ access_token: 'secret' }),
])('the stored session %p signs nobody in', async text => {
  await AsyncStorage.setItem('user', text);
  expect(await startAgain()).toBe(false);
});

test('a session that cannot be written leaves no older one behind', async () => {
  await store.dispatch(saveUserData(session));
  // Only the next write fails. `saveItem` then returns false and the stored session is removed;
  // otherwise the one with the token 'secret' would come back at the next start.
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('full'));
  await store.dispatch(saveUserData({ ...session, access_token: 'newer' }));
  expect(user().access_token).toBe('newer');
  expect(await startAgain()).toBe(false);
});

test('signing out clears memory and cache, also when the stored session cannot be removed', async () => {
  await store.dispatch(saveUserData(session));
  queryClient.setQueryData(['RequestsList'], ['of this user']);
  store.dispatch({ type: 'GET_SUGGESTIONS_SUCCESS', payload: ['of this user'], meta: {} });
  // `logOut` answers this failure by writing null over the session, which is why the last check of
  // this test still finds nobody signed in.
  jest.spyOn(AsyncStorage, 'removeItem').mockRejectedValueOnce(new Error('locked'));
  await store.dispatch(logOut());
  // The subdomain stays, since `logOut` doesn't reset it.
  expect(user()).toMatchObject({ authed: false, subdomain: 'Vora', notificationCount: 0 });
  expect([user().access_token, user().data, user().deviceToken, user().notification]).toEqual(
    Array(4).fill(undefined),
  );
  expect(queryClient.getQueryData(['RequestsList'])).toBeUndefined();
  expect(store.getState().suggestionsReducer.allSuggestions).toEqual([]);
  expect(await startAgain()).toBe(false);
});

test.each([
  ['an answer without a body', undefined],
  ['a late answer to an earlier user', { id: 6, name: 'earlier' }],
])('%s leaves the user record as it is', async (_name, data) => {
  await store.dispatch(saveUserData(session));
  // Returns before any dispatch or write: there is no record in the first case, and '6' differs
  // from '7' in the second.
  await store.dispatch(saveMeData({ data }));
  expect(user().data).toEqual(session.data);
  expect(await startAgain()).toBe(true);
});

test('a message that a member of the marketplace has opened is no matter of the next person', async () => {
  store.dispatch(setNotification({ notify_type: 'scheduled_marketplace_visit', id: 4 }));
  // Dispatched without `logOut`, so the message has to go by this action alone.
  await store.dispatch(logoutAction({}));
  expect(user().notification).toBeUndefined();
});

test('tokens are kept apart from their records and find back into them', () => {
  const record = { access_token: 'a', data: { id: 1, token: 'b', name: 'token' }, authToken: '' };
  const { text, tokens } = withoutTokens(JSON.stringify(record));
  // Tokens are listed in the order they are met, so 'a' is number 0 and 'b' number 1. The name
  // 'token' stays in the text, because field names decide and not values.
  expect(tokens).toEqual(['a', 'b', '']);
  expect(text).not.toMatch(/"[ab]"/);
  expect(withTokens(text, tokens)).toEqual(record);
  // A number without an entry in the list gives undefined, and JSON.parse then drops the field.
  expect(withTokens(text, [])).toEqual({ data: { id: 1, name: 'token' } });
});
