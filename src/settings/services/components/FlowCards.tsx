import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { NumberPicker } from '@/components/buttons/NumberPicker';
import { CheckBoxGroup, Checkbox } from '@/components/inputs/CheckBoxGroup';
import { MainInput } from '@/components/inputs/MainInput';
import { RadioController } from '@/components/inputs/RadioController';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { AppText } from '@/components/text/AppText';
import { ErrorText } from '@/components/text/ErrorText';
import { ShadowView } from '@/components/text/ShadowView';
import { useCompanyNumberData } from '@/core/companyProfile';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { getArrow } from '@/icons/marketplace';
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

const Card = ({ title, subtitle, children }: PropsWithChildren<{ title: string; subtitle?: string }>) => (
  <ShadowView hasPaddingHorizontal hasPaddingVertical>
    <View role="group" aria-label={title} style={styles.card}>
      <AppText role="heading" variation="mediumButton_black">
        {title}
      </AppText>
      {!!subtitle && <AppText variation="smallText">{subtitle}</AppText>}
      {children}
    </View>
  </ShadowView>
);

type Option = { key: string; name: string };

const Radios = ({
  options,
  chosen,
  onChoose,
}: {
  options: Option[];
  chosen: string;
  onChoose: (key: string) => void;
}) => (
  <View role="radiogroup" style={styles.radios}>
    {options.map(({ key, name }) => (
      <RadioController key={key} name={key} title={name} type={chosen} setType={onChoose} />
    ))}
  </View>
);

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

export function NumberVisibilityCard({ numbersVisibility, setNumbersVisibility }: NumberVisibilityProps) {
  const { t } = useTranslation();
  const profile = useCompanyNumberData();
  const number = profile.data?.unified_number || undefined;
  const isUnified = numbersVisibility.show_unified_number_only;
  const unified = 'show_unified_number_only';

  return (
    <Card title={t('numberVisibility')} subtitle={t('numberVisibilityDescription')}>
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
    </Card>
  );
}

type SubmitRequestBeforeProps = {
  submitRequests: SubmitRequests;
  setSubmitRequests: (submitRequests: SubmitRequests) => void;
};

export function SubmitRequestBeforeCard({ submitRequests, setSubmitRequests }: SubmitRequestBeforeProps) {
  const { t } = useTranslation();
  const { submit_request_before_type: unit, submit_request_before_value: value } = submitRequests;
  return (
    <Card title={t('submitRequestBefore')}>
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
          onChangeText: text => setSubmitRequests({ ...submitRequests, submit_request_before_value: text }),
        }}
      />
    </Card>
  );
}

type CapacityCardProps = {
  title: string;
  subtitle: string;
  capacityData: CapacityData;
  setCapacityData: (capacityData: CapacityData) => void;
  errors?: { capacity_value?: string | string[] | null };
} & (
  | { isNumberPicker?: false; options: Option[] }
  /** A limit for one day, set in steps. */
  | { isNumberPicker: true; dailyLimitNumber?: number; setDailyLimitNumber: (limit: number) => void }
);

/** No limit, or so many in a period. */
export function CapacityCard({
  title,
  subtitle,
  capacityData,
  setCapacityData,
  errors,
  ...limit
}: CapacityCardProps) {
  const { t } = useTranslation();
  const change = (part: Partial<CapacityData>) => setCapacityData({ ...capacityData, ...part });
  return (
    <Card title={title} subtitle={subtitle}>
      <Radios
        options={[
          { key: 'nolimit', name: t('noLimit') },
          { key: 'custom', name: t('custom') },
        ]}
        chosen={capacityData.capacity_type}
        onChoose={key => change(key === 'custom' ? { capacity_type: key } : noLimit)}
      />
      {capacityData.capacity_type === 'custom' && (
        <>
          {limit.isNumberPicker ? (
            <NumberPicker
              fieldName="limit"
              value={limit.dailyLimitNumber ?? 1}
              setValue={(_field, number) => limit.setDailyLimitNumber(number)}
            />
          ) : (
            <>
              <Radios
                options={limit.options}
                chosen={capacityData.capacity_custom_type}
                onChoose={key => change({ capacity_custom_type: key })}
              />
              <MainInput
                options={{
                  value: String(capacityData.capacity_value),
                  placeholder: t('enterCapacity'),
                  keyboardType: 'decimal-pad',
                  onChangeText: text => change({ capacity_value: text }),
                }}
              />
            </>
          )}
          <ErrorText error={{ message: [errors?.capacity_value ?? []].flat().join('\n') }} />
        </>
      )}
    </Card>
  );
}

type PermissionsProps = {
  permissionData: Permissions;
  setPermissionData: (permissions: Permissions) => void;
};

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
  radios: { flexDirection: 'row', flexWrap: 'wrap', marginStart: -10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: rS(12) },
  fill: { flex: 1 },
  last: { marginEnd: 0 },
  warning: { padding: rS(12), borderRadius: rS(8), backgroundColor: KivoColors.kivo_primary_10 },
});
