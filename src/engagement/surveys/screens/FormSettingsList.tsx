import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { ButtonGroup } from '@/components/buttons/SegmentedControls';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { SearchInput } from '@/components/inputs/SearchInput';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { AppText } from '@/components/text/AppText';
import { Line } from '@/components/text/Line';
import { formatWallClock } from '@/core/dates';
import { leftToRight } from '@/core/format';
import type { ScreenProps } from '@/core/navigation';
import { Can } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { gutter, rV } from '@/core/theme/scale';
import { type FormsListType, type SurveyFormRecord, useExportForm, useGetFormsListData } from '../data/forms';

/** The company's surveys: those that run, and those that are over. */
export default function FormSettingsList({
  navigation,
}: ScreenProps<'FormSettingsList'> | ScreenProps<'FormSettings'>) {
  const { t } = useTranslation();
  const [type, setType] = useState<FormsListType>('on_going');
  const [query, setQuery] = useState('');
  const forms = useGetFormsListData(type, query);

  const add = () => {
    // A search, or the surveys that are over, would hide what is added.
    setQuery('');
    setType('on_going');
    navigation.navigate('AddNewForm');
  };

  return (
    <SafeView>
      <Header name={t('formSettings')} navigation={navigation} />
      <SearchInput value={query} onChangeText={setQuery} hasPadding={false} style={styles.inset} />
      <ButtonGroup
        buttons={['on_going', 'history']}
        customTitles={[t('onGoing'), t('history')]}
        state={[type, setType]}
        styleMainContainer={styles.inset}
      />
      <EndlessList
        list={{ ...forms, hash: `${type} ${query}` }}
        isNarrowed={query !== ''}
        empty={<NoData />}
        renderItem={({ item }) => (
          <FormCard
            form={item}
            onPreview={() => navigation.navigate('FormPreviewScreen', { formId: item.id })}
          />
        )}
      />
      <Can I="CREATE" a="forms">
        <Plus onPress={add} />
      </Can>
    </SafeView>
  );
}

function FormCard({ form, onPreview }: { form: SurveyFormRecord; onPreview: () => void }) {
  const { t } = useTranslation();
  const download = useExportForm(form.id);
  const start = formatWallClock(form.start_date, 'DD/MM/YY, HH:mm A', 'en');
  return (
    <CardWithShadow style={styles.card}>
      <AppText variation="mediumButton_black">{form.title}</AppText>
      <AppText variation="smallText" numberOfLines={1}>
        {form.description}
      </AppText>
      {!!start && <AppText variation="smallText">{leftToRight(start)}</AppText>}
      <Line style={styles.line} />
      <ButtonRow>
        <MainButton
          variation="textNoFill"
          title={t('Preview')}
          onPress={onPreview}
          styleButton={evenly}
          styleTitle={styles.preview}
        />
        <MainButton
          variation="textFill"
          title={t('BulkUpload.Download')}
          loading={download.isPending}
          onPress={() => download.mutate()}
          styleButton={evenly}
        />
      </ButtonRow>
    </CardWithShadow>
  );
}

const styles = StyleSheet.create({
  inset: { marginHorizontal: gutter },
  card: { gap: rV(8) },
  line: { marginVertical: rV(4) },
  preview: { color: KivoColors.kivo_primary_main },
});
