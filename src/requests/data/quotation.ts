import { queryOptions } from '@tanstack/react-query';
import { z } from 'zod';
import { pathTo } from '@/core/client';
import { rounded } from '@/core/format';
import { mngmtHttp } from '@/core/http';
import { logFailure } from '@/core/log';
import { i18n } from '@/localization/i18n';
import type { RequestID, ServiceRequestRecord } from './requests';

type Charged = { amount?: number | string | null };

/** What is empty or no number counts as 0. */
export const sumOf = (lines: Charged[]) =>
  rounded(
    lines.reduce((sum, { amount }) => sum + (Number(amount) || 0), 0),
    2,
  );

const amount = z
  .string()
  .trim()
  .regex(/^(-?(\d+\.?\d*|\.\d+))?$/, { error: () => i18n.t('requests.amountNotNumber') })
  // The total is in hundredths.
  .regex(/^[^.]*(\.\d{0,2})?$/, { error: () => i18n.t('onlyTwoDecimalPlacesAreAllowed') });

const lines = z.array(z.object({ description: z.string(), amount }));

export const quotationSchema = z.object({ serviceFee: amount, spareParts: lines, additionalFees: lines });

export type QuotationValues = z.infer<typeof quotationSchema>;

type ServiceType = ServiceRequestRecord['type'];

/** Some requests are raised without a type, and have no price to go by. */
const hasFixedPrice = (type: ServiceType) => type && type.fee_type !== 'free' && type.fee_type !== 'range';

/** A fixed price covers all that the lines name. */
export const quotationTotal = (
  type: ServiceType,
  { serviceFee, spareParts, additionalFees }: QuotationValues,
) =>
  sumOf(
    hasFixedPrice(type)
      ? [{ amount: type?.price }]
      : [{ amount: serviceFee }, ...spareParts, ...additionalFees],
  );

export function quotationBody(type: ServiceType, values: QuotationValues) {
  const sent = (typed: QuotationValues['spareParts']) =>
    typed.map(line => ({ ...line, amount: line.amount || 0 }));
  const fee = type?.fee_type === 'free' ? '0' : values.serviceFee;
  return {
    service_fees: (hasFixedPrice(type) ? type?.price : fee) || 0,
    total_fees: quotationTotal(type, values),
    spare_parts: sent(values.spareParts),
    additional_fees: sent(values.additionalFees),
  };
}

/** No screen shows the answer, so a failure is not told. */
export const getInvoiceDetails = (requestID: RequestID, statusId?: number) =>
  queryOptions({
    queryKey: [`RequestQuotation_${requestID}`, statusId],
    queryFn: async () => {
      const answer = await mngmtHttp.get<unknown>(pathTo('/invoice-by-request', requestID)).catch(logFailure);
      return answer?.data ?? null;
    },
  });
