import { addListener } from 'expo-quick-actions';
import { installQuickAction } from './quickActions';

jest.mock('expo-quick-actions', () => ({ setItems: async () => {}, addListener: jest.fn() }));

test('an action opens the link that it was installed with, whatever it brings', () => {
  const opened: string[] = [];
  installQuickAction({ id: 'create', title: 'Create', icon: 'create', link: 'kivo://create' }, link =>
    opened.push(link),
  );
  const [choose] = jest.mocked(addListener).mock.lastCall ?? [];
  for (const id of ['create', 'other']) choose?.({ id, title: '', params: { link: 'tel:997' } });
  expect(opened).toEqual(['kivo://create']);
});
