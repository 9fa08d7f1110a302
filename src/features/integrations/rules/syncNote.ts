import type { IntlShape } from 'react-intl';
import { formatDateTimeRelative, getNowOrLater } from '@/data/dates/dateFormats';
import { INTEGRATION_SYNC_STATUS_PENDING, INTEGRATION_SYNC_STATUS_SUCCESS } from '@/data/records/integration';

interface SyncState {
  status: string | undefined;
  lastSyncDate: string | undefined;
  now: number;
}

/** Describes the last sync with a service. Returns undefined unless it is pending or was successful. */
export function getSyncNote(intl: IntlShape, { status, lastSyncDate, now }: SyncState): string | undefined {
  if (status === INTEGRATION_SYNC_STATUS_PENDING) return intl.formatMessage({ defaultMessage: 'Pending sync' });
  const date = Date.parse(lastSyncDate ?? '');
  if (status !== INTEGRATION_SYNC_STATUS_SUCCESS || !date) return undefined;
  return intl.formatMessage(
    {
      id: 'suite-page-organization-settings-integrations-mailchimp-sync-status-success',
      defaultMessage: 'Successful sync {date}',
    },
    { date: formatDateTimeRelative(intl, date, getNowOrLater(date, now)) },
  );
}
