import { useState } from 'react';
import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import {
  EXCEPTION_ROOM_NOT_FOUND,
  EXCEPTION_UNAUTHORIZED,
  EXCEPTION_USER_HAS_NO_PERMISSION,
} from '@/data/api/exceptions';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import type { KioskParameters } from '@/ui/navigation/activeKiosk';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { KioskUnavailableMessage } from '../KioskUnavailableMessage';
import { RoomDisplayDefault } from './RoomDisplayDefault';

/** Why the room can't be shown, by the type of the error response. */
const unavailableTexts: Record<string, MessageDescriptor> = defineMessages({
  [EXCEPTION_ROOM_NOT_FOUND]: {
    id: 'suite-modal-organization-bookings-property-display-error-no-room-access-text',
    defaultMessage:
      'The room was removed or the logged-in user lost an administrator role. To access the room display mode log in with the administrator account.',
  },
  [EXCEPTION_USER_HAS_NO_PERMISSION]: {
    id: 'suite-modal-organization-bookings-property-display-error-no-workspace-access-text',
    defaultMessage:
      'The location was removed or the logged-in user lost an administrator role. To access the room display mode log in with the administrator account.',
  },
  [EXCEPTION_UNAUTHORIZED]: {
    defaultMessage: 'To access the room display mode log in with the administrator account.',
  },
});

/** Room display: a kiosk for a tablet at the door of a meeting room. */
export default function PageRoomDisplayNative({ route }: ModalProps<KioskParameters['RootRoomDisplayNative']>) {
  const intl = useIntl();
  const domain = useSelectorNetworkDomain();
  const [error, setError] = useState<{ type?: string }>();

  const reason = unavailableTexts[error?.type ?? ''];
  if (reason)
    return (
      <KioskUnavailableMessage
        title={intl.formatMessage({
          id: 'suite-modal-organization-bookings-property-display-error-title',
          defaultMessage: 'No Access to Room Display',
        })}
        text={intl.formatMessage(reason)}
      />
    );
  return (
    <RoomDisplayDefault {...route.params} domain={domain} onBookingsFetchError={(failure) => setError(failure.error)} />
  );
}
