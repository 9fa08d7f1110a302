import { type ReactNode, useContext } from 'react';
import { useIntl } from 'react-intl';
import { isAccessError, isNotFoundError } from '@/data/api/apiError';
import type { LoadState } from '@/data/hooks/useLoad';
import { useGoBack } from '@/ui/navigation/useGoBack';
import { CanShowStoredDataContext } from './CanShowStoredDataContext';
import { PageBodyError } from './PageBodyError';
import { PageBodyErrorNotFound } from './PageBodyErrorNotFound';
import { PageBodyLoading } from './PageBodyLoading';
import { PageBodyNoAccess } from './PageBodyNoAccess';

export interface PageLoadGateProps<Record> {
  load: Pick<LoadState, 'isLoading' | 'error'> & { isRefreshing?: boolean; reload: () => void };
  /** The current record from the store. An empty list is only shown once the server has responded. */
  record: Record | undefined;
  children: (record: Record) => ReactNode;
  /** Whether the viewer's role and the location's settings allow access. */
  hasAccess?: boolean;
  /** Explains why the page isn't available at this location, and replaces it. */
  unavailableText?: string;
  /** Shown if the record doesn't exist, or belongs to another location. */
  notFoundText?: string;
  /** Replaces `notFoundText` and its "Return" button. */
  notFoundContent?: ReactNode;
  /** Link of the "Return" button if a deep link opened the page. By default the first page of the tab. */
  notFoundReturnHref?: string;
  /** Text if the first request never reached the server. Other errors have their own texts. */
  connectionErrorText?: string;
}

/**
 * Renders a page once its record is loaded; until then the loading, error, login or no-access state. A stored record is
 * shown at once, while it is refetched, and also if that fails, unless the server responds that it doesn't exist.
 */
export function PageLoadGate<Record>({
  load,
  record,
  children,
  hasAccess = true,
  unavailableText,
  notFoundText,
  notFoundContent,
  notFoundReturnHref,
  connectionErrorText,
}: PageLoadGateProps<Record>) {
  const intl = useIntl();
  const goBack = useGoBack(notFoundReturnHref);
  const canShowStoredData = useContext(CanShowStoredDataContext);
  const { error } = load;

  const isAnswered = !load.isLoading && !error;
  const isEmptyList = Array.isArray(record) && record.length === 0;
  const isRefused = !hasAccess || (error !== undefined && isAccessError(error));
  const isMissing = error !== undefined && isNotFoundError(error);

  if (isRefused) return <PageBodyNoAccess />;
  if (unavailableText) return <PageBodyError text={unavailableText} />;
  if (record !== undefined && !isMissing && (isAnswered || (canShowStoredData && !isEmptyList)))
    return children(record);
  if (load.isLoading || load.isRefreshing) return <PageBodyLoading />;
  if (error && !isMissing)
    return <PageBodyError error={error} connectionErrorText={connectionErrorText} onRetry={load.reload} />;
  if (notFoundContent) return notFoundContent;
  return (
    <PageBodyErrorNotFound
      text={
        notFoundText ??
        intl.formatMessage({
          id: 'suite-page-error-not-found-description',
          defaultMessage: "We couldn't find the page you were looking for.",
        })
      }
      onReturnToHomeTap={goBack}
    />
  );
}
