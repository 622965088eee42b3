import type { TransactionRecord } from '@/accounting/data/transactions';
import { defineRoutes } from '@/core/navigation';
import type { UnitDetailsModel } from '@/properties/data/unitDetails';
import type { ReviewMoveOutsProps } from './components/ReviewMoveOuts';
import type { LeaseEscalation, LeaseRecord, LegalRepresentative } from './data/leaseDetails';
import type { SubleaseRecord } from './data/subleases';

type LeasingRoutes = {
  /** With `userID` only the leases of this tenant; for a company that is its primary user. */
  LeasesList: { userID?: number | null } | undefined;
  /** A push message names the id as a text. */
  LeaseDetails: { id: number | string };
  LeaseLegalRepresentative: { representative?: LegalRepresentative | null };
  LeaseEscalationDetails: { data?: LeaseEscalation[] | null };
  LeasePaymentDetails: { data?: TransactionRecord[] | null };
  LeaseTermsAndConditions: { data?: string | null };
  LeaseListSubLease: { data: { lease_id: number; data?: SubleaseRecord[] | null } };
  AllTransactionsStaticDataScreen: { staticDataArr?: TransactionRecord[] } | undefined;
  /** Terminates a lease, or moves the tenant out of one that has run out. */
  MoveOut: {
    leaseData: LeaseRecord;
    isTerminate?: boolean;
    transactions?: TransactionRecord[] | null;
    comeFrom?: string;
    unitDetailsFromParams?: UnitDetailsModel;
  };
  ReviewMoveOut: ReviewMoveOutsProps | undefined;
  MoveIn: undefined;
  ContractDetails: { leaseID: number };
  LeasesMoveOut: { unitId?: number };
  RentalContracts: { data: Pick<UnitDetailsModel, 'id' | 'lease'> };
  AddRentalContracts: { edit?: boolean; propertyId: number; leaseId?: number };
};

export const leasingRoutes = defineRoutes<LeasingRoutes>({
  LeasesList: () => import('./screens/LeasesList'),
  LeaseDetails: () => import('./screens/LeaseDetails'),
  LeaseLegalRepresentative: () => import('./screens/LeaseLegalRepresentative'),
  LeaseEscalationDetails: () => import('./screens/LeaseEscalationDetails'),
  LeasePaymentDetails: () => import('./screens/LeasePaymentDetails'),
  LeaseTermsAndConditions: () => import('./screens/LeaseTermsAndConditions'),
  LeaseListSubLease: () => import('./screens/LeaseListSubLease'),
  AllTransactionsStaticDataScreen: () => import('./screens/AllTransactionsStaticDataScreen'),
  MoveOut: () => import('./screens/MoveOut'),
  ReviewMoveOut: () => import('./screens/ReviewMoveOut'),
  MoveIn: () => import('./screens/MoveIn'),
  ContractDetails: () => import('./screens/ContractDetails'),
  LeasesMoveOut: () => import('./screens/LeasesMoveOut'),
  RentalContracts: () => import('./screens/RentalContracts'),
  AddRentalContracts: () => import('./screens/AddRentalContracts'),
});

const { MoveOut, ReviewMoveOut, ContractDetails, LeasesMoveOut, RentalContracts, AddRentalContracts } =
  leasingRoutes;

/** Inside the tab "dashboardTab". */
export const dashboardLeasingRoutes = { ContractDetails, LeasesMoveOut, MoveOut, ReviewMoveOut };

/** Inside the tab "propertiesTab". */
export const propertiesLeasingRoutes = { MoveOut, RentalContracts, AddRentalContracts };

declare global {
  namespace ReactNavigation {
    interface RootParamList extends LeasingRoutes {}
  }
}
