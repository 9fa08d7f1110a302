import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { useAskAgain } from '@/data/hooks/useAskAgain';
import { useAppSelector, useAppStore } from '@/data/store/hooks';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { askNetwork } from './askNetwork';

interface MiddlewareNetworkLoadingNativeProps {
  /** The record was asked for before anything was drawn. */
  firstAnswer: ReturnType<typeof askNetwork>;
  children: ReactNode;
}

/** Nothing of the app draws without the record of the network that it serves. */
export function MiddlewareNetworkLoadingNative({ firstAnswer, children }: MiddlewareNetworkLoadingNativeProps) {
  const intl = useIntl();
  const store = useAppStore();
  const hasNetwork = useAppSelector((state) => Boolean(state.networkReducers.network));
  const [isLoading, setIsLoading] = useState(true);
  const [error, setError] = useState<ApiError>();

  const waitFor = async (answer: typeof firstAnswer) => {
    // A failure shows by itself: there is no record then, or an older one that serves as well.
    setError(await answer);
    setIsLoading(false);
  };
  const load = () => {
    setIsLoading(true);
    waitFor(askNetwork(store));
  };
  const waitForFirst = useEffectEvent(() => waitFor(firstAnswer));
  useEffect(() => void waitForFirst(), []);
  const loadAfterPurge = useEffectEvent(() => hasNetwork || isLoading || load());
  // biome-ignore lint/correctness/useExhaustiveDependencies: it goes with all that is stored.
  useEffect(() => void loadAfterPurge(), [hasNetwork]);
  useAskAgain(() => waitFor(askNetwork(store)), hasNetwork || isLoading ? undefined : error);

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
