import { Component, type ErrorInfo, lazy, type PropsWithChildren, Suspense } from 'react';
import { logFailure } from '@/core/log';
import { recordError } from '@/device/crashReports';
import { languageReady } from '@/localization/i18n';

/** It speaks the user's language, also when the start has failed. */
const ErrorComponent = lazy(() =>
  languageReady.catch(logFailure).then(() => import('./screens/ErrorComponent')),
);

/** Shows the crash screen in place of everything when drawing fails anywhere below. */
export class ErrorBoundary extends Component<PropsWithChildren, { error: unknown }> {
  override state = { error: null };

  static getDerivedStateFromError = (error: unknown) => ({ error });

  override componentDidCatch(error: unknown, { componentStack }: ErrorInfo) {
    recordError(error);
    logFailure(componentStack);
  }

  override render() {
    if (this.state.error === null) return this.props.children;
    return (
      <Suspense>
        <ErrorComponent resetError={() => this.setState({ error: null })} />
      </Suspense>
    );
  }
}
