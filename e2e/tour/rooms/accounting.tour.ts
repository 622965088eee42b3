/*
 * Opens the accounting screens as an accounting manager, a tenant and an admin, and records a
 * payment on the way. Each row hands walk a route and a person, with params, labels to press or
 * further steps where the screen needs them. The partly paid transaction serves two rows, once by
 * its id and once as the full record.
 */
import type { TransactionRecord } from '@/accounting/data/transactions';
import { known } from '../../../platform/known';
import { fill, press, read } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const { partlyPaid } = known.transactions;
const who = 'accountingManager';

/** Among nulls nobody has a unit, and a list of payers would look for one through a thousand pages. */
const fewPayers = () =>
  platform.order('GET /rf/contacts/tenant-and-owner?page=3', { status: 200, body: { data: [] } });

walk([
  {
    route: 'AccountingScreen',
    in: 'accountingTab',
    who,
    // The pattern fits a period label that starts with 2022 and later has 2024 after a dash,
    // whatever stands between. March and May are pressed inside it before done.
    steps: () =>
      press(
        'OverdueReceipts.sendReminder',
        'accounting.moneyOut',
        /^2022 .+ - 2024 /,
        'مارس',
        'مايو',
        'done',
      ),
  },
  { route: 'RecordTransaction', in: 'accountingTab', who, press: ['recordTransaction.excludingVAT'] },
  {
    route: 'RecordMoneyOut',
    in: 'dashboardTab',
    who,
    before: fewPayers,
    press: ['recordTransaction.upload'],
  },
  { route: 'SelectPayer', in: 'accountingTab', who, before: fewPayers },
  { route: 'TransactionOverview', who, params: { transactionId: partlyPaid } },
  { route: 'TransactionHistory', who: 'tenant', params: { contact: known.people.tenant } },
  {
    route: 'PaymentCU',
    who,
    params: async () => ({ transaction: await read<TransactionRecord>(`/transactions/${partlyPaid}`) }),
    press: ['accounting.payments.method', 'accounting.payments.methods.cash'],
    // The amount is 50 in Arabic-Indic digits, which JavaScript's Number() would turn into NaN, so
    // the form must convert them itself.
    async steps() {
      await press('accounting.payments.paid_at', 'common.confirm');
      await fill(/^المبلغ/, '٥٠');
      await press('common.save');
    },
  },
  { route: 'PaymentDetails', who: 'tenant', params: { id: known.payment } },
  { route: 'MyAllDues', who: 'admin', params: { comeFrom: 'LEASE_DETAILS', leaseID: known.leases.active } },
  { route: 'MyDueItem', who: 'tenant' },
]);
