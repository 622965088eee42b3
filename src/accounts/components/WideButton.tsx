import { AppButton, type AppButtonProps } from '@/components/buttons/AppButton';
import { KivoColors } from '@/core/theme/palette';

/** The main action of a screen around the sign-in, as wide and high as its fields. */
export const WideButton = (props: AppButtonProps) => (
  <AppButton
    Bcolor={KivoColors.kivo_primary_main}
    Tcolor={KivoColors.white}
    customWidth="100%"
    customHeight={50}
    customMargin={0}
    rounded={8}
    {...props}
  />
);
