import { useQuery } from '@tanstack/react-query';
import type { TFunction } from 'i18next';
import { z } from 'zod';
import { useChange } from '@/core/change';
import { pathTo } from '@/core/client';
import { getData, getDataOrNull, mngmtHttp } from '@/core/http';
import { dropFromCache, putInCache } from '@/core/lists';
import { orMaybeSaved } from '@/core/lostSaves';
import { GC_TIME_30_SECONDS } from '@/core/query';
import type { FromServer } from '@/core/records';
import { i18n } from '@/localization/i18n';
import { sendForAnyStatus } from './anyStatus';

export type ParkingCarRecord = FromServer<{
  id: number;
  make: { value: string | number; title: string };
  /** The value is a colour code. */
  color: { value: string; title: string };
  plate_number: string | number;
  plate_char: string;
}>;

/** A make or a colour. */
export type CarFeatureOption = FromServer<{ value: string | number; title_en: string; title_ar: string }>;

type CarFeatures = FromServer<{ carLists: CarFeatureOption[]; carColorsList: CarFeatureOption[] }>;

export const CarFormSchema = (t: TFunction) =>
  z.object({
    carMakeValue: z.string().regex(/\S/, `${t('carMake')} ${t('isRequired', { context: 'feminine' })}`),
    carMakeTitle: z.string(),
    carColorValue: z.string().regex(/\S/, `${t('requestDetails.carColor')} ${t('isRequired')}`),
    carColorTitle: z.string(),
    car_number_plate: z
      .string()
      .regex(/\S/, t('carPlateNumbersRequired'))
      .regex(/^[\d\s]{0,10}$/, t('CanOnlyContainNumbersMaximum10characters')),
    car_number_letters: z
      .string()
      .regex(/^[a-zA-Z\s]{0,5}$/, t('canOnlyContainEnglishAlphabetsWithMaximumOf5Characters')),
  });

export type CarFormState = z.infer<ReturnType<typeof CarFormSchema>>;

/** The car as the form of a visitor request gets it. */
export type CarData = CarFormState & { carTypeName: string; carColor: string };

export const carFormStateOf = (car?: ParkingCarRecord): CarFormState => ({
  carMakeValue: String(car?.make?.value ?? ''),
  carMakeTitle: car?.make?.title ?? '',
  carColorValue: car?.color?.value ?? '',
  carColorTitle: car?.color?.title ?? '',
  car_number_plate: String(car?.plate_number ?? ''),
  car_number_letters: car?.plate_char ?? '',
});

const carOf = (values: CarFormState) => ({
  make: { value: values.carMakeValue, title: values.carMakeTitle },
  color: { value: values.carColorValue, title: values.carColorTitle },
  plate_number: values.car_number_plate,
  plate_char: values.car_number_letters,
});

const carBody = (values: CarFormState) => ({
  plate_number: values.car_number_plate,
  plate_char: values.car_number_letters,
  // The platform wants a model, for which the form has no field.
  model: 'test',
  color: values.carColorValue,
  make: values.carMakeValue,
});

const path = 'rf/users/parkings/cars';
const queryKey = ['Parking'];

export const useParkingListData = () =>
  useQuery({
    queryKey,
    queryFn: async () => (await getDataOrNull<ParkingCarRecord[]>(mngmtHttp, path, { page: 1 })) ?? [],
    gcTime: GC_TIME_30_SECONDS,
  });

export const useGetCarsDataAndColors = () =>
  useQuery({
    queryKey: ['CarsAndColorsList'],
    queryFn: () => getData<CarFeatures>(mngmtHttp, `/${path}/getFeatures`, { page: 1 }),
    gcTime: GC_TIME_30_SECONDS,
  });

/** Changes the car with this id, or adds one. */
export const useSaveCar = (carID?: number) =>
  useChange({
    send: ({ values }: { values: CarFormState }) =>
      carID === undefined
        ? sendForAnyStatus('post', path, carBody(values))
        : sendForAnyStatus('put', pathTo(path, carID), carBody(values)),
    refreshes: [queryKey],
    onSuccess: (_answer, { values }) => putInCache([queryKey], { id: carID, ...carOf(values) }),
    success: i18n.t('carDetailsSuccessMsg'),
    tell: carID === undefined ? orMaybeSaved() : undefined,
  });

export const useDeleteCar = () =>
  useChange({
    send: ({ carID }: { carID: number }) => mngmtHttp.delete(pathTo(`/${path}`, carID)),
    refreshes: [queryKey],
    onSuccess: (_answer, { carID }) => dropFromCache([queryKey], carID),
    success: i18n.t('carDeletedSuccessfully'),
  });
