/*
 * Shares links to a unit or a community through the device's share function, and logs a failure
 * instead of passing it on.
 */
import BrandConfig from '@/core/config/tenant';
import { logFailure } from '@/core/log';
import { share } from '@/device/share';

const shareLink = (message: string) => share({ title: 'unit', message }).catch(logFailure);

export const shareUnit = (id?: number) => shareLink(`${BrandConfig.unitShareLink}/unitdetails/${id}`);

export const shareCommunity = (id: number) =>
  shareLink(`${BrandConfig.webLink}/properties-list/community/details/${id}`);
