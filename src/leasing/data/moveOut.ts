import type { ParseKeys } from 'i18next';
import type { UseFormReturn } from 'react-hook-form';
import { z } from 'zod';
import { noteDecision, useChange } from '@/core/change';
import { type Amount, rounded } from '@/core/format';
import { mngmtHttp } from '@/core/http';
import { catchHandler } from '@/core/marketHttp';
import { i18n } from '@/localization/i18n';
import { LeasesQueryKeys } from '@/properties/data/leaseKeys';
import { tenancyKeys } from './leaseDetails';

/** The words in which the two ends of a lease differ. */
const endings = {
  terminate: {
    title: 'terminateLease',
    selectDate: 'selectTerminateDate',
    noDate: 'pleaseSelectTerminateLeaseDate',
    warning: 'terminateLeaseWarning',
    question: 'terminateLease!',
    confirmation: 'terminateLeaseConfirmation',
    success: 'leaseTerminatedSuccessfully',
  },
  moveOut: {
    title: 'walkThrough.moveOutTenant',
    selectDate: 'selectMoveOutDate',
    noDate: 'pleaseSelectMoveOutDate',
    warning: 'moveOutReview',
    question: 'moveOutTenant',
    confirmation: 'moveOutTenantConfirmation',
    success: 'userIsMovedOutSuccessfully',
  },
} as const satisfies Record<string, Record<string, ParseKeys>>;

export const endingTexts = (isTerminate?: boolean) => endings[isTerminate ? 'terminate' : 'moveOut'];

export const MOST_DEDUCTIONS = 5;

const readAmount = (text: string) => Number(text.replace(/\s/g, '') || Number.NaN);

const saying = (message: ParseKeys) => ({ error: () => i18n.t(message) });

const amountThat = (holds: (amount: number) => boolean, message: ParseKeys) =>
  z.refine<string>(text => holds(readAmount(text)), saying(message));

// A field shows the first of its messages.
const deduction = z.object({
  amount: z.string().check(
    amountThat(amount => !Number.isNaN(amount), 'mustBeANumber'),
    amountThat(amount => amount !== 0, 'zeroIsNotAllowed'),
    amountThat(amount => amount > 0, 'onlyPositiveNumbersAreAllowed'),
    amountThat(amount => /^\d+(\.\d\d?)?$/.test(String(amount)), 'onlyTwoDecimalPlacesAreAllowed'),
  ),
  description: z
    .string()
    .min(1, saying('descriptionFieldIsRequired'))
    .regex(
      /^[\p{L}\p{N}\s!"#$%&'()*,.:;@^،؟]*$/u,
      saying('descriptionCanOnlyIncludeLettersNumbersSpacesAndSpecialCharacters'),
    )
    .refine(text => text.length <= 1000, saying('theInputCannotExceed1000Characters')),
});

export const deductionSchema = z.object({
  end_at: z.string(),
  deductions: z.array(deduction).optional(),
  /** The form makes an empty list of none; the platform is told apart whether any was ever added. */
  hasAdded: z.boolean().optional(),
});

export type MoveOutValues = z.infer<typeof deductionSchema>;
export type MoveOutForm = UseFormReturn<MoveOutValues>;

// As fractions, 0.1 and 0.2 would be more than 0.3.
export const deductionsTotal = (deductions: MoveOutValues['deductions'] = []) =>
  rounded(
    deductions.reduce((sum, { amount }) => sum + (readAmount(amount) || 0), 0),
    2,
  );

/** Below zero when the deposit doesn't cover the deductions. */
export const refundOf = (deposit: Amount, deducted: Amount) =>
  rounded((Number(deposit) || 0) - (Number(deducted) || 0), 2);

export type MoveOutRequest = {
  rf_lease_id: number;
  end_at: string;
  deductions?: ReturnType<typeof transformDeductions>;
};

export const transformDeductions = (list: MoveOutValues['deductions']) =>
  list?.map(({ amount, description }) => ({
    deduction_amount: readAmount(amount),
    deduction_description: description,
  }));

const moveOutUserApiCall = (body: MoveOutRequest) =>
  mngmtHttp.post('/rf/leases/change-status/move-out', body);

const terminateUserApiCall = (body: MoveOutRequest) =>
  mngmtHttp.post('/rf/leases/change-status/terminate', body);

export const useMoveOutUser = (leaseId: number, isTerminate = false) =>
  useChange({
    send: ({ body }: { body: MoveOutRequest }) =>
      isTerminate ? terminateUserApiCall(body) : moveOutUserApiCall(body),
    refreshes: [
      [LeasesQueryKeys.LEASE_DETAILS, Number(leaseId)],
      [LeasesQueryKeys.LEASES_LIST],
      ...tenancyKeys,
    ],
    onSuccess: () => noteDecision([[LeasesQueryKeys.LEASE_DETAILS]], leaseId),
    success: i18n.t(endingTexts(isTerminate).success),
    tell: catchHandler,
  });
