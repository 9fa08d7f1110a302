import { useIntl } from 'react-intl';
import { selectOrganizationsToRequestToJoin, useSelectorIsNewcomer } from '@/data/selectors/organizations';
import { useSelectorUser } from '@/data/selectors/user';
import { useAppSelector } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';

/**
 * Returns a button for requesting to join a location. Undefined for guests, for users with a membership or a pending
 * request, and if there is no location to join.
 */
export function useRequestToJoinButton() {
  const intl = useIntl();
  const navigation = useNavigation();
  const userLoggedIn = useSelectorUser();
  const isNewcomer = useSelectorIsNewcomer();
  const organizations = useAppSelector(selectOrganizationsToRequestToJoin);
  if (!userLoggedIn || !isNewcomer || organizations.length === 0) return undefined;

  return {
    label: intl.formatMessage({ defaultMessage: 'Request to join' }),
    onTap: () => navigation.navigate('ModalOrganizationUserRequestToJoin', { organizations, userLoggedIn }),
  };
}
