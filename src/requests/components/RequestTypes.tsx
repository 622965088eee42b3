import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { AppText } from '@/components/text/AppText';
import type { ListState } from '@/core/lists';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rS, rV } from '@/core/theme/scale';
import { SharedStyles } from '@/core/theme/sharedStyles';
import type { ServiceCategoryRecord } from '../data/categories';
import { ServicePicture } from './ServicePicture';
import { showSubcategories } from './showRequests';

type Choice = Pick<ServiceCategoryRecord, 'id' | 'name' | 'description' | 'icon'>;

type RequestTypesProps<Row> = {
  title?: string | null;
  list: ListState<Row>;
  /** Two cards a line. */
  isGrid?: boolean;
  imageOf?: (row: Row) => string | null | undefined;
  onChoose: (row: Row) => void;
};

/** The page on which a category or a sub-category is chosen. */
export function RequestTypes<Row extends Choice>({
  title,
  list,
  isGrid = false,
  imageOf = row => row.icon?.url,
  onChoose,
}: RequestTypesProps<Row>) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  return (
    <SafeView>
      <Header name={title ?? undefined} navigation={navigation} />
      <AppText variation="mediumText" style={styles.prompt}>
        {t('maintenance.message')}
      </AppText>
      {(isGrid || !list.isLoading) && (
        <EndlessList
          list={list}
          numColumns={isGrid ? 2 : 1}
          empty={<NoData />}
          onRefresh={null}
          customBottomPadding={gutter}
          renderItem={({ item }) => (
            <RequestTypeItem
              item={item}
              image={imageOf(item)}
              isTile={isGrid}
              onPress={() => onChoose(item)}
            />
          )}
        />
      )}
    </SafeView>
  );
}

/** The first choice of a new request. */
export function RequestCategories(props: Pick<RequestTypesProps<ServiceCategoryRecord>, 'list' | 'imageOf'>) {
  const { t } = useTranslation();
  return (
    <RequestTypes
      {...props}
      title={t('dashboard.ownerFlow.addRequest')}
      onChoose={({ id, name }) => showSubcategories({ mainRequestType: Number(id), title: name })}
    />
  );
}

type RequestTypeItemProps = { item: Choice; image?: string | null; isTile: boolean; onPress: () => void };

function RequestTypeItem({ item, image, isTile, onPress }: RequestTypeItemProps) {
  const alignment = isTile && styles.centred;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={onPress}
      style={[styles.card, isTile ? styles.tile : styles.row]}
    >
      <View style={styles.ground}>
        <ServicePicture url={image} style={styles.picture} />
      </View>
      <View style={[styles.texts, isTile ? styles.below : styles.beside]}>
        <AppText variation={isTile ? 'label' : 'h5'} style={alignment}>
          {item.name}
        </AppText>
        {!!item.description && (
          <AppText variation="smallText" style={alignment}>
            {item.description}
          </AppText>
        )}
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  prompt: { marginTop: rV(8), paddingHorizontal: gutter },
  card: {
    alignItems: 'center',
    gap: rS(12),
    padding: rS(16),
    borderRadius: rS(12),
    backgroundColor: KivoColors.white,
    ...SharedStyles.shadowAndroid,
  },
  row: { flexDirection: 'row' },
  tile: { flexGrow: 1, paddingHorizontal: rS(10) },
  ground: { padding: rS(12), borderRadius: rS(12), backgroundColor: KivoColors.kivo_primary_10 },
  picture: { width: rS(36), height: rS(36) },
  texts: { gap: 4 },
  beside: { flex: 1 },
  below: { alignSelf: 'stretch' },
  centred: { alignSelf: 'center', textAlign: 'center' },
});
