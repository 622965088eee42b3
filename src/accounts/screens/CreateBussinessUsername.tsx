import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { useFreeEdges } from '@/components/frame/freeEdges';
import { TextField } from '@/components/inputs/TextField';
import { Text } from '@/components/Text';
import type { ScreenProps } from '@/core/navigation';
import { setIsWelcome } from '@/core/session';
import { useAppDispatch, useAppSelector } from '@/core/store/store';
import { submitUsername } from '@/core/tenancy';
import { KivoColors, KivoFontFamily } from '@/core/theme/palette';
import { IS_RTL, rF, rS, rV } from '@/core/theme/scale';
import { recordError } from '@/device/crashReports';
import { asBack } from '@/device/doubleTap';
import { KeyboardScrollView } from '@/device/KeyboardScrollView';
import { IMAGES } from '@/icons/images';
import { WideButton } from '../components/WideButton';

const validateBusinessName = (text: string) => /^[A-Za-z0-9]+$/.test(text);

/** The name under which a new company will be known to the platform. */
export default function CreateBussinessUsername({
  route,
  navigation,
}: ScreenProps<'CreateBussinessUsername'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.user.isCreateBusinessNameLoading);
  const [business_name, setBusinessName] = useState('');
  const isValid = validateBusinessName(business_name);
  const edges = useFreeEdges();
  const details = route.params?.data;

  const submit = () => {
    if (!details) return navigation.navigate('SignUp');
    dispatch(submitUsername({ business_name, ...details }, () => dispatch(setIsWelcome(true)), recordError));
  };

  const verdict = business_name !== '' && (isValid ? 'valid' : 'invalid');
  return (
    <View style={[styles.screen, edges]}>
      <KeyboardScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <IconButton label={t('common.back')} onPress={asBack(() => navigation.goBack())}>
          <Image source={IS_RTL ? IMAGES.cloudBackAr : IMAGES.cloudBack} style={styles.back} />
        </IconButton>
        <Text role="heading" style={styles.title}>
          {t('createBusinessName.createUsername')}
        </Text>
        <Text style={styles.text}>{t('createBusinessName.usernameInfo')}</Text>
        <View style={[styles.box, verdict && styles[verdict]]}>
          <TextField
            aria-label={t('createBusinessName.createUsername')}
            value={business_name}
            onChangeText={setBusinessName}
            placeholder="E.g. KivoCloud"
            placeholderTextColor={KivoColors.kivo_grey_600}
            autoCapitalize="none"
            autoCorrect={false}
            style={styles.field}
          />
          {verdict && <Image source={isValid ? IMAGES.correct : IMAGES.wrong} style={styles.sign} />}
        </View>
        <View style={styles.note}>
          <Image source={IMAGES.info} style={styles.sign} />
          <Text style={[styles.text, styles.noteText]}>{t('createBusinessName.usernameValidation')}</Text>
        </View>
        <View style={styles.foot}>
          <WideButton title={t('common.next')} isDisabled={!isValid} loading={isLoading} onPress={submit} />
        </View>
      </KeyboardScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: KivoColors.white },
  content: { flexGrow: 1, gap: rV(14), padding: rS(24) },
  back: { width: 24, height: 24, resizeMode: 'contain' },
  title: { marginTop: rV(12), fontFamily: KivoFontFamily.primaryFont700, fontSize: rF(22) },
  text: { fontSize: rF(14), lineHeight: rF(21), color: KivoColors.kivo_text_secondary },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
  },
  valid: { borderColor: KivoColors.kivo_primary_main },
  invalid: { borderColor: '#ef4535' },
  field: { flex: 1, minWidth: 0, alignSelf: 'stretch', fontSize: rF(15) },
  sign: { width: 18, height: 18, resizeMode: 'contain' },
  note: { flexDirection: 'row', gap: 8 },
  noteText: { flex: 1 },
  foot: { flexGrow: 1, justifyContent: 'flex-end' },
});
