import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { editCompany } from '@/data/calls/editCompany';
import { isStringFilled } from '@/data/forms/validation';
import type { Company } from '@/data/records/company';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getPayerChanges, getPayerValues } from '../rules/payerForm';
import { PayerFields } from '../sections/PayerFields';

/** The name and the invoice settings of a company. */
function ModalOrganizationCommunityCompanySettings({
  route,
}: ModalProps<{ company: Company; organization: Organization }>) {
  const { company, organization } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  useTrackAmplitudePageOpenEvent('Community Company Edit Opened');

  const { form, submit } = useRecordForm({
    record: company,
    initialValues: { title: company.title, ...getPayerValues(company, organization) },
    validators: { title: isStringFilled },
    texts: ['billingAddress'],
    getFields: ({ title, ...payer }) => ({ title, ...getPayerChanges(payer, organization) }),
    save: (edit) => dispatch(editCompany({ companyId: company.id, ...edit })),
  });
  const nameLabel = intl.formatMessage({ id: 'name-title', defaultMessage: 'Name' });

  return (
    <ModalForm title={intl.formatMessage({ defaultMessage: 'Edit Company' })} form={form} submit={submit}>
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('title')}
          isRequired
          label={nameLabel}
          placeholder={nameLabel}
          autoCapitalize="sentences"
          textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: nameLabel })}
        />
      </SectionGroup>
      <PayerFields
        form={form}
        payer={company}
        organization={organization}
        textHelperAutoInvoice={intl.formatMessage({
          defaultMessage:
            'When the invoicing period ends, the active invoice becomes available for payment automatically. At the same time, the company manager receives a push notification and an email with a link to pay. The invoice also goes to the company email. If the company manager adds a default payment method and Auto-Pay is enabled, the invoice payment is collected automatically.',
        })}
      />
    </ModalForm>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationCommunityCompanySettings);
