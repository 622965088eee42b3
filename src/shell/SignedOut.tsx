import { type ComponentType, createElement, lazy } from 'react';
import CloudSignIn from '@/accounts/screens/CloudSignIn';
import { RouteStack } from './RouteStack';
import type { entryRoutes } from './rooms';

type Entry = Exclude<keyof typeof entryRoutes, 'SignIn'> & string;

export const rooms = () => import('./rooms');

/** A screen that comes with the rooms. */
const later = (name: Entry) =>
  lazy(async () => {
    const screen = (await rooms()).entryRoutes[name] as ComponentType;
    return { default: (props: object) => createElement(screen, props) };
  });

const others: Entry[] = [
  'SignUp',
  'Policies',
  'CloudSignIn',
  'CloudOTP',
  'Maintenance',
  'CreateBussinessUsername',
  'MarketStack',
];

const routes = {
  SignIn: CloudSignIn as ComponentType,
  ...Object.fromEntries(others.map(name => [name, later(name)])),
};

/** The first screen is part of the start; what it leads to follows. */
export const SignedOut = () => <RouteStack routes={routes} />;
