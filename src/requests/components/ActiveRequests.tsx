import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { ShadowView } from '@/components/frame/ShadowView';
import { DotSlider } from '@/components/lists/DotSlider';
import { RenderList } from '@/components/lists/RenderList';
import { usePlaceInView } from '@/components/lists/usePlaceInView';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { ScreenNames } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { gutter, phoneWidth, rV } from '@/core/theme/scale';
import { getArrow } from '@/icons/marketplace';
import { detailsRouteOf, type ServiceRequestRecord } from '../data/requests';
import { RequestFacts, RequestHead } from './RequestSummary';

type ActiveRequestsProps = {
  requests?: readonly ServiceRequestRecord[] | null;
  // The whole list is of these.
  userID?: number;
  unitID?: number;
  leaseID?: number;
  /** From "LEASE_DETAILS", that list's filter offers only what is still open. */
  comeFrom?: string;
};

/** The open requests of a person or a lease side by side, and the way to their whole list. */
export function ActiveRequests({ requests, userID, unitID, leaseID, comeFrom }: ActiveRequestsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { dots, following } = usePlaceInView(requests?.length ?? 0);

  const showAll = () =>
    navigation.navigate(ScreenNames.ContactActiveRequestsList, {
      id: userID,
      unitID,
      leaseID,
      showOnlyActiveStatusInFilter: comeFrom === 'LEASE_DETAILS',
    });

  return (
    <View>
      <View style={styles.heading}>
        <AppText role="heading" variation="mediumButton_black" style={styles.title}>
          {t('ViewTenant.Active Requests')}
        </AppText>
        <TouchableOpacity accessibilityRole="link" activeOpacity={0.5} onPress={showAll} style={styles.link}>
          <AppText variation="smallButton" style={styles.linkText}>
            {t('ViewTenant.requests.All Request')}
          </AppText>
          {getArrow({ width: 12, height: 12, color: KivoColors.kivo_secondary_main })}
        </TouchableOpacity>
      </View>
      {requests?.length ? (
        <>
          <RenderList
            horizontal
            data={requests}
            keyExtractor={(_request, place) => String(place)}
            renderItem={({ item }) => <OwnerTenantActiveRequestCardItem item={item} style={styles.slide} />}
            {...following}
          />
          <DotSlider {...dots} />
        </>
      ) : (
        <NoActiveRequestsView />
      )}
    </View>
  );
}

type CardProps = { item: ServiceRequestRecord; style?: StyleProp<ViewStyle> };

/** A request among those of a person: it can be looked at, not acted on. */
export function OwnerTenantActiveRequestCardItem({ item, style }: CardProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <ShadowView hasPaddingHorizontal style={[styles.card, style]}>
      <View style={styles.summary}>
        <RequestHead item={item} />
        <RequestFacts item={item} hasCounter />
      </View>
      <Line />
      <MainButton
        variation="textFill"
        title={t('viewDetails')}
        onPress={() => navigation.navigate(detailsRouteOf(item), { requestID: item.id })}
      />
    </ShadowView>
  );
}

function NoActiveRequestsView() {
  const { t } = useTranslation();
  return (
    <View style={styles.none}>
      <AppText variation="label" style={styles.noneText}>
        {t('noPendingRequests')}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: gutter },
  title: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  linkText: { color: KivoColors.kivo_secondary_main },
  // Cards side by side are of one height, with their buttons in a line.
  slide: { flexGrow: 1, width: phoneWidth - 2 * gutter },
  card: { gap: 10, paddingVertical: 14 },
  summary: { flexGrow: 1, gap: 12 },
  none: {
    height: rV(111),
    justifyContent: 'center',
    marginHorizontal: gutter,
    borderRadius: 8,
    backgroundColor: KivoColors.kivo_grey_100,
  },
  noneText: { alignSelf: 'center', color: KivoColors.kivo_text_secondary },
});
