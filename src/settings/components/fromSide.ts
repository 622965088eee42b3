import { IS_RTL, rS } from '@/core/theme/scale';

/** For a field that speaks its own language, from its own side, whatever the language of the application. */
export function fromSide(side: 'left' | 'right') {
  const writingDirection = side === 'right' ? 'rtl' : 'ltr';
  const alignSelf = (side === 'right') === IS_RTL ? 'flex-start' : 'flex-end';
  return {
    headerTitleStyle: { alignSelf, writingDirection },
    textInputStyle: { textAlign: side, writingDirection, marginStart: 0, paddingHorizontal: rS(12) },
  } as const;
}
