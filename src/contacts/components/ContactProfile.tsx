import { useNavigation } from '@react-navigation/native';
import type { UseQueryResult } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { BottomBar } from '@/components/buttons/BottomBar';
import { MainButton } from '@/components/buttons/MainButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { Loaded } from '@/components/lists/Loaded';
import { rV } from '@/core/theme/scale';
import { isActivated, useChangeStatus } from '../data/activation';
import type { ContactPath } from '../data/kinds';
import type { PersonRecord } from '../data/people';
import { ActivateAccount } from './activationPanels';
import { RenderActionButtons } from './RenderActionButtons';

type ContactProfileProps<Person> = {
  title: string;
  type: ContactPath;
  query: UseQueryResult<Person>;
  /** The user may edit, activate and deactivate the person. */
  mayManage: boolean;
  onEdit: (user: Person) => void;
  /** The sections. Each keeps the gutter itself, as some are as wide as the screen. */
  children: (user: Person) => ReactNode;
};

/** The frame of an owner's, a manager's or a professional's profile. */
export function ContactProfile<Person extends PersonRecord>({
  title,
  type,
  query,
  mayManage,
  onEdit,
  children,
}: ContactProfileProps<Person>) {
  const navigation = useNavigation();
  const user = query.data;
  return (
    <SafeView>
      <Header
        name={title}
        navigation={navigation}
        stored={query}
        onEdit={mayManage && user && (() => onEdit(user))}
      />
      <Loaded query={query}>
        {user => (
          <>
            <ScrollableView contentContainerStyle={styles.sections}>{children(user)}</ScrollableView>
            {mayManage && <AccountStatus type={type} user={user} isUnknown={query.isError} />}
          </>
        )}
      </Loaded>
    </SafeView>
  );
}

type AccountStatusProps = {
  type: ContactPath;
  user: PersonRecord;
  /** The latest status could not be read. */
  isUnknown: boolean;
};

function AccountStatus({ type, user, isUnknown }: AccountStatusProps) {
  const { id } = user;
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isActive = isActivated(type, user);
  const deactivate = useChangeStatus(type, id);
  const [isAsking, setIsAsking] = useState(false);
  const leavesAtOnce = type === 'admins';

  return (
    <BottomBar hasShadow>
      {isActive ? (
        <RenderActionButtons
          text={t('ViewTenant.deactivateAccount')}
          callApiFunc={() =>
            deactivate.mutate({ to: false, onSettled: leavesAtOnce ? undefined : navigation.goBack })
          }
          navigation={leavesAtOnce ? navigation : undefined}
          disabled={isUnknown}
          isChanging={deactivate.isPending}
        />
      ) : (
        <MainButton
          variation="textSolid"
          title={t('ViewTenant.activateAccount')}
          disabled={isUnknown}
          onPress={() => setIsAsking(true)}
        />
      )}
      {/* Once it is closed, a late answer leaves no screen on which the next question may be open. */}
      {(isAsking || !isActive) && (
        <ActivateAccount
          type={type}
          userID={id}
          visible={isAsking}
          isOutdated={isActive || isUnknown}
          onClose={() => setIsAsking(false)}
        />
      )}
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  sections: { gap: rV(20), paddingTop: rV(8), paddingBottom: rV(30) },
});
