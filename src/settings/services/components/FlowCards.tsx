/*
 * Draws the cards for a service's flow rules: which numbers are visible, how early to submit a
 * request, how many requests are taken, and what is permitted. The cards hold no form state of
 * their own. Each gets its part of the data with a setter, and answers a change by passing a whole
 * new object to that setter, so the owner must store it for the change to show. The number card
 * also reads the company's profile, since one of its options needs the unified number.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { CheckBoxGroup, Checkbox } from '@/components/inputs/CheckBoxGroup';
import { MainInput } from '@/components/inputs/MainInput';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { useCompanyNumberData } from '@/core/companyProfile';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { getArrow } from '@/icons/marketplace';
import { CapacityCard, Radios, RuleCard } from '../../components/choices';
import {
  type CapacityData,
  hidingRules,
  noLimit,
  type Permissions,
  permissionRules,
  type SubmitRequests,
  type Visibilities,
  visibilitiesOf,
  visibilityRules,
} from '../data/flowForm';

/**
 * A message with a button that leads to the company profile, where the user is sent when the
 * unified number is lacking.
 */
function WarningText({ message }: { message: string }) {
  const { t } = useTranslation();
  const { navigate } = useNavigation();
  return (
    <View style={[styles.row, styles.warning]}>
      <AppText variation="smallText" style={styles.fill}>
        {message}
      </AppText>
      <MainButton
        title={t('drawer.settings')}
        otherButtonIcon={getArrow({ width: 8, height: 12, color: KivoColors.kivo_primary_main })}
        styleTitle={textStyles.smallButton}
        onPress={() => navigate('CompanyProfile')}
      />
    </View>
  );
}

type NumberVisibilityProps = {
  numbersVisibility: Visibilities;
  setNumbersVisibility: (visibilities: Visibilities) => void;
};

/**
 * Turns the flags into a list of chosen ids for the checkbox group, and turns the ids it returns
 * back into flags with `visibilitiesOf`.
 */
export function NumberVisibilityCard({ numbersVisibility, setNumbersVisibility }: NumberVisibilityProps) {
  const { t } = useTranslation();
  const profile = useCompanyNumberData();
  // An empty or null number becomes undefined, so a single test for a missing number does for all
  // these cases.
  const number = profile.data?.unified_number || undefined;
  const isUnified = numbersVisibility.show_unified_number_only;
  const unified = 'show_unified_number_only';

  // While the unified option is on, the hiding rules are disabled. The unified option itself is
  // disabled only when there is no number and it is off: if it was on already, it can still be
  // unticked. The number is shown beneath it only when chosen. The warning waits for the profile
  // to load, so that a number not yet fetched is not reported as missing; a failed first load
  // offers a retry instead.
  return (
    <RuleCard title={t('numberVisibility')} subtitle={t('numberVisibilityDescription')}>
      <CheckBoxGroup
        noBorder
        isMarketFilter={false}
        fieldName="visibilities"
        list={[
          ...hidingRules.map(id => ({ id, name: t(`serviceFlowRules.${id}`), isDisabled: isUnified })),
          { id: unified, name: t(`serviceFlowRules.${unified}`), isDisabled: !number && !isUnified },
        ]}
        selectedIDS={visibilityRules.filter(rule => numbersVisibility[rule])}
        setValue={(_field, chosen) => setNumbersVisibility(visibilitiesOf(chosen))}
        checkBoxSubtitleCallback={id => (id === unified && isUnified ? number : undefined)}
      />
      {profile.isSuccess && !number && <WarningText message={t('toSelectOptionText')} />}
      {profile.isLoadingError && <LoadFailedLine onRetry={profile.refetch} />}
    </RuleCard>
  );
}

type SubmitRequestBeforeProps = {
  submitRequests: SubmitRequests;
  setSubmitRequests: (submitRequests: SubmitRequests) => void;
};

