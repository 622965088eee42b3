import { type ComponentProps, lazy, Suspense } from 'react';

const Notifications = lazy(() => import('./Notifications'));

/** The list of notifications beside a bell. Its code, which most screens don't need, loads after the header. */
export const NotificationCentre = (props: ComponentProps<typeof Notifications>) => (
  <Suspense>
    <Notifications {...props} />
  </Suspense>
);
