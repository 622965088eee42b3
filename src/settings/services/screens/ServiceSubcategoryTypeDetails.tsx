/*
 * Shows one service type with its status, fees, request count and assigned professionals, and
 * allows editing and deleting it. The type's details gate the page, and the professionals come
 * from a second query. The facts are the header of the professionals list, so the two scroll
 * together as one list, while the delete button sits outside it. The type's name comes from the
 * loaded record, but the sub-category's title and ID come from the route.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ShadowView } from '@/components/frame/ShadowView';
import { EndlessList } from '@/components/lists/EndlessList';
import { Loaded } from '@/components/lists/Loaded';
import { NoData } from '@/components/lists/NoData';
import { RequestMemberCard } from '@/components/people/RequestMemberCard';
import { AppText } from '@/components/text/AppText';
import { RowText } from '@/components/text/RowText';
import { AlertHelper } from '@/core/alerts';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { FootButton } from '../../components/details';
import { Deletion } from '../components/Deletion';
import { DescriptionSection } from '../components/DescriptionSection';
import { StatusRow } from '../components/SwitchWithLoader';
import {
  getServiceFees,
  useDeleteSubcategoryType,
  useServiceAssignedProfessionals,
  useServiceTypeDetails,
  useToggleType,
} from '../data/types';

export default function ServiceSubcategoryTypeDetails({
  route,
  navigation,
}: ScreenProps<'ServiceSubcategoryTypeDetails'>) {
  const { t } = useTranslation();
  const { typeID, subcategoryTitle, subcategoryID } = route.params;
  const details = useServiceTypeDetails(typeID);
  const professionals = useServiceAssignedProfessionals(typeID);
  const toggle = useToggleType();
  const remove = useDeleteSubcategoryType();

  // Handed to Deletion as its confirm handler, which supplies close. onSuccess travels inside the
  // mutation's variables, so the mutation hook is what has to call it.
  const removeAndLeave = (close: () => void) =>
    remove.mutate({
      typeID,
      onSuccess: () => {
        // Closes the dialog while this screen is still mounted, then shows the message, and leaves
        // last.
        close();
        AlertHelper.showMessage('success', t('common.success'));
        navigation.goBack();
      },
    });

  // Editing is available only once the details have data, and it passes subcategoryID because the
  // form writes that ID into the body. The request count falls back to the not-available text only
  // for null or undefined, so a count of 0 is shown as 0. The status is read as a number first, so
  // a text "0" means off.
  return (
    <SafeView>
      <Header
        name={t('typeDetails')}
        navigation={navigation}
        onEdit={
          details.data &&
          (() => navigation.navigate('ServiceAddNewType', { type: 'EDIT', subcategoryID, typeID }))
        }
      />
      <Loaded query={details}>
        {type => (
          <>
            <EndlessList
              list={professionals}
              empty={<NoData style={styles.nobody} />}
              onRefresh={null}
              customBottomPadding={rV(24)}
              ListHeaderComponent={
                <View style={styles.facts}>
                  <DescriptionSection title={type.name} subtitle={subcategoryTitle} />
                  <StatusRow
                    text={t('enableDisableServiceType')}
                    label={type.name}
                    value={toggle.position(Boolean(Number(type.status)))}
                    isLoading={toggle.isPending}
                    onPress={to => toggle.mutate({ typeID, to })}
                  />
                  <ShadowView hasPaddingHorizontal hasPaddingVertical>
                    <RowText
                      leftTitle={t('serviceFees')}
                      leftSubtitle={getServiceFees(type, t)}
                      rightTitle={t('totalRequestRaised')}
                      rightSubtitle={type.request_count ?? t('na')}
                      noLeftSubtitleLimit
                      noRightSubtitleLimit
                    />
                  </ShadowView>
                  <AppText role="heading" variation="label">
                    {t('assignedProfessionals')}
                  </AppText>
                </View>
              }
              renderItem={({ item }) => <RequestMemberCard title={item.name} hasCall={false} />}
            />
            <Deletion
              title={t('deleteType')}
              text={t('deleteTypeDescription')}
              isLoading={remove.isPending}
              onConfirm={removeAndLeave}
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
 * The automatic height lets the empty notice take the size of its content below the facts in the
 * list header.
 */
const styles = StyleSheet.create({
  facts: { gap: rV(16) },
  nobody: { height: 'auto', marginTop: rV(12) },
});