/**
 * Changing the unit leaves the number as typed: 24 with 'hour' becomes 24 with 'day', not 1.
 */
export function SubmitRequestBeforeCard({ submitRequests, setSubmitRequests }: SubmitRequestBeforeProps) {
  const { t } = useTranslation();
  const { submit_request_before_type: unit, submit_request_before_value: value } = submitRequests;
  return (
    <RuleCard title={t('submitRequestBefore')}>
      <Radios
        options={[
          { key: 'hour', name: t('hour') },
          { key: 'day', name: t('day') },
        ]}
        chosen={unit}
        onChoose={key => setSubmitRequests({ ...submitRequests, submit_request_before_type: key })}
      />
      <MainInput
        options={{
          value: String(value),
          placeholder: t(unit === 'day' ? 'setNumbersOfDays' : 'setHours'),
          keyboardType: 'numeric',
          // The value is stored as the raw text, so an emptied or half-typed input is kept as it
          // stands. The `String` above copes with a value that is still a number.
          onChangeText: text => setSubmitRequests({ ...submitRequests, submit_request_before_value: text }),
        }}
      />
    </RuleCard>
  );
}

type RequestCapacityProps = {
  capacityData: CapacityData;
  setCapacityData: (capacityData: CapacityData) => void;
};

/** No limit, or so many requests in a period. */
export function RequestCapacityCard({ capacityData, setCapacityData }: RequestCapacityProps) {
  const { t } = useTranslation();
  // Merges a part into the current data, so that each control below changes its own fields and
  // keeps the rest.
  const change = (part: Partial<CapacityData>) => setCapacityData({ ...capacityData, ...part });
  // Choosing 'custom' sets the type alone and keeps the period and value already there. Any other
  // choice merges in `noLimit`, so whatever fields that holds replace the current ones.
  return (
    <CapacityCard
      title={t('capacity')}
      subtitle={t('capacityDescription')}
      chosen={capacityData.capacity_type}
      onChoose={key => change(key === 'custom' ? { capacity_type: key } : noLimit)}
    >
      <Radios
        options={[
          { key: 'day', name: t('serviceFlowRules.daily') },
          { key: 'hour', name: t('serviceFlowRules.hourly') },
          { key: 'week', name: t('serviceFlowRules.weekly') },
        ]}
        chosen={capacityData.capacity_custom_type}
        onChoose={key => change({ capacity_custom_type: key })}
      />
      <MainInput
        options={{
          value: String(capacityData.capacity_value),
          placeholder: t('enterCapacity'),
          keyboardType: 'decimal-pad',
          // Kept as text here too, with no check of the number in this card.
          onChangeText: text => change({ capacity_value: text }),
        }}
      />
    </CapacityCard>
  );
}

type PermissionsProps = {
  permissionData: Permissions;
  setPermissionData: (permissions: Permissions) => void;
};

/**
 * One row for each entry of `permissionRules`, in that order. A rule that is missing from the data
 * counts as unticked, and its first press sets it to true.
 */
export function PermissionsCard({ permissionData, setPermissionData }: PermissionsProps) {
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      <AppText role="heading" variation="mediumButton_black">
        {t('permissionsTitle')}
      </AppText>
      {permissionRules.map(rule => (
        <ShadowView key={rule} hasPaddingHorizontal hasPaddingVertical style={styles.row}>
          <AppText variation="mediumText" style={styles.fill}>
            {t(`serviceFlowRules.${rule}`)}
          </AppText>
          <Checkbox
            aria-label={t(`serviceFlowRules.${rule}`)}
            isChecked={Boolean(permissionData[rule])}
            containerStyle={styles.last}
            onPress={() => setPermissionData({ ...permissionData, [rule]: !permissionData[rule] })}
          />
        </ShadowView>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: rV(8) },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  fill: { flex: 1 },
  last: { marginEnd: 0 },
  warning: { padding: rS(12), borderRadius: rS(8), backgroundColor: KivoColors.kivo_primary_10 },
});
