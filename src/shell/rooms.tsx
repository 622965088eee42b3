// Everything behind the first screen.
import { lazy } from 'react';
import { accountRoutes, welcomeRoutes } from '@/accounts/routes';
import { publicRoutes } from './publicRoutes';
import { RouteStack } from './RouteStack';

export { handleNotificationNavigation } from '@/core/pushRouting';
export { forgetMarketAnswers } from '@/marketplace/data/forget';
export { Main } from './Main';

export const Notices = lazy(async () => ({ default: (await import('@/components/alerts/Notices')).Notices }));
export const UpdatePrompt = lazy(async () => ({ default: (await import('./UpdatePrompt')).UpdatePrompt }));

/** What a signed-out user can open from the first screen. */
export const entryRoutes = { ...accountRoutes, ...publicRoutes };

/** Between the creation of a company and the first sign-in to it. */
export const Welcome = () => <RouteStack routes={welcomeRoutes} />;
