import { useIntl } from 'react-intl';
import { SectionGroupSwitch } from '@/ui/inputs/SectionGroupSwitch';
import type { IntegrationProps } from './integrationProps';

/** The switch for automatic refunds through a gateway. */
export function SectionRefunds({ account, connection }: IntegrationProps) {
  const intl = useIntl();
  return (
    <SectionGroupSwitch
      label={intl.formatMessage({ defaultMessage: 'Refunds' })}
      textHelper={intl.formatMessage({
        defaultMessage: 'Enable automatic refunds for canceled bookings and tickets.',
      })}
      isChecked={Boolean(account.refundsEnabled)}
      onChange={(refundsEnabled) => connection.change({ refundsEnabled })}
    />
  );
}
