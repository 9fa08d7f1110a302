import { useIntl } from 'react-intl';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { isSameId } from '@/data/comparison/ids';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmitWithRefetch } from '@/data/hooks/useConfirmedSubmitWithRefetch';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { formatUserName } from '@/data/texts/names';
import { useRemoveMember } from '@/features/membership/sections/useRemoveMember';
import { useSharePage } from '@/ui/device/useSharePage';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchMembershipDelete } from '../api/fetchMembershipDelete';
import { fetchMembershipDeleteNonmember } from '../api/fetchMembershipDeleteNonmember';
import { getNonmemberDeletionText } from '../rules/nonmemberDeletion';

/** Returns the header buttons with which administrators edit and remove a member. */
export function useMemberButtons(member: Membership | undefined): { buttons: HeaderButton[]; isRemoving: boolean } {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const sharePage = useSharePage();
  const { isAdmin, membership, organization } = useOrganizationContext();
  const close = useCloseScreen(
    getPageLink(
      member?.type === 'nonmember'
        ? '/suite/organizations/:organizationId/community/nonmembers'
        : '/suite/organizations/:organizationId/community',
      { organizationId: organization.id },
      { tab: 'users' },
    ),
  );

  const removal = useRemoveMember({
    text: intl.formatMessage({
      defaultMessage:
        'Are you sure you want to remove the user? If a subscription is assigned, it will be deactivated. The user will become a nonmember.',
    }),
    remove: async ({ id: membershipId }) => {
      const isOwn = isSameId(membershipId, membership?.id);
      await dispatch(fetchMembershipDelete({ membershipId }));
      return isOwn;
    },
    // The user has removed themselves, and can't see the community any more.
    onSuccess: (isOwn) => (isOwn ? navigation.popToTop() : close()),
  });
  const deletion = useConfirmedSubmitWithRefetch({
    getConfirmation: (nonmember: Membership) => ({
      title: intl.formatMessage({ defaultMessage: 'Delete User' }),
      subject: formatUserName(nonmember.user),
      text: getNonmemberDeletionText(intl, nonmember),
    }),
    refetch: async ({ id: membershipId }) => (await dispatch(fetchMembershipGet({ membershipId }))).payload.membership,
    submit: ({ id: membershipId }) => dispatch(fetchMembershipDeleteNonmember({ membershipId })),
    onSuccess: close,
  });
  const isRemoving = removal.isSubmitting || deletion.isSubmitting;
  if (!member || !isAdmin) return { buttons: [], isRemoving };

  const { type, userRef } = member;
  const removeButtons: { [Type in Membership['type']]: HeaderButton } = {
    member: { label: intl.formatMessage({ defaultMessage: 'Remove' }), onTap: () => removal.submit(member) },
    nonmember: { label: intl.formatMessage({ defaultMessage: 'Delete' }), onTap: () => deletion.submit(member) },
  };
  const buttons: HeaderButton[] = [
    { ...removeButtons[type], isDestructive: true },
    {
      label: intl.formatMessage({ defaultMessage: 'Edit' }),
      onTap: () =>
        navigation.navigate('ModalOrganizationCommunityUserSettings', {
          membershipSelected: member,
          organization,
        }),
    },
    {
      label: intl.formatMessage({ defaultMessage: 'Share Public Link' }),
      onTap: () =>
        sharePage({
          href: getPageLink('/suite/profile/:userId', { userId: userRef }),
          eventName: 'Community User Share Tapped',
          ids: { organizationId: organization.id, userId: userRef },
        }),
    },
  ];
  return { buttons: buttons.map((button) => ({ ...button, enabled: !isRemoving })), isRemoving };
}
