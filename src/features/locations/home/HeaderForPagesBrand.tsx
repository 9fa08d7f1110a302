import { useIntl } from 'react-intl';
import { urlWebsite } from '@/data/api/addresses';
import { fetchBadgeReleaseNotesDismiss } from '@/data/calls/badges';
import { useSelectorMembershipIsAdminInNetwork } from '@/data/selectors/memberships';
import { useSelectorNetworkId } from '@/data/selectors/network';
import {
  selectIsGuest,
  useSelectorUserHasProductSettingsEditPermission,
  useSelectorUserIsProductAdmin,
} from '@/data/selectors/user';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { openURLAutoLogin } from '@/features/session/openURLAutoLogin';
import { hasSupportChat, showIntercomChat } from '@/platform/supportChat';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { useHomeColors } from './useHomeColors';
import { useRequestToJoinButton } from './useRequestToJoinButton';

/** Header of the home page, in the network's colours. */
export function HeaderForPagesBrand() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { onPage } = useHomeColors();
  const networkId = useSelectorNetworkId();
  const isGuest = useAppSelector(selectIsGuest);
  const isAdmin = useSelectorMembershipIsAdminInNetwork();
  const isOwner = useSelectorUserIsProductAdmin();
  const canEditNetwork = useSelectorUserHasProductSettingsEditPermission();
  const requestToJoin = useRequestToJoinButton();

  const buttons: HeaderButton[] = [];
  if ((isAdmin || isOwner) && hasSupportChat)
    buttons.push({
      label: intl.formatMessage({ defaultMessage: 'Help' }),
      showInContextMenu: true,
      onTap: showIntercomChat,
    });
  if (isAdmin || isOwner)
    buttons.push({
      label: intl.formatMessage({ defaultMessage: 'Release Notes' }),
      showInContextMenu: true,
      onTap: () => {
        dispatch(fetchBadgeReleaseNotesDismiss()).catch(() => undefined);
        openURLEmbedded(`${urlWebsite}/release-notes`);
      },
    });
  if (canEditNetwork || isOwner)
    buttons.push({
      label: intl.formatMessage({ defaultMessage: 'Network Settings' }),
      showInContextMenu: true,
      onTap: () => openURLAutoLogin(`/networks/${networkId}`),
    });
  if (isGuest)
    buttons.push({
      label: intl.formatMessage({ defaultMessage: 'Log In' }),
      icon: 'login',
      onTap: () => navigation.navigate('ModalAuthPopup'),
    });
  if (requestToJoin) buttons.push({ ...requestToJoin, icon: 'group-add' });

  return (
    <HeaderForPages
      isTitleSetByNavigator
      titleText={intl.formatMessage({ defaultMessage: 'Locations' })}
      rightButtons={buttons}
      rightButtonColor={onPage}
    />
  );
}
