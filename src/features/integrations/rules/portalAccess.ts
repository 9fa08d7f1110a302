import type { IntlShape } from 'react-intl';
import type { IwCaptivePortal } from '@/data/records/integrationAccount';

/** Formats which users a captive portal lets into the Wi-Fi. */
export function formatPortalAccess(intl: IntlShape, portal: IwCaptivePortal): string {
  const reasons = [
    portal.planAccess && intl.formatMessage({ defaultMessage: 'Subscription' }),
    portal.deskBookingAccess && intl.formatMessage({ defaultMessage: 'Desk Booking' }),
    portal.roomBookingAccess && intl.formatMessage({ defaultMessage: 'Room Booking' }),
  ].filter((reason) => typeof reason === 'string');
  return reasons.length > 0 ? intl.formatList(reasons) : intl.formatMessage({ defaultMessage: 'Not Selected' });
}
