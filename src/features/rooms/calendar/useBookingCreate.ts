import { useIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import type { RepeatedCall } from '@/data/hooks/useRepeatedCall';
import type { Organization } from '@/data/records/organization';
import { useUnheardOrders } from '@/features/payments/checkout/useUnheardOrders';
import { selectionAsync } from '@/ui/device/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useSignInGate } from '@/ui/navigation/useSignInGate';
import { useRoomOrders } from '../sections/useRoomOrders';
import type { CalendarSlotsProps } from './CalendarSlots';

/**
 * Opens the booking dialog for a tapped slot, for signed-out people once they have signed in; nothing until it is known
 * what is booked.
 */
export function useBookingCreate(
  organization: Organization,
  { isKnown }: RepeatedCall,
): CalendarSlotsProps['onIntervalFreeTap'] {
  const intl = useIntl();
  const { navigate } = useNavigation();
  useUnheardOrders(useRoomOrders());
  const openDialog = useSignInGate(navigate<'ModalOrganizationRoomBookingCreate'>);

  if (!isKnown) return undefined;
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
