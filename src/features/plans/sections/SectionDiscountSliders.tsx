import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSlider } from '@/ui/inputs/ListItemSlider';
import { SectionGroup, type SectionGroupProps } from '@/ui/sections/SectionGroup';
import { type DiscountField, discountFields } from '../rules/discountFields';

interface SectionDiscountSlidersProps extends Pick<SectionGroupProps, 'isCollapsible' | 'footer'> {
  form: Form<Record<DiscountField, number>>;
}

/** Sliders for the discounts that a plan includes, in percent. */
export function SectionDiscountSliders({ form, ...section }: SectionDiscountSlidersProps) {
  const intl = useIntl();
  return (
    <SectionGroup {...section} header={intl.formatMessage({ defaultMessage: 'Discounts' })}>
      {discountFields.map(({ name, label }) => {
        const { value, onChange } = form.getFieldProps(name);
        return <ListItemSlider key={name} label={intl.formatMessage(label)} value={value} onChange={onChange} />;
      })}
    </SectionGroup>
  );
}
