import familyEdit from '@assets/images/familyEdit.webp';
import { useTranslation } from 'react-i18next';
import { Image, StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { MainButton } from '@/components/buttons/MainButton';
import { Plus } from '@/components/buttons/Plus';
import { CardWithShadow } from '@/components/frame/CardWithShadow';
import { Header } from '@/components/frame/Header';
import { SafeView } from '@/components/frame/SafeView';
import { Loaded } from '@/components/lists/Loaded';
import { RenderList } from '@/components/lists/RenderList';
import { useMayEdit } from '@/components/lists/useMayEdit';
import { AppText } from '@/components/text/AppText';
import type { ScreenProps } from '@/core/navigation';
import { AbilityActions, AbilitySubjects, Can } from '@/core/permissions';
import { rS, rV } from '@/core/theme/scale';
import { familyRelation } from '@/data/contacts';
import { type FamilyMemberRecord, useFamily } from '../data/family';

const { CREATE, UPDATE } = AbilityActions;
const { FAMILY_SUBJECT } = AbilitySubjects;

/** The user's family, as far as the company knows it. */
export default function MyFamilyList({ navigation }: ScreenProps<'MyFamilyList'>) {
  const { t } = useTranslation();
  const family = useFamily();
  const mayEdit = useMayEdit(family);
  const add = () => navigation.navigate('NewFamily');

  return (
    <SafeView>
      <Header name={t('newProfile.myFamily.header')} navigation={navigation} />
      <Loaded query={family}>
        {members =>
          members.length === 0 ? (
            <View style={styles.empty}>
              <AppText variation="h5">{t('newProfile.myFamily.noFamily')}</AppText>
              <Can I={CREATE} a={FAMILY_SUBJECT}>
                <MainButton
                  variation="textSolid"
                  title={t('newProfile.myFamily.addFamilyMember')}
                  onPress={add}
                />
              </Can>
            </View>
          ) : (
            <>
              <RenderList
                data={members}
                keyExtractor={({ id }) => String(id)}
                renderItem={({ item }) => (
                  <Member
                    member={item}
                    onEdit={
                      mayEdit
                        ? () => navigation.navigate('NewFamily', { edit: true, memberData: item })
                        : undefined
                    }
                  />
                )}
                showsVerticalScrollIndicator={false}
              />
              <Can I={CREATE} a={FAMILY_SUBJECT}>
                <Plus onPress={add} />
              </Can>
            </>
          )
        }
      </Loaded>
    </SafeView>
  );
}

type MemberProps = { member: FamilyMemberRecord; onEdit?: () => void };

function Member({ member, onEdit }: MemberProps) {
  const { t } = useTranslation();
  const relation = familyRelation(member.relation_key);
  const name = [member.first_name, member.last_name].filter(Boolean).join(' ');
  return (
    <CardWithShadow style={styles.card}>
      <View style={styles.texts}>
        <AppText variation="mediumButton_black">{name}</AppText>
        {relation && <AppText variation="smallText">{t(relation.localization)}</AppText>}
      </View>
      <Can I={UPDATE} a={FAMILY_SUBJECT}>
        <IconButton label={`${t('common.edit')} ${name}`} disabled={!onEdit} onPress={onEdit}>
          <Image source={familyEdit} style={styles.edit} />
        </IconButton>
      </Can>
    </CardWithShadow>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center', alignItems: 'center', gap: rV(20), padding: rS(20) },
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: 4 },
  edit: { width: 24, height: 24, resizeMode: 'contain' },
});
