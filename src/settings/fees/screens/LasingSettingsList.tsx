import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, type PressableProps, StyleSheet, View } from 'react-native';
import { Dialog } from '@/components/alerts/Dialog';
import { ConfirmationCard } from '@/components/alerts/Question';
import { useAsked } from '@/components/alerts/useAsked';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { KivoSearchInputWithFilter } from '@/components/filters/KivoSearchInputWithFilter';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoDataContent } from '@/components/lists/NoDataContent';
import { useMayEdit } from '@/components/lists/useMayEdit';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL, rV } from '@/core/theme/scale';
import { pale } from '@/core/theme/sharedStyles';
import { PenIcon, TrashIcon } from '@/icons/general';
import { AddOrEditFeeContent } from '../components/AddOrEditFeeContent';
import { type FeeCategoryItem, useDeleteFee, useIsSavingFee, useLeasingSettingsListData } from '../data/fees';

/** The company's categories of additional leasing fees. */
export default function LasingSettingsList({ navigation }: ScreenProps<'LasingSettingsList'>) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const list = useLeasingSettingsListData({ search });
  const mayEdit = useMayEdit(list);
  const edited = useAsked<FeeCategoryItem | undefined>();
  const remove = useDeleteFee();
  const [doomed, setDoomed] = useState<number>();

  const add = () => {
    // A search could hide the category that is added.
    setSearch('');
    edited.ask(undefined);
  };

  const spare = () => setDoomed(undefined);
  const confirm = () => {
    if (doomed === undefined) return;
    // By then another one may be asked about.
    const onSuccess = () => setDoomed(now => (now === doomed ? undefined : now));
    remove.mutate({ feeID: doomed, onSuccess });
  };

  return (
    <SafeView>
      <Header name={t('leasingSettings')} navigation={navigation} />
      <KivoSearchInputWithFilter
        hasFilter={false}
        inputOptions={{ value: search, onChangeText: setSearch }}
      />
      <EndlessList
        list={list}
        isNarrowed={search !== ''}
        empty={<EmptyLeasings onAddPress={add} />}
        customContentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <LeaseItem
            {...item}
            onEditPress={mayEdit ? () => edited.ask(item) : undefined}
            onDeletePress={() => setDoomed(item.id)}
          />
        )}
      />
      {(search || list.data?.length !== 0) && <Plus onPress={add} />}
      <AddOrEditFeeContent key={`edit ${edited.key}`} feeItem={edited.about} isAsked={edited.visible} />
      <Dialog visible={doomed !== undefined} onRequestClose={spare} onTouchOutside={spare}>
        <ConfirmationCard
          title={t('deleteFee')}
          text={t('deleteFeeWarning')}
          isLoading={doomed !== undefined && remove.isRunning({ feeID: doomed })}
          onConfirm={confirm}
          onCancel={spare}
        />
      </Dialog>
    </SafeView>
  );
}

type LeaseItemProps = FeeCategoryItem & {
  onEditPress?: () => void;
  onDeletePress: () => void;
};

function LeaseItem({ id, nameAr, nameEn, onEditPress, onDeletePress }: LeaseItemProps) {
  const { t } = useTranslation();
  const name = IS_RTL ? nameAr : nameEn;
  // The form would begin with the old names.
  const isSaving = useIsSavingFee(id);
  const button = (action: string, onPress?: () => void) =>
    ({
      role: 'button',
      'aria-label': `${action} ${name}`,
      disabled: !onPress,
      onPress,
      style: [styles.icon, !onPress && pale],
    }) satisfies PressableProps;
  return (
    <View style={styles.row}>
      <AppText variation="mediumButton_black" style={styles.name}>
        {name}
      </AppText>
      <Pressable {...button(t('common.edit'), isSaving ? undefined : onEditPress)}>
        <PenIcon fill={KivoColors.kivo_primary_main} />
      </Pressable>
      <Pressable {...button(t('delete'), onDeletePress)}>
        <TrashIcon />
      </Pressable>
    </View>
  );
}

function EmptyLeasings({ onAddPress }: { onAddPress: () => void }) {
  const { t } = useTranslation();
  return (
    <NoDataContent
      type="fees"
      title={t('feeCategoryListEmpty')}
      subTitle={t('createYourFirstFeeToGetStarted')}
    >
      <MainButton
        variation="textSolid"
        title={t('myUnits.addNew')}
        onPress={onAddPress}
        styleButton={styles.add}
      />
    </NoDataContent>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 0, paddingTop: 0 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: rV(6),
    borderBottomWidth: 3,
    borderBottomColor: KivoColors.kivo_grey_100,
  },
  name: { flex: 1 },
  icon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  add: { alignSelf: 'stretch', marginTop: rV(20) },
});
