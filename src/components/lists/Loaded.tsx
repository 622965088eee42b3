import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { isNotFound } from '@/core/errors';
import { Loader } from './Loader';
import { LoadFailed, LoadFailedLine } from './LoadFailed';
import { NoDataContent } from './NoDataContent';

type Query<Data> = UseQueryResult<Data>;

type Props<Data> = {
  query: Pick<Query<Data>, 'data' | 'isPending' | 'isFetching' | 'refetch'> &
    Partial<Pick<Query<Data>, 'error' | 'isRefetchError'>>;
  /** A form that begins with the record says by itself that there may be a newer one. */
  isForm?: boolean;
  children: (data: NonNullable<Data>) => ReactNode;
};

/**
 * Shows what a query has brought: until then a spinner, and another try when it has failed or brought nothing. It says
 * so when the record is gone, or may have changed since.
 */
export function Loaded<Data>({ query, isForm, children }: Props<Data>) {
  const { t } = useTranslation();
  if (isNotFound(query.error)) {
    return <NoDataContent type="contact" title={t('NoDataFound')} subTitle={t('NoDataFound_desc')} />;
  }
  if (query.data !== undefined && query.data !== null) {
    return (
      <>
        {query.isRefetchError && !isForm && <LoadFailedLine hasPadding onRetry={query.refetch} />}
        {children(query.data)}
      </>
    );
  }
  return query.isPending || query.isFetching ? <Loader isLoading /> : <LoadFailed onRetry={query.refetch} />;
}
