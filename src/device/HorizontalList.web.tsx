import { type ComponentType, createElement, isValidElement, type ReactNode } from 'react';
import { FlatList, View, type ViewProps } from 'react-native';
import { isRTL } from '@/device/direction';
import type { HorizontalListProps } from './HorizontalList';

const ltr = { dir: 'ltr' } as ViewProps;
const rtl = { dir: 'rtl' } as ViewProps;

const inRtl = (part: ReactNode) => (
  <View {...rtl} style={{ flexGrow: 1 }}>
    {part}
  </View>
);

const slot = (part: unknown) =>
  part ? inRtl(isValidElement(part) ? part : createElement(part as ComponentType)) : null;

/** The list takes every wheel for itself, and turns sideways only: one for the page must not reach it. */
const leaveToPage = (event: WheelEvent) => {
  if (Math.abs(event.deltaY) > Math.abs(event.deltaX)) event.stopPropagation();
};

const guardWheel = (view: unknown) =>
  (view as HTMLElement | null)?.addEventListener('wheel', leaveToPage, { capture: true, passive: true });

/** A browser counts backwards from the right, which the list can't follow. It can follow a list that is turned round. */
export function HorizontalList<Item>(props: HorizontalListProps<Item>) {
  if (!isRTL) return <FlatList {...props} horizontal />;
  return (
    <View {...ltr} ref={guardWheel}>
      <FlatList
        {...props}
        horizontal
        inverted
        renderItem={row => inRtl(props.renderItem?.(row))}
        ListHeaderComponent={slot(props.ListHeaderComponent)}
        ListFooterComponent={slot(props.ListFooterComponent)}
        ListEmptyComponent={slot(props.ListEmptyComponent)}
      />
    </View>
  );
}
