import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { pale } from '@/core/theme/sharedStyles';
import { CloseIconSmall } from '@/icons/general';

type IconButtonProps = {
  /** What it does, for those who can't see it. */
  label: string;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A small sign to press, with room for a finger around it. */
export const IconButton = ({ label, style, ...props }: IconButtonProps) => (
  <Pressable
    role="button"
    aria-label={label}
    hitSlop={14}
    {...props}
    style={[props.disabled && pale, style]}
  />
);

/** The cross of a sheet or a window. A child takes the place of the usual drawing. */
export function CloseButton({ children = <CloseIconSmall />, ...props }: Omit<IconButtonProps, 'label'>) {
  const { t } = useTranslation();
  return (
    <IconButton label={t('dashboard.ownerFlow.close')} {...props}>
      {children}
    </IconButton>
  );
}
