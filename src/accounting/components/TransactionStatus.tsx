/*
 * Wraps the shared badge with the transaction colours, looked up by the status id as a number;
 * without an id the lookup gives undefined for both.
 */
import { type Status, StatusBadge } from '@/components/text/StatusBadge';
import { capitalizeFirstLetter } from '@/core/format';
import { TRANSACTION_STATUS_COLORS, TRANSACTION_STATUS_TEXT_COLORS } from '../data/transactions';

const colorsOf = (id?: Status['id']) => ({
  backgroundColor: TRANSACTION_STATUS_COLORS[Number(id)],
  color: TRANSACTION_STATUS_TEXT_COLORS[Number(id)],
});

export const TransactionStatus = ({ status }: { status?: Status | null }) => (
  <StatusBadge
    status={{ id: status?.id, name: capitalizeFirstLetter(status?.name) }}
    renderStatusColors={colorsOf}
  />
);
