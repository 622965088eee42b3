/*
 * Builds the route table of a signed-out user. SignIn has an import of its own, while the other
 * names are picked from the rooms once those have loaded. SignIn is spread first because the stack
 * puts its first route in front.
 */
import { defineRoutes } from '@/core/navigation';
import { fromRooms } from './loadRooms';
import { RouteStack } from './RouteStack';
import type { entryRoutes } from './rooms';

type Entry = Exclude<keyof typeof entryRoutes, 'SignIn'> & string;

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
  ...defineRoutes({ SignIn: () => import('@/accounts/screens/CloudSignIn') }),
  ...Object.fromEntries(others.map(name => [name, fromRooms(({ entryRoutes }) => entryRoutes[name])])),
};

/** The first screen is part of the start; what it leads to follows. */
export const SignedOut = () => <RouteStack routes={routes} />;
