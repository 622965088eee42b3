import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { MainButton } from '@/components/buttons/MainButton';
import { Space } from '@/components/text/Space';
import BrandConfig from '@/core/config/tenant';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { XIconInCircle } from '@/icons/general';
import { isListed, type UnitDetailsModel, useRemoveFromMarketplace } from '../data/unitDetails';
import { TopIconWithTitleAndSubAndTwoButtons } from './TopIconWithTitleAndSubAndTwoButtons';

/** `isLatest`: no price of the unit may have been saved since it was read. */
type MarketplaceControlsProps = { unit: UnitDetailsModel; isLatest: boolean };

/** Puts a unit on the marketplace, or takes it off. */
export function MarketplaceControls({ unit, isLatest }: MarketplaceControlsProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isAsking, setIsAsking] = useState(false);
  const remove = useRemoveFromMarketplace(unit.id);
  if (!isListed(unit) && !BrandConfig.hasMarketPlace) return null;

  return (
    <Can I={AbilityActions.ADD_TO_MARKET_PLACE} a={AbilitySubjects.PROPERTY}>
      {isListed(unit) ? (
        <MainButton
          variation="textBordered_red"
          title={t('removeFromMarketplace')}
          loading={remove.isPending}
          onPress={() => setIsAsking(true)}
        />
      ) : (
        <MainButton
          variation="textBordered"
          title={t('listUnit')}
          disabled={!isLatest}
          onPress={() =>
            navigation.navigate('PropertiesListOnMarketplace', { unitID: unit.id, unitData: unit })
          }
        />
      )}
      <Space />
      <CustomAlert visible={isAsking} onClosePress={() => setIsAsking(false)}>
        <TopIconWithTitleAndSubAndTwoButtons
          icon={<XIconInCircle />}
          title={t('removeFromMarketplace')}
          subTitle={t('removeFromMarketplaceSub')}
          confirmButtonTitle={t('yes')}
          secondButtonTitle={t('common.no')}
          onMainButtonPress={() => {
            setIsAsking(false);
            remove.mutate();
          }}
          onSecondButtonPress={() => setIsAsking(false)}
        />
      </CustomAlert>
    </Can>
  );
}
