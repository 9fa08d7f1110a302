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
  /** The buyer's company. If undefined, the purchase founds a new one. */
  company: Company | undefined;
  isBusinessOpen: boolean;
}

/** Selects whether a user or their company buys a plan, with the billing details for the invoices. */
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
          // Set all values to reset their errors, because the required fields depend on the buyer.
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
