import { useIntl } from 'react-intl';
import type { PaymentSwitches } from '@/data/records/integrationAccount';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';

/** The switches for what members can pay for with a gateway. */
export function SectionPayments({ account, connection }: IntegrationProps) {
  const intl = useIntl();
  const switches: Record<keyof PaymentSwitches, string> = {
    roomBookingEnabled: intl.formatMessage({ defaultMessage: 'Room Booking' }),
    deskBookingEnabled: intl.formatMessage({ defaultMessage: 'Desk Booking' }),
    eventEnabled: intl.formatMessage({ defaultMessage: 'Events' }),
    serviceEnabled: intl.formatMessage({ defaultMessage: 'Shop' }),
    creditsEnabled: intl.formatMessage({ defaultMessage: 'Credit Packages' }),
    chargeCardEnabled: intl.formatMessage({ defaultMessage: 'Invoices' }),
  };
  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Payments' })}
      footer={intl.formatMessage(
        { defaultMessage: 'Users will be able to pay via {integration} for selected services.' },
        { integration: connection.name },
      )}
    >
      {(Object.keys(switches) as (keyof PaymentSwitches)[]).map((field) => (
        <ListItemSwitch
          key={field}
          label={switches[field]}
          isChecked={Boolean(account[field])}
          onChange={(isChecked) => connection.change({ [field]: isChecked })}
        />
      ))}
    </SectionGroup>
  );
}
