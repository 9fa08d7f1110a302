import type { ReactNode } from 'react';
import type { Load } from '@/data/hooks/useLoad';
import { useViewer } from '@/data/hooks/viewer';
import { useSelectorUserRef } from '@/data/selectors/user';
import { PageBodyError } from './PageBodyError';
import { PageBodyErrorNoPermission } from './PageBodyErrorNoPermission';
import { PageBodyErrorNotFound } from './PageBodyErrorNotFound';
import { PageBodyLoading } from './PageBodyLoading';
import { PageBodyLoginRequired } from './PageBodyLoginRequired';

interface PageLadderProps<Record> {
  load: Load;
  /** What the page shows, as the store holds it now. */
  record: Record | undefined;
  children: (record: Record) => ReactNode;
  /** Only signed-in people may see the page. */
  isLoginRequired?: boolean;
  /** The viewer's role or the location's settings keep them out. */
  isForbidden?: boolean;
  /** For a record that the server does not know. */
  missingText: string;
  /** Leads back from a missing record; without it "Return" follows `missingHref`. */
  onReturn?: () => void;
  missingHref?: string;
  /** For a first load that failed. */
  failedText: string;
}

/**
 * Decides what a page shows: the way in for signed-out people, a refusal, the loading state, the record itself,
 * or why there is none. A stored record shows at once, while a fresh one is on its way and when that fails.
 */
export function PageLadder<Record>({
  load,
  record,
  children,
  isLoginRequired = false,
  isForbidden = false,
  missingText,
  missingHref,
  onReturn,
  failedText,
}: PageLadderProps<Record>) {
  const userRef = useSelectorUserRef();
  const isViewerKnown = useViewer() !== undefined;

  if (isLoginRequired && !userRef) return <PageBodyLoginRequired />;
  if (isForbidden) return isViewerKnown ? <PageBodyErrorNoPermission /> : <PageBodyLoading />;
  if (record !== undefined) return children(record);
  if (load.isLoading || load.isRefreshing) return <PageBodyLoading />;
  if (load.error && !isGone(load.error.type)) return <PageBodyError text={failedText} onRetry={load.reload} />;
  return <PageBodyErrorNotFound text={missingText} onReturnToHomeTap={onReturn} href={missingHref} />;
}

/** The server's codes for records that it does not know all say so. */
function isGone(type: string | undefined): boolean {
  return Boolean(type && /_(NOT_FOUND|IS_MISSING)$/.test(type));
}
