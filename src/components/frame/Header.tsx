import { TabControls } from './TabControls';
import { TopBar, type TopBarProps } from './TopBar';

type HeaderProps = TopBarProps & {
  /** The main screen of a tab offers a chat with the company. */
  hasWhatsupIcon?: boolean;
  isMarketNotifications?: boolean;
};

/** The top bar of the management screens. */
export const Header = ({ hasWhatsupIcon, isMarketNotifications, ...bar }: HeaderProps) => (
  <TopBar {...bar}>
    {bar.tabs && (
      <TabControls hasWhatsupIcon={hasWhatsupIcon} isMarketNotifications={isMarketNotifications} />
    )}
  </TopBar>
);
