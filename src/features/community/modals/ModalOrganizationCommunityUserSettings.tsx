import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isSameId } from '@/data/helpers/ids';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useForm } from '@/data/hooks/useForm';
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { ModalForm } from '@/ui/modals/ModalForm';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { changeMembership } from '../api/changeMembership';
import { getPayerChanges, getPayerValues } from '../rules/payerForm';
import { PayerFields } from '../sections/PayerFields';
import { SectionAdministrator } from '../sections/SectionAdministrator';

/** What a member may do at the location, and how they are invoiced. */
function ModalOrganizationCommunityUserSettings({
  route,
}: ModalProps<{ membershipSelected: Membership; organization: Organization }>) {
  const { membershipSelected, organization } = route.params;
  const isMember = membershipSelected.type === 'member';
  const { membership } = usePlace();
  const intl = useIntl();
  const dispatch = useAppDispatch();
  useTrackAmplitudePageOpenEvent('Community Member Edit Opened');

  const form = useForm({
    values: {
      isAdministrator: membershipSelected.roleType === ADMIN_ROLE_TYPE,
      ...getPayerValues(membershipSelected, organization),
    },
    checks: {},
  });
  const { isAdministrator, ...payer } = form.values;
  const isResigning = isMember && !isAdministrator && isSameId(membership?.id, membershipSelected.id);

  const submit = useConfirmedSubmit(
    () =>
      isResigning
        ? {
            title: intl.formatMessage({
              id: 'alert-confirmation-organization-community-user-settings-update-title',
              defaultMessage: 'Change Role',
            }),
            text: intl.formatMessage({
              id: 'alert-confirmation-organization-community-user-settings-update-message',
              defaultMessage: 'Are you sure you want to change the role?',
            }),
          }
        : undefined,
    () => {
      const role: Partial<Membership> = isMember
        ? { roleType: isAdministrator ? ADMIN_ROLE_TYPE : MEMBER_ROLE_TYPE }
        : {};
      const changes = { ...role, ...getPayerChanges(payer, organization) };
      return dispatch(changeMembership({ membership: membershipSelected, changes }));
    },
    useCloseScreen(),
  );

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit User' })} form={form} submit={submit}>
      {isMember && <SectionAdministrator {...form.toggle('isAdministrator')} />}
      <PayerFields
        form={form}
        payer={membershipSelected}
        organization={organization}
        textHelperBilling={intl.formatMessage({
          defaultMessage:
            'Indicate member name, address, and any other legal information to appear on invoices and receipts.',
        })}
        textHelperAutoInvoice={intl.formatMessage({
          defaultMessage:
            'When the invoicing period ends, the active invoice becomes available for payment automatically. At the same time, the member receives a push notification and an email with a link to pay. If the member adds a default payment method and Auto-Pay is enabled, the invoice payment is collected automatically.',
        })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityUserSettings);
