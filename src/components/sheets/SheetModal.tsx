/*
 * Lets code anywhere open and close a bottom sheet by its id and wait until it has finished
 * moving. A mounted sheet registers an entry in a module-wide list, which openSheet and closeSheet
 * search. Refs remember whether the sheet is wanted and who is waiting for it, so it can hide
 * while another screen is in front and come back later. On iOS the panel sits in a window of its
 * own, which has to be there before the panel can show and stays until it has closed.
 */
import { type PropsWithChildren, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import ActionSheet, { type ActionSheetRef } from 'react-native-actions-sheet';
import { AlertPlace } from '@/components/alerts/DropDownAlert';
import { EdgesAreFree } from '@/components/frame/freeEdges';
import { useIsInFront } from '@/components/frame/useIsInFront';
import { IS_IOS } from '@/core/theme/scale';
import { DialogName } from '@/device/DialogName';
import { GestureRoot } from '@/device/GestureRoot';
import { Window } from '@/device/Window';

export const SHEET_TYPES = {
  CHOOSE_LANGUAGE: 'CHOOSE_LANGUAGE',
  MY_DIGITAL_MODAL: 'MY_DIGITAL_MODAL',
  ADDITIONAL_FEES: 'ADDITIONAL_FEES',
  RATE_MODAL: 'RATE_MODAL',
  DUES_FILTER: 'DUES_FILTER',
  NATIONALITY: 'NATIONALITY',
  WEBVIEW: 'WEBVIEW',
  HANDOVER: 'HANDOVER',
  CONTACTS_ADD_TENANT: 'CONTACTS_ADD_TENANT',
  CONTACTS_TOGGLE_TENANT: 'CONTACTS_TOGGLE_TENANT',
  LEASING_ADD_SUBLEASE: 'LEASING_ADD_SUBLEASE',
  MARKET_LOGIN_POPUP: 'MARKET_LOGIN_POPUP',
  MARKET_REGISTER_POPUP: 'MARKET_REGISTER_POPUP',
  MARKET_VISIT_FILTER: 'MARKET_VISIT_FILTER',
  MARKET_VISIT_DETAILS: 'MARKET_VISIT_DETAILS',
  MARKET_VISIT_CANCEL: 'MARKET_VISIT_CANCEL',
} as const;

type MountedSheet = {
  id: string;
  isInFront: () => boolean;
  open: () => Promise<void>;
  close: () => Promise<void>;
};

/**
 * In the order of mounting, so a search from the end meets the newest sheet first.
 */
const mounted: MountedSheet[] = [];

/** Opens the sheet that is mounted under the id; of several, the one on the screen in front. */
export async function openSheet(id: string) {
  const sheets = mounted.filter(sheet => sheet.id === id);
  // A sheet that is alone under its id is opened even behind another screen, where it is marked as
  // wanted and waits. Of several, one must be in front; otherwise nothing opens and the promise
  // simply resolves.
  await sheets.findLast(sheet => sheets.length === 1 || sheet.isInFront())?.open();
}

export async function closeSheet(id: string) {
  // Unlike opening, this reaches each sheet under the id, in front or not. For other ids the map
  // yields false, which Promise.all lets pass.
  await Promise.all(mounted.map(sheet => sheet.id === id && sheet.close()));
}

type SheetModalProps = PropsWithChildren<{
  id: string;
  /** Laid over the panel; this is where its height is given. */
  style?: StyleProp<ViewStyle>;
  /** Dragging the panel down closes it. */
  gestureEnabled?: boolean;
  closeOnPressBack?: boolean;
  closeOnTouchBackdrop?: boolean;
}>;

/**
 * A panel that slides up from the bottom when its id is opened. One without content stays closed, and one whose screen
 * isn't in front waits for its return.
 */
export function SheetModal({
  id,
  children,
  style,
  gestureEnabled = true,
  closeOnPressBack = true,
  closeOnTouchBackdrop = true,
}: SheetModalProps) {
  const { t } = useTranslation();
  const isInFront = useIsInFront();
  const sheet = useRef<ActionSheetRef>(null);
  // Resolves the promise of the open or close under way. It isn't cleared afterwards, as resolving
  // a promise twice has no effect.
  const done = useRef<() => void>(undefined);
  const [isOpen, setIsOpen] = useState(false);
  /** It is to show whenever its screen is in front. */
  const isWanted = useRef(false);
  // Matters on iOS alone: the window is up from the request to show until the panel has closed.
  const [hasWindow, setHasWindow] = useState(false);

  // An effect event reads the current value, so the entry registered below needn't be replaced
  // when the screen changes.
  const isOnFrontScreen = useEffectEvent(() => isInFront);
  // When nothing can be shown now, the waiting caller is released at once. Without content the
  // sheet isn't wanted either; behind another screen it stays wanted.
  const show = useEffectEvent(() => {
    isWanted.current = Boolean(children);
    if (!isInFront || !children) return done.current?.();
    setHasWindow(true);
    sheet.current?.show();
  });
  useEffect(() => {
    if (!isWanted.current) return;
    if (isInFront) return show();
    sheet.current?.hide();
    // Hiding runs onBeforeClose, which clears the mark, so it is set again for the return of the
    // screen.
    isWanted.current = true;
  }, [isInFront]);

  useEffect(() => {
    const untilDone = (act: () => void) =>
      new Promise<void>(resolve => {
        // There is room for one waiting caller, so the earlier one is released first. The new one
        // is stored before the action runs, because show may finish at once and has to find it.
        done.current?.();
        done.current = resolve;
        act();
      });
    const entry: MountedSheet = {
      id,
      isInFront: isOnFrontScreen,
      open: async () => {
        if (!sheet.current?.isOpen()) await untilDone(show);
      },
      close: async () => {
        // Also calls off a sheet that is still waiting for its screen. If the panel isn't open, no
        // onClose will come, so the window and the waiting caller are dealt with here.
        isWanted.current = false;
        if (sheet.current?.isOpen()) return untilDone(() => sheet.current?.hide());
        setHasWindow(false);
        done.current?.();
      },
    };
    mounted.push(entry);
    // A caller still waiting when the sheet unmounts would otherwise wait for good.
    return () => {
      mounted.splice(mounted.indexOf(entry), 1);
      done.current?.();
    };
  }, [id]);

  const panel = (
    <ActionSheet
      ref={sheet}
      isModal={!IS_IOS}
      containerStyle={{ ...styles.panel, ...StyleSheet.flatten(style) }}
      indicatorStyle={styles.handle}
      gestureEnabled={gestureEnabled}
      closeOnPressBack={closeOnPressBack}
      closeOnTouchBackdrop={closeOnTouchBackdrop}
      backdropProps={
        closeOnTouchBackdrop
          ? { role: 'button', 'aria-label': t('dashboard.ownerFlow.close') }
          : { 'aria-hidden': true, tabIndex: -1 }
      }
      onBeforeShow={() => setIsOpen(true)}
      onOpen={() => done.current?.()}
      onBeforeClose={() => {
        // A sheet that the user closes is no longer wanted and doesn't come back with its screen.
        isWanted.current = false;
        setIsOpen(false);
      }}
      onClose={() => {
        // Only now, with the panel closed, may the window go; earlier it would cut off the slide.
        setHasWindow(false);
        done.current?.();
      }}
      ExtraOverlayComponent={isOpen && <AlertPlace />}
    >
      <EdgesAreFree value={true}>{children}</EdgesAreFree>
      <DialogName />
    </ActionSheet>
  );
  if (!IS_IOS) return panel;

  // An iPhone would drop the library's own window beside another.
  return (
    <Window visible={hasWindow} transparent onRequestClose={() => closeOnPressBack && sheet.current?.hide()}>
      <GestureRoot>{panel}</GestureRoot>
      <ShowAtOnce sheet={sheet} />
    </Window>
  );
}

/**
 * When show raises the window, the panel may not be mounted yet and its ref still empty. This
 * effect runs after the panel beside it has set the ref, and shows it then.
 */
function ShowAtOnce({ sheet }: { sheet: RefObject<ActionSheetRef | null> }) {
  useEffect(() => sheet.current?.show(), [sheet]);
  return null;
}

const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 25, borderTopRightRadius: 25 },
  handle: { width: 100 },
});
