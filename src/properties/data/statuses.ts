import { type Tone, tones } from '@/core/theme/tones';
import { UnitStatusNames } from '@/data/unitStatus';

const { grey, secondary, success, warning, error } = tones;

const colorsOf =
  (colors: Record<number, Tone>) =>
  (id?: number | string | null): Tone =>
    colors[Number(id)] ?? warning;

export const renderUnitStatusColors = colorsOf({
  [UnitStatusNames.SOLD]: grey,
  [UnitStatusNames.SOLD_LEASED]: secondary,
  [UnitStatusNames.LEASED]: warning,
  [UnitStatusNames.VACANT]: success,
});

/** The keys of `LeaseStatusNames`. */
export const LeaseStatus = {
  NEW: 'NEW',
  ACTIVE: 'ACTIVE',
  TERMINATED: 'TERMINATED',
  EXPIRED: 'EXPIRED',
} as const;

export enum LeaseStatusNames {
  NEW = 30,
  ACTIVE = 31,
  EXPIRED = 32,
  TERMINATED = 33,
}

export const renderLeaseStatusColors = colorsOf({
  [LeaseStatusNames.NEW]: secondary,
  [LeaseStatusNames.ACTIVE]: success,
  [LeaseStatusNames.EXPIRED]: error,
  [LeaseStatusNames.TERMINATED]: grey,
});
