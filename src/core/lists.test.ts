import { putInCache } from './lists';
import { queryClient } from './query';

const [oil, tea] = [
  { id: 1, name: 'Oil' },
  { id: 2, name: 'Tea' },
];
const paged = (...items: object[]) => ({ pages: [{ items, total: items.length }], pageParams: [1] });

test.each([
  ['a row', { id: '2', name: 'Mint' }, [oil, tea], [oil, { id: 2, name: 'Mint' }]],
  ['a row of a page', { id: 2, name: 'Mint' }, paged(oil, tea), paged(oil, { id: 2, name: 'Mint' })],
  ['a record', { id: 1, name: 'Gas' }, oil, { id: 1, name: 'Gas' }],
  ['the only record', { name: 'Gas' }, oil, { id: 1, name: 'Gas' }],
  ['the first record', { name: 'Gas' }, null, { name: 'Gas' }],
  ['no row, when one was added,', { name: 'Mint' }, [oil, tea], [oil, tea]],
  ['no row of a page then,', { name: 'Mint' }, paged(oil, tea), paged(oil, tea)],
])('%s takes what was saved', (_what, saved, kept, now) => {
  queryClient.setQueryData(['Shop', 7], kept);
  putInCache([['Shop']], saved);
  expect(queryClient.getQueryData(['Shop', 7])).toEqual(now);
});
