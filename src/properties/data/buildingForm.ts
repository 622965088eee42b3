import type { TFunction } from 'i18next';
import { z } from 'zod';
import { type HeldFile, idsOf } from '@/data/heldFiles';
import { isMapPosition, type MapPosition } from '@/data/position';
import type { CommunityOrBuildingRecord } from './communityOrBuilding';
import { startsWithoutSpace } from './rules';

export const AddBuildingSchema = (t: TFunction) =>
  z.object({
    name: z
      .string()
      .min(1, t('buildingForm.nameRequired'))
      .max(20, t('buildingForm.nameMax'))
      .regex(startsWithoutSpace, t('buildingForm.nameSpace')),
    rf_community_id: z.number().min(1, t('buildingForm.selectCommunity')),
    no_floors: z.number(),
    year_build: z
      .string()
      .refine(isYearOrNothing, `${t('buildingForm.yearRange')}${thisYear()}`)
      .optional(),
    map: z.custom<MapPosition | null>(isMapPosition, t('buildingForm.locationErr')),
    images: z.custom<HeldFile[]>(),
    documents: z.custom<HeldFile[]>(),
  });

export type BuildingFormValues = z.infer<ReturnType<typeof AddBuildingSchema>>;

const thisYear = () => new Date().getFullYear();

function isYearOrNothing(text: string) {
  const year = Number(text);
  return year === 0 || (year >= 1900 && year <= thisYear());
}

export const buildingDefaultValues = (
  building?: CommunityOrBuildingRecord,
  communityID = building?.community?.id ?? 0,
): BuildingFormValues => ({
  name: building?.name ?? '',
  rf_community_id: communityID,
  no_floors: building?.no_floors ?? 0,
  year_build: building?.year_build == null ? undefined : String(building.year_build),
  map: isMapPosition(building?.map) ? building.map : null,
  images: building?.images ?? [],
  documents: building?.documents ?? [],
});

/** What the platform stores of a building; no floors are not sent, nor a year that was never filled in. */
export const buildingBody = ({ no_floors, year_build, ...values }: BuildingFormValues) => ({
  ...values,
  images: idsOf(values.images),
  documents: idsOf(values.documents),
  no_floors: no_floors || undefined,
  year_build: year_build === '' ? null : year_build && Number(year_build),
});
