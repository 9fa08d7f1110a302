import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { editMembership } from '@/data/calls/editMembership';
import { isSameId } from '@/data/comparison/ids';
import { confirmOrThrow } from '@/data/forms/confirmOrThrow';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { ADMIN_ROLE_TYPE, MEMBER_ROLE_TYPE, type Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { getPayerChanges, getPayerValues } from '../rules/payerForm';
import { PayerFields } from '../sections/PayerFields';
import { SectionAdministrator } from '../sections/SectionAdministrator';

/** The role and the invoice settings of a member. */
function ModalOrganizationCommunityUserSettings({
  route,
}: ModalProps<{ membershipSelected: Membership; organization: Organization }>) {
  const { membershipSelected, organization } = route.params;
  const isMember = membershipSelected.type === 'member';
  const { membership } = useOrganizationContext();
  const intl = useIntl();
  const dispatch = useAppDispatch();
  useTrackAmplitudePageOpenEvent('Community Member Edit Opened');

  const { form, submit } = useRecordForm({
    record: membershipSelected,
    initialValues: {
      isAdministrator: membershipSelected.roleType === ADMIN_ROLE_TYPE,
      ...getPayerValues(membershipSelected, organization),
    },
    validators: {},
    texts: ['billingAddress'],
    getFields: ({ isAdministrator, ...payer }): Partial<Membership> => ({
      ...(isMember && { roleType: isAdministrator ? ADMIN_ROLE_TYPE : MEMBER_ROLE_TYPE }),
      ...getPayerChanges(payer, organization),
    }),
    save: async (edit) => {
      const isResigning = isMember && edit.edited.roleType !== ADMIN_ROLE_TYPE;
      if (isResigning && isSameId(membership?.id, membershipSelected.id))
        await confirmOrThrow(intl, {
          title: intl.formatMessage({
            id: 'alert-confirmation-organization-community-user-settings-update-title',
            defaultMessage: 'Change Role',
          }),
          text: intl.formatMessage({
            id: 'alert-confirmation-organization-community-user-settings-update-message',
            defaultMessage: 'Are you sure you want to change the role?',
          }),
        });
      return dispatch(editMembership({ membershipId: membershipSelected.id, ...edit }));
    },
  });

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit User' })} form={form} submit={submit}>
      {isMember && <SectionAdministrator {...form.getSwitchProps('isAdministrator')} />}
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
