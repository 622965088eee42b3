import { Table } from '../common/table';
import type { Text } from '../common/words';

/** An outside company that residents and staff may call. */
export type DirectoryEntry = {
  id: number;
  name: Text;
  representative?: Text;
  phone_number: string;
  email?: string;
  /** A file's id. */
  logo?: number;
};

export const directoryRecords = () => ({ directory: new Table<DirectoryEntry>() });
