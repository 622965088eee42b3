/*
 * Declares the accounting screens with their parameters and groups them for the navigators that
 * use them. Small sets are defined once and spread into larger ones: the transaction and payment
 * screens are in both the tab's stack and the signed-in set, the recording screens only in the
 * stack, and the dues only in the signed-in set.
 */
import { defineRoutes, type RouteName } from '@/core/navigation';
import type { DuesScope } from './data/dues';
import type { PayerRecord } from './data/payers';
import type { TransactionFilter, TransactionRecord } from './data/transactions';

type TransactionRoutes = {
  /** A push message gives the id as text. `comesFrom` opens after a payment has been recorded. */
  TransactionOverview: {
    transactionId: number | string;
    /**
     * Optional, since whoever opens the screen may have nothing but the id.
     */
    transactionData?: TransactionRecord;
    comesFrom?: RouteName;
  };
  TransactionHistory: { contact: number };
};

type PaymentRoutes = {
  /**
   * Unlike the overview, this needs the whole record; an id alone won't do.
   */
  PaymentCU: { transaction: TransactionRecord; comesFrom?: RouteName };
  PaymentDetails: { id: number };
};

type RecordingRoutes = {
  RecordTransaction: undefined;
  /** `type` chooses the categories and what the other party is called; the money goes out either way. */
  RecordMoneyOut: { type?: 'in' | 'out' } | undefined;
  /**
   * The choice goes back through a callback in the parameters. A function can't be serialized, so
   * such parameters can't come from a link or a saved navigation state.
   */
  SelectPayer:
    | { selected?: PayerRecord | null; onSelect?: (choice: { selected: PayerRecord }) => void }
    | undefined;
};

type DuesRoutes = {
  MyAllDues: (DuesScope & { fromContact?: boolean }) | undefined;
  MyDueItem: undefined;
};

type AccountingTabRoutes = { AccountingScreen: { filter?: TransactionFilter } | undefined };

export const transactionRoutes = defineRoutes<TransactionRoutes>({
  TransactionOverview: () => import('./screens/TransactionOverview'),
  TransactionHistory: () => import('./screens/TransactionHistory'),
});

const paymentRoutes = defineRoutes<PaymentRoutes>({
  PaymentCU: () => import('./screens/PaymentCU'),
  PaymentDetails: () => import('./screens/PaymentDetails'),
});

export const recordingRoutes = defineRoutes<RecordingRoutes>({
  RecordTransaction: () => import('./screens/RecordTransaction'),
  RecordMoneyOut: () => import('./screens/RecordMoneyOut'),
  SelectPayer: () => import('./screens/SelectPayer'),
});

/** Inside the tab "accountingTab". */
export const accountingStackRoutes = {
  ...defineRoutes<AccountingTabRoutes>({ AccountingScreen: () => import('./screens/Accounting') }),
  ...paymentRoutes,
  ...recordingRoutes,
  ...transactionRoutes,
};

export const signedInAccountingRoutes = {
  ...transactionRoutes,
  ...paymentRoutes,
  ...defineRoutes<DuesRoutes>({
    MyAllDues: () => import('./screens/MyAllDues'),
    MyDueItem: () => import('./screens/NoDue'),
  }),
};

declare global {
  namespace ReactNavigation {
    // Merged into the global list so that `navigate` checks names and parameters everywhere. A new
    // set of routes has to be added here as well.
    interface RootParamList
      extends TransactionRoutes,
        PaymentRoutes,
        RecordingRoutes,
        DuesRoutes,
        AccountingTabRoutes {}
  }
}
