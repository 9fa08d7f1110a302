import { useIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/errors/errors';
import type { PollingState } from '@/data/hooks/usePolling';
import type { Organization } from '@/data/records/organization';
import { useUnconfirmedPurchaseAlert } from '@/features/payments/checkout/useUnconfirmedPurchaseAlert';
import { selectionAsync } from '@/platform/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useRequireSignIn } from '@/ui/navigation/useRequireSignIn';
import { useRoomPurchaseDefinition } from '../sections/useRoomPurchaseDefinition';
import type { CalendarSlotsProps } from './CalendarSlots';

/**
 * Returns a function that opens the booking dialog for a tapped slot. Guests sign in first. Undefined until the
 * bookings are loaded.
 */
export function useOpenBookingModal(
  organization: Organization,
  { hasResponse }: PollingState,
): CalendarSlotsProps['onIntervalFreeTap'] {
  const intl = useIntl();
  const { navigate } = useNavigation();
  useUnconfirmedPurchaseAlert(useRoomPurchaseDefinition());
  const openDialog = useRequireSignIn(navigate<'ModalOrganizationRoomBookingCreate'>);

  if (!hasResponse) return undefined;
  return ({ room }, proposal) => {
    if ('type' in proposal) return alertError(getAlertErrorOptions(proposal, intl));
    selectionAsync();
    openDialog('ModalOrganizationRoomBookingCreate', {
      ...proposal,
      organization,
      organizationId: organization.id,
      room,
    });
  };
}
