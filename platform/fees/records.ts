import { Table } from '../common/table';
import type { Text } from '../common/words';

/** A kind of fee that a lease may carry beside its rent. */
export type FeeCategory = { id: number; name: Text };

export const feeRecords = () => ({ feeCategories: new Table<FeeCategory>() });
