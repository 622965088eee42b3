import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';
import { SharedIcon } from '@/icons/marketplace';
import { DescriptionWithShowMore } from '@/properties/components/DescriptionWithShowMore';

export function ShareButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('market');
  return (
    <Pressable role="button" aria-label={t('share')} hitSlop={8} onPress={onPress}>
      <SharedIcon />
    </Pressable>
  );
}

type PropertyDescriptionTextProps = { description?: string | null; isCommunity?: boolean };

export function PropertyDescriptionText({ description, isCommunity }: PropertyDescriptionTextProps) {
  const { t } = useTranslation('market');
  return (
    <DescriptionWithShowMore
      title={t(isCommunity ? 'aboutCommunity' : 'aboutHome')}
      description={description}
    />
  );
}
