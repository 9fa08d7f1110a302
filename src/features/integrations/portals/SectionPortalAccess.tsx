import { useIntl } from 'react-intl';
import type { Form } from '@/data/hooks/useForm';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { SectionGroup } from '@/ui/sections/SectionGroup';

interface PortalAccess {
  planAccess: boolean;
  roomBookingAccess: boolean;
  deskBookingAccess: boolean;
}

export function SectionPortalAccess({ form }: { form: Form<PortalAccess> }) {
  const intl = useIntl();
  return (
    <SectionGroup
      header={intl.formatMessage({ id: 'captive-portal-access', defaultMessage: 'Access' })}
      footer={intl.formatMessage({
        defaultMessage: 'Users connect to the network only if they meet the selected criteria.',
      })}
    >
      <ListItemSwitch
        {...form.getSwitchProps('planAccess')}
        label={intl.formatMessage({ defaultMessage: 'Subscription' })}
      />
      <ListItemSwitch
        {...form.getSwitchProps('roomBookingAccess')}
        label={intl.formatMessage({ defaultMessage: 'Room Booking' })}
      />
      <ListItemSwitch
        {...form.getSwitchProps('deskBookingAccess')}
        label={intl.formatMessage({ defaultMessage: 'Desk Booking' })}
      />
    </SectionGroup>
  );
}
