import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { UserGoneError } from '@/data/api/storeCall';
import { fetchNetworkGet } from '@/data/calls/fetchNetworkGet';
import { fetchOrganizationsGet } from '@/data/calls/fetchOrganizationsGet';
import { useAskAgain } from '@/data/hooks/useAskAgain';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { buildSettings } from '@/platform/buildSettings';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';

/** Nothing of the app draws without the record of the network that it serves. */
export function MiddlewareNetworkLoadingNative({ children }: { children: ReactNode }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const hasNetwork = useAppSelector((state) => Boolean(state.networkReducers.network));
  const [isLoading, setIsLoading] = useState(true);
  const [error, setError] = useState<ApiError>();

  const askAgain = () => {
    const { networkId } = buildSettings;
    // On a first start the locations come along: the first page would ask for them only after the network's answer.
    if (!hasNetwork) dispatch(fetchOrganizationsGet({ networkRef: networkId })).catch(() => undefined);
    const askNetwork = () => dispatch(fetchNetworkGet({ networkId }));
    askNetwork()
      // A session that turns out to have ended takes the answer along.
      .catch<unknown>((failure) => (failure instanceof UserGoneError ? askNetwork() : Promise.reject(failure)))
      // A failure shows by itself: there is no record then, or an older one that serves as well.
      .catch(setError)
      .finally(() => setIsLoading(false));
  };
  const load = () => {
    setIsLoading(true);
    askAgain();
  };
  const loadAtStart = useEffectEvent(load);
  useEffect(() => loadAtStart(), []);
  const loadAfterPurge = useEffectEvent(() => hasNetwork || isLoading || load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: it goes with all that is stored.
  useEffect(() => void loadAfterPurge(), [hasNetwork]);
  useAskAgain(askAgain, hasNetwork || isLoading ? undefined : error);

  if (hasNetwork) return children;
  if (isLoading) return <PageBodyLoading />;
  return (
    <PageBodyError
      error={error}
      failedText={intl.formatMessage({
        id: 'components-page-error-no-app-config-text',
        defaultMessage: 'Could not start the app. Check your internet connection and try again.',
      })}
      onRetry={load}
    />
  );
}
