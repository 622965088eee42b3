/*
 * Walks through the market's account side: signing in and up, visits, the side menu, the profile
 * and notifications. Rows are built from two kinds of visitor, a stranger and a member, and from
 * shared paths to the tabs. Visits are looked up by status on the platform, and signing in or out
 * is checked on screen, in the routes and in the store.
 */
import { store } from '@/core/store/store';
import market from '@/localization/texts/market.ar.json';
import { fill, press, routesInFront, see } from '../hands';
import { asMember } from '../member';
import { code, platform } from '../platform';
import { rest } from '../time';
import { walk } from '../walk';

const tabs = ['MarketStack', 'STACK_BOTTOM_TAB_NAVIGATION'] as const;
/**
 * The const assertion keeps the literal type; a plain string here would widen the array and lose
 * the route names.
 */
const explore = [...tabs, 'Explore' as const];
const visits = [...tabs, 'My Visits' as const];

const stranger = { who: 'signedOut' } as const;
/**
 * A member is also signedOut as far as who goes, and asMember does the rest. A row that spreads
 * this and sets its own before would replace asMember.
 */
const member = { ...stranger, before: asMember };

/**
 * The search runs only when the inner function is called. That matters because connect can put a
 * new platform in place, and a visit found while the rows are built could belong to the old one.
 * Without a match the id is undefined.
 */
const visitThatIs = (wanted: string) => () => ({
  id: platform.company.marketVisits.find(({ status }) => status === wanted)?.id,
});

walk([
  { route: 'SignInScreen', in: 'MarketStack', ...stranger, params: { prevScreen: 'Explore' } },
  { route: 'CreateAccountScreen', in: 'MarketStack', ...stranger, press: ['termsOfUse'] },
  { route: 'OTPScreen', in: 'MarketStack', ...stranger, params: { body: {} } },
  {
    route: 'MarketVisitsScreen',
    in: visits,
    ...stranger,
    title: 'from sheet to sheet, and in',
    // Starts on a sign-in label, passes through sign-up and the privacy policy, and returns to
    // sign-in before typing. Once the success message is closed, the visits must be there, shown
    // by viewDetails.
    async steps() {
      await press(/^تسجيل الدخول/, market.signUp, market.privacyPolicy, market.close, market.signIn);
      await fill('enterMobileNumber', '550000001');
      await press('login');
      await fill('verifyPhone.title', code);
      // Typing the code is the last act here, with no button after it, so the sign-in needs time
      // to finish.
      await rest();
      see('loginSuccessfullyMsg');
      await press('close');
      see('viewDetails');
    },
  },
  {
    route: 'MarketVisitsScreen',
    in: visits,
    ...member,
    title: 'the filter',
    press: ['filter', 'rejected', 'apply'],
  },
  {
    route: 'MarketVisitDetailsScreen',
    in: visits,
    ...member,
    params: visitThatIs('scheduled'),
    press: ['cancelVisit'],
    async steps() {
      await fill('typeYourReason', 'سفر');
      await press('submit');
      see('cancellationReason');
    },
  },
  { route: 'MarketVisitDetailsScreen', who: 'marketingManager', params: visitThatIs('rejected') },
  {
    route: 'SideMenu',
    in: explore,
    ...member,
    press: ['changeLanguage', 'common.cancel'],
    // Signing out must do two things: bring the market's dashboard to the front and drop the
    // access token from the store.
    async steps() {
      await press('newProfile.logout');
      expect(routesInFront()).toContain('DashboardScreen');
      expect(store.getState().user.access_token).toBeUndefined();
    },
  },
  {
    route: 'EditProfile',
    in: explore,
    ...member,
    press: ['newProfile.edit.delete', 'common.cancel', 'newProfile.edit.save'],
  },
  { route: 'NotificationsScreen', in: explore, ...member },
  {
    route: 'Book Visit',
    in: explore,
    ...member,
    params: { edit: true, bookingId: 1, bookingDetails: { booking_date: '2025-03-05 09:00:00' } },
  },
]);
