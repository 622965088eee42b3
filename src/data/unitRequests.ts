import { AlertHelper } from '@/core/alerts';
import { pathTo } from '@/core/client';
import { isTold, mapErrors, serverMessageOf } from '@/core/errors';
import { mngmtHttp } from '@/core/http';
import { queryClient } from '@/core/query';
import type { MapPosition } from './position';

/** Keeps the position with the unit. A failure is told here, and then passed on. */
export async function updatePropertyLocation(unitId: number | string, map: MapPosition) {
  try {
    return await mngmtHttp.put(pathTo('/rf/units/maps', unitId), { map });
  } catch (error) {
    const message = !isTold(error) && serverMessageOf(error);
    if (message) AlertHelper.showError('', message);
    else mapErrors(error);
    throw error;
  } finally {
    // The form of the unit would otherwise begin with its old place, and put it back.
    void queryClient.invalidateQueries({ queryKey: ['UnitDetails'] });
  }
}

/** The yearly rent with its VAT. */
export function getRentalAmount({
  annual_rent,
  vat,
}: {
  annual_rent: number | string;
  vat?: number | string | null;
}) {
  const rent = Number.parseInt(String(annual_rent), 10);
  const tax = vat ? (rent * Number.parseInt(String(vat), 10)) / 100 : 0;
  return (rent + tax).toFixed(2);
}
