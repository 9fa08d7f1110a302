import { useIntl } from 'react-intl';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { alertSuccess } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { fetchMembershipInviteAgain } from '../api/fetchMembershipInviteAgain';
import { isInvitationUndelivered } from '../rules/payers';
import { SectionMembershipStatus } from './SectionMembershipStatus';

/** Resends the invitation email to members who haven't signed in yet, or invites former members again. */
export function SectionInvitation({ member }: { member: Membership }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization } = useOrganizationContext();
  const { user, deleteDate } = member;
  const email = user?.email ?? '';
  const invite = async () => {
    await dispatch(fetchMembershipInviteAgain({ membershipId: member.id, membership: member }));
    alertSuccess({
      text: intl.formatMessage({
        id: 'suite-alerts-success-organization-invite-send',
        defaultMessage: 'Invite sent.',
      }),
    });
  };

  if (member.type !== 'member')
    return (
      <SectionMembershipStatus
        footer={
          deleteDate &&
          intl.formatMessage(
            { defaultMessage: 'This user was removed on {date}.' },
            { date: formatDate(intl, deleteDate, getDateTimeConfig(organization.timezoneId)) },
          )
        }
        label={intl.formatMessage({ defaultMessage: 'Invite' })}
        onTap={invite}
      />
    );
  if (member.isActivated !== false) return null;

  const state = isInvitationUndelivered(member)
    ? {
        footerError: intl.formatMessage(
          {
            defaultMessage:
              "The invitation email to {email} couldn't be delivered. Please verify the address and suggest the user check spam or contact their provider.",
          },
          { email },
        ),
      }
    : {
        footer: intl.formatMessage(
          { defaultMessage: "{userEmail} was invited, but the account isn't yet activated." },
          { userEmail: email },
        ),
      };
  const resend = intl.formatMessage({
    id: 'suite-page-organization-community-user-main-resend-invite',
    defaultMessage: 'Resend Invite',
  });
  return (
    <SectionMembershipStatus
      {...state}
      header={intl.formatMessage({ defaultMessage: 'Invitation' })}
      label={organization.invitationEmailEnabled ? resend : undefined}
      onTap={invite}
    />
  );
}
