import type { FileRecord } from '@/components/media/fileRequests';
import type { FromServer } from '@/core/records';
import type { BothNames } from './rows';

export type SubleaseRecord = FromServer<{
  id: number;
  lease_id: number;
  tenant_type: string;
  tenant: {
    first_name: string;
    last_name: string;
    national_id: string;
    phone_country_code: string;
    phone_number: string;
    national_phone_number: string;
  };
  company: BothNames & { registration_no: string; tax_identifier_no: string };
  note: string;
  documents: FileRecord[];
}>;
