/*
 * Draws one card for either a sub-category or one of its types, and carries out deleting,
 * switching, editing and viewing. Two sets of actions with the same shape are prepared, one for
 * each kind, and the `isSubcategoryType` flag picks the set that the markup uses. Deletion passes
 * through a confirmation that closes on success. Only a sub-category's card links on to a list of
 * types.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { SectionText } from '@/components/text/SectionText';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { TrashIcon } from '@/icons/general';
import { getArrow } from '@/icons/marketplace';
import { useDeleteSubcategory, useToggleSubcategory } from '../data/subcategories';
import { useDeleteSubcategoryType, useToggleType } from '../data/types';
import { Deletion } from './Deletion';
import { StatusRow } from './SwitchWithLoader';

type ServiceSubcategoryCardProps = {
  id: number;
  name?: string | null;
  status?: number | string | null;
  /** The card is that of a type, and its "main category" is the sub-category. */
  isSubcategoryType?: boolean;
  /**
   * Text ready for display. The fees line is left out when this is missing or empty.
   */
  fees?: string;
  mainCategoryTitle?: string | null;
  /**
   * The id of the parent, whose kind depends on the card: the main category for a sub-category,
   * and the sub-category for a type.
   */
  mainCategoryID: number;
};

/** A sub-category, or one of its types, with all that can be done to it. */
export function ServiceSubcategoryCard({
  id,
  name,
  status,
  isSubcategoryType = false,
  fees,
  mainCategoryTitle,
  mainCategoryID,
}: ServiceSubcategoryCardProps) {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  // Both sets are built on each render because they call hooks, which must run in the same order
  // whatever the flag says. Choosing first and calling only one set's hooks would break that rule
  // if the flag changed.
  const subcategory = {
    toggle: useToggleSubcategory(),
    remove: useDeleteSubcategory(),
    question: { title: t('deleteSubcategory'), text: t('deleteSubcategoryAssuranceMessage') },
    edit: () => navigate('ServiceAddNewSubcategory', { type: 'EDIT', subcategoryID: id, mainCategoryID }),
    view: () =>
      navigate('ServiceSubcategoryDetails', { subcategoryID: id, mainCategoryTitle, mainCategoryID }),
  };
  // The ids change places here. For a type with id 7 under sub-category 3, `id` is 7 and
  // `mainCategoryID` is 3, so the edit and details screens get `typeID` 7 and `subcategoryID` 3.
  const type = {
    toggle: useToggleType(),
    remove: useDeleteSubcategoryType(),
    question: { title: t('deleteSubcategoryType'), text: t('deleteSubcategoryTypeAssuranceMessage') },
    edit: () => navigate('ServiceAddNewType', { type: 'EDIT', subcategoryID: mainCategoryID, typeID: id }),
    view: () =>
      navigate('ServiceSubcategoryTypeDetails', {
        typeID: id,
        subcategoryTitle: mainCategoryTitle,
        subcategoryID: mainCategoryID,
      }),
  };
  // Both sets must keep the same five names, or the shared markup below would fail for one kind of
  // card.
  const { toggle, remove, question, edit, view } = isSubcategoryType ? type : subcategory;
  // Carries the card's own id under both names, so that one object fits the mutations of either
  // set. On a type's card `subcategoryID` is therefore the type's id here, unlike in the
  // navigation above, where it is the parent's.
  const own = { subcategoryID: id, typeID: id };

  // The status may be a number, text or null, so it goes through `Number` before `Boolean`. '1'
  // gives true and '0' gives false, though `Boolean('0')` alone would be true; null becomes 0 and
  // undefined NaN, which both read as off. `position` receives that stored state, and `isLoading`
  // marks the row while a change is pending.
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical>
      <View role="group" aria-label={name ?? undefined} style={styles.card}>
        <View style={styles.row}>
          <AppText role="heading" variation="h5" style={styles.fill}>
            {name}
          </AppText>
          <Deletion
            {...question}
            isLoading={remove.isPending}
            onConfirm={close => remove.mutate({ ...own, onSuccess: close })}
          >
            {button => (
              <MainButton
                {...button}
                buttonIcon={<TrashIcon width={15} height={15} />}
                styleTitle={textStyles.mediumButton}
              />
            )}
          </Deletion>
        </View>
        {!!fees && <SectionText title={t('serviceFees')} subtitle={fees} />}
        <StatusRow
          text={t('enableDisableServiceType')}
          label={name}
          value={toggle.position(Boolean(Number(status)))}
          isLoading={toggle.isPending}
          onPress={to => toggle.mutate({ ...own, to })}
        />
        {!isSubcategoryType && (
          <MainButton
            title={t('viewTypes')}
            otherButtonIcon={getArrow({ width: 8, height: 12, color: KivoColors.kivo_primary_main })}
            styleButton={styles.link}
            styleTitle={[textStyles.mediumButton, styles.primary]}
            onPress={() =>
              navigate('ServiceSubcategoryTypesList', { subcategoryID: id, subcategoryTitle: name })
            }
          />
        )}
        <Line />
        <ButtonRow>
          <MainButton
            variation="textNoFill"
            title={t('common.edit')}
            styleButton={evenly}
            styleTitle={styles.primary}
            onPress={edit}
          />
          <MainButton variation="textSolid" title={t('viewDetails')} styleButton={evenly} onPress={view} />
        </ButtonRow>
      </View>
    </ShadowView>
  );
}

/**
 * `link` keeps the button for the types at the start of the card, at its own width, where a column
 * would otherwise stretch it.
 */
const styles = StyleSheet.create({
  card: { gap: rV(12) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  fill: { flex: 1 },
  link: { alignSelf: 'flex-start' },
  primary: { color: KivoColors.kivo_primary_main },
});
