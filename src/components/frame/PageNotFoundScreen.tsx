import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { switchNotFoundScreenAction } from '@/core/notFound';
import { useAppDispatch } from '@/core/store/store';
import { rV } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { FileWithSearchIcon } from '@/icons/emptyStates';
import { TopBar } from './TopBar';

type Props = Partial<ScreenProps<'PageNotFoundScreen'>> & { headerTitle?: string };

/** Takes the place of a details screen whose item doesn't exist. */
export default function PageNotFoundScreen({ headerTitle }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const clear = useCallback(() => {
    dispatch(switchNotFoundScreenAction(false));
  }, [dispatch]);
  useFocusEffect(useCallback(() => clear, [clear]));

  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    clear();
  };

  return (
    <>
      <TopBar name={headerTitle} navigation={navigation} bakcButtonPress={leave} />
      <View style={[styles.middle, SharedStyles.centred]}>
        <FileWithSearchIcon />
        <AppText variation="h4" style={styles.title}>
          {t('NoDataFound')}
        </AppText>
        <AppText variation="bodyText" style={styles.centred}>
          {t('NoDataFound_desc')}
        </AppText>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1 },
  title: { marginTop: rV(20), marginBottom: rV(10), textAlign: 'center' },
  centred: { textAlign: 'center' },
});
