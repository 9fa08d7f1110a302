import { createIntl } from 'react-intl';
import {
  INTEGRATION_SYNC_STATUS_DISABLED,
  INTEGRATION_SYNC_STATUS_ERROR,
  INTEGRATION_SYNC_STATUS_PENDING,
  INTEGRATION_SYNC_STATUS_SUCCESS,
} from '@/data/records/integration';
import { getSyncNote } from './syncNote';

const intl = createIntl({ locale: 'en' });
const now = Date.parse('2026-05-04T12:00:00Z');

test.each([
  [INTEGRATION_SYNC_STATUS_SUCCESS, '2026-05-04T09:00:00Z', 'Successful sync 3 hours ago'],
  [INTEGRATION_SYNC_STATUS_SUCCESS, undefined, undefined],
  [INTEGRATION_SYNC_STATUS_SUCCESS, null, undefined],
  [INTEGRATION_SYNC_STATUS_SUCCESS, 'soon', undefined],
  [INTEGRATION_SYNC_STATUS_PENDING, undefined, 'Pending sync'],
  [INTEGRATION_SYNC_STATUS_ERROR, '2026-05-04T09:00:00Z', undefined],
  [INTEGRATION_SYNC_STATUS_DISABLED, '2026-05-04T09:00:00Z', undefined],
  [undefined, '2026-05-04T09:00:00Z', undefined],
])('describes a sync with the status %s and the date %s as %j', (status, lastSyncDate, note) => {
  expect(getSyncNote(intl, { status, lastSyncDate: lastSyncDate as string | undefined, now })).toBe(note);
});
