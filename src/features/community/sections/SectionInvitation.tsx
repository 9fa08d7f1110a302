import { useIntl } from 'react-intl';
import { getDateTimeConfig } from '@/data/helpers/dateFormats';
import { alertSuccess } from '@/data/helpers/errors';
import { usePlace } from '@/data/hooks/place';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Membership } from '@/data/records/membership';
import { useAppDispatch } from '@/data/store/hooks';
import { ButtonFullListItem } from '@/ui/buttons/ButtonFullListItem';
import { ButtonsRowColumn } from '@/ui/buttons/ButtonsRowColumn';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';
import { fetchMembershipInvite } from '../api/fetchMembershipInvite';

/** The mail that lets somebody in: again for those who have not followed it yet, and for those who had left. */
export function SectionInvitation({ member }: { member: Membership }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { organization } = usePlace();
  const { user, deleteDate } = member;
  const email = user?.email ?? '';
  const { submit, isSubmitting } = useSubmit(
    () => dispatch(fetchMembershipInvite({ membership: member, user: user ?? {} })),
    {
      onSuccess: () => alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Invite sent.' }) }),
    },
  );
  const renderButton = (label: string) => (
    <ButtonsRowColumn>
      <ButtonFullListItem label={label} isDisabled={isSubmitting} isLoading={isSubmitting} onTap={submit} />
    </ButtonsRowColumn>
  );

  if (member.type !== 'member')
    return (
      <SectionGroup
        footer={
          deleteDate &&
          intl.formatMessage(
            { defaultMessage: 'This user was removed on {date}.' },
            { date: intl.formatDate(deleteDate, getDateTimeConfig()) },
          )
        }
      >
        {renderButton(intl.formatMessage({ defaultMessage: 'Invite' }))}
      </SectionGroup>
    );
  if (member.isActivated !== false) return null;

  const state: SectionGroupProps = member.isEmailDeliveryFailed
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
  return (
    <SectionGroup {...state} header={intl.formatMessage({ defaultMessage: 'Invitation' })}>
      {organization.invitationEmailEnabled &&
        renderButton(
          intl.formatMessage({
            id: 'suite-page-organization-community-user-main-resend-invite',
            defaultMessage: 'Resend Invite',
          }),
        )}
    </SectionGroup>
  );
}
