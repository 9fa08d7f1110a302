import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { getLoadErrorText } from '@/data/errors/errors';
import { LoadFailure } from './LoadFailure';
import { SectionLoadingWithHeight } from './SectionLoadingWithHeight';

/** How far a part of a page has come, as `useLoad`, `useLatestResponse` and `useFetch` tell it. */
export interface SectionLoadState {
  isLoading: boolean;
  error?: ApiError;
  reload: () => unknown;
}

interface SectionLoadStatusProps {
  load: SectionLoadState;
  /** For a call that never reached the server: any other failure has a text of its own. */
  connectionErrorText?: string;
  /** Of what is to come, where that is known: then nothing moves when it does. */
  height?: number;
}

/** In the place of a part of a page that isn't there: it is still to come, or its call failed. */
export function SectionLoadStatus({ load, connectionErrorText, height }: SectionLoadStatusProps) {
  const intl = useIntl();
  if (load.isLoading) return <SectionLoadingWithHeight styleHeight={height} />;
  return (
    load.error && <LoadFailure text={getLoadErrorText(load.error, intl, connectionErrorText)} onRetry={load.reload} />
  );
}
