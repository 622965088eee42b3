import { useTranslation } from 'react-i18next';
import { Image, StyleSheet } from 'react-native';
import { ShadowView } from '@/components/frame/ShadowView';
import { PersonRow, Portrait } from '@/components/people/PersonRow';
import { rS } from '@/core/theme/scale';
import { textStyles } from '@/core/theme/textStyles';
import { IMAGES } from '@/icons/images';
import type { CommunityRecord } from '../data/facilities';
import { CardButton } from './CardButton';

type CommunityItemProps = { item: CommunityRecord; onPress: () => void; disabled?: boolean };

/** A community that has facilities. */
export function CommunityItem({ item, onPress, disabled = false }: CommunityItemProps) {
  const { t } = useTranslation();
  return (
    <ShadowView hasPaddingHorizontal hasPaddingVertical>
      <PersonRow
        picture={
          <Portrait
            url={item.images?.[0]?.url}
            fallback={<Image source={IMAGES.communityPic} style={styles.whole} />}
            size={rS(64)}
            style={styles.tile}
          />
        }
        title={item.name || t('na')}
        titleStyle={textStyles.h5}
        subtitle={item.location}
      />
      <CardButton title={t('viewFacilities')} onPress={onPress} disabled={disabled} />
    </ShadowView>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: rS(10) },
  whole: { width: '100%', height: '100%' },
});
