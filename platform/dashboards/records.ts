import { Table } from '../common/table';

/** A unit whose buyer has yet to sign for it. */
type Handover = { id: number; unit: number };

export const dashboardRecords = () => ({ handovers: new Table<Handover>() });
