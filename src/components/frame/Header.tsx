import type { UseQueryResult } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';
import { isLatest } from '@/core/query';
import { pale } from '@/core/theme/sharedStyles';
import { PenIcon } from '@/icons/general';
import { TabControls } from './TabControls';
import { TopBar, type TopBarProps } from './TopBar';

type HeaderProps = TopBarProps & {
  /** The main screen of a tab offers a chat with the company. */
  hasWhatsupIcon?: boolean;
  isMarketNotifications?: boolean;
  /** Shows the pen that leads to changing what the screen shows. */
  onEdit?: (() => void) | false | null;
  /** Brings what the pen changes. It waits for the latest, pale. */
  stored?: UseQueryResult<unknown>;
};

/** The top bar of the management screens. */
export function Header({ hasWhatsupIcon, isMarketNotifications, onEdit, stored, ...bar }: HeaderProps) {
  const { t } = useTranslation();
  const waits = stored && !isLatest(stored);
  const props: TopBarProps = onEdit
    ? {
        ...bar,
        rightIcon: <PenIcon />,
        rightIconLabel: t('common.edit'),
        rightIconOnPress: waits ? undefined : onEdit,
        rightStyle: waits && pale,
      }
    : bar;
  return (
    <TopBar {...props}>
      {bar.tabs && (
        <TabControls hasWhatsupIcon={hasWhatsupIcon} isMarketNotifications={isMarketNotifications} />
      )}
    </TopBar>
  );
}
