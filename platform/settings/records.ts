/*
 * Creates the settings that a company starts with: four modules, all switched on, an empty
 * profile, and a plan that expires 90 days from the day of the call.
 */
import type { CompanyProfileRecord } from '@/core/companyProfile';
import type { AbilitySubject } from '@/core/permissions';
import { fromToday } from '../common/days';
import { Table } from '../common/table';

type Module = { id: number; subject: AbilitySubject; isActive: boolean };

export function settingRecords() {
  const modules = new Table<Module>();
  for (const subject of ['offers', 'facilities', 'visitorAccess', 'directories'] as const) {
    modules.add({ subject, isActive: true });
  }
  const profile: CompanyProfileRecord = {};
  return {
    modules,
    profile,
    /** What every user record says of the company. */
    plan: { expire_at: `${fromToday(90)}T00:00:00Z`, visitor_access_enabled: true, handover_enabled: true },
  };
}
