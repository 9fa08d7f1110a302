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

export type InvoicedPurchase = keyof typeof labels;

interface SectionPayWithInvoiceProps {
  form: Form<Record<InvoicedPurchase, boolean>>;
  /** What follows for the subscriber from what is allowed, if anything is. */
  getFooter: (allowed: InvoicedPurchase[]) => string;
}

/** What a subscriber may have put on the invoice. */
export function SectionPayWithInvoice({ form, getFooter }: SectionPayWithInvoiceProps) {
  const intl = useIntl();
  const names = Object.keys(labels) as InvoicedPurchase[];
  const allowed = names.filter((name) => form.values[name]);
  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Pay with Invoice' })}
      footer={allowed.length > 0 && getFooter(allowed)}
      isCollapsible
    >
      {names.map((name) => (
        <ListItemSwitch key={name} {...form.toggle(name)} label={intl.formatMessage(labels[name])} />
      ))}
    </SectionGroup>
  );
}
