import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import type { Company } from '@/data/records/company';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { NameFields } from '@/ui/inputs/NameFields';
import { TextareaAndroid } from '@/ui/inputs/TextareaAndroid';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface SectionBuyerProps {
  form: Form<{
    isBusiness: boolean;
    companyTitle: string;
    companyBillingAddress: string;
    name: string;
    surname: string;
    billingAddress: string;
  }>;
  /** The buyer's, if they have one: otherwise they found it. */
  company: Company | undefined;
  isBusinessOpen: boolean;
}

/** Who buys a plan, a person or a company, and what their invoices say. */
export function SectionBuyer({ form, company, isBusinessOpen }: SectionBuyerProps) {
  const intl = useIntl();
  const { isBusiness } = form.values;
  const companyLabel = intl.formatMessage({ defaultMessage: 'Company Name' });
  const billingLabel = intl.formatMessage({ defaultMessage: 'Billing Details' });

  const renderCompany = () =>
    company ? (
      <ListItemLabelValue label={companyLabel} value={company.title} />
    ) : (
      <TextInputAndroid
        {...form.getFieldProps('companyTitle')}
        isRequired
        label={companyLabel}
        placeholder={companyLabel}
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: companyLabel })}
      />
    );

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Billing' })}
      footer={intl.formatMessage({
        defaultMessage: 'Billing Details may include your postal address or tax identification number.',
      })}
    >
      {isBusinessOpen && (
        <ListItemSwitch
          label={intl.formatMessage({ defaultMessage: "I'm purchasing as a business" })}
          isChecked={isBusiness}
          // What the other kind of buyer lacks doesn't matter any more.
          onChange={(isChecked) => form.setValues({ ...form.values, isBusiness: isChecked })}
        />
      )}
      {isBusiness ? renderCompany() : <NameFields form={form} />}
      <TextareaAndroid
        key={String(isBusiness)}
        {...form.getFieldProps(isBusiness ? 'companyBillingAddress' : 'billingAddress')}
        label={billingLabel}
        placeholder={billingLabel}
      />
    </SectionGroup>
  );
}
