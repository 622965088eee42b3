import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Loader } from '@/components/lists/Loader';
import { AppText } from '@/components/text/AppText';
import { rV } from '@/core/theme/scale';

/** Says that a load has failed, and offers another try. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={{ alignItems: 'center', gap: rV(12), padding: rV(24) }}>
      <AppText variation="bodyText" style={{ textAlign: 'center' }}>
        {t('common.tryAgainError')}
      </AppText>
      <MainButton variation="textFill" title={t('notEnabledButtonTitle')} onPress={onRetry} />
    </View>
  );
}

type Props<Data> = {
  query: Pick<UseQueryResult<Data>, 'data' | 'isError' | 'refetch'>;
  children: (data: NonNullable<Data>) => ReactNode;
};

/** Shows what a query has brought: until then a spinner, and a way on when it has failed. */
export function Loaded<Data>({ query: { data, isError, refetch }, children }: Props<Data>) {
  if (data !== undefined && data !== null) return children(data);
  return isError ? <LoadFailed onRetry={refetch} /> : <Loader isLoading />;
}
