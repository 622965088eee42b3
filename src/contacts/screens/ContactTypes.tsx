import { useTranslation } from 'react-i18next';
import { Image, type ImageRequireSource, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { AppText } from '@/components/text/AppText';
import { ScreenNames, type ScreenProps } from '@/core/navigation';
import { AbilitySubjects, useAbility } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { HP, WP } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import { theme } from '@/core/theme/theme';
import { contactKinds } from '../data/kinds';

const cards = [
  {
    type: 'Tenants',
    label: 'contacts.roles.Tenants',
    subject: AbilitySubjects.TENANT_SUBJECT,
    img: require('@assets/images/contacts-icons/tenants.webp'),
  },
  { type: 'Owners', ...contactKinds.Owners, img: require('@assets/images/contacts-icons/owners.webp') },
  { type: 'Managers', ...contactKinds.Managers, img: require('@assets/images/contacts-icons/managers.webp') },
  {
    type: 'serviceProfessionals',
    ...contactKinds.serviceProfessionals,
    img: require('@assets/images/contacts-icons/security.webp'),
  },
] as const;

/** A card for each kind of contact that the user may look at. */
export default function ContactTypes({ navigation }: ScreenProps<'ContactTypes'>) {
  const { t } = useTranslation();
  const ability = useAbility();
  const open = (type: (typeof cards)[number]['type']) =>
    type === 'Tenants'
      ? navigation.navigate(ScreenNames.ContactsTenantsList)
      : navigation.navigate('ContactsList', { type });

  return (
    <SafeView>
      <Header name={t('contactsTab')} navigation={navigation} tabs hasWhatsupIcon />
      <ScrollView contentContainerStyle={styles.grid}>
        {cards
          .filter(({ subject }) => ability.can('VIEW', subject))
          .map(({ type, label, img }) => (
            <ContactTypeItem key={type} text={t(label)} img={img} onPress={() => open(type)} />
          ))}
      </ScrollView>
    </SafeView>
  );
}

type ContactTypeItemProps = { text: string; img: ImageRequireSource; onPress: () => void };

const ContactTypeItem = ({ text, img, onPress }: ContactTypeItemProps) => (
  <TouchableOpacity accessibilityRole="button" activeOpacity={0.7} onPress={onPress} style={styles.card}>
    <View style={styles.upper}>
      <Image source={img} resizeMode="contain" tintColor={theme.primaryColor} style={styles.picture} />
    </View>
    <View style={styles.lower}>
      <AppText variation="label" style={styles.text}>
        {text}
      </AppText>
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: WP(6), paddingVertical: 20 },
  card: {
    width: WP(42),
    height: 162,
    borderRadius: 10,
    backgroundColor: KivoColors.white,
    ...SharedStyles.shadowAndroid,
  },
  upper: { flex: 2, ...SharedStyles.centred },
  picture: { width: '100%', height: HP(8) },
  lower: { flex: 1 },
  text: { alignSelf: 'center', textAlign: 'center', color: theme.blackText, fontSize: theme.titleFontSize },
});
