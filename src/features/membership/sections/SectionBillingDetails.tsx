import { useIntl } from 'react-intl';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';

interface SectionBillingDetailsProps {
  field: { value: string; onChange: (text: string) => void; onBlur: () => void };
  textHelper?: string;
}

/** What invoices and receipts say of who pays. */
export function SectionBillingDetails({ field: { value, onChange, onBlur }, textHelper }: SectionBillingDetailsProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Billing Details' });
  return (
    <SectionGroupTextarea
      header={intl.formatMessage({ defaultMessage: 'Billing' })}
      label={label}
      placeholder={label}
      textHelper={
        textHelper ??
        intl.formatMessage({
          defaultMessage:
            'Indicate company name, address, and any other legal information to appear on invoices and receipts.',
        })
      }
      value={value}
      onChange={onChange}
      onBlur={onBlur}
    />
  );
}
