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
  footer: string;
}

/** What a subscriber may have put on the invoice. */
export function SectionPayWithInvoice({ form, footer }: SectionPayWithInvoiceProps) {
  const intl = useIntl();
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Pay with Invoice' })} footer={footer} isCollapsible>
      {Object.entries(labels).map(([name, label]) => (
        <ListItemSwitch key={name} {...form.toggle(name as Purchase)} label={intl.formatMessage(label)} />
      ))}
    </SectionGroup>
  );
}
