import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { type PlanGoods, planGoods } from '@/data/records/goods';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroup } from '@/ui/sections/SectionGroup';

const invoiceSwitchLabels: Record<PlanGoods, MessageDescriptor> = defineMessages({
  RoomBooking: { defaultMessage: 'Room Booking' },
  DeskBooking: { defaultMessage: 'Desk Booking' },
  Event: { defaultMessage: 'Events' },
  Service: { defaultMessage: 'Shop' },
  Credits: { defaultMessage: 'Credit Packages' },
});

interface SectionPayWithInvoiceProps {
  form: Form<Record<`bill${PlanGoods}Enabled`, boolean>>;
  /** Explains who can pay by invoice. Only called if at least one kind of purchase is allowed. */
  getFooter: (allowed: PlanGoods[]) => string;
}

/** Switches for the purchases that a subscriber can pay by invoice. */
export function SectionPayWithInvoice({ form, getFooter }: SectionPayWithInvoiceProps) {
  const intl = useIntl();
  const names = planGoods.map(({ name }) => name);
  const allowed = names.filter((name) => form.values[`bill${name}Enabled`]);
  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Pay with Invoice' })}
      footer={allowed.length > 0 && getFooter(allowed)}
      isCollapsible
    >
      {names.map((name) => (
        <ListItemSwitch
          key={name}
          {...form.getSwitchProps(`bill${name}Enabled`)}
          label={intl.formatMessage(invoiceSwitchLabels[name])}
        />
      ))}
    </SectionGroup>
  );
}
