import { useState } from 'react';
import { useIntl } from 'react-intl';
import { EXCEPTION_ROOM_NOT_FOUND, EXCEPTION_USER_HAS_NO_PERMISSION } from '@/data/api/exceptions';
import { useSelectorNetworkDomain } from '@/data/selectors/network';
import type { KioskParameters } from '@/ui/navigation/rootChoice';
import type { ModalProps } from '@/ui/navigation/screen';
import { RoomDisplayDefault } from './RoomDisplayDefault';
import { RoomDisplayInvalid } from './RoomDisplayInvalid';

/** The tablet at the door of a meeting room. */
export default function PageRoomDisplayNative({ route }: ModalProps<KioskParameters['RootRoomDisplayNative']>) {
  const intl = useIntl();
  const domain = useSelectorNetworkDomain();
  const [error, setError] = useState<{ type?: string }>();

  const title = intl.formatMessage({
    id: 'suite-modal-organization-bookings-property-display-error-title',
    defaultMessage: 'No Access to Room Display',
  });
  if (error?.type === EXCEPTION_ROOM_NOT_FOUND)
    return (
      <RoomDisplayInvalid
        title={title}
        text={intl.formatMessage({
          id: 'suite-modal-organization-bookings-property-display-error-no-room-access-text',
          defaultMessage:
            'The room was removed or the logged-in user lost an administrator role. To access the room display mode log in with the administrator account.',
        })}
      />
    );
  if (error?.type === EXCEPTION_USER_HAS_NO_PERMISSION)
    return (
      <RoomDisplayInvalid
        title={title}
        text={intl.formatMessage({
          id: 'suite-modal-organization-bookings-property-display-error-no-workspace-access-text',
          defaultMessage:
            'The location was removed or the logged-in user lost an administrator role. To access the room display mode log in with the administrator account.',
        })}
      />
    );
  return (
    <RoomDisplayDefault {...route.params} domain={domain} onBookingsFetchError={(failure) => setError(failure.error)} />
  );
}
