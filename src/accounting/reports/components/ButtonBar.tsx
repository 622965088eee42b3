import { AppButton } from '@/components/buttons/AppButton';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS } from '@/core/theme/scale';

type ButtonBarProps = {
  titles: Record<'preview' | 'download', string>;
  isBusy?: boolean;
  onPreview?: () => void;
  onDownload: () => void;
};

const primary = KivoColors.kivo_primary_main;

/** The two buttons at the foot of a report form. */
export const ButtonBar = ({ titles, isBusy, onPreview, onDownload }: ButtonBarProps) => (
  <MainBottomButton title={titles.download} onPress={onDownload}>
    <AppButton
      title={titles.preview}
      onPress={onPreview}
      loading={isBusy}
      Tcolor={primary}
      loaderColor={primary}
      fontSize={rF(14)}
      fontWeight="bold"
      customWidth="48%"
      customHeight={rS(45)}
      customMargin={0}
    />
  </MainBottomButton>
);
