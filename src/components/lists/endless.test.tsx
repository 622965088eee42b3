/*
 * Drives the lists through a real query client with `mngmtHttp.get` replaced, so that a test
 * decides when and how a request ends. A test opens a component, settles the newest request with
 * `answer`, reports scrolling or pulling with `tell`, and then compares the visible rows with the
 * page numbers asked for. `asked` and `cache` are made anew before each test. Requests stay in
 * `asked` after they are answered, so it also records their order.
 */
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from '@/components/Text';
import { mngmtHttp } from '@/core/http';
import { type ListState, usePagedList } from '@/core/lists';
import '@/core/query';
import { i18n, languageReady } from '@/localization/i18n';
import { EndlessList } from './EndlessList';
import { Loaded } from './Loaded';
import { RenderList } from './RenderList';

// Buttons and messages are found by their translated text, so the language has to be ready first;
// Jest waits for a promise returned here.
beforeAll(() => languageReady);

type Item = { id: number | null; name?: string };

const rowsOf = (...ids: number[]) => ids.map(id => ({ id }));
/**
 * `inMeta(2, 1)` is a page that holds the one row 1, of 2 pages in all.
 */
const inMeta = (last_page: number, ...ids: number[]) => ({ data: rowsOf(...ids), meta: { last_page } });

/** Requests wait here until the test answers them. */
let asked: { params: unknown; answer: (body: unknown) => void }[];
let cache: QueryClient;

beforeEach(() => {
  asked = [];
  // Without retries a single rejected request shows as a failure at once, and unused data is not
  // collected on a timer.
  cache = new QueryClient({
    defaultOptions: { queries: { retry: false, gcTime: Number.POSITIVE_INFINITY } },
  });
  jest.spyOn(mngmtHttp, 'get').mockImplementation(
    (_path, config) =>
      new Promise((resolve, reject) => {
        asked.push({
          params: config?.params,
          // An Error makes the request fail; everything else becomes the body of a response.
          answer: data => (data instanceof Error ? reject(data) : resolve({ data })),
        });
      }),
  );
});

const pagesAsked = () => asked.map(({ params }) => (params as { page: number }).page);
/**
 * Settles the newest request only; an earlier one that is still open stays so.
 */
const answer = (body: unknown) => act(async () => asked.at(-1)?.answer(body));
/**
 * The handlers are called directly, as no real scrolling takes place here. `void` matters: a
 * refresh may end only after `answer`, and an `act` that waited for it would never return.
 */
const tell = (event: 'onEndReached' | 'onRefresh') =>
  act(async () => void screen.UNSAFE_getByType(RenderList).props[event]());
const shown = () => screen.queryAllByText(/^row/).map(({ props }) => props.children);
const tryAgain = () =>
  act(async () => void fireEvent.press(screen.getByText(i18n.t('notEnabledButtonTitle'))));
const open = (list: ReactElement) => render(<QueryClientProvider client={cache}>{list}</QueryClientProvider>);

const Shown = ({ list }: { list: ListState<Item> }) => (
  // The end is reached when the test says so.
  <EndlessList
    onEndReachedThreshold={-10}
    list={list}
    empty={{ title: 'Nobody' }}
    renderItem={({ item }) => <Text>{`row ${item.id ?? item.name}`}</Text>}
  />
);

let total: number | undefined;

function People({ select }: { select?: (items: Item[]) => Item[] }) {
  const list = usePagedList<Item>({ queryKey: ['People'], path: '/people', params: { active: 1 }, select });
  total = list.total;
  return <Shown list={list} />;
}

test.each<[string, (rows: Item[]) => object]>([
  ['a paginator', list => ({ data: { list, paginator: { current_page: '1', last_page: '2', total: 3 } } })],
  ['a pagination', list => ({ data: { list, pagination: { last_page: 2, total: '3' } } })],
  ['a meta', data => ({ data, meta: { last_page: 2, total: 3 } })],
])('a list follows %s to its last page, and no row shows twice', async (_, bodyOf) => {
  open(<People />);
  await answer(bodyOf(rowsOf(1, 2)));
  await tell('onEndReached');
  await answer(bodyOf(rowsOf(2, 3)));
  // Page 2 is the last, so this must ask for nothing. Row 2 came in both pages and is shown once.
  await tell('onEndReached');
  expect(asked.map(({ params }) => params)).toEqual([
    { active: 1, page: 1 },
    { active: 1, page: 2 },
  ]);
  expect([shown(), total]).toEqual([['row 1', 'row 2', 'row 3'], 3]);
});

test('an answer without paging is the whole list, and rows without an id stay apart', async () => {
  open(<People />);
  await answer({ data: [{ id: null, name: 'a' }, null, { id: null, name: 'b' }] });
  await tell('onEndReached');
  expect([shown(), pagesAsked()]).toEqual([['row a', 'row b'], [1]]);
});

