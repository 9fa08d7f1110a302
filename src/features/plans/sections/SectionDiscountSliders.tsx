import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSlider } from '@/ui/inputs/ListItemSlider';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type Discount, discounts } from '../rules/discounts';

/** How much less the subscribers of a plan pay, in percent. */
export function SectionDiscountSliders({ form }: { form: Form<Record<Discount, number>> }) {
  const intl = useIntl();
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Discounts' })}>
      {discounts.map(({ name, label }) => {
        const { value, onChange } = form.field(name);
        return (
          <ListItemSlider key={name} label={intl.formatMessage(label)} value={value} onSlidingComplete={onChange} />
        );
      })}
    </SectionGroup>
  );
}
