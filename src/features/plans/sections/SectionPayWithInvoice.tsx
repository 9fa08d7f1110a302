import { defineMessages, useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroup } from '@/ui/sections/SectionGroup';

const labels = defineMessages({
  billRoomBookingEnabled: { defaultMessage: 'Room Booking' },
  billDeskBookingEnabled: { defaultMessage: 'Desk Booking' },
  billEventEnabled: { defaultMessage: 'Events' },
  billServiceEnabled: { defaultMessage: 'Shop' },
  billCreditsEnabled: { defaultMessage: 'Credit Packages' },
});

type Purchase = keyof typeof labels;

interface SectionPayWithInvoiceProps {
  form: Form<Record<Purchase, boolean>>;
  /** What follows for the subscriber, if there is anything. */
  footer: string;
}

/** What a subscriber may have put on the invoice. */
export function SectionPayWithInvoice({ form, footer }: SectionPayWithInvoiceProps) {
  const intl = useIntl();
  const names = Object.keys(labels) as Purchase[];
  const isAnyAllowed = names.some((name) => form.values[name]);
  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Pay with Invoice' })}
      footer={isAnyAllowed && footer}
      isCollapsible
    >
      {names.map((name) => (
        <ListItemSwitch key={name} {...form.toggle(name)} label={intl.formatMessage(labels[name])} />
      ))}
    </SectionGroup>
  );
}