// A body of null counts as failed, like a lost connection: neither may show the empty text or give
// a total. The empty page after the retry does both, with a total of 0.
test.each([new Error('No connection'), { data: null }])(
  'a first page that ends in %p is no empty list',
  async failure => {
    open(<People />);
    await answer(failure);
    expect(screen.queryByText('Nobody')).toBeNull();
    expect(total).toBeUndefined();

    await tryAgain();
    await answer(inMeta(1));
    screen.getByText('Nobody');
    expect(total).toBe(0);
  },
);

test('a failed page leaves the rows, and is asked for again by the user alone; a pull begins anew', async () => {
  open(<People />);
  await answer(inMeta(2, 1));
  await tell('onEndReached');
  await answer(new Error('No connection'));
  // Reaching the end again must not repeat the failed page; the press below asks for page 2 once
  // more.
  await tell('onEndReached');
  expect([shown(), pagesAsked()]).toEqual([['row 1'], [1, 2]]);

  await tryAgain();
  await answer(inMeta(2, 2));
  expect(shown()).toEqual(['row 1', 'row 2']);

  await tell('onRefresh');
  await answer(inMeta(2, 3));
  expect([shown(), pagesAsked()]).toEqual([['row 3'], [1, 2, 2, 1]]);
});

test('paging goes on past pages whose items are all left out, and past a refetch', async () => {
  open(<People select={items => items.filter(({ id }) => Number(id) > 9)} />);
  await answer(inMeta(4, 1));
  // Page 1 loses its only row to `select`, so page 2 is asked for without reaching the end.
  await answer(inMeta(4, 10));
  expect(pagesAsked()).toEqual([1, 2]);

  await act(async () => void cache.invalidateQueries());
  // The end is reported while page 1 is being read again. Pages 1 and 2 come first, then 3, whose
  // row 2 is left out, then 4 with row 11.
  await tell('onEndReached');
  for (const id of [1, 10, 2, 11]) await answer(inMeta(4, id));
  expect([shown(), pagesAsked()]).toEqual([
    ['row 10', 'row 11'],
    [1, 2, 1, 2, 3, 4],
  ]);
});

const useWhole = () =>
  useQuery({ queryKey: ['Whole'], queryFn: async () => (await mngmtHttp.get<Item[] | null>('/all')).data });

const Whole = () => <Shown list={useWhole()} />;
const Details = () => <Loaded query={useWhole()}>{() => <Text>row</Text>}</Loaded>;

const saysOld = () => screen.queryByText(i18n.t('common.tryAgainError')) !== null;

test('a list that comes whole keeps its rows when a pull fails, and says so', async () => {
  open(<Whole />);
  await answer(rowsOf(1));
  await tell('onRefresh');
  await answer(new Error('No connection'));
  expect([shown(), saysOld()]).toEqual([['row 1'], true]);
  await tryAgain();
  await answer(rowsOf(1, 2));
  expect([shown(), saysOld()]).toEqual([['row 1', 'row 2'], false]);
});

test('a list with pages that could not be read again says so until it was, however far one scrolls', async () => {
  open(<People />);
  await answer(inMeta(2, 1));
  await act(async () => void cache.invalidateQueries());
  await answer(new Error('No connection'));
  expect([shown(), saysOld(), pagesAsked()]).toEqual([['row 1'], true, [1, 1]]);

  await tell('onEndReached');
  expect([saysOld(), pagesAsked()]).toEqual([true, [1, 1]]);
  await tryAgain();
  await answer(inMeta(2, 9));
  // Page 2 is asked for without another report of the end: the one above came while the list was
  // failing.
  await answer(inMeta(2, 1));
  expect([shown(), saysOld(), pagesAsked()]).toEqual([['row 9', 'row 1'], false, [1, 1, 1, 2]]);
});

test('a read that brings no record offers another try', async () => {
  open(<Details />);
  await answer(null);
  await tryAgain();
  // An empty array is still a record to `Loaded`, unlike the null before it.
  await answer([]);
  expect(shown()).toEqual(['row']);
});

test('a search that finds nothing says so, and offers no first record', () => {
  // `noTypes` brings a button by default, so its absence below shows that the narrowed list
  // dropped these settings.
  const empty = { type: 'noTypes', title: 'Create your first fee' } as const;
  const emptyList = (isNarrowed: boolean) => (
    <EndlessList list={{ data: [] }} empty={empty} isNarrowed={isNarrowed} renderItem={() => null} />
  );
  const { rerender } = render(emptyList(false));
  expect(screen.getByText(empty.title)).toBeTruthy();
  rerender(emptyList(true));
  expect(screen.getByText(i18n.t('noResultFound', { ns: 'market' }))).toBeTruthy();
  expect(screen.queryByText(empty.title)).toBeNull();
  expect(screen.queryByRole('button')).toBeNull();
});
