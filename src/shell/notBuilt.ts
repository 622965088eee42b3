import { lazy } from 'react';

const NotHereYet = lazy(() => import('./screens/NotHereYet'));

type Opened = object | undefined;

/** Opened inside the stack of their room. */
const inside = ['ListSettings', 'SetUpFaceID', 'CompanyProfile'] as const;

export type NotBuilt = (typeof inside)[number];

/** The rooms to come, under the names by which other screens open them. All show the same plain screen. */
export const notBuilt = <Name extends NotBuilt>(...routes: Name[]) =>
  Object.fromEntries(routes.map(name => [name, NotHereYet])) as Record<Name, typeof NotHereYet>;

type NotBuiltRoutes = { [Name in NotBuilt]: Opened };

declare global {
  namespace ReactNavigation {
    interface RootParamList extends NotBuiltRoutes {}
  }
}
