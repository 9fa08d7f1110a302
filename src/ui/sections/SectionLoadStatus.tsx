import { useIntl } from 'react-intl';
import type { ApiError } from '@/data/api/apiError';
import { getLoadErrorText } from '@/data/errors/errors';
import { LoadFailure } from './LoadFailure';
import { SectionLoadingWithHeight } from './SectionLoadingWithHeight';

/** State of a request, as returned by `useLoad`, `useLatestResponse` and `useFetch`. */
export interface SectionLoadState {
  isLoading: boolean;
  error?: ApiError;
  reload: () => unknown;
}

interface SectionLoadStatusProps {
  load: SectionLoadState;
  /** Text for requests that never reached the server. Other errors have their own texts. */
  connectionErrorText?: string;
  /** Height of the content, if it is known, so that nothing moves when it has loaded. */
  height?: number;
}

/** Shows the loading or error state of a part of a page, in its place. */
export function SectionLoadStatus({ load, connectionErrorText, height }: SectionLoadStatusProps) {
  const intl = useIntl();
  if (load.isLoading) return <SectionLoadingWithHeight styleHeight={height} />;
  return (
    load.error && <LoadFailure text={getLoadErrorText(load.error, intl, connectionErrorText)} onRetry={load.reload} />
  );
}
