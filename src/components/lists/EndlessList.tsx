import { isValidElement, type ReactElement, useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { type Identified, type ListState, retryOf } from '@/core/lists';
import { Loader } from './Loader';
import { LoadFailed, LoadFailedLine } from './LoadFailed';
import { NoDataContent, type NoDataContentProps } from './NoDataContent';
import { type ListRef, RenderList, type RenderListProps } from './RenderList';

type OwnedProps =
  'data' | 'innerRef' | 'loading' | 'onEndReached' | 'ListEmptyComponent' | 'ListFooterComponent';

export type EndlessListProps<Row> = Omit<RenderListProps<Row>, OwnedProps> & {
  /** What `usePagedList` returns, or `useQuery` for a list that comes whole. */
  list: ListState<Row>;
  /** For a list that has loaded and holds nothing: a view, or the settings of a `NoDataContent`. */
  empty?: ReactElement | NoDataContentProps;
  /** By a search or a filter. If nothing is left, the list says that nothing was found instead of `empty`. */
  isNarrowed?: boolean;
};

const idOf = (row: unknown, index: number) => String((row as Identified).id ?? `row ${index}`);

/**
 * A list from the platform in all its states: loading, empty, failed, pulled down, and going on or failing to.
 * Its header stays through all of them. `onRefresh={null}` takes the pull away.
 */
export function EndlessList<Row>({
  list,
  empty,
  isNarrowed,
  customContentContainerStyle,
  ...props
}: EndlessListProps<Row>) {
  const scroller = useRef<ListRef>(null);
  // Another search or tab is read from its beginning.
  const shown = useRef(list.hash);
  useEffect(() => {
    if (shown.current !== list.hash) scroller.current?.scrollToOffset({ offset: 0, animated: false });
    shown.current = list.hash;
  }, [list.hash]);

  const [isPulled, setIsPulled] = useState(false);
  const readAgain = async () => {
    setIsPulled(true);
    await list.refetch?.();
    setIsPulled(false);
  };

  const hasOldRows =
    list.isError && !list.isFetching && !list.isFetchNextPageError && Boolean(list.data?.length);

  return (
    <>
      {hasOldRows && <LoadFailedLine hasPadding onRetry={list.refetch} />}
      <RenderList
        keyExtractor={idOf}
        refreshing={isPulled}
        onRefresh={list.restart ?? readAgain}
        onEndReachedThreshold={0.5}
        {...props}
        innerRef={scroller}
        data={list.data}
        onEndReached={list.loadMore}
        customContentContainerStyle={[styles.content, customContentContainerStyle]}
        ListEmptyComponent={<NoRows list={list} empty={empty} isNarrowed={isNarrowed} />}
        ListFooterComponent={hasOldRows ? null : <NextPage list={list} />}
      />
    </>
  );
}

/** Why a list shows no row. */
export function NoRows({
  list,
  empty = {},
  isNarrowed,
}: Pick<EndlessListProps<unknown>, 'list' | 'empty' | 'isNarrowed'>) {
  const { t } = useTranslation('market');
  const settings: NoDataContentProps = isValidElement(empty) ? {} : empty;
  if (list.isLoading || list.isFetchingNextPage) return <Loader isLoading />;
  if (list.isError) return <LoadFailed type={settings.type} onRetry={retryOf(list)} />;
  if (isNarrowed)
    return <NoDataContent type="result" title={t('noResultFound')} subTitle={t('noResultFoundSub')} />;
  return isValidElement(empty) ? empty : <NoDataContent {...settings} />;
}

/** Under the last row: the next page is on its way, or has failed. After a failed reading of them all, it waits for that. */
export function NextPage({ list }: { list: ListState<unknown> }) {
  if (!list.data?.length) return null;
  const hasFailed = list.isFetchNextPageError || (list.isError && list.hasNextPage);
  if (list.isFetchingNextPage || (hasFailed && list.isFetching)) {
    return <Loader isLoading style={styles.spinner} />;
  }
  return hasFailed && <LoadFailedLine onRetry={retryOf(list)} />;
}

const styles = StyleSheet.create({ content: { flexGrow: 1 }, spinner: { marginTop: 10 } });
