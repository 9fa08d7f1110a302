import { useIntl } from 'react-intl';
import { fetchCompanyGet } from '@/data/calls/fetchCompanyGet';
import { fetchMembershipGet } from '@/data/calls/fetchMembershipGet';
import { fetchMembershipsCompanyGet } from '@/data/calls/fetchMembershipsCompanyGet';
import { isSameId } from '@/data/helpers/ids';
import { join } from '@/data/helpers/texts';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useInformedSubmit } from '@/data/hooks/useInformedSubmit';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { getBookingsNote } from '@/features/membership/rules/getBookingsNote';
import { getManagerNote } from '@/features/membership/rules/getManagerNote';
import { useSharePage } from '@/ui/device/useSharePage';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { pageLink } from '@/ui/navigation/pageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchMembershipDelete } from '../api/fetchMembershipDelete';
import { fetchMembershipDeleteNonmember } from '../api/fetchMembershipDeleteNonmember';
import { getNonmemberDeletionText } from '../rules/nonmemberDeletion';

/** What administrators can do with a member as a whole. */
export function useMemberButtons(member: Membership | undefined): { buttons: HeaderButton[]; isRemoving: boolean } {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const sharePage = useSharePage();
  const { isAdmin, membership, organization } = usePlace();
  const close = useCloseScreen(
    pageLink(
      member?.type === 'nonmember'
        ? '/suite/organizations/:organizationId/community/nonmembers'
        : '/suite/organizations/:organizationId/community',
      { organizationId: organization.id },
      { tab: 'users' },
    ),
  );

  const removal = useConfirmedSubmit(
    (_: Membership, notes: (string | undefined)[]) => ({
      title: intl.formatMessage({ defaultMessage: 'Remove User' }),
      text: join([
        intl.formatMessage({
          defaultMessage:
            'Are you sure you want to remove the user? If a subscription is assigned, it will be deactivated. The user will become a nonmember.',
        }),
        ...notes,
      ]),
    }),
    async ({ id: membershipId }) => {
      const isOwn = isSameId(membershipId, membership?.id);
      await dispatch(fetchMembershipDelete({ membershipId }));
      return isOwn;
    },
    // Who has left a location has nothing more to see of its community.
    (isOwn) => (isOwn ? navigation.popToTop() : close()),
  );
  /** What their company loses with them. Who comes here by a link has not seen it yet. */
  const readNotes = async (leaver: Membership, companyId: string) => {
    const [{ payload: found }, { payload: people }] = await Promise.all([
      dispatch(fetchCompanyGet({ companyId })),
      dispatch(fetchMembershipsCompanyGet({ companyId })),
    ]);
    return [getManagerNote(intl, found.company, people.memberships, [leaver]), getBookingsNote(intl, found.company)];
  };
  const { submit: askToRemove, isSubmitting: isReading } = useSubmit(async (leaver: Membership) => {
    removal.submit(leaver, leaver.companyRef ? await readNotes(leaver, leaver.companyRef) : []);
  });
  const deletion = useInformedSubmit({
    question: (nonmember: Membership) => ({
      title: intl.formatMessage({ defaultMessage: 'Delete User' }),
      text: getNonmemberDeletionText(intl, nonmember),
    }),
    read: async ({ id: membershipId }) => (await dispatch(fetchMembershipGet({ membershipId }))).payload.membership,
    work: ({ id: membershipId }) => dispatch(fetchMembershipDeleteNonmember({ membershipId })),
    onSuccess: close,
  });
  const isRemoving = removal.isSubmitting || deletion.isSubmitting;
  if (!member || !isAdmin) return { buttons: [], isRemoving };

  const { type, userRef } = member;
  const departures: { [Type in Membership['type']]: HeaderButton } = {
    member: { label: intl.formatMessage({ defaultMessage: 'Remove' }), onTap: () => askToRemove(member) },
    nonmember: { label: intl.formatMessage({ defaultMessage: 'Delete' }), onTap: () => deletion.submit(member) },
  };
  const buttons: HeaderButton[] = [
    { ...departures[type], isDestructive: true },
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
          href: pageLink('/suite/profile/:userId', { userId: userRef }),
          eventName: 'Community User Share Tapped',
          ids: { organizationId: organization.id, userId: userRef },
        }),
    },
  ];
  return { buttons: buttons.map((button) => ({ ...button, enabled: !isRemoving && !isReading })), isRemoving };
}
