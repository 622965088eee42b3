/*
 * Live samples of the sheets and the pop-up, exported as a record with one entry for each
 * component. The first two entries are ready elements: their buttons open and close a sheet by its
 * id through openSheet and closeSheet, so they hold no state. Webview and PopUp are driven by a
 * visible property instead, so their entries are function components that keep that flag in state.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DropDownAlert } from '@/components/alerts/DropDownAlert';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import BrandConfig from '@/core/config/tenant';
import { IS_RTL } from '@/core/theme/scale';
import { PopUp } from './PopUp';
import { closeSheet, openSheet, SHEET_TYPES, SheetModal } from './SheetModal';
import { TermsSheet, Webview } from './Webview';

const text = IS_RTL ? 'اختر نوع المستأجر الذي تريد إضافته' : 'Choose the kind of tenant that you want to add';
const Button = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <MainButton variation="textFill" title={title} onPress={onPress} />
);

/**
 * The way to close comes in as an argument, because a sheet is closed by its id and the pop-up by
 * setting state.
 */
const content = (close: () => void) => (
  <View style={{ padding: 20, gap: 12 }}>
    <AppText variation="bodyText">{text}</AppText>
    <Button title="alert" onPress={() => AlertHelper.showError(text)} />
    <Button title="close" onPress={close} />
  </View>
);

/**
 * Picked once, when the module loads. Without a configured link, TermsSheet renders its empty
 * sheet and the Webview sample passes no source.
 */
const uri = IS_RTL ? BrandConfig.maintenanceTermsLinks_ar : BrandConfig.maintenanceTermsLinks_en;

export default {
  SheetModal: (
    <View style={{ gap: 8 }}>
      <DropDownAlert />
      <Button title="open" onPress={() => openSheet(SHEET_TYPES.RATE_MODAL)} />
      <Button title="open a tall one" onPress={() => openSheet(SHEET_TYPES.HANDOVER)} />
      <SheetModal id={SHEET_TYPES.RATE_MODAL}>{content(() => closeSheet(SHEET_TYPES.RATE_MODAL))}</SheetModal>
      <SheetModal
        id={SHEET_TYPES.HANDOVER}
        gestureEnabled={false}
        closeOnTouchBackdrop={false}
        style={{ height: '85%' }}
      >
        {content(() => closeSheet(SHEET_TYPES.HANDOVER))}
      </SheetModal>
    </View>
  ),
  TermsSheet: (
    <View>
      <Button title="open" onPress={() => openSheet(SHEET_TYPES.WEBVIEW)} />
      <TermsSheet uri={uri} />
    </View>
  ),
  Webview: function Page() {
    const [visible, setVisible] = useState(false);
    return (
      <View>
        <Button title="open" onPress={() => setVisible(true)} />
        <Webview
          source={uri ? { uri } : undefined}
          visible={visible}
          onRequestClose={() => setVisible(false)}
        />
      </View>
    );
  },
  // A component rather than an element, since useState may only be called while a component
  // renders; the same close serves the pop-up's own request and the button inside it.
  PopUp: function Sheet() {
    const [visible, setVisible] = useState(false);
    const close = () => setVisible(false);
    return (
      <View>
        <Button title="open" onPress={() => setVisible(true)} />
        <PopUp visible={visible} onRequestClose={close}>
          {content(close)}
        </PopUp>
      </View>
    );
  },
};
