import { MainHeader } from '@/components/frame/MarketHeader';
import { useIsMarketSignedIn } from '../data/account';
import { UserAvatar } from './UserAvatar';
import { VisitorLoginText } from './VisitorLoginText';

/** The head of a tab's first screen: for a member the picture and the bell, for a stranger an invitation. */
export function TabHeader({ title }: { title: string }) {
  const isSignIn = useIsMarketSignedIn();
  return (
    <>
      <MainHeader
        title={title}
        hasBack={false}
        leftCont={isSignIn && <UserAvatar isUser />}
        variationRight="notification"
      />
      {!isSignIn && <VisitorLoginText />}
    </>
  );
}
