import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSlider } from '@/ui/inputs/ListItemSlider';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { PlanValues } from '../rules/planForm';

type Discount = Extract<keyof PlanValues, `discount${string}`>;

/** How much less the subscribers of a plan pay, in percent. */
export function SectionDiscountSliders({ form }: { form: Form<Pick<PlanValues, Discount>> }) {
  const intl = useIntl();
  const slider = (name: Discount) => {
    const { value, onChange } = form.field(name);
    return { value, onSlidingComplete: onChange };
  };

  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Discounts' })}>
      <ListItemSlider {...slider('discountRoomBooking')} label={intl.formatMessage({ defaultMessage: 'Rooms' })} />
      <ListItemSlider {...slider('discountDeskBooking')} label={intl.formatMessage({ defaultMessage: 'Desks' })} />
      <ListItemSlider {...slider('discountEvent')} label={intl.formatMessage({ defaultMessage: 'Events' })} />
      <ListItemSlider {...slider('discountService')} label={intl.formatMessage({ defaultMessage: 'Shop' })} />
      <ListItemSlider
        {...slider('discountCredits')}
        label={intl.formatMessage({ defaultMessage: 'Credit Packages' })}
      />
    </SectionGroup>
  );
}
