/*
 * Collects samples of the people components, keyed by name, with records picked so that their
 * branches can be seen side by side. An entry is a finished element where fixed props will do, and
 * a function component where a choice has to be kept in state. The samples share a few records and
 * texts, so changing one of these alters several entries at once.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { withToggled } from '@/components/inputs/ChoiceMark';
import { RowDataCard } from '@/components/text/RowDataCard';
import { UserRoles } from '@/core/permissions';
import { KivoColors } from '@/core/theme/palette';
import { IS_RTL } from '@/core/theme/scale';
import type { ContactSummary } from '@/data/contacts';
import { Avatar } from './Avatar';
import { CallMember } from './CallMember';
import { ContactCallSection } from './ContactCallSection';
import { ContactCardItem } from './ContactCardItem';
import { ContactDetails } from './ContactDetails';
import { OwnerContactsCard } from './OwnerContactsCard';
import { RequestMemberCard } from './RequestMemberCard';

/**
 * Picks the sample text by the direction of the layout, once, when the module is loaded.
 */
const say = (arabic: string, english: string) => (IS_RTL ? arabic : english);

/**
 * Has a plus sign and spaces, which is the form that PersonRow has to keep in order in a
 * right-to-left line.
 */
const phone_number = '+966 50 123 4567';
const image = '/stored/1000003.webp';
const plumber = say('فني سباكة', 'Plumber');

/**
 * Has neither job nor role, so a contact row falls back to the names of the units. The flag
 * `active` is a text here and a number in the next record, as both forms are accepted.
 */
const sara: ContactSummary = {
  id: 1,
  name: say('سارة الحربي', 'Sara Alharbi'),
  active: '1',
  phone_number,
  units: [{ name: 'A-101' }, { name: 'B-204' }],
  accepted_invite: 1,
};
/**
 * The records take different ways through ContactCardItem: units, a job title, a role, and nothing
 * but a family relation. The long name of the third tries the limit of two title lines, and the
 * first, third and fourth are shown with their invitation status.
 */
const people: ContactSummary[] = [
  sara,
  { id: 2, name: say('خالد العتيبي', 'Khalid Alotaibi'), image, active: 1, job_title: plumber },
  {
    id: 3,
    name: say('عبدالرحمن بن عبدالعزيز بن محمد آل الشيخ', 'Abdulrahman bin Abdulaziz Al Alsheikh'),
    image: '/nowhere',
    role: UserRoles.SalesAndLeasingManagers,
  },
  { id: 4, name: say('نورة الحربي', 'Noura Alharbi'), is_family_member: true, relation: '5' },
];

export default {
  ContactCardItem: (
    <View>
      {people.map(item => (
        <ContactCardItem key={item.id} item={item} hasInvitedStatus={item.id !== 2} onPress={() => {}} />
      ))}
      <ContactCardItem item={{ ...sara, active: 0 }} isNotActive hasInvitedStatus />
    </View>
  ),
  'ContactCardItem to choose': function Selection() {
    // Begins with id 1, so the first row is checked and the second is not.
    const [ids, setIds] = useState([1]);
    // Only the ids are kept here. `setSelectedData` is not passed, which the row allows.
    const toggle = (id: number) => setIds(withToggled(ids, id));
    return people
      .slice(0, 2)
      .map(item => (
        <ContactCardItem key={item.id} item={item} showSelector inviteList={ids} updateInviteList={toggle} />
      ));
  },
  ContactDetails: (
    <View>
      <RowDataCard
        preRowsComponent={<ContactDetails item={{ ...sara, image }} showCallButton />}
        data={[{ title: say('رقم الهوية', 'National ID'), subtitle: '1023456789' }]}
      />
      <ContactDetails item={{}} title="Al Waha Trading Co." subtitle="شركة الواحة التجارية" />
      <ContactDetails />
    </View>
  ),
  ContactCallSection: (
    <View style={{ gap: 12 }}>
      <ContactCallSection item={sara} subtitle={plumber} />
      <ContactCallSection item={{ name: sara.name, image }} subtitle={phone_number} hasCallIcon={false} />
    </View>
  ),
  RequestMemberCard: (
    <View>
      <RequestMemberCard
        label={say('الفني المكلف', 'Assigned Professional')}
        title={sara.name}
        subtitle={phone_number}
        phoneNumber={phone_number}
      />
      <RequestMemberCard
        label={say('الرقم الموحد', 'Unified Number')}
        title="920012345"
        subtitle={say('الرقم الموحد للشركة', 'Company Unified Number')}
        hasImage={false}
        hasCall={false}
      />
    </View>
  ),
  OwnerContactsCard: function Cards() {
    // Shared by the two radio cards below: at 1 the first is marked, and a press on the second row
    // sets 2 and moves the mark.
    const [chosen, setChosen] = useState(1);
    // The second card spreads these props and then sets `isVisitor` to false. The order matters,
    // since a later prop overrides an earlier one.
    const visitor = { isVisitor: true, title: sara.name, name: sara.name, phoneNumber: phone_number };
    return (
      <View style={{ gap: 12 }}>
        <OwnerContactsCard {...visitor} subtitle={{ name: '1023456789' }} hasCallText />
        <OwnerContactsCard {...visitor} isVisitor={false} imageURL={image} isOnline />
        {people.slice(0, 2).map(({ id, name }) => (
          <OwnerContactsCard
            key={id}
            isVisitor
            isRadio
            title={name}
            name={name}
            subtitle={{ name: say('مستأجر', 'Tenant') }}
            id={id}
            data={chosen}
            onPressCheck={() => setChosen(id)}
          />
        ))}
      </View>
    );
  },
  'Avatar and CallMember': (
    <View style={{ flexDirection: 'row', gap: 8 }}>
      <Avatar text={sara.name} />
      <Avatar text="Ali null" Bcolor={KivoColors.kivo_secondary_main} />
      <CallMember phoneNumber={phone_number} />
      <CallMember phoneNumber={phone_number} disabled />
    </View>
  ),
};
