import { KivoColors } from '@/core/theme/palette';
import { PlusIcon } from '@/icons/general';
import { MainButton, type MainButtonProps } from './MainButton';

/** Adds one more to what stands above it. */
export const AddMoreButton = (props: Pick<MainButtonProps, 'title' | 'onPress' | 'styleButton'>) => (
  <MainButton {...props} variation="textFill" buttonIcon={<PlusIcon fill={KivoColors.kivo_primary_main} />} />
);
