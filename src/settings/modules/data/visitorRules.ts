import type { TFunction } from 'i18next';
import { z } from 'zod';
import type { VisitorAccessSettingsBody, VisitorAccessSettingsRecord } from '@/visitors/data/settings';

export const visitorRulesSchema = (t: TFunction) =>
  z.object({
    capacity_type: z.string(),
    custom_capacity: z.number(),
    visitor_id_number_state: z.string().pipe(z.enum(['required', 'optional'], t('visitorIdError'))),
    request_approval: z.enum(['yes', 'no']),
  });

type Schema = ReturnType<typeof visitorRulesSchema>;

/** What the record doesn't say is not chosen. */
export const visitorRulesOf = (record?: VisitorAccessSettingsRecord | null): z.input<Schema> => ({
  capacity_type: record?.daily_visitor_limit?.replace('_', '').toLowerCase() ?? '',
  custom_capacity: Number(record?.custom_capacity) || 0,
  visitor_id_number_state: record?.visitor_id_number_state ?? '',
  request_approval: record?.request_approval ? 'yes' : 'no',
});

/** The rules can be saved only while visitor access is on. */
export const visitorRulesBody = (rules: z.output<Schema>): VisitorAccessSettingsBody => ({
  visitor_access_enabled: true,
  daily_visitor_limit: rules.capacity_type === 'custom' ? 'custom' : 'no_limit',
  custom_capacity: rules.custom_capacity,
  visitor_id_number_state: rules.visitor_id_number_state,
  request_approval: rules.request_approval === 'yes',
});
