import { useNavigation } from '@react-navigation/native';
import { type UseQueryResult, useIsMutating } from '@tanstack/react-query';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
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
            {mayManage && <AccountStatus type={type} user={user} query={query} />}
          </>
        )}
      </Loaded>
    </SafeView>
  );
}

type AccountStatusProps = {
  type: ContactPath;
  user: PersonRecord;
  query: Pick<UseQueryResult, 'isFetching' | 'isError'>;
};

/** One request serves both ways, so "Yes" waits until the status is sure: it might undo what it is asked to do. */
function AccountStatus({ type, user, query }: AccountStatusProps) {
  const { id } = user;
  const { t } = useTranslation();
  const navigation = useNavigation();
  const isActive = isActivated(type, user);
  // The request may be one that an earlier visit has left under way.
  const isChanging = useIsMutating() > 0;

  const leavesAtOnce = type === 'admins';
  const deactivate = useChangeStatus(type);
  const deleteUser = () =>
    deactivate.mutate({
      id,
      to: false,
      onSettled: () => !leavesAtOnce && navigation.isFocused() && navigation.goBack(),
    });

  const [isAsking, setIsAsking] = useState(false);
  const close = () => setIsAsking(false);
  if (isAsking && !isChanging && (isActive || query.isError)) close();

  return (
    <BottomBar hasShadow>
      {isActive ? (
        <RenderActionButtons
          text={t('ViewTenant.deactivateAccount')}
          callApiFunc={deleteUser}
          navigation={leavesAtOnce ? navigation : undefined}
          disabled={query.isError}
          isChanging={isChanging}
          isReading={query.isFetching}
        />
      ) : (
        <MainButton
          variation="textSolid"
          title={t('ViewTenant.activateAccount')}
          disabled={query.isError}
          onPress={() => setIsAsking(true)}
        />
      )}
      <Dialog visible={isAsking} onRequestClose={close}>
        <ActivateAccount
          type={type}
          userID={id}
          onNoPress={close}
          isLoading={isChanging || query.isFetching}
        />
      </Dialog>
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  sections: { gap: rV(20), paddingTop: rV(8), paddingBottom: rV(30) },
});
