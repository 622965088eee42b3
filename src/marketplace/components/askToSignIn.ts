import { closeSheet, openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';

const { MARKET_LOGIN_POPUP, MARKET_REGISTER_POPUP } = SHEET_TYPES;

/** For a stranger who has pressed what only members can do. */
export const askToSignIn = () => void openSheet(MARKET_LOGIN_POPUP);

const swap = (from: string, to: string) => () => void closeSheet(from).then(() => openSheet(to));

export const onSignUpButtonPress = swap(MARKET_LOGIN_POPUP, MARKET_REGISTER_POPUP);
export const onSignInButtonPress = swap(MARKET_REGISTER_POPUP, MARKET_LOGIN_POPUP);
