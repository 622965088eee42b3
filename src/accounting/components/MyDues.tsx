/*
 * Shows dues as a horizontal strip with dots, or a loader, an empty state and a retry line in its
 * place. The dues are either handed in or asked for through `useDuesData`, and the scope decides
 * between a lease's and a contact's. The same scope goes along to the screen that lists all of
 * them, so that it can ask for the same dues.
 */
import { useNavigation } from '@react-navigation/native';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { DotSlider } from '@/components/lists/DotSlider';
import { Loader } from '@/components/lists/Loader';
import { LoadFailedLine } from '@/components/lists/LoadFailed';
import { NoData } from '@/components/lists/NoData';
import { usePlaceInView } from '@/components/lists/usePlaceInView';
import { ViewAllHeading } from '@/components/lists/ViewAllHeading';
import { gutter, rS, rV, WP } from '@/core/theme/scale';
import { HorizontalList } from '@/device/HorizontalList';
import { type DuesScope, isOfLease, useDuesData } from '../data/dues';
import type { TransactionRecord } from '../data/transactions';
import { MyDueItem } from './MyDueItem';

type Props = DuesScope & {
  /** Shown as they are, in place of those that the strip would ask for. */
  contactTransactions?: TransactionRecord[] | null;
  /**
   * Picks the larger heading and cuts a fetched list to six, unless the scope is a lease. A list
   * that was handed in isn't cut.
   */
  fromDashboard?: boolean;
};

/** The first dues side by side, and the way to all of them. It is as wide as the screen and keeps the gutter itself. */
export function MyDues({ contactTransactions, fromDashboard, ...scope }: Props) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // An empty array counts as coming from a contact, while null and undefined don't.
  const fromContact = Boolean(contactTransactions);
  const ofLease = isOfLease(scope);
  // A lease asks for its own dues even when a contact's were handed in.
  const given = ofLease ? undefined : contactTransactions;
  // An empty array is truthy, so a contact without transactions causes no request and shows the
  // empty state. With null the strip asks for itself.
  const list = useDuesData({ ...scope, enabled: !given });
  const dues = given ?? list.data?.slice(0, fromDashboard && !ofLease ? 6 : undefined) ?? [];

  const { dots, following } = usePlaceInView(dues.length);

  // `comeFrom` is set after the spread to overrule the one in the scope: it is passed on for a
  // lease alone.
  const viewAll = () =>
    navigation.navigate('MyAllDues', {
      ...scope,
      fromContact,
      comeFrom: ofLease ? scope.comeFrom : undefined,
    });

  // The loading and error states count only while there are no dues to show, and only for a list
  // that was asked for here. If a later request fails, dues that are already there stay on screen.
  return (
    <View>
      <ViewAllHeading
        title={t(fromContact || ofLease ? 'accounting.transactions' : 'myDues')}
        variation={fromDashboard ? 'h5' : 'mediumButton_black'}
        onPress={viewAll}
      />
      {dues.length > 0 ? (
        <>
          <HorizontalList
            data={dues}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <View style={styles.card}>
                <MyDueItem data={item} fromContact={fromContact} comeFrom={scope.comeFrom} />
              </View>
            )}
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.strip}
            {...following}
          />
          <DotSlider {...dots} />
        </>
      ) : (
        <View style={styles.empty}>
          <Loader isLoading={!given && list.isLoading}>
            <NoData style={styles.nothing} />
            {!given && list.isError && <LoadFailedLine onRetry={list.refetch} />}
          </Loader>
        </View>
      )}
    </View>
  );
}

/**
 * Each card carries half of this on either side, and the strip takes that half off its own
 * padding. With a gap of 12, neighbours stand 6 + 6 apart and the first card begins at gutter - 6
 * + 6, exactly on the gutter.
 */
const gap = rS(12);

const styles = StyleSheet.create({
  strip: { paddingHorizontal: gutter - gap / 2 },
  card: { width: WP(88), paddingHorizontal: gap / 2, paddingVertical: rV(12) },
  empty: { height: rV(220), paddingHorizontal: gutter },
  nothing: { height: '100%', marginTop: 0 },
});
