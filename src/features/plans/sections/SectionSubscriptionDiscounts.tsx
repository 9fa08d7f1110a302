import { useIntl } from 'react-intl';
import { join } from '@/data/helpers/texts';
import type { Form } from '@/data/hooks/useForm';
import { type Discount, discounts } from '../rules/discounts';
import { SectionDiscountSliders } from './SectionDiscountSliders';

type Percents = Record<Discount, number>;

interface SectionSubscriptionDiscountsProps {
  form: Form<Percents>;
  /** How much less the subscriber pays already. Other discounts have to wait for the next period. */
  current?: Percents;
  /** When they count. */
  textLater?: string;
}

/** The discounts of one subscriber, and from when on they count. */
export function SectionSubscriptionDiscounts({ form, current, textLater }: SectionSubscriptionDiscountsProps) {
  const intl = useIntl();
  const isChanged = current && discounts.some(({ name }) => form.values[name] !== current[name]);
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
