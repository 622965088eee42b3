/*
 * Returns either the spinner or the children, so the children are unmounted while `isLoading` is
 * true and lose the state they held; without children, nothing follows the spinner.
 */
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Spinner } from '@/components/Spinner';

type LoaderProps = PropsWithChildren<{ isLoading?: boolean; style?: StyleProp<ViewStyle> }>;

/** A spinner in place of its content while that is loading. */
export const Loader = ({ isLoading, style, children }: LoaderProps) =>
  isLoading ? (
    <View style={[styles.box, style]}>
      <Spinner />
    </View>
  ) : (
    children
  );

const styles = StyleSheet.create({ box: { flex: 1, justifyContent: 'center', alignItems: 'center' } });
