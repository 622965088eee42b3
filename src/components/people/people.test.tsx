/*
 * Checks the people components by what they show and what a press sets off, not by their inner
 * structure. Rendered texts are gathered into a list by one helper and compared whole, so an extra
 * line fails a test as much as a missing one. Opening an address is replaced by a mock for the
 * entire file, and its calls are cleared before each test.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Image, Linking } from 'react-native';
import BrandConfig from '@/core/config/tenant';
import { IMAGES } from '@/icons/images';
import { i18n, languageReady } from '@/localization/i18n';
import { Avatar } from './Avatar';
import { CallMember } from './CallMember';
import { ContactCallSection } from './ContactCallSection';
import { ContactCardItem } from './ContactCardItem';
import { ContactDetails } from './ContactDetails';
import { OwnerContactsCard } from './OwnerContactsCard';

/**
 * Keeps a press from leaving the test, and records the address that would have been opened.
 */
const openAddress = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);

// Expected texts are looked up with `t`, so the language has to be loaded before the first test
// runs.
beforeAll(() => languageReady);
// Clears the recorded calls but keeps the mocked result. Without it, a comparison with the whole
// list of calls would also see those of earlier tests.
beforeEach(() => jest.clearAllMocks());

const { t } = i18n;
/**
 * Portrait hides its picture from screen readers, and queries skip hidden elements unless told
 * otherwise.
 */
const hidden = { includeHiddenElements: true };

/**
 * Lists the non-empty texts in the order they are rendered. The left-to-right mark is taken out,
 * so that a number compares equal with or without it.
 */
const texts = (element: ReactElement) =>
  render(element)
    .queryAllByText(/./, hidden)
    .map(({ props }) => String(props.children).replace('\u200E', ''));

// The Arabic initials are parted by a thin space. Undefined and null differ: the first gives AC,
// the second no text at all.
test.each([
  ['sara al ahmed', ['SA']],
  [' Ali Hassan', ['A']],
  ['Ali null', ['NA']],
  ['سارة أحمد', ['س\u2009أ']],
  [undefined, ['AC']],
  [null, []],
])('the initials of %p are %p', (text, initials) => {
  expect(texts(<Avatar text={text} />)).toEqual(initials);
});

test('every word gives its initial where that is asked for', () => {
  expect(texts(<Avatar text="sara al ahmed" ofAllWords />)).toEqual(['SAA']);
});

test('a number reaches the dialer as it is written, but nothing else rides along with it', () => {
  for (const props of [
    { phoneNumber: '+966 50 123 4567' },
    { phoneNumber: '0501;ext=#1' },
    { phoneNumber: '0501234567', disabled: true },
    { phoneNumber: null },
  ]) {
    fireEvent.press(render(<CallMember {...props} />).getByRole('button'));
  }
  // Four presses give two calls, because the disabled button and the one without a number open
  // nothing. The plus sign and spaces stay, while ';', '=' and '#' are encoded as %3B, %3D and
  // %23.
  expect(openAddress.mock.calls).toEqual([['tel:+966 50 123 4567'], ['tel:0501%3Bext%3D%231']]);
});

test('the head of a card falls back to the record, but an empty subtitle stays empty', () => {
  const item = { first_name: 'Sara', last_name: null, phone_number: '0501234567' };
  expect(texts(<ContactDetails item={item} />)).toEqual(['Sara', '0501234567']);
  // An empty subtitle replaces the phone number, since only null or undefined falls back to the
  // record.
  expect(texts(<ContactDetails item={item} title="Al Waha" subtitle="" />)).toEqual(['Al Waha']);
  // Without an item, neither the title nor the call button is shown, just the text for an unknown
  // person.
  expect(texts(<ContactDetails item={null} title="Al Waha" showCallButton />)).toEqual(['--']);
});

test.each([
  [false, IMAGES.owner],
  [true, BrandConfig.defaultPropertyImage],
])('without a picture, only a company (%p) is drawn as a building', (isCompany, drawing) => {
  // The item has no image, so Portrait goes straight to its fallback.
  render(<ContactDetails item={{ name: 'Sara' }} isCompany={isCompany} />);
  expect(screen.UNSAFE_getByType(Image).props.source).toBe(drawing);
});

