import { type ReactNode, useContext } from 'react';
import { useIntl } from 'react-intl';
import { isAccessError, isNotFoundError } from '@/data/api/apiError';
import type { LoadState } from '@/data/hooks/useLoad';
import { useLeavePage } from '@/ui/navigation/useLeavePage';
import { IsStoredDataTrustedContext } from './IsStoredDataTrustedContext';
import { PageBodyError } from './PageBodyError';
import { PageBodyErrorNotFound } from './PageBodyErrorNotFound';
import { PageBodyLoading } from './PageBodyLoading';
import { PageBodyNoAccess } from './PageBodyNoAccess';

export interface PageLoadGateProps<Record> {
  load: Omit<LoadState, 'reload'> & { reload: () => void };
  /** What the page shows, as the store holds it now. An empty list counts only once the server has answered. */
  record: Record | undefined;
  children: (record: Record) => ReactNode;
  /** Whether the viewer may see the page, as far as their role and the location's settings tell. */
  hasAccess?: boolean;
  /** Why there is nothing to see here at this location. */
  unavailableText?: string;
  /** For a record that the server does not know, or not at this location. */
  notFoundText?: string;
  /** In the place of that text and its way back. */
  notFoundContent?: ReactNode;
  /** Where "Return" leads from there after a link from outside; without it, to the first page of the tab. */
  notFoundReturnHref?: string;
  /** For a first load that never reached the server: any other failure has a text of its own. */
  connectionErrorText?: string;
}

/**
 * Decides what a page shows: a refusal or the way in, the loading state, the record itself, or why there is none.
 * A stored record shows at once, while a fresh one is on its way and when that fails.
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
  const returnToList = useLeavePage(notFoundReturnHref);
  const isStoredTrusted = useContext(IsStoredDataTrustedContext);
  const { error } = load;

  const isAnswered = !load.isLoading && !error;
  const isEmptyList = Array.isArray(record) && record.length === 0;
  const isRefused = !hasAccess || (error !== undefined && isAccessError(error));

  if (isRefused) return <PageBodyNoAccess />;
  if (unavailableText) return <PageBodyError text={unavailableText} />;
  if (record !== undefined && (isAnswered || (isStoredTrusted && !isEmptyList))) return children(record);
  if (load.isLoading || load.isRefreshing) return <PageBodyLoading />;
  if (error && !isNotFoundError(error))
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
      onReturnToHomeTap={returnToList}
    />
  );
}
