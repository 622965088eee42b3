import { queryOptions, useQuery } from '@tanstack/react-query';
import { mngmtHttp } from './http';
import { storeCountries } from './session';
import { store, useAppSelector } from './store/store';
import type { CountryRecord } from './store/userState';

/** Brings the countries into the store. The platform sends them as its message. */
export const countriesQuery = queryOptions({
  queryKey: ['Countries'],
  queryFn: async () => {
    const { data } = await mngmtHttp.get<{ message?: CountryRecord[] | null } | null>('/countries');
    if (!Array.isArray(data?.message)) throw new Error('The answer holds no countries.');
    store.dispatch(storeCountries(data.message));
    return data.message;
  },
});

/** The countries of the store. While it holds none, they are asked for again. */
export function useCountries() {
  const data = useAppSelector(state => state.user.countries);
  const { isLoading, isError, refetch } = useQuery({ ...countriesQuery, enabled: data.length === 0 });
  return data.length > 0 ? { data } : { data, isLoading, isError, refetch };
}
