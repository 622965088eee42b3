/*
 * Lists the documents handed over in the route's parameters, narrows them by a search on their
 * names, and lets permitted users choose some and delete them. Choosing is a mode, entered by the
 * header's icon or a long press. The trash button opens a question, and only its confirmation
 * sends the chosen ids. The list itself is not fetched here, so after a deletion the screen closes
 * instead of updating.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { PopUp } from '@/components/alerts/PopUp';
import { IconButton } from '@/components/buttons/IconButton';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { ScrollableView } from '@/components/frame/ScrollableView';
import { CustomSearchBar } from '@/components/inputs/CustomSearchBar';
import { NoRows } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { DocumentItem } from '@/components/media/DocumentItem';
import { AppText } from '@/components/text/AppText';
import { AlertHelper } from '@/core/alerts';
import { isRefusal } from '@/core/errors';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, useAbility } from '@/core/permissions';
import { searchFor } from '@/core/searchFor';
import { KivoColors } from '@/core/theme/palette';
import { rV, WP } from '@/core/theme/scale';
import { CloseIcon, PenIcon, TrashIcon } from '@/icons/general';
import { useDeleteDocuments } from '../data/documents';

/** The documents of a community, building or unit. */
export default function DocumentsList({ route, navigation }: ScreenProps<'DocumentsList'>) {
  const { t } = useTranslation();
  // Both the parameters and the documents in them may be missing; either way the screen shows
  // `NoData` and no edit icon.
  const documents = route.params?.documents ?? [];
  const remove = useDeleteDocuments();
  // Deleting documents counts as updating the property. This decides whether the edit icon appears
  // and whether a long press starts choosing.
  const mayDelete = useAbility().can(AbilityActions.UPDATE, AbilitySubjects.PROPERTY);
  const [search, setSearch] = useState('');
  const [isSelecting, setIsSelecting] = useState(false);
  // What a search hides stays chosen.
  const [chosen, setChosen] = useState<number[]>([]);
  const [isAsking, setIsAsking] = useState(false);

  const isFound = searchFor(search);
  // Used for the rows and the count above them. `chosen` is not filtered by it, so the number in
  // the footer can exceed the ticked rows in view.
  const found = documents.filter(({ name }) => isFound(name));

  // Empties the choice in both directions, so documents ticked before a cancel cannot be deleted
  // later. A long press enters the mode without passing here and relies on that.
  const switchMode = () => {
    setIsSelecting(!isSelecting);
    setChosen([]);
  };
  const confirm = () => {
    setIsAsking(false);
    // The trash button can be pressed with nothing chosen, so the check stands here, after the
    // question has closed, and no empty request is sent.
    if (chosen.length === 0) return AlertHelper.showError(t('errorSelectDocuments'));
    // After a refusal the screen stays open with the choice intact, so the user can try again.
    // After success or any other failure it goes back.
    remove.mutate({
      ids: chosen,
      onSuccess: navigation.goBack,
      // This list is a copy: whether they are gone after all, only the details can show.
      onError: failure => isRefusal(failure) || navigation.goBack(),
    });
  };

  // `NoData` stands for a property without documents, `NoRows` for a search that finds none; the
  // search bar stays in the second case so the text can be changed. The footer lies outside the
  // scrolled part and remains in view while choosing.
  return (
    <SafeView>
      <Header
        name={t('dashboard.ownerFlow.document')}
        navigation={navigation}
        rightIcon={
          mayDelete &&
          documents.length > 0 &&
          (isSelecting ? <CloseIcon width={18} height={18} /> : <PenIcon />)
        }
        rightIconLabel={t(isSelecting ? 'common.cancel' : 'common.edit')}
        rightIconOnPress={switchMode}
      />
      {documents.length === 0 ? (
        <NoData />
      ) : (
        <>
          <CustomSearchBar value={search} handleOnChangeText={setSearch} />
          <AppText variation="mediumText" style={styles.count}>
            {`${t('totalDocuments')}: ${found.length}`}
          </AppText>
          {found.length === 0 && <NoRows list={{}} isNarrowed />}
          <ScrollableView>
            <View style={styles.grid}>
              {found.map(document => {
                // Serves both as test and as next state. With [3, 7] chosen, document 7 leaves
                // [3], which is shorter, so it is selected, and unticking it stores [3]. Document
                // 5 leaves both, so it is not selected, and ticking it stores [3, 7, 5]. Adding to
                // `others` also keeps an id from appearing twice.
                const others = chosen.filter(id => id !== document.id);
                return (
                  <DocumentItem
                    key={document.id}
                    item={{ ...document, selected: others.length < chosen.length }}
                    enableEdit={isSelecting}
                    onSelectedChange={isSelected => setChosen(isSelected ? [...others, document.id] : others)}
                    onLongPress={() => mayDelete && setIsSelecting(true)}
                  />
                );
              })}
            </View>
          </ScrollableView>
        </>
      )}
      {isSelecting && (
        <View style={styles.footer}>
          <AppText variation="mediumButton_black">
            {`${chosen.length} ${t('dashboard.ownerFlow.documentSelected')}`}
          </AppText>
          <IconButton label={t('deleteDocument')} onPress={() => setIsAsking(true)}>
            <TrashIcon width={24} height={24} />
          </IconButton>
        </View>
      )}
      <PopUp
        visible={isAsking}
        variation="cancel"
        isCentered
        translation="translation"
        title={`${t('deleteDocument')} !`}
        subtitle={t('deleteDocumentSub')}
        secondButtonTitle={t('common.no')}
        onConfirm={confirm}
        onRequestClose={() => setIsAsking(false)}
      />
    </SafeView>
  );
}

const styles = StyleSheet.create({
  count: { marginHorizontal: WP(5), marginVertical: rV(12) },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: WP(4), paddingHorizontal: WP(5) },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: WP(5),
    paddingVertical: rV(16),
    borderTopWidth: 1,
    borderColor: KivoColors.kivo_grey_200,
    backgroundColor: KivoColors.white,
  },
});
