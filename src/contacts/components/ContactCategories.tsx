import { useTranslation } from 'react-i18next';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { AppRadioButton } from '@/components/inputs/AppRadioButton';
import { isSameChoice } from '@/components/inputs/ChoiceMark';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { renderNameRTL } from '@/core/named';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { paddingHorizontal } from '@/core/theme/sharedStyles';
import { type ManagerRoleRecord, useManagerRoles } from '../data/managers';
import { ChoiceList } from './ChoiceList';

type Props = {
  roleState: [string, (role: string) => void];
  /** The ticks on the card of the chosen role. */
  typeState: [number[], (types: number[]) => void];
};

/** Picks a manager's role, and the types of service where the role has some. */
export function ContactCategories(props: Props) {
  const { data, isError, refetch } = useManagerRoles();
  if (!data) return isError && <LoadFailedLine onRetry={refetch} />;
  return data.map(item => item.role && <ContactCategoryItem key={item.role} item={item} {...props} />);
}

function ContactCategoryItem({
  item,
  roleState: [role, setRole],
  typeState: [types, setTypes],
}: Props & { item: ManagerRoleRecord }) {
  const { t } = useTranslation();
  const isChosen = (id: number) => types.some(type => isSameChoice(type, id));
  const toggle = (id: number) =>
    setTypes(isChosen(id) ? types.filter(type => !isSameChoice(type, id)) : [...types, id]);
  const choose = (next: string) => {
    LayoutAnimation.easeInEaseOut();
    setRole(next);
  };

  return (
    <View style={styles.card}>
      <AppRadioButton
        customText
        value={item.role ?? ''}
        state={role}
        setState={choose}
        text={renderNameRTL(item)}
        style={styles.radio}
      />
      {item.role === role && !!item.types?.length && (
        <ChoiceList
          caption={t('recordTransaction.selectCat')}
          options={item.types}
          isChosen={isChosen}
          onToggle={toggle}
          onAll={setTypes}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal, borderWidth: 1, borderRadius: rS(8), borderColor: KivoColors.kivo_grey_200 },
  radio: { margin: 0, minHeight: 48 },
});
