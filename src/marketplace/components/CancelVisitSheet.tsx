import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { IconTextInput } from '@/components/inputs/IconTextInput';
import { SheetHeading } from '@/components/sheets/SheetHeading';
import { closeSheet, openSheet, SheetModal } from '@/components/sheets/SheetModal';
import { gutter, rV } from '@/core/theme/scale';
import { useCancelVisit } from '../data/visits';

type CancelVisitSheetProps = {
  /** Of the screen's sheet. Each visit has its own. */
  id: string;
  visitId: number | string;
  /** The sheet opens with each new one. */
  opening: number;
  /** The list trims the reason, and doesn't keep the sheet open after a failure. */
  isOfList?: boolean;
};

/** Asks why a visit is cancelled, and cancels it. */
export function CancelVisitSheet({ visitId, opening, isOfList, ...sheet }: CancelVisitSheetProps) {
  const { t } = useTranslation('market');
  const id = `${sheet.id} ${visitId}`;
  useEffect(() => {
    if (opening) void openSheet(id);
  }, [id, opening]);
  const cancellation = useCancelVisit();
  const [text, setText] = useState('');
  const isEmpty = !text.trim();

  // The text stays while the sheet slides away, or the sheet would ask for a reason once more.
  const close = () => void closeSheet(id).then(() => setText(''));

  const submit = () => {
    const reason = isOfList ? text.trim() : text;
    cancellation.mutate({ visitId, reason, onSuccess: close, onError: isOfList ? close : undefined });
  };

  return (
    <SheetModal id={id} gestureEnabled={false}>
      <View style={styles.content}>
        <SheetHeading title={t('cancelVisit')} onClose={close} />
        <IconTextInput
          isMultiline
          disabledTitle
          placeholder={t('typeYourReason')}
          value={text}
          onChangeText={setText}
          error={isEmpty ? t('cancelVisitErrorMsg') : null}
        />
      </View>
      <BottomBar>
        <MainButton
          variation="textSolid"
          title={t('submit')}
          disabled={isEmpty}
          loading={cancellation.isPending}
          onPress={submit}
        />
      </BottomBar>
    </SheetModal>
  );
}

const styles = StyleSheet.create({ content: { gap: rV(20), padding: gutter } });
