import { useQuery } from '@tanstack/react-query';

/** The library is large, and is loaded with the first chart. In a browser that is a request, which may fail. */
export const useChartLibrary = () =>
  useQuery({
    queryKey: ['ChartLibrary'],
    queryFn: () => import(/* own file */ 'react-native-gifted-charts'),
    staleTime: Number.POSITIVE_INFINITY,
    structuralSharing: false,
  });
