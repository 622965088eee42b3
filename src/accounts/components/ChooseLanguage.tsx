import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { SuccessModal } from '@/components/alerts/SuccessModal';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { MainRadioButton } from '@/components/filters/MainRadioButton';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { closeSheet, SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rS, rV } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { CrossIcon, InfoIcon } from '@/icons/general';
import { SwitchLanguage } from '@/localization/switchLanguage';

const current = IS_RTL ? 'arabic' : 'english';
const close = () => closeSheet(SHEET_TYPES.CHOOSE_LANGUAGE);

/** The sheet that changes the language. It asks first, because the application starts anew. */
export function ChooseLanguage() {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState<'english' | 'arabic'>(current);
  const [isAsking, setIsAsking] = useState(false);

  const update = async () => {
    await close();
    if (chosen !== current) setIsAsking(true);
  };

  return (
    <>
      <SheetModal id={SHEET_TYPES.CHOOSE_LANGUAGE} gestureEnabled={false}>
        <SheetHeading
          title={t('chooseLanguage')}
          cross={<CrossIcon fill={KivoColors.black} />}
          onClose={close}
          style={styles.header}
        />
        <View role="radiogroup">
          <MainRadioButton
            label={t('common.english')}
            value="english"
            checked={chosen === 'english'}
            onSelect={() => setChosen('english')}
          />
          <MainRadioButton
            label={t('arabic')}
            value="arabic"
            checked={chosen === 'arabic'}
            onSelect={() => setChosen('arabic')}
          />
        </View>
        <ButtonRow style={styles.buttons}>
          <MainButton
            variation="textNoFill"
            title={t('common.cancel')}
            onPress={close}
            styleButton={evenly}
          />
          <MainButton variation="textFill" title={t('common.update')} onPress={update} styleButton={evenly} />
        </ButtonRow>
      </SheetModal>
      <SuccessModal
        visible={isAsking}
        icon={<InfoIcon />}
        title={t('changeLanguage')}
        subTitle={t('languageModalTitle')}
        subTitleStyle={{ color: theme.blackColor }}
        buttonLabel={t('common.update')}
        buttonStyle={{ backgroundColor: theme.primaryColor }}
        buttonTitleStyle={{ color: theme.whiteColor }}
        onRemovePress={SwitchLanguage}
        isCancel
        onCancelPress={() => setIsAsking(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  header: { padding: rS(20) },
  buttons: { padding: rS(20), marginTop: rV(10) },
});
