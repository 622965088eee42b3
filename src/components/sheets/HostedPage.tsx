import { useState } from 'react';
import { Loader } from '@/components/lists/Loader';
import { LoadFailed } from '@/components/lists/LoadFailed';
import { isWebAddress } from '@/device/openLink';
import { WebPage } from '@/device/WebPage';

/** A page from the web: a spinner until it has come, and another try when it doesn't. */
export function HostedPage({ uri, title }: { uri?: string | null; title?: string }) {
  const [failed, setFailed] = useState<string>();
  if (!isWebAddress(uri) || failed === uri) return <LoadFailed onRetry={() => setFailed(undefined)} />;
  return <WebPage uri={uri} title={title} loading={<Loader isLoading />} onError={() => setFailed(uri)} />;
}
