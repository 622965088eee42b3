import { DrawerActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { NotificationCentre } from '@/components/notifications/NotificationCentre';
import { NotificationsBellIcon } from '@/components/notifications/NotificationsBellIcon';
import { Spinner } from '@/components/Spinner';
import { isWhatsAppEnabled, useConditionalCompanyNumberData } from '@/core/companyProfile';
import { mapErrors } from '@/core/errors';
import { useRefetchOnFocus } from '@/core/lists';
import { AbilityActions, AbilitySubjects, Can, isUserAnOwnerOrTenant } from '@/core/permissions';
import { useAppDispatch, useAppSelector, useRole } from '@/core/store/store';
import { getSettings } from '@/core/tenancy';
import { rS, WP } from '@/core/theme/scale';
import { theme } from '@/core/theme/theme';
import { openWhatsUpNumber } from '@/core/whatsapp';
import { WhatsUpIconGreen } from '@/icons/general';
import { IMAGES } from '@/icons/images';

type TabControlsProps = { hasWhatsupIcon?: boolean; isMarketNotifications?: boolean };

/** The bell, the chat with the company and the side menu: what the header of a tab's main screen offers. */
export function TabControls({ hasWhatsupIcon, isMarketNotifications }: TabControlsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const role = useRole();
  const [isListOpen, setIsListOpen] = useState(false);

  return (
    <View style={styles.controls}>
      <Can I={AbilityActions.VIEW} a={AbilitySubjects.NOTIFICATIONS_SUBJECT}>
        <NotificationsBellIcon isVisible={isListOpen} onPress={() => setIsListOpen(true)} />
        <NotificationCentre
          isVisible={isListOpen}
          onBackdropPress={() => setIsListOpen(false)}
          isMarketNotifications={isMarketNotifications}
        />
      </Can>
      {hasWhatsupIcon && <ChatButton />}
      {isUserAnOwnerOrTenant(role) && (
        <Pressable
          role="button"
          aria-label={t('common.menu')}
          hitSlop={8}
          onPress={() => navigation.dispatch(DrawerActions.openDrawer())}
        >
          <Image source={IMAGES.sideMenu} style={[styles.menu, isListOpen && styles.turned]} />
        </Pressable>
      )}
    </View>
  );
}

/** Opens a chat with the company, where the company offers it. */
function ChatButton() {
  const dispatch = useAppDispatch();
  const authed = useAppSelector(state => state.user.authed);
  const { data: profile, refetch } = useConditionalCompanyNumberData(Boolean(authed));
  useRefetchOnFocus(refetch, Boolean(authed) && profile === undefined);
  const [isAsking, setIsAsking] = useState(false);
  if (!isWhatsAppEnabled(profile)) return null;

  const open = async (number?: string | null) => {
    setIsAsking(true);
    await openWhatsUpNumber(number, profile?.whatsapp_country_code);
    setIsAsking(false);
  };

  const press = () => {
    if (profile?.whatsapp_business_number) return open(profile.whatsapp_business_number);
    setIsAsking(true);
    dispatch(
      getSettings(
        ({ data }) => open(data?.whatsapp),
        failure => {
          setIsAsking(false);
          mapErrors(failure);
        },
      ),
    );
  };

  return (
    <Pressable role="button" aria-label="WhatsApp" hitSlop={9} disabled={isAsking} onPress={press}>
      {isAsking ? <Spinner style={styles.chat} /> : <WhatsUpIconGreen {...styles.chat} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  controls: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  chat: { width: rS(27), height: rS(27) },
  menu: { width: WP(8.5), height: WP(8.5), tintColor: theme.primaryColor },
  turned: { transform: [{ rotate: '20deg' }] },
});
