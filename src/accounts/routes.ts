import { defineRoutes } from '@/core/navigation';
import type { SignUpDetails } from '@/core/tenancy';
import type { FamilyMemberRecord } from './data/family';
import type { CodeRequest } from './data/signIn';

type AccountRoutes = {
  SignIn: undefined;
  SignUp: undefined;
  Policies: {
    title: string;
    url: string;
    /** A signed-in user who still has to accept the terms. */
    olduser?: boolean;
    /** The first acceptance: terms, then privacy policy. */
    firstTime?: boolean;
    hasBack?: boolean;
  };
  CloudSignIn: undefined;
  CloudOTP: CodeRequest;
  CreateBussinessUsername: { data: SignUpDetails } | undefined;
};

type SignedInAccountRoutes = Pick<AccountRoutes, 'Policies'> & { NewProfile: undefined };

type WelcomeRoutes = { WelcomeScreen: undefined };

type SettingsAccountRoutes = {
  EditProfile: undefined;
  MyFamilyList: undefined;
  /** Without a member it adds one. */
  NewFamily: { edit: true; memberData: FamilyMemberRecord } | undefined;
};

const CloudSignIn = () => import('./screens/CloudSignIn');
const Policies = () => import('./screens/Policies');

/** Signed out. */
export const accountRoutes = defineRoutes<AccountRoutes>({
  SignIn: CloudSignIn,
  SignUp: () => import('./screens/CloudSignUp'),
  Policies,
  CloudSignIn,
  CloudOTP: () => import('./screens/CloudOTP'),
  CreateBussinessUsername: () => import('./screens/CreateBussinessUsername'),
});

/** Between the creation of a company and the first sign-in to it. */
export const welcomeRoutes = defineRoutes<WelcomeRoutes>({
  WelcomeScreen: () => import('./screens/WelcomeScreen'),
});

export const signedInAccountRoutes = defineRoutes<SignedInAccountRoutes>({
  Policies,
  NewProfile: () => import('./screens/NewProfile'),
});

/** Inside the route "Settings". */
export const settingsAccountRoutes = defineRoutes<SettingsAccountRoutes>({
  EditProfile: () => import('./screens/EditProfile'),
  MyFamilyList: () => import('./screens/MyFamilyList'),
  NewFamily: () => import('./screens/NewFamily'),
});

declare global {
  namespace ReactNavigation {
    interface RootParamList
      extends AccountRoutes,
        WelcomeRoutes,
        SignedInAccountRoutes,
        SettingsAccountRoutes {}
  }
}
