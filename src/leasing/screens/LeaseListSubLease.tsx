/*
 * Lists the subleases of one lease and lets the user add, edit or delete them. The route supplies
 * just the lease id; the entries come from a query of their own. Deleting takes two steps: an item
 * reports its id, the screen keeps it while the confirmation is open, and the mutation runs on
 * confirming. Editing converts the record into form data and opens the tenant form, with the lease
 * id telling that form what it is saving.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { evenly } from '@/components/buttons/BottomBar';
import { CardFoot } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { useMayEdit } from '@/components/lists/useMayEdit';
import { AttachmentCard } from '@/components/media/AttachmentCard';
import { openSheet, SHEET_TYPES } from '@/components/sheets/SheetModal';
import { RowDataCard } from '@/components/text/RowDataCard';
import { RowText } from '@/components/text/RowText';
import { AddTenantSheetModal } from '@/contacts/tenants/components/AddTenantSheetModal';
import { TenantUserTypes } from '@/contacts/tenants/data/tenantTypes';
import { leftToRight } from '@/core/format';
import { renderNameRTL } from '@/core/named';
import type { ScreenProps } from '@/core/navigation';
import { rV } from '@/core/theme/scale';
import { fullNameOf } from '@/data/contacts';
import { CardHead } from '../components/CardHead';
import { Confirmation } from '../components/dialogs';
import { isOfCompany } from '../data/leaseDetails';
import {
  MOST_SUBLEASES,
  type SubleaseRecord,
  transformSubleaseItemToEdit,
  transformSubleaseItemToEditIndividual,
  useDeleteSublease,
  useSubleasesList,
} from '../data/subleases';

/** Those to whom a tenant has sublet. They are added and changed on the form of tenants. */
export default function LeaseListSubLease({ route, navigation }: ScreenProps<'LeaseListSubLease'>) {
  const { t } = useTranslation();
  const { lease_id } = route.params.data;
  const list = useSubleasesList({ lease_id });
  // Governs the edit button of every item; deleting is not held back by it.
  const mayEdit = useMayEdit(list);
  const remove = useDeleteSublease();
  // The id of the sublease in question, which doubles as the dialog's visibility. Undefined means
  // closed, and the checks compare with undefined rather than test for truthiness, so an id of 0
  // would count as a choice too.
  const [askedAbout, setAskedAbout] = useState<number>();

  // The plus button needs a loaded list, because before that the count is unknown, and it
  // disappears once the count reaches MOST_SUBLEASES. Deletion state is asked for by id, so only
  // the item being deleted shows its button as loading.
  return (
    <SafeView>
      <Header name={t('leasing.subleaseTitle')} navigation={navigation} />
      <EndlessList
        list={list}
        renderItem={({ item }) => (
          <SubleaseListItem
            item={item}
            leaseID={lease_id}
            mayEdit={mayEdit}
            isLeaving={remove.isRunning({ id: item.id })}
            onDelete={setAskedAbout}
          />
        )}
        empty={<NoData />}
      />
      {list.data && list.data.length < MOST_SUBLEASES && (
        <Plus onPress={() => openSheet(SHEET_TYPES.LEASING_ADD_SUBLEASE)} />
      )}
      <AddTenantSheetModal activeTab={TenantUserTypes.INDIVIDUAL} leaseID={lease_id} />
      <Confirmation
        visible={askedAbout !== undefined}
        title={`${t('leasing.sublease.deleteSublease')} !`}
        text={t('leasing.sublease.confirmDelete')}
        onClose={() => setAskedAbout(undefined)}
        onConfirm={() => askedAbout !== undefined && remove.mutate({ id: askedAbout })}
      />
    </SafeView>
  );
}

/**
 * leaseID is the lease whose list is open, used when the record names none. onDelete merely asks
 * for the confirmation; it does not delete by itself.
 */
type SubleaseListItemProps = {
  item: SubleaseRecord;
  leaseID: number;
  mayEdit: boolean;
  isLeaving: boolean;
  onDelete: (id: number) => void;
};

function SubleaseListItem({ item, leaseID, mayEdit, isLeaving, onDelete }: SubleaseListItemProps) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { tenant, company, documents } = item;
  // Name, rows, form type and form data all follow from this one test. Keep it that way, since the
  // form must get a type that matches its data.
  const isCompany = isOfCompany(item);

  // A person's name is used only if both parts are present. With a first name alone the expression
  // is falsy, and the head shows the not-available text.
  const name = isCompany
    ? renderNameRTL(company)
    : tenant?.first_name && tenant.last_name && fullNameOf(tenant);
  // Values may still be undefined or empty here; the map in the card below replaces them all in
  // one place. The phone number is checked first so that leftToRight gets only a real number.
  const rows = isCompany
    ? [
        { title: t('leasing.sublease.companyRegistrationNumber'), subtitle: company?.registration_no },
        { title: t('leasing.sublease.taxIdentifier'), subtitle: company?.tax_identifier_no },
      ]
    : [
        { title: t('leasing.nationalIdResidenceNo'), subtitle: tenant?.national_id },
        { title: t('phoneNumber'), subtitle: tenant?.phone_number && leftToRight(tenant.phone_number) },
      ];
  // The lease named in the record wins, and the lease of the open list steps in only when that is
  // null or undefined. Each of the two transform functions belongs to one tenant type, so type and
  // editData have to change together.
  const edit = () =>
    navigation.navigate('ContactsAddTenant', {
      // Without a lease the form would save over the tenant who has this id.
      leaseID: item.lease_id ?? leaseID,
      type: isCompany ? TenantUserTypes.COMPANY : TenantUserTypes.INDIVIDUAL,
      editData: isCompany ? transformSubleaseItemToEdit(item) : transformSubleaseItemToEditIndividual(item),
    });

  // The double negation before the documents is needed: an empty array would otherwise yield the
  // number 0, which React Native refuses to render outside a text element.
  return (
    <RowDataCard
      paddingHeight={0}
      preRowsComponent={<CardHead title={name || t('na')} />}
      data={rows.map(row => ({ ...row, subtitle: row.subtitle || t('na') }))}
      postRowsComponent={
        <>
          <RowText
            hasMarginTop
            noLeftSubtitleLimit
            leftTitle={t('leasing.sublease.additionalNote')}
            leftSubtitle={item.note || t('na')}
          />
          {!!documents?.length && <AttachmentCard images={documents} noTitle containerStyle={styles.files} />}
          <CardFoot>
            <MainButton
              variation="textNoFill"
              title={t('common.delete')}
              loading={isLeaving}
              onPress={() => onDelete(item.id)}
              styleButton={evenly}
            />
            <MainButton
              variation="textSolid"
              title={t('common.edit')}
              disabled={!mayEdit}
              onPress={edit}
              styleButton={evenly}
            />
          </CardFoot>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ files: { marginTop: rV(4), marginBottom: -8 } });
