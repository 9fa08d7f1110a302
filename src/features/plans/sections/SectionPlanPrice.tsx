import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { getPriceLabel } from '@/features/payments/rules/priceFields';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface SectionPlanPriceProps {
  form: Form<{ price: string }>;
  /** Additional charges, such as add-ons. */
  children?: ReactNode;
  footer?: string;
}

/** Field for the price of a billing period. */
export function SectionPlanPrice({ form, children, footer }: SectionPlanPriceProps) {
  const intl = useIntl();
  const { currencyCode } = useOrganizationContext().organization;
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Payment' })} footer={footer}>
      <TextInputAndroid
        {...form.getFieldProps('price')}
        isRequired
        type="number"
        iconLeftNameAndroid="payment"
        label={getPriceLabel(intl, currencyCode)}
        textError={intl.formatMessage({ defaultMessage: 'Type a valid price.' })}
      />
      {children}
    </SectionGroup>
  );
}
