import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { join } from '@/data/texts/texts';
import { type DiscountField, discountFields } from '../rules/discountFields';
import { SectionDiscountSliders } from './SectionDiscountSliders';

type DiscountPercents = Record<DiscountField, number>;

interface SectionSubscriptionDiscountsProps {
  form: Form<DiscountPercents>;
  /** How much less the subscriber pays already. Other discounts have to wait for the next period. */
  current?: DiscountPercents;
  /** When they count. */
  textLater?: string;
}

/** The discounts of one subscriber, and from when on they count. */
export function SectionSubscriptionDiscounts({ form, current, textLater }: SectionSubscriptionDiscountsProps) {
  const intl = useIntl();
  const isChanged = current && discountFields.some(({ name }) => form.values[name] !== current[name]);
  return (
    <SectionDiscountSliders
      form={form}
      isCollapsible
      footer={join([
        intl.formatMessage({
          defaultMessage:
            'Members see lower prices across all locations. If personal and company plans have a different discount, the biggest applies.',
        }),
        isChanged && textLater,
      ])}
    />
  );
}
