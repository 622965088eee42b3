/*
 * Draws a centred column: a picture picked by `type`, a title, a subtitle, perhaps a button, then
 * the caller's children. Texts that are not given come from the translations, and without a `type`
 * there is no picture. `LoadFailed` builds on it by turning the button off and passing its own as
 * a child, while the lists use it for their empty state.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { MainButton } from '@/components/buttons/MainButton';
import { AppText } from '@/components/text/AppText';
import { KivoColors } from '@/core/theme/palette';
import { rF, rS, rV, rvMatch } from '@/core/theme/scale';
import {
  CommunityIcon,
  FileWithSearchIcon,
  NoFavouriteIcon,
  NoResultFoundIcon,
  NoTypesIcon,
  NoVisitIcon,
  SearchMarkWithPaper,
  ServiceProviderNoData,
  ServiceProviderOffersNoData,
} from '@/icons/emptyStates';
import { NoDataPaymentIcon } from '@/icons/marketplace';
import { OneBuildingIcon } from '@/icons/property';

/**
 * The keys are also the values that `type` accepts, so a picture added here widens `NoDataType` by
 * itself. The elements are made once, when the module loads, and shared by all uses.
 */
const pictures = {
  fav: <NoFavouriteIcon />,
  result: <NoResultFoundIcon />,
  payment: <NoDataPaymentIcon />,
  visit: <NoVisitIcon />,
  serviceProvider: <ServiceProviderNoData />,
  serviceProviderOffers: <ServiceProviderOffersNoData />,
  community: <CommunityIcon />,
  building: <OneBuildingIcon width={64} height={64} />,
  noTypes: <NoTypesIcon />,
  contact: <FileWithSearchIcon />,
  fees: <SearchMarkWithPaper />,
};

export type NoDataType = keyof typeof pictures;

export type NoDataContentProps = {
  type?: NoDataType;
  title?: string;
  subTitle?: string;
  /** Lets "noTypes" and "visit" show their button. */
  hasButton?: boolean;
  /** Of the button. */
  noTypeTitle?: string;
  /**
   * The button does not depend on this handler: with "noTypes" or "visit" it shows unless
   * `hasButton` is false.
   */
  onPress?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyles?: StyleProp<TextStyle>;
  mainContainerStyle?: StyleProp<ViewStyle>;
  /** Under the texts. */
  children?: ReactNode;
};

/** What a list shows when it is empty, and the way to fill it. */
export function NoDataContent({
  type,
  title,
  subTitle,
  hasButton = true,
  noTypeTitle,
  onPress,
  titleStyle,
  subTitleStyles,
  mainContainerStyle,
  children,
}: NoDataContentProps) {
  const { t } = useTranslation('translation');
  // `??` falls back for undefined and null only, so an empty `title` or `subTitle` leaves its line
  // blank instead of bringing the default text.
  return (
    <View style={[styles.container, mainContainerStyle]}>
      {type && pictures[type]}
      <AppText variation="h5" style={[styles.title, titleStyle]}>
        {title ?? t('NoData')}
      </AppText>
      <AppText variation="smallText" style={[styles.subTitle, subTitleStyles]}>
        {subTitle ?? t('NoDataAvailable')}
      </AppText>
      {hasButton && (type === 'noTypes' || type === 'visit') && (
        <MainButton
          variation="textSolid"
          title={noTypeTitle ?? t('addNewType')}
          onPress={onPress}
          styleButton={styles.button}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: rV(40) },
  title: { color: KivoColors.kivo_text_primary, textAlign: 'center', marginTop: rV(12) },
  subTitle: {
    fontSize: rF(14),
    lineHeight: rV(21),
    color: KivoColors.kivo_text_primary,
    textAlign: 'center',
    marginVertical: rvMatch(1, 8),
  },
  button: { width: rS(200), marginVertical: rV(20) },
});
