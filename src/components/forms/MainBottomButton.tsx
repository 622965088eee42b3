import type { ReactNode } from 'react';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';

type MainBottomButtonProps = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  mainButtonLoading?: boolean;
  /** Stands before the button. */
  children?: ReactNode;
};

/** The bar at the foot of a form, under its scrolling content. */
export const MainBottomButton = ({
  title,
  onPress,
  disabled,
  mainButtonLoading,
  children,
}: MainBottomButtonProps) => (
  <BottomBar isRow hasShadow>
    {children}
    <MainButton
      variation="textSolid"
      title={title}
      onPress={onPress}
      disabled={disabled}
      loading={mainButtonLoading}
      styleButton={{ flex: 1 }}
    />
  </BottomBar>
);
