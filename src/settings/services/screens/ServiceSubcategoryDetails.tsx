/*
 * Shows one sub-category with its status switch, working times, types and a link to where it is
 * available, and allows editing and deleting it. Two queries feed the screen: the details decide
 * whether the page is shown at all, while the types load inside their accordion and can fail and
 * be retried there without taking the page down. Edits made on the form screen appear on return,
 * because focus refetches the details.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { ShadowView } from '@/components/frame/ShadowView';
import { Accordion } from '@/components/lists/Accordion';
import { Loaded } from '@/components/lists/Loaded';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { RowText } from '@/components/text/RowText';
import { leftToRight } from '@/core/format';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import {
  type ServiceSubcategoryRecord,
  type ServiceTypeRecord,
  useServiceSubcategoryDetailsData,
  useServiceSubcategoryTypesData,
} from '@/requests/data/categories';
import { detailsContent, EmptyCard, FootButton, HeadingWithLink } from '../../components/details';
import { Deletion } from '../components/Deletion';
import { DescriptionSection } from '../components/DescriptionSection';
import { StatusRow } from '../components/SwitchWithLoader';
import { useDeleteSubcategory, useToggleSubcategory } from '../data/subcategories';
import { isAllDay } from '../data/subcategoryForm';
import { getServiceFees } from '../data/types';

export default function ServiceSubcategoryDetails({
  route,
  navigation,
}: ScreenProps<'ServiceSubcategoryDetails'>) {
  const { t } = useTranslation();
  // The parent's title and ID come from the route. The title is only displayed, but the ID must be
  // passed on to the edit form, which needs it to build the request body.
  const { subcategoryID, mainCategoryTitle, mainCategoryID } = route.params;
  const details = useServiceSubcategoryDetailsData(subcategoryID);
  const types = useServiceSubcategoryTypesData(subcategoryID);
  useRefetchOnFocus(details.refetch);
  const toggle = useToggleSubcategory();
  const remove = useDeleteSubcategory();

  // onEdit stays undefined until the details have data, so editing cannot start from an unloaded
  // record. In the accordion, an empty array is truthy and reaches ServiceTypesList, which shows
  // its empty card; only absent data after loading leads to the retry line.
  return (
    <SafeView>
      <Header
        name={t('subcategoryDetails')}
        navigation={navigation}
        onEdit={
          details.data &&
          (() =>
            navigation.navigate('ServiceAddNewSubcategory', { type: 'EDIT', subcategoryID, mainCategoryID }))
        }
      />
      <Loaded query={details}>
        {subcategory => (
          <>
            <ScrollableView contentContainerStyle={detailsContent}>
              <DescriptionSection title={subcategory.name} subtitle={mainCategoryTitle} />
              <StatusRow
                text={t('enableDisableServiceCategory')}
                label={subcategory.name}
                value={toggle.position(Boolean(Number(subcategory.status)))}
                isLoading={toggle.isPending}
                onPress={to => toggle.mutate({ subcategoryID, to })}
              />
              <RenderDetailsCard subcategory={subcategory} />
              <Accordion
                title={t('types')}
                styleButton={{ borderBottomWidth: 1 }}
                content={
                  <Loader isLoading={types.isLoading}>
                    {types.data ? (
                      <ServiceTypesList data={types.data} />
                    ) : (
                      <LoadFailedLine onRetry={types.refetch} />
                    )}
                  </Loader>
                }
              />
              <HeadingWithLink
                title={t('availableFor')}
                onPress={() => navigation.navigate('ServiceSubcategoryAvailableFor', { subcategoryID })}
              />
            </ScrollableView>
            <Deletion
              title={t('deleteSubcategory')}
              text={t('deleteSubcategoryAssuranceMessage')}
              isLoading={remove.isPending}
              onConfirm={close =>
                remove.mutate({
                  subcategoryID,
                  // Runs only on success, so a failed deletion does not leave the screen from
                  // here. The dialog is closed first, since it belongs to the screen that goBack
                  // removes.
                  onSuccess: () => {
                    close();
                    navigation.goBack();
                  },
                })
              }
            >
              {button => <FootButton {...button} isRed />}
            </Deletion>
          </>
        )}
      </Loaded>
    </SafeView>
  );
}

/**
 * Summarises requests and working times, with fallbacks for a record that has none set. An all-day
 * sub-category shows the all-day text whatever its start and end are.
 */
function RenderDetailsCard({ subcategory }: { subcategory: ServiceSubcategoryRecord }) {
  const { t } = useTranslation();
  const { requests_count, working_days, start, end } = subcategory;
  // Cuts each day to two capitals: ["sunday", "monday"] becomes "SU,MO". A null day leaves an
  // empty place between the commas, and a missing list makes the whole result undefined.
  const days = working_days?.map(day => day?.slice(0, 2).toUpperCase()).join(',');
  // Needs both ends: "08:00" and "17:00" give "08:00 - 17:00", while one missing end gives the
  // not-available text and not half a range.
  const hours = start && end ? leftToRight(`${start} - ${end}`) : t('na');
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical style={{ gap: rV(12) }}>
      <RowText
        leftTitle={t('totalRequestRaised')}
        leftSubtitle={requests_count}
        rightTitle={t('workingDays')}
        rightSubtitle={days}
        flexes={[2, 3]}
        noLeftTitleLimit
      />
      <RowText
        leftTitle={t('workingHours')}
        leftSubtitle={isAllDay(subcategory) ? t('newProfile.facilities.allDay') : hours}
      />
    </ShadowView>
  );
}

/**
 * Expects loaded data; loading and failure are dealt with by the caller. An empty array renders
 * the empty card alone.
 */
function ServiceTypesList({ data }: { data: ServiceTypeRecord[] }) {
  const { t } = useTranslation();
  return (
    <View style={{ gap: rV(12), paddingTop: rV(12) }}>
      {data.map(type => (
        <DescriptionSection key={type.id} title={type.name} subtitle={getServiceFees(type, t)} />
      ))}
      {data.length === 0 && (
        <EmptyCard
          type="serviceProvider"
          title={t('noServicesType')}
          subTitle={t('noServicesTypeSubtitle')}
        />
      )}
    </View>
  );
}
