/*
 * Covers signing in and up, accepting the policies, and the profile, family and settings screens.
 * Signed-out rows pass made-up sign-up data as params, since no session exists to take it from.
 * Later rows run as people with different roles, and some check what the platform was sent or
 * which route is in front.
 */
import type { FamilyMemberRecord } from '@/accounts/data/family';
import { saudiArabia } from '@/accounts/data/signIn';
import { http } from '@/core/http';
import { setIsWelcome } from '@/core/session';
import { store } from '@/core/store/store';
import { press, read, routesInFront, see, signIn } from '../hands';
import { platformAddress } from '../phone/network';
import { placeOf, shownViews } from '../phone/views';
import { platform } from '../platform';
import { walk } from '../walk';

/**
 * Spread into the params of both the code screen and the username screen, so the two rows speak of
 * the same number.
 */
const phone = { phone_number: '511111111', phone_country_code: saudiArabia };
const founder = {
  first_name: 'ليلى',
  last_name: 'السالم',
  national_id: '',
  email: '',
  privacy_policy_accept: true,
};
/**
 * The page lies under platformAddress because platform.ts reports a fault for a request to any
 * other address.
 */
const terms = { title: 'الشروط', url: `${platformAddress}/pages/terms/vora` };

walk([
  {
    route: 'SignIn',
    who: 'signedOut',
    // A full sign-in from this screen has to end with Tabs among the routes in front.
    async steps() {
      await signIn('tenant');
      expect(routesInFront()).toContain('Tabs');
    },
  },
  { route: 'CloudSignIn', who: 'signedOut' },
  { route: 'SignUp', who: 'signedOut' },
  {
    route: 'CloudOTP',
    who: 'signedOut',
    params: { prev: 'SignIn', data: { ...phone, password: '', vid: '1' } },
  },
  { route: 'CreateBussinessUsername', who: 'signedOut', params: { data: { ...founder, ...phone } } },
  { route: 'Policies', who: 'signedOut', params: terms },
  {
    route: 'Policies',
    who: 'newcomer',
    params: { ...terms, olduser: true },
    press: ['terms.agree&continue'],
  },
  { route: 'WelcomeScreen', who: 'accountAdmin', before: () => store.dispatch(setIsWelcome(true)) },

  {
    route: 'NewProfile',
    who: 'professional',
    title: 'every text names its edge, or an iPhone would not mirror it',
    // The first check keeps the second from passing on an empty list. Mapping the offenders to
    // their places makes a failure name the texts that lack textAlign, not just count them.
    steps() {
      const texts = shownViews().filter(({ type }) => type === 'RCTText');
      expect(texts).not.toEqual([]);
      expect(texts.filter(({ props }) => !props.textAlign).map(placeOf)).toEqual([]);
    },
  },
  { route: 'NewProfile', who: 'tenant', title: 'the digital ID', press: ['newProfile.digitalId'] },
  {
    route: 'NewProfile',
    who: 'owner',
    title: 'changing the language',
    press: ['changeLanguage', 'common.english', 'common.update'],
    steps: () => see('languageModalTitle'),
  },
  {
    route: 'NewProfile',
    who: 'admin',
    title: 'a new picture',
    // Exactly one upload may reach the platform, so a picture sent twice fails the row as surely
    // as one that is never sent.
    async steps() {
      await press('common.uploadPhoto');
      expect(platform.requests('POST */profile-image*')).toHaveLength(1);
    },
  },
  { route: 'EditProfile', in: 'Settings', who: 'tenant', press: ['newProfile.edit.save'] },
  { route: 'MyFamilyList', in: 'Settings', who: 'tenant' },
  { route: 'NewFamily', in: 'Settings', who: 'tenant' },
  {
    route: 'NewFamily',
    in: 'Settings',
    who: 'tenant',
    title: 'editing',
    // The screen edits a whole record, so the first family member is read from the platform and
    // handed over with the edit flag. This read goes through http, which is passed in explicitly.
    async params() {
      const [memberData] = await read<[FamilyMemberRecord]>('/tenancy/api/family_members', http);
      return { edit: true, memberData };
    },
    press: ['dashboard.ownerFlow.deleteUser', 'common.yes'],
  },
]);
