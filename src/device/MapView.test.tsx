import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { type MapHandle, MapView } from './MapView';

jest.mock('react-native-maps', () => {
  const { createElement, useImperativeHandle } = jest.requireActual('react');
  function PhoneMap({ ref, ...props }: { ref: unknown }) {
    useImperativeHandle(ref, () => ({ animateCamera() {} }));
    return createElement('Map', { ...props, testID: 'map' });
  }
  return { __esModule: true, default: PhoneMap };
});

test("a finger's move is told by maps that can't tell one, and the application's own is not", () => {
  const onMoveStart = jest.fn();
  const handle = createRef<MapHandle>();
  render(<MapView ref={handle} onMoveStart={onMoveStart} />);
  const map = screen.getByTestId('map');
  const move = () => fireEvent(map, 'regionChangeStart', {}, { isGesture: false });

  move();
  expect(onMoveStart).not.toHaveBeenCalled();
  fireEvent(map, 'touchStart');
  move();
  expect(onMoveStart).toHaveBeenCalledTimes(1);
  handle.current?.moveTo({ latitude: 24, longitude: 46 });
  move();
  expect(onMoveStart).toHaveBeenCalledTimes(1);
});
