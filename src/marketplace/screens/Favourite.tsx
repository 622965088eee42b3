import { useTranslation } from 'react-i18next';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { cardOf, PropertyCard } from '../components/PropertyCard';
import { TabHeader } from '../components/TabHeader';
import { useIsMarketSignedIn } from '../data/account';
import { type MarketFavouriteRow, useFavouritesList } from '../data/favourites';

/** The units that a member has marked. */
export default function Favourite() {
  const { t } = useTranslation('market');
  const isAuthenticated = useIsMarketSignedIn();
  const favourites = useFavouritesList({ isAuthenticated });
  return (
    <SafeView>
      <TabHeader title={t('favourite')} />
      {isAuthenticated && (
        <EndlessList
          list={favourites}
          empty={{ type: 'fav', title: t('noFavouriteFound'), subTitle: t('noFavouriteDescription') }}
          renderItem={({ item }) => <FavouriteListItem {...item} />}
        />
      )}
    </SafeView>
  );
}

function FavouriteListItem({ property_id, property, fav }: MarketFavouriteRow) {
  const propertyID = property_id ?? property?.id;
  if (propertyID === undefined) return null;
  return <PropertyCard {...cardOf(property ?? {})} propertyID={propertyID} isFav={fav === '1'} />;
}