// The flag may be a number, a text or a boolean. The text '0' matters most: as a plain condition
// it would be truthy.
test.each([
  [1, true],
  ['1', true],
  [true, true],
  ['0', false],
  [null, false],
])('an account whose flag is %p has the dot: %p', (active, hasDot) => {
  render(<ContactCallSection item={{ name: 'Sara', active }} />);
  expect(screen.queryByTestId('active', hidden) !== null).toBe(hasDot);
});

describe('a row of the contact lists', () => {
  const item = { id: 7, name: 'Sara', phone_number: '0501234567', units: [{ name: 'A1' }, { name: 'B2' }] };
  // Drops the first two texts, which are the initials in the picture and the name.
  const linesOf = (element: ReactElement) => texts(element).slice(2);

  test('says the first of job, role and units that the record has', () => {
    // `showSelector` takes away the call button, whose label would otherwise end each list.
    const said = (more: object) => linesOf(<ContactCardItem item={{ ...item, ...more }} showSelector />);
    expect(said({ job_title: 'Plumber', role: 'Admins' })).toEqual(['Plumber']);
    expect(said({ job_title: null, role: 'Admins' })).toEqual([t('contacts.roles.Admins')]);
    expect(said({ role: 'gardeners' })).toEqual(['gardeners']);
    expect(said({})).toEqual(['A1,B2']);
    // An empty job title still counts as given, so the role is not used in its place.
    expect(said({ job_title: '', role: 'Admins' })).toEqual([]);
    // Family tags need both a set flag and a known relation: here the flag is '0', and in the next
    // case relation 9 is unknown.
    expect(said({ units: null, is_family_member: '0', relation: 1 })).toEqual([]);
    expect(said({ units: [], is_family_member: 1, relation: 9 })).toEqual([]);
    expect(said({ units: [], is_family_member: 1, relation: '4' })).toEqual([
      t('newProfile.myFamily.relationships.son'),
    ]);
  });

  test('has neither invitation nor call once it is deactivated', () => {
    const row = { item: { ...item, accepted_invite: '1' }, hasInvitedStatus: true };
    expect(linesOf(<ContactCardItem {...row} />)).toEqual(['A1,B2', t('contacts.accept'), t('myUnits.call')]);
    expect(linesOf(<ContactCardItem {...row} isNotActive />)).toEqual([t('contacts.tenant.deactivated')]);
  });

  test('is selected instead of opened where several are chosen', () => {
    const onPress = jest.fn();
    const told = jest.fn();
    // One mock serves both callbacks, so its calls also show their order: the id first, then the
    // record.
    const selection = { inviteList: [7], updateInviteList: told, setSelectedData: told };
    render(<ContactCardItem item={item} onPress={onPress} showSelector {...selection} />);
    fireEvent.press(screen.getByRole('checkbox', { checked: true }));
    expect(told.mock.calls).toEqual([[7], [item]]);
    expect(onPress).not.toHaveBeenCalled();
  });
});

test('calling a payer does not choose them, and an id counts as a number or a text', () => {
  const onPressCheck = jest.fn();
  // `data` is a number and `id` a text on purpose; the card must still count as checked.
  const card = { isVisitor: true, isRadio: true, title: 'Sara', data: 7, id: '7', phoneNumber: '0501234567' };
  render(<OwnerContactsCard {...card} onPressCheck={onPressCheck} />);
  // There is just one button to find: a visitor has no message button, and the row itself has the
  // role of a radio.
  fireEvent.press(screen.getByRole('button'));
  expect(openAddress).toHaveBeenCalledWith('tel:0501234567');
  expect(onPressCheck).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('radio', { checked: true }));
  expect(onPressCheck).toHaveBeenCalledTimes(1);

  render(<OwnerContactsCard {...card} showIcons={false} />);
  // With the icons off the row can still be pressed, but it is no radio any more. No `button` role
  // may be left either, which is why `onPressCheck` isn't passed here.
  expect([...screen.queryAllByRole('button'), ...screen.queryAllByRole('radio')]).toEqual([]);
});
