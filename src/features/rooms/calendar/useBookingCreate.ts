import { useIntl } from 'react-intl';
import { alertError, getAlertErrorOptions } from '@/data/helpers/errors';
import type { Organization } from '@/data/records/organization';
import { useSelectorUserRef } from '@/data/selectors/user';
import { selectionAsync } from '@/ui/device/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';
import type { CalendarSlotsProps } from './CalendarSlots';

/** Opens the booking dialog for a tapped slot, for signed-out people once they have signed in. */
export function useBookingCreate(organization: Organization): CalendarSlotsProps['onIntervalFreeTap'] {
  const intl = useIntl();
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();

  return ({ room }, proposal) => {
    if ('type' in proposal) return alertError(getAlertErrorOptions(proposal, intl));
    selectionAsync();
    const openDialog = () =>
      navigation.navigate('ModalOrganizationRoomBookingCreate', {
        ...proposal,
        organization,
        organizationId: organization.id,
        room,
      });
    if (userRef) openDialog();
    else navigation.navigate('ModalAuthPopup', { callbackOnAuthSuccess: openDialog });
  };
}
