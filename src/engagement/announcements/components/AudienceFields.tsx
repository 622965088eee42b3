import { useNavigation } from '@react-navigation/native';
import { type UseFormReturn, useWatch } from 'react-hook-form';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { ButtonWithArrow } from '@/components/buttons/ButtonWithArrow';
import { CheckboxField } from '@/components/forms/CheckboxField';
import { FormHeading } from '@/components/forms/FormPage';
import { RadioField } from '@/components/forms/RadioField';
import { commonStyles } from '@/core/theme/palette';
import type { AnnouncementValues } from '../data/announcementForm';
import { audienceOf, audiences } from '../data/audience';

/** Who gets an announcement: everybody, all of a role, or some of it. */
export function AudienceFields({ form: { control, setValue } }: { form: UseFormReturn<AnnouncementValues> }) {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const [isForEveryone, role, isForWholeRole, users] = useWatch({
    control,
    name: ['isForEveryone', 'role', 'isForWholeRole', 'users'],
  });
  const audience = isForEveryone ? undefined : audienceOf(role);
  const title = audience ? t(`newAnnouncement.${audience.name}`) : '';

  return (
    <View>
      <View style={commonStyles.rowWithSpaceBetween}>
        <FormHeading title={t('newAnnouncement.sendNotificationTo')} />
        <CheckboxField control={control} name="isForEveryone" title={t('newAnnouncement.selectAll')} />
      </View>
      {!isForEveryone && (
        <RadioField
          control={control}
          name="role"
          options={audiences.map(({ code, name }) => ({ value: code, title: t(`newAnnouncement.${name}`) }))}
          onChange={() => setValue('users', [])}
        />
      )}
      {audience && (
        <CheckboxField
          control={control}
          name="isForWholeRole"
          title={`${t('newAnnouncement.allUser')} ${title}`}
        />
      )}
      {audience && !isForWholeRole && (
        <ButtonWithArrow
          title={`${t('newAnnouncement.select')} ${title}`}
          endNum={users.length}
          onPress={() =>
            navigation.navigate('SelectUsers', {
              title,
              url: audience.url,
              users,
              onSelect: choice => setValue('users', choice.users),
            })
          }
        />
      )}
    </View>
  );
}
