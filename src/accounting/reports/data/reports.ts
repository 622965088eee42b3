/*
 * Builds the addresses of the three reports and sends the request that has one made. The screens
 * turn their filters into an address on each render and hand it to the button, so the request
 * carries the choices as they stand. Flags travel as 1 or 0, and lists of ids through `addParams`.
 */
import { useChange } from '@/core/change';
import { tellMessage } from '@/core/errors';
import { addParams } from '@/core/format';
import { type ApiEnvelope, mngmtHttp } from '@/core/http';
import { downloadFile } from '@/device/downloadFile';
import type { DateRange } from './dateRange';

const days = ({ date_from, date_to }: DateRange) => `date_from=${date_from}&date_to=${date_to}`;

/** The platform knows it as the tenant statement, and the owners as its tenants. */
export const ownerStatementURL = (range: DateRange, isActive: boolean, owners: number[]) =>
  `/reports/tenant-statement?${days(range)}&is_active=${Number(isActive)}&${addParams('tenant_ids', owners)}`;

export const leaseStatementURL = (isActive: boolean, tenants: number[]) =>
  `/reports/lease-statement?is_active=${Number(isActive)}&${addParams('user_ids', tenants)}`;

type RequestFilters = Record<'properties' | 'assignees' | 'tenants' | 'statuses' | 'categories', number[]> & {
  priority?: number;
};

/**
 * Priority is compared with undefined because 0 is a real choice. Left out, it adds an empty part,
 * so two ampersands stand in a row.
 */
export const maintenanceRequestsURL = (range: DateRange, filters: RequestFilters) =>
  [
    `/reports/maintenance-request?${days(range)}`,
    addParams('property_ids', filters.properties),
    addParams('assignee_ids', filters.assignees),
    addParams('tenant_ids', filters.tenants),
    addParams('statuses', filters.statuses),
    filters.priority === undefined ? '' : `priority=${filters.priority}`,
    addParams('category_ids', filters.categories),
  ].join('&');

export type FileKind = 'pdf' | 'xlsx';

/** Has the platform make the report anew, and answers with the file's address. With `saveAs` the phone saves it. */
export const useGenerateReport = (downloadURL: string) =>
  useChange({
    send: async ({ saveAs }: { saveAs?: FileKind }) => {
      // Appended with "&", so `downloadURL` must already have its query, as the addresses above
      // do.
      const address = saveAs === 'xlsx' ? `${downloadURL}&download_type=mobile_excel` : downloadURL;
      return (await mngmtHttp.get<ApiEnvelope<string> | null>(address)).data?.data;
    },
    // Without `saveAs` nothing is saved, and the caller gets just the address.
    onSuccess: (file, { saveAs }) => saveAs && downloadFile(file, saveAs),
    tell: tellMessage,
  });
