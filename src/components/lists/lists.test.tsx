/*
 * Checks that RenderList mounts few rows and keeps their state apart, and that useRowForm holds
 * back the right rows during a refetch. The list tests read the numbers on the screen, while the
 * hook is run by itself with made-up query results.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { RenderList } from './RenderList';
import { useRowForm } from './useRowForm';

const rows = Array.from({ length: 5000 }, (_, index) => index);

function Row({ item }: { item: number }) {
  // Keeps the item of the first render, so a row reused for another item would still show its old
  // number.
  const [first] = useState(item);
  return <Text>{first}</Text>;
}

/**
 * The numbers of the rows now mounted; getAllByText throws if there are none.
 */
const mounted = () => screen.getAllByText(/^\d+$/).map(({ props }) => props.children as number);

const Rows = ({ data }: { data: number[] }) => (
  <RenderList data={data} keyExtractor={String} renderItem={({ item }) => <Row item={item} />} />
);

test('a row may tell its size after others were deleted', () => {
  render(<Rows data={[1, 2, 3]} />);
  let cell = screen.getByText('3');
  // Climbs from the text to the nearest ancestor that listens for its layout.
  while (!cell.props.onLayout && cell.parent) cell = cell.parent;
  // Taken before the rerender, so that it is the handler from when 3 stood at index 2. Afterwards
  // the list has index 0 alone.
  const { onLayout } = cell.props;
  screen.rerender(<Rows data={[3]} />);
  expect(() => onLayout({ nativeEvent: { layout: { width: 400, height: 100 } } })).not.toThrow();
});

test('a long list mounts the rows near its window only, and none inherits the state of another', () => {
  render(
    <RenderList
      testID="list"
      data={rows}
      keyExtractor={String}
      renderItem={({ item }) => <Row item={item} />}
    />,
  );
  expect(mounted()).toContain(0);

  fireEvent.scroll(screen.getByTestId('list'), {
    nativeEvent: {
      contentOffset: { x: 0, y: 300_000 },
      contentSize: { width: 400, height: 500_000 },
      layoutMeasurement: { width: 400, height: 900 },
    },
  });
  // 500,000 for 5000 rows is 100 each, so the offset of 300,000 starts at row 3000 and a window of
  // 900 has row 3004 in its middle.
  expect(mounted()).toContain(3004);
  // Also fails if a row from the top was reused, as it would still show its small number.
  expect(mounted().every(row => row > 2900 && row < 3100)).toBe(true);
});

test('while a list is read again after a save, only the row that was opened waits', () => {
  const opened = jest.fn();
  const at = (dataUpdatedAt: number, isFetching = false) =>
    ({ isSuccess: true, isFetching, dataUpdatedAt }) as UseQueryResult;
  const row = (list: UseQueryResult) =>
    renderHook((latest: UseQueryResult) => useRowForm(latest, opened), { initialProps: list });

  // Two rows begin with settled data; the third is mounted while the list is still being fetched.
  const [changed, other, early] = [row(at(1)), row(at(1)), row(at(1, true))];
  act(() => changed.result.current?.());
  const mayOpen = (list: UseQueryResult) =>
    [changed, other, early].map(({ rerender, result }) => {
      rerender(list);
      return result.current !== undefined;
    });
  expect(opened).toHaveBeenCalledTimes(1);
  // The first row was opened at version 1, which is being read again, and the third has not yet
  // seen settled data.
  expect(mayOpen(at(1, true))).toEqual([false, true, false]);
  expect(mayOpen(at(2))).toEqual([true, true, true]);
  // The first row was opened at version 1, not 2, so this refetch doesn't hold it back.
  expect(mayOpen(at(2, true))).toEqual([true, true, true]);
});
