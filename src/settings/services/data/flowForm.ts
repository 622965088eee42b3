import type { ServiceFlowSettingsRecord } from '@/requests/data/categories';

export const hidingRules = [
  'hide_resident_number',
  'hide_resident_name',
  'hide_professional_number_and_name',
] as const;

export const visibilityRules = [...hidingRules, 'show_unified_number_only'] as const;

export const permissionRules = [
  'manager_close_Request',
  'not_require_professional_enter_request_code',
  'not_require_professional_upload_request_photo',
] as const;

export type Visibilities = Record<(typeof visibilityRules)[number], boolean>;
export type Permissions = NonNullable<ServiceFlowSettingsRecord['permissions']>;

/** Numbers stay as they were read or typed. */
export type SubmitRequests = {
  submit_request_before_type: string;
  submit_request_before_value: number | string;
};

export type CapacityData = {
  capacity_type: 'custom' | 'nolimit';
  /** The period. */
  capacity_custom_type: string;
  capacity_value: number | string;
};

export type FlowValues = {
  visibilities: Visibilities;
  submitRequests: SubmitRequests;
  capacityData: CapacityData;
  permissions: Permissions;
};

export const noLimit: CapacityData = {
  capacity_type: 'nolimit',
  capacity_custom_type: '',
  capacity_value: '',
};

/** The unified number stands in place of all the others, so that nothing is left to hide. */
export function visibilitiesOf(chosen: readonly unknown[]) {
  const counted = chosen.includes('show_unified_number_only') ? ['show_unified_number_only'] : chosen;
  return Object.fromEntries(visibilityRules.map(rule => [rule, counted.includes(rule)])) as Visibilities;
}

export function flowValues(record: ServiceFlowSettingsRecord): FlowValues {
  const period = ['day', 'hour', 'week'].find(period => period === record.capacity_type);
  return {
    visibilities: visibilitiesOf(visibilityRules.filter(rule => record.visibilities?.[rule])),
    submitRequests: {
      submit_request_before_type: record.submit_request_before_type ?? '',
      submit_request_before_value: record.submit_request_before_value ?? '',
    },
    capacityData: period
      ? { capacity_type: 'custom', capacity_custom_type: period, capacity_value: record.capacity_value ?? '' }
      : noLimit,
    permissions: { ...record.permissions },
  };
}

/** Why the rules can't be saved. */
export function flowFault({ submitRequests, capacityData }: FlowValues) {
  const { capacity_value, capacity_custom_type } = capacityData;
  if (!Number.isInteger(Number(submitRequests.submit_request_before_value))) return 'noticeNotWhole';
  if (!Number.isInteger(Number(capacity_value))) return 'capacityNotWhole';
  return String(capacity_value).trim() && !capacity_custom_type ? 'periodRequired' : undefined;
}

export const flowPayload = (values: FlowValues, rf_category_id: number) => ({
  permissions: values.permissions,
  visibilities: values.visibilities,
  ...values.submitRequests,
  capacity_type: values.capacityData.capacity_custom_type,
  capacity_value: values.capacityData.capacity_value,
  rf_category_id,
});

export type FlowPayload = ReturnType<typeof flowPayload>;
