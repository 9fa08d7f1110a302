import { useIntl } from 'react-intl';
import { SectionGroupTextarea } from '@/ui/inputs/SectionGroupTextarea';
import type { TextareaAndroidProps } from '@/ui/inputs/TextareaAndroid';

interface SectionBillingDetailsProps {
  field: TextareaAndroidProps;
  textHelper?: string;
}

/** A payer's billing details, which appear on invoices and receipts. */
export function SectionBillingDetails({ field, textHelper }: SectionBillingDetailsProps) {
  const intl = useIntl();
  const label = intl.formatMessage({ defaultMessage: 'Billing Details' });
  return (
    <SectionGroupTextarea
      {...field}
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
    />
  );
}
