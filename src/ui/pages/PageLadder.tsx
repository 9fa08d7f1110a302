import { type ReactNode, useContext } from 'react';
import { useIntl } from 'react-intl';
import { isDenied, isGone } from '@/data/api/apiError';
import type { Load } from '@/data/hooks/useLoad';
import { useReturn } from '@/ui/navigation/useReturn';
import { PageBodyError } from './PageBodyError';
import { PageBodyErrorNotFound } from './PageBodyErrorNotFound';
import { PageBodyLoading } from './PageBodyLoading';
import { PageBodyRefused } from './PageBodyRefused';
import { StoredRecordsTrust } from './storedRecordsTrust';

export interface PageLadderProps<Record> {
  load: Omit<Load, 'reload'> & { reload: () => void };
  /** What the page shows, as the store holds it now. An empty list counts only once the server has answered. */
  record: Record | undefined;
  children: (record: Record) => ReactNode;
  /** Whether the viewer may see the page, as far as their role and the location's settings tell. */
  hasAccess?: boolean;
  /** Why there is nothing to see here at this location. */
  closedText?: string;
  /** For a record that the server does not know, or not at this location. */
  missingText?: string;
  /** In the place of that text and its way back. */
  missing?: ReactNode;
  /** Where "Return" leads from there after a link from outside; without it, to the first page of the tab. */
  missingHref?: string;
  /** For a first load that never reached the server: any other failure has a text of its own. */
  failedText?: string;
}

/**
 * Decides what a page shows: a refusal or the way in, the loading state, the record itself, or why there is none.
 * A stored record shows at once, while a fresh one is on its way and when that fails.
 */
export function PageLadder<Record>({
  load,
  record,
  children,
  hasAccess = true,
  closedText,
  missingText,
  missing,
  missingHref,
  failedText,
}: PageLadderProps<Record>) {
  const intl = useIntl();
  const returnToList = useReturn(missingHref);
  const isStoredTrusted = useContext(StoredRecordsTrust);
  const { error } = load;

  const isAnswered = !load.isLoading && !error;
  const isEmptyList = Array.isArray(record) && record.length === 0;
  const isRefused = !hasAccess || (error !== undefined && isDenied(error));

  if (isRefused) return <PageBodyRefused />;
  if (closedText) return <PageBodyError text={closedText} />;
  if (record !== undefined && (isAnswered || (isStoredTrusted && !isEmptyList))) return children(record);
  if (load.isLoading || load.isRefreshing) return <PageBodyLoading />;
  if (error && !isGone(error)) return <PageBodyError error={error} failedText={failedText} onRetry={load.reload} />;
  if (missing) return missing;
  return (
    <PageBodyErrorNotFound
      text={
        missingText ??
        intl.formatMessage({
          id: 'suite-page-error-not-found-description',
          defaultMessage: "We couldn't find the page you were looking for.",
        })
      }
      onReturnToHomeTap={returnToList}
    />
  );
}
