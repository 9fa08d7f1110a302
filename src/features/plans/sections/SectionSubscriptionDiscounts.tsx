import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { join } from '@/data/texts/texts';
import { type DiscountField, discountFields } from '../rules/discountFields';
import { SectionDiscountSliders } from './SectionDiscountSliders';

type DiscountPercents = Record<DiscountField, number>;

interface SectionSubscriptionDiscountsProps {
  form: Form<DiscountPercents>;
  /** Discounts in the current period of a subscription. Changed discounts apply from the next period on. */
  current?: DiscountPercents;
  /** Says when changed discounts apply. */
  textLater?: string;
}

/** Sliders for the discounts of a subscription. If they were changed, the footer says when they apply. */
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
