import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AlertHelper } from '@/core/alerts';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import { PopUpSuccessIcon } from '@/icons/controls';
import { InfoIcon } from '@/icons/general';
import { AgeRequiredContent } from './AgeRequiredContent';
import { CustomAlert } from './CustomAlert';
import { DropDownAlert } from './DropDownAlert';
import { PopUp } from './PopUp';
import { RemoveAnyTypeModal } from './RemoveAnyTypeModal';
import { SuccessModal } from './SuccessModal';
import { UpdateAppContent } from './UpdateAppContent';

const [saved, question, answer, failed, reason] = IS_RTL
  ? [
      'تم حفظ الوحدة بنجاح',
      'هل تريد إزالة المرفق؟',
      'لن يتمكن السكان من حجزه بعد ذلك',
      'تعذّر رفع الملف',
      'حجم الملف أكبر من 20 ميغابايت',
    ]
  : [
      'The unit has been saved',
      'Remove the facility?',
      'Residents will not be able to book it any more',
      'The file could not be uploaded',
      'It is larger than 20 MB',
    ];

type Draw = (close: () => void, visible: boolean) => ReactNode;

/** A button that opens the dialog. */
function Opened({ draw }: { draw: Draw }) {
  const [visible, setVisible] = useState(false);
  return (
    <>
      <MainButton variation="textBordered" title="…" onPress={() => setVisible(true)} />
      {draw(() => setVisible(false), visible)}
    </>
  );
}

const opened = (draw: Draw) => <Opened draw={draw} />;

export default {
  DropDownAlert: (
    <View style={{ gap: 8 }}>
      <DropDownAlert />
      <MainButton
        variation="textFill"
        title="success"
        onPress={() => AlertHelper.showMessage('success', saved)}
      />
      <MainButton variation="textFill" title="error" onPress={() => AlertHelper.showError(failed, reason)} />
    </View>
  ),
  CustomAlert: opened((close, visible) => (
    <CustomAlert visible={visible} onClosePress={close}>
      <UpdateAppContent
        icon={<PopUpSuccessIcon />}
        title={saved}
        subtitle={answer}
        buttonText={IS_RTL ? 'حسنًا' : 'Ok'}
        buttonFill={KivoColors.white}
        buttonTextColor={KivoColors.kivo_system_success_main}
        onButtonPress={() => AlertHelper.showError(failed, reason)}
      />
    </CustomAlert>
  )),
  'CustomAlert with the update': opened((close, visible) => (
    <CustomAlert visible={visible}>
      <UpdateAppContent title={saved} subtitle={answer} buttonText="…" onButtonPress={close} />
    </CustomAlert>
  )),
  AgeRequiredContent: opened((close, visible) => (
    <CustomAlert visible={visible} onClosePress={close}>
      <AgeRequiredContent title={question} type="both" buttonTitle={saved} onCancelPress={close} />
    </CustomAlert>
  )),
  SuccessModal: opened((close, visible) => (
    <SuccessModal
      visible={visible}
      icon={<InfoIcon />}
      title={question}
      subTitle={answer}
      buttonStyle={{ backgroundColor: KivoColors.kivo_primary_main }}
      buttonTitleStyle={{ color: KivoColors.white }}
      isCancel
      onRemovePress={close}
      onCancelPress={close}
    />
  )),
  RemoveAnyTypeModal: opened((close, visible) => (
    <RemoveAnyTypeModal
      visible={visible}
      header={question}
      subHeader={answer}
      onRemovePress={close}
      onRequestClose={close}
    />
  )),
  ...Object.fromEntries(
    (['successful', 'cancel', 'confirmCheckIn', 'notification'] as const).map(variation => [
      `PopUp ${variation}`,
      opened((close, visible) => (
        <PopUp
          visible={visible}
          variation={variation}
          title={question}
          subtitle={answer}
          isCentered
          onConfirm={close}
          onRequestClose={close}
        />
      )),
    ]),
  ),
};
