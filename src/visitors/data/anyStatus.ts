import { AxiosError } from 'axios';
import { type ApiEnvelope, isSuccessStatusCode, MAINTENANCE_STATUS_CODE, mngmtHttp } from '@/core/http';

/** Takes every status for an answer, so that none ends the sign-in. What is no success fails all the same. */
export async function sendForAnyStatus(method: 'post' | 'put', url: string, body: object) {
  const answer = await mngmtHttp[method]<ApiEnvelope<unknown> | null>(url, body, {
    validateStatus: () => true,
  });
  const { status, data, config, request } = answer;
  if (isSuccessStatusCode(status) && data?.code !== MAINTENANCE_STATUS_CODE) return data;
  throw new AxiosError(`Answered with ${status}`, AxiosError.ERR_BAD_RESPONSE, config, request, answer);
}
