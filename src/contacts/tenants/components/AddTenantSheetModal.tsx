import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, StyleSheet, View } from 'react-native';
import { MainBottomButton } from '@/components/forms/MainBottomButton';
import { closeSheet, SHEET_TYPES, SheetModal } from '@/components/sheets/SheetModal';
import { AppText } from '@/components/text/AppText';
import { ScreenNames } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { CompanyProfileSettingsIcon, UserWithPlus } from '@/icons/menu';
import { type TenantUserType, tenantTypes } from '../data/tenantTypes';

type AddTenantSheetModalProps = {
  /** What is chosen at first; a later change doesn't reach the sheet. */
  activeTab: TenantUserType;
  /** Makes it the sheet "LEASING_ADD_SUBLEASE", which adds a subtenant to this lease. */
  leaseID?: number;
};

/** Asks whether the new tenant is a person or a company, and opens the wizard. */
export function AddTenantSheetModal({ activeTab, leaseID }: AddTenantSheetModalProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [type, setType] = useState(activeTab);
  const id = leaseID ? SHEET_TYPES.LEASING_ADD_SUBLEASE : SHEET_TYPES.CONTACTS_ADD_TENANT;

  const openWizard = () => {
    void closeSheet(id);
    navigation.navigate(ScreenNames.ContactsAddTenant, { type, leaseID });
  };

  return (
    <SheetModal id={id}>
      <View style={styles.content}>
        <AppText role="heading" variation="h4">
          {leaseID ? t('leasing.sublease.addSublease') : `${t('add')} ${t('contacts.roles.tenant')}`}
        </AppText>
        <AppText variation="smallText">{t('contacts.selectTenantTypeMsg')}</AppText>
        <TenantTypeCards selected={type} setSelected={setType} />
      </View>
      <MainBottomButton title={t('common.continue')} onPress={openWizard} />
    </SheetModal>
  );
}

const icons = { individual: UserWithPlus, company: CompanyProfileSettingsIcon };

type TenantTypeCardsProps = { selected: TenantUserType; setSelected: (type: TenantUserType) => void };

function TenantTypeCards({ selected, setSelected }: TenantTypeCardsProps) {
  const { t } = useTranslation();
  return (
    <View role="radiogroup" style={styles.cards}>
      {tenantTypes.map(type => {
        const Icon = icons[type];
        const isChosen = type === selected;
        return (
          <Pressable
            key={type}
            role="radio"
            aria-checked={isChosen}
            onPress={() => setSelected(type)}
            style={[styles.card, isChosen && styles.chosen]}
          >
            <Icon
              width={rS(40)}
              height={rS(50)}
              fill={isChosen ? KivoColors.kivo_primary_main : KivoColors.kivo_grey_600}
            />
            <AppText variation={isChosen ? 'smallButton_black' : 'web_caption'} style={styles.label}>
              {t(`contacts.${type}`)}
            </AppText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: rV(4), paddingHorizontal: gutter, paddingTop: 10, paddingBottom: rV(20) },
  cards: { flexDirection: 'row', gap: rS(16), marginTop: rV(12) },
  card: {
    flex: 1,
    alignItems: 'center',
    gap: rS(10),
    padding: rS(12),
    borderWidth: 1,
    borderRadius: 8,
    borderColor: KivoColors.kivo_grey_200,
  },
  chosen: { borderColor: KivoColors.kivo_primary_main, backgroundColor: KivoColors.kivo_primary_10 },
  label: { alignSelf: 'center', textAlign: 'center' },
});
