import infoPicture from '@assets/images/infoIcon.webp';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { Picture } from '@/components/Picture';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import BrandConfig from '@/core/config/tenant';
import { isRefusal, isTold, mapErrors, serverMessageOf } from '@/core/errors';
import { useRefetchOnFocus } from '@/core/lists';
import type { RouteParams, ScreenProps } from '@/core/navigation';
import { isUserAnOwnerOrTenant, UserRoles, useAbility } from '@/core/permissions';
import { useAppDispatch, useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rS } from '@/core/theme/scale';
import { OfferActions } from '../components/OfferActions';
import { RedeemsBadge } from '../components/OfferBadge';
import { OfferPage } from '../components/OfferPage';
import { RedeemOfferModal } from '../components/RedeemOfferModal';
import { getOffers, type OfferRecord, useOfferDetailsData, useRedeemOffer } from '../data/offers';

function tellMissing(failure: unknown) {
  const message = !isTold(failure) && serverMessageOf(failure);
  if (typeof message === 'string') AlertHelper.showError(message.replace(']', ''));
  else mapErrors(failure);
}

/** One offer: residents redeem it, staff look after it. */
export default function OfferDetails({ route: { params }, navigation }: ScreenProps<'OfferDetails'>) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { id, selectedCategory, serviceProviderStatus } = params;
  const details = useOfferDetailsData(id, serviceProviderStatus);
  const { data: offer, error, isFetching, refetch } = details;
  useRefetchOnFocus(refetch);
  const mayEdit = useAbility().can('UPDATE', 'offers') && offer && !offer.service_provider_status;

  // That a redemption or deletion has failed is told already, also when it failed because the offer is gone.
  const hasTold = useRef(false);
  const readAfterFailure = async () => {
    hasTold.current = true;
    hasTold.current = isRefusal((await refetch()).error);
  };

  // A lost connection doesn't take an offer away that is shown: its code may be on the screen, this once.
  const mustLeave = useIsFocused() && error !== null && !isFetching && (!offer || isRefusal(error));
  const leave = useEffectEvent(() => {
    if (!hasTold.current) tellMissing(error);
    navigation.goBack();
    void dispatch(getOffers());
  });
  useEffect(() => {
    if (mustLeave) leave();
  }, [mustLeave]);

  return (
    <SafeView>
      <Header
        name={t('offerDetails.header')}
        navigation={navigation}
        stored={details}
        onEdit={mayEdit && (() => navigation.navigate('EditOffer', { id, selectedCategory }))}
      />
      {mayEdit && error && !isRefusal(error) && <LoadFailedLine hasPadding onRetry={refetch} />}
      {/* A push message can put another offer into this screen. */}
      {offer ? (
        <Offer offer={offer} refetch={refetch} onFailure={readAfterFailure} {...params} />
      ) : (
        <Loader isLoading />
      )}
    </SafeView>
  );
}

type OfferProps = RouteParams['OfferDetails'] & {
  offer: OfferRecord;
  refetch: () => unknown;
  onFailure: () => unknown;
};

function Offer({ offer, refetch, onFailure, id, serviceProviderStatus }: OfferProps) {
  const { t } = useTranslation();
  const role = useRole();
  const mayUpdate = useAbility().can('UPDATE', 'offers');
  const redemption = useRedeemOffer(id, serviceProviderStatus);
  const [mayShowCode, setMayShowCode] = useState(true);

  const isRedeemed = redemption.isSuccess || offer.status != null;
  // The code shows this once: also when the answer was lost, and the offer turns out to be redeemed.
  const showsCode = isRedeemed && !redemption.isIdle && mayShowCode && Boolean(offer.promo_code_type);

  return (
    <OfferPage image={offer.image}>
      <View style={styles.provider}>
        <AppText role="heading" variation="h5" style={styles.shrinks}>
          {offer.provider_name}
        </AppText>
        {mayUpdate && <RedeemsBadge count={offer.requests_count} />}
      </View>
      <View style={styles.section}>
        <AppText variation="smallText">{t('offerDetails.offerTitle')}</AppText>
        <AppText variation="label">{offer.title}</AppText>
      </View>
      {(mayUpdate || (isRedeemed && role !== UserRoles.Admin)) && (
        <View style={styles.section}>
          <AppText variation="smallText">{t('createOffer.description')}</AppText>
          <AppText variation="mediumText">{offer.description}</AppText>
        </View>
      )}
      <View style={styles.disclaimer}>
        <Picture source={infoPicture} style={styles.info} />
        <View style={[styles.section, styles.shrinks]}>
          <AppText variation="label">{t('disclaimer')}</AppText>
          <AppText variation="smallText">
            {t('disclaimerDescription', { appName: BrandConfig.appName })}
          </AppText>
        </View>
      </View>
      {isUserAnOwnerOrTenant(role) ? (
        <MainButton
          variation="textSolid"
          title={t(isRedeemed ? 'offers.redeemed' : 'redeemOffer')}
          disabled={isRedeemed}
          loading={redemption.isPending}
          onPress={() => redemption.mutate({ onSuccess: () => refetch(), onError: onFailure })}
        />
      ) : (
        <OfferActions id={id} offer={offer} onFailure={onFailure} />
      )}
      <RedeemOfferModal isVisible={showsCode} setIsVisible={setMayShowCode} data={offer} />
    </OfferPage>
  );
}

const styles = StyleSheet.create({
  provider: { flexDirection: 'row', justifyContent: 'space-between', gap: rS(8) },
  shrinks: { flex: 1 },
  section: { gap: 4 },
  disclaimer: {
    flexDirection: 'row',
    gap: rS(10),
    padding: rS(12),
    borderRadius: rS(10),
    backgroundColor: KivoColors.kivo_system_warning_20,
  },
  info: { width: 20, height: 20 },
});
