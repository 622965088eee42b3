import { useTranslation } from 'react-i18next';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { MainButton } from '@/components/buttons/MainButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { AppImage } from '@/components/media/AppImage';
import { AppText } from '@/components/text/AppText';
import { useRefetchOnFocus } from '@/core/lists';
import type { ScreenProps } from '@/core/navigation';
import { isUserAnOwnerOrTenant } from '@/core/permissions';
import { useRole } from '@/core/store/store';
import { KivoColors } from '@/core/theme/palette';
import { rS, rV } from '@/core/theme/scale';
import { openLink } from '@/device/openLink';
import { Pdf } from '@/device/Pdf';
import { TrashIcon } from '@/icons/general';
import { IMAGES } from '@/icons/images';
import { type ContractFile, fileNameOf, useContractFiles, useDeleteContract } from '../data/contractFiles';

/** The signed contract of a unit's lease, as files. Residents only read them. */
export default function RentalContracts({ route, navigation }: ScreenProps<'RentalContracts'>) {
  const { t } = useTranslation();
  const { id: propertyId, lease } = route.params.data;
  const leaseId = Array.isArray(lease) ? undefined : lease?.id;
  const mayChange = !isUserAnOwnerOrTenant(useRole());
  const files = useContractFiles(leaseId);
  useRefetchOnFocus(files.refetch, leaseId !== undefined);
  const remove = useDeleteContract(leaseId);

  return (
    <SafeView>
      <Header
        name={t('leaseDetails.RentalContract')}
        navigation={navigation}
        onEdit={
          mayChange && (() => navigation.navigate('AddRentalContracts', { edit: true, propertyId, leaseId }))
        }
      />
      <EndlessList
        list={files}
        renderItem={({ item }) => (
          <ContractTile
            file={item}
            isLeaving={remove.isRunning({ id: item.id })}
            onDelete={mayChange ? () => remove.mutate({ id: item.id }) : undefined}
          />
        )}
        empty={
          <View style={styles.empty}>
            <Image source={IMAGES.noContracts} style={styles.emptyPicture} />
            <AppText variation="h5">{t('noContract')}</AppText>
            {mayChange && (
              <>
                <AppText variation="mediumText" style={styles.centred}>
                  {t('addContractMsg')}
                </AppText>
                <MainButton
                  variation="textSolid"
                  title={t('addContract')}
                  onPress={() => navigation.navigate('AddRentalContracts', { propertyId, leaseId })}
                  styleButton={styles.add}
                />
              </>
            )}
          </View>
        }
      />
    </SafeView>
  );
}

type TileProps = { file: ContractFile; isLeaving: boolean; onDelete?: () => void };

function ContractTile({ file, isLeaving, onDelete }: TileProps) {
  const { t } = useTranslation();
  const name = fileNameOf(file) || t('na');
  return (
    <View style={styles.tile}>
      <Pressable
        role="link"
        aria-label={name}
        disabled={!file.url}
        onPress={() => openLink(file.url)}
        style={styles.preview}
      >
        {/* The phones' reader would keep the touch to itself. */}
        <View style={styles.untouched}>
          {name.endsWith('.pdf') ? (
            <Pdf uri={file.url} preview style={styles.whole} />
          ) : (
            <AppImage source={file.url} />
          )}
        </View>
      </Pressable>
      <View style={styles.bar}>
        <AppText variation="label" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
          {name}
        </AppText>
        {onDelete && (
          <IconButton label={`${t('common.delete')} ${name}`} disabled={isLeaving} onPress={onDelete}>
            <TrashIcon width={20} height={20} />
          </IconButton>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: rV(8), paddingTop: rV(80) },
  emptyPicture: { width: rS(140), height: rS(140), resizeMode: 'contain' },
  centred: { textAlign: 'center' },
  add: { marginTop: rV(12) },
  tile: {
    height: rS(150),
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 10,
    borderColor: KivoColors.kivo_grey_200,
  },
  preview: { flex: 1, backgroundColor: KivoColors.kivo_grey_100 },
  untouched: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  whole: { width: '100%', height: '100%' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: rS(16),
    height: 44,
    paddingHorizontal: rS(12),
    backgroundColor: KivoColors.white,
  },
  name: { flex: 1, alignSelf: 'center' },
});
