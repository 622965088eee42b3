/*
 * Follows a lease through its list, details, documents, moving out and deletion, mostly as the
 * leasing manager. Three known leases divide the work: the company's for the detail screens, an
 * active one for contracts and deletion, an expired one for moving out. Screens that expect data
 * instead of an id get it from the lease helper, read when the row's params are asked for.
 */
import type { LeaseRecord } from '@/leasing/data/leaseDetails';
import { known } from '../../../platform/known';
import { fill, press, read, see } from '../hands';
import { platform } from '../platform';
import { walk } from '../walk';

const who = 'leasingManager';
const { active, ofCompany, expired } = known.leases;
/**
 * Without an argument this reads the company's lease. Rows about another lease must pass its id.
 */
const lease = (id: number = ofCompany) => read<LeaseRecord>(`/rf/leases/${id}`);
/**
 * Builds a params function for screens that show one piece of a lease. With lease_escalations it
 * resolves to an object whose data is that field, and a name that LeaseRecord lacks fails the type
 * check.
 */
const part =
  <Field extends keyof LeaseRecord>(field: Field) =>
  async () => ({ data: (await lease())[field] });

walk([
  { route: 'LeasesList', who, press: ['leasing.archive'] },
  { route: 'LeaseDetails', who, params: { id: ofCompany }, press: ['leasing.viewAsPDF'] },
  {
    route: 'LeaseDetails',
    who,
    title: 'deleting it',
    params: { id: active },
    press: ['leasing.deleteLease', 'common.yes'],
    steps: () => see('leasing.deleteSuccessSubtitle'),
  },
  {
    route: 'LeaseLegalRepresentative',
    who,
    // This screen takes its value as representative, not data, so part cannot serve it.
    params: async () => ({ representative: (await lease()).legal_representative }),
  },
  { route: 'LeaseEscalationDetails', who, params: part('lease_escalations') },
  { route: 'LeasePaymentDetails', who, params: part('transactions') },
  { route: 'LeaseTermsAndConditions', who, params: part('terms_conditions') },
  {
    route: 'LeaseListSubLease',
    who,
    params: { data: { lease_id: ofCompany } },
    press: ['common.delete', 'common.yes'],
  },
  {
    route: 'AllTransactionsStaticDataScreen',
    who,
    // A lease may carry null for its transactions. The fallback turns that into undefined, and a
    // list passes through as it is.
    params: async () => ({ staticDataArr: (await lease(active)).transactions ?? undefined }),
  },
  {
    route: 'MoveOut',
    who,
    params: async () => ({ leaseData: await lease(expired), comeFrom: 'LEASE_DETAILS' }),
    press: ['selectMoveOutDate', 'common.confirm', 'common.next'],
    // One cost is added on the way: 50, typed in Arabic-Indic digits, for painting the walls. The
    // closing check looks at the lease held by the platform, not at the screen.
    async steps() {
      await press('common.add');
      await fill('common.amount', '٥٠');
      await fill('description', 'دهان الجدران');
      await press('common.next', 'walkThrough.moveOutTenant', 'common.yes');
      expect(platform.company.leases.require(expired).actual_end_at).toBeDefined();
    },
  },
  { route: 'ReviewMoveOut', who, params: async () => ({ leaseData: await lease(), isTerminate: true }) },
  { route: 'MoveIn', who },
  { route: 'ContractDetails', who, params: { leaseID: active }, press: ['LeaseDetailsCard.viewContract'] },
  {
    route: 'LeasesMoveOut',
    who,
    params: { unitId: known.units.home },
    press: ['editForm.date', 'common.confirm', 'common.complete'],
  },
  {
    route: 'RentalContracts',
    who: 'admin',
    params: { data: { id: known.units.home, lease: { id: active } } },
    press: [/^حذف /],
  },
  {
    route: 'AddRentalContracts',
    who: 'admin',
    params: { edit: true, propertyId: known.units.home, leaseId: active },
    press: ['common.uploadFile', 'common.chooseFile', 'common.save', 'common.confirm'],
  },
]);
