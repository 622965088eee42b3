import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { Loader } from './Loader';
import { LoadFailed } from './LoadFailed';

type Props<Data> = {
  query: Pick<UseQueryResult<Data>, 'data' | 'isPending' | 'isFetching' | 'refetch'>;
  children: (data: NonNullable<Data>) => ReactNode;
};

/** Shows what a query has brought: until then a spinner, and another try when it has failed or brought nothing. */
export function Loaded<Data>({ query, children }: Props<Data>) {
  if (query.data !== undefined && query.data !== null) return children(query.data);
  return query.isPending || query.isFetching ? <Loader isLoading /> : <LoadFailed onRetry={query.refetch} />;
}
