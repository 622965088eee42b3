import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { MainButton } from '@/components/buttons/MainButton';
import { ModuleControl } from '@/components/buttons/ModuleControl';
import { Accordian } from '@/components/pickers/Accordian';
import { DateButton } from '@/components/pickers/DateButton';
import { CancelRequestModel } from '@/components/sheets/CancelRequestModel';
import { WarningView } from '@/components/text/WarningView';
import { Modules } from '@/core/modules';
import { KivoColors } from '@/core/theme/palette';
import { OTHER_REASON_ID } from '@/data/cancelReasons';
import { WarningErrorIcon, WarningSuccessIcon } from '@/icons/controls';
import { i18n } from '@/localization/i18n';
import { AppRadioButton } from './AppRadioButton';
import { RequestsTermsBoxWithWebView } from './RequestsTermsBoxWithWebView';

const { t } = i18n;
const kinds = [t('shortAnswer'), t('multipleChoice'), t('checkbox')];

function Reason({ type }: { type: 'cancel' | 'reject' }) {
  const { t } = useTranslation();
  const [visible, setVisible] = useState(false);
  const [given, setGiven] = useState<string>(type);
  return (
    <>
      <MainButton variation="textFill" title={given} onPress={() => setVisible(true)} />
      <CancelRequestModel
        visible={visible}
        setVisible={setVisible}
        type={type}
        customTitle={type === 'reject' ? t('booking.rejectBooking') : undefined}
        reasons={[
          { id: 1, name: t('requests.iamNotAvailable') },
          { id: OTHER_REASON_ID, name: t('requests.other') },
        ]}
        isLoading={false}
        onSubmit={(reason, reset) => {
          setGiven(reason);
          setVisible(false);
          reset();
        }}
      />
    </>
  );
}

export default {
  ButtonWithArrow: (
    <View style={{ gap: 8 }}>
      <ButtonWithArrow title={t('recordTransaction.selectPayer')} arrowColor={KivoColors.kivo_grey_600} />
      <ButtonWithArrow title={t('selectCommunities')} endNum={3} />
      <ButtonWithArrow title={t('SelectBuildings')} endNum={t('All')} />
    </View>
  ),
  DateButton: (
    <View style={{ gap: 8 }}>
      <DateButton title={t('selectDate')} date={new Date()} />
      <DateButton title={t('selectDate')} error={t('common.tryAgainError')} />
      <DateButton title={t('selectDate')} disabled />
    </View>
  ),
  Accordian: <Accordian title={t('selectQuestionType')} data={kinds.map(name => ({ name }))} cb={() => {}} />,
  AppRadioButton: function Answers() {
    const [state, setState] = useState(kinds[0]);
    return kinds.map((kind, index) => (
      <AppRadioButton
        key={kind}
        value={kind}
        text={kind}
        state={state}
        setState={setState}
        customText={index === 2}
      />
    ));
  },
  RequestsTermsBoxWithWebView: function Terms() {
    const [isAccepted, setIsAccepted] = useState(false);
    return (
      <RequestsTermsBoxWithWebView
        termsType="normalRequests"
        checkboxTermsAccepted={isAccepted}
        onPress={() => setIsAccepted(!isAccepted)}
      />
    );
  },
  ModuleControl: (
    <ModuleControl
      module={Modules.OFFERS}
      text={{ title: t('enableOffer_title'), subtitle: t('enableOffer_subtitle') }}
      styleContainer={{ marginHorizontal: 0 }}
    />
  ),
  WarningView: (
    <View style={{ gap: 8 }}>
      <WarningView text={t('common.tryAgainError')} icon={<WarningErrorIcon />} />
      <WarningView text="newOTPInfo" icon={<WarningSuccessIcon />} isSuccessView />
      <WarningView
        text="reviewListingNotes"
        color={KivoColors.kivo_system_warning_lighter}
        textColor={KivoColors.kivo_system_warning_darker}
      />
    </View>
  ),
  CancelRequestModel: (
    <View style={{ gap: 8 }}>
      <Reason type="cancel" />
      <Reason type="reject" />
    </View>
  ),
};
