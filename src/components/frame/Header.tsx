import { useTranslation } from 'react-i18next';
import { PenIcon } from '@/icons/general';
import { TabControls } from './TabControls';
import { TopBar, type TopBarProps } from './TopBar';

type HeaderProps = TopBarProps & {
  /** The main screen of a tab offers a chat with the company. */
  hasWhatsupIcon?: boolean;
  isMarketNotifications?: boolean;
  /** Shows the pen that leads to changing what the screen shows. */
  onEdit?: (() => void) | false | null;
};

/** The top bar of the management screens. */
export function Header({ hasWhatsupIcon, isMarketNotifications, onEdit, ...bar }: HeaderProps) {
  const { t } = useTranslation();
  const props: TopBarProps = onEdit
    ? { ...bar, rightIcon: <PenIcon />, rightIconLabel: t('common.edit'), rightIconOnPress: onEdit }
    : bar;
  return (
    <TopBar {...props}>
      {bar.tabs && (
        <TabControls hasWhatsupIcon={hasWhatsupIcon} isMarketNotifications={isMarketNotifications} />
      )}
    </TopBar>
  );
}
