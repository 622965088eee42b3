/*
 * Shows company cards from one of two sources: a query by the tenant's id, or the
 * related_companies array inside a form that another screen owns. Both go through the same Cards
 * component, and only the form's source adds edit and delete buttons, a plus button and a
 * confirmation. Changes made here go into that form and are not sent anywhere by this screen.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { StyleSheet } from 'react-native';
import { CustomAlert } from '@/components/alerts/CustomAlert';
import { UpdateAppContent } from '@/components/alerts/UpdateAppContent';
import { evenly } from '@/components/buttons/BottomBar';
import { ButtonRow } from '@/components/buttons/ButtonRow';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { EndlessList } from '@/components/lists/EndlessList';
import { NoData } from '@/components/lists/NoData';
import { ContactDetails } from '@/components/people/ContactDetails';
import type { ListState } from '@/core/lists';
import { renderNameRTL } from '@/core/named';
import { ScreenNames, type ScreenProps } from '@/core/navigation';
import { KivoColors } from '@/core/theme/palette';
import { rV } from '@/core/theme/scale';
import { XIconInCircle } from '@/icons/general';
import { ContactFacts } from '../../components/ContactFacts';
import { companyRelationData, type RelatedCompanyEntry, useRelatedCompanies } from '../data/relatedCompanies';
import type { TenantForm } from '../data/tenantForm';

/**
 * With 9 entries the plus button is still there; the tenth makes it disappear until one is
 * deleted.
 */
const MOST_COMPANIES = 10;

/** The parent, child and sister companies of a tenant: as they are stored, or as the tenant's form holds them. */
export default function RelatedCompanies({ route: { params }, navigation }: ScreenProps<'RelatedCompanies'>) {
  const { t } = useTranslation();
  // The choice rests on whether the parentForm key is present, which also tells TypeScript which
  // params remain for the other branch.
  return (
    <SafeView>
      <Header name={t('contacts.tenant.relatedCompanies')} navigation={navigation} />
      {'parentForm' in params ? <InForm parentForm={params.parentForm} /> : <Stored id={params.companyId} />}
    </SafeView>
  );
}

/**
 * Without a footer the cards have no buttons, so stored companies can only be read here.
 */
const Stored = ({ id }: { id: number }) => <Cards list={useRelatedCompanies({ id })} />;

function InForm({ parentForm }: { parentForm: TenantForm }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  // useWatch renders again whenever the array changes, so a company added or edited through the
  // shared form appears on return. A field not yet set counts as an empty list.
  const entries = useWatch({ control: parentForm.control, name: 'related_companies' }) ?? [];
  // The index of the entry awaiting confirmation. Index 0 is a real entry, so the alert's
  // visibility is tested against undefined and not by truthiness.
  const [doomed, setDoomed] = useState<number>();

  // Without an argument this opens the screen for a new company. For an existing one the index
  // travels with the entry, since its place in the array is what identifies it here.
  const edit = (prevData?: RelatedCompanyEntry & { index: number }) =>
    navigation.navigate(ScreenNames.ContactsAddRelatedCompany, { parentForm, prevData });
  // Builds a new array instead of changing the watched one. With entries A, B, C and doomed at 1,
  // the form then holds A and C.
  const remove = () => {
    parentForm.setValue(
      'related_companies',
      entries.filter((_, index) => index !== doomed),
    );
    // This closes the alert. It must also happen because the entries have moved up: index 1 would
    // now mean C.
    setDoomed(undefined);
  };

  return (
    <>
      <Cards
        list={{ data: entries }}
        footer={(entry, index) => (
          <ButtonRow style={styles.footer}>
            <MainButton
              variation="textNoFill"
              title={t('common.delete')}
              onPress={() => setDoomed(index)}
              styleButton={evenly}
            />
            <MainButton
              variation="textFill"
              title={t('common.edit')}
              onPress={() => edit({ ...entry, index })}
              styleButton={evenly}
            />
          </ButtonRow>
        )}
      />
      {entries.length < MOST_COMPANIES && <Plus onPress={() => edit()} />}
      <CustomAlert visible={doomed !== undefined}>
        <UpdateAppContent
          icon={<XIconInCircle />}
          title={`${t('contacts.deleteCompany')} !`}
          subtitle={t('contacts.deleteCompanySubtitle')}
          buttonText={t('common.yes')}
          buttonFill={KivoColors.kivo_system_error_main}
          onButtonPress={remove}
          secondButton={() => (
            <MainButton
              variation="textNoFill"
              title={t('common.cancel')}
              onPress={() => setDoomed(undefined)}
              styleTitle={styles.cancel}
            />
          )}
        />
      </CustomAlert>
    </>
  );
}

type CardsProps = {
  /**
   * Cards reads a query's result and the plain { data } of a form alike, so InForm needs no
   * loading or error state.
   */
  list: ListState<RelatedCompanyEntry>;
  /**
   * Gets the index as well as the entry, because InForm deletes and edits by position.
   */
  footer?: (entry: RelatedCompanyEntry, index: number) => ReactNode;
};

function Cards({ list, footer }: CardsProps) {
  const { t } = useTranslation();
  // The names depend on the language, so the list is made at render and searched by relation_type.
  // A type that is not in it gives undefined and does not throw.
  const relations = companyRelationData(t);
  // The logo is the first item of company_logo_preview; that array may be empty but has to exist.
  // Pulling to refresh is turned off by the null for both sources.
  return (
    <EndlessList
      list={list}
      onRefresh={null}
      empty={<NoData />}
      renderItem={({ item, index }) => (
        <ContactFacts
          paddingHeight={0}
          preRowsComponent={
            <ContactDetails
              item={{ name: renderNameRTL(item), image: item.company_logo_preview[0]?.url }}
              isCompany
            />
          }
          facts={[
            ['contacts.tenant.companyRelation', relations.find(({ id }) => id === item.relation_type)?.name],
            ['contacts.tenant.website', item.website],
          ]}
          postRowsComponent={footer?.(item, index)}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  footer: {
    marginTop: rV(16),
    paddingTop: rV(12),
    borderTopWidth: 1,
    borderColor: KivoColors.kivo_grey_100,
  },
  cancel: { color: KivoColors.kivo_text_primary },
});
