import { UnitStatusNames } from '@/components/filters/unitStatus';
import { KivoColors } from '@/core/theme/palette';

type BadgeColors = { backgroundColor: string; color: string };

const {
  kivo_grey_100,
  kivo_grey_800,
  kivo_secondary_lighter,
  kivo_secondary_darker,
  kivo_system_success_lighter,
  kivo_system_success_darker,
  kivo_system_error_lighter,
  kivo_system_error_darker,
  kivo_system_warning_lighter,
  kivo_system_warning_darker,
} = KivoColors;

const grey = { backgroundColor: kivo_grey_100, color: kivo_grey_800 };
const secondary = { backgroundColor: kivo_secondary_lighter, color: kivo_secondary_darker };
const success = { backgroundColor: kivo_system_success_lighter, color: kivo_system_success_darker };
const error = { backgroundColor: kivo_system_error_lighter, color: kivo_system_error_darker };
const warning = { backgroundColor: kivo_system_warning_lighter, color: kivo_system_warning_darker };

const colorsOf =
  (colors: Record<number, BadgeColors>) =>
  (id?: number | string | null): BadgeColors =>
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
