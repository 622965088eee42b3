/*
 * Shows the buttons that belong to an offer: one opens its redeemers, and one, for those who may
 * delete it, first asks in a dialog. Confirming runs the delete mutation. Success goes back a
 * screen, failure is handed to `onFailure`, and either way the dialog is closed.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { ConfirmationCard } from '@/components/alerts/Question';
import { MainButton } from '@/components/buttons/MainButton';
import { useAbility } from '@/core/permissions';
import { rV } from '@/core/theme/scale';
import { type OfferId, type OfferRecord, useDeleteOffer } from '../data/offers';

type OfferActionsProps = { id: OfferId; offer: OfferRecord; onFailure: () => unknown };

/** What staff can do with an offer. */
export function OfferActions({ id, offer, onFailure }: OfferActionsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // The permission alone isn't enough: an offer with a truthy `service_provider_status` gets no
  // delete button, whoever looks at it.
  const mayDelete = useAbility().can('DELETE', 'offers') && !offer.service_provider_status;
  // Confirming doesn't reset this at once: the dialog stays up with `isPending` shown on its card,
  // and closes when the mutation settles or the user cancels.
  const [isAsking, setIsAsking] = useState(false);
  const removal = useDeleteOffer(id);

  const close = () => setIsAsking(false);
  const deleteOffer = () =>
    // After a failure the offer may be gone all the same.
    removal.mutate({ onSuccess: navigation.goBack, onError: onFailure, onSettled: close });

  return (
    <View style={styles.buttons}>
      {mayDelete && (
        <MainButton
          variation="textBordered_red"
          title={t('offers.deleteOffer')}
          onPress={() => setIsAsking(true)}
        />
      )}
      <MainButton
        variation="textSolid"
        title={t('viewOffersRedeemers')}
        onPress={() => navigation.navigate('ViewRedeemers', { offer })}
      />
      <Dialog visible={isAsking} onRequestClose={close}>
        <ConfirmationCard
          title={t('offers.deleteOffer')}
          text={t('offers.deleteOfferWarning')}
          isLoading={removal.isPending}
          onConfirm={deleteOffer}
          onCancel={close}
        />
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: rV(12) },
});
