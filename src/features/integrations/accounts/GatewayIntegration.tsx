import { formatOptionalText } from '@/data/texts/texts';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SectionPayments } from './SectionPayments';

interface GatewayIntegrationProps extends IntegrationProps {
  /** Label of the field that identifies the account. */
  label: string;
  value: string | undefined;
}

/** The account at a payment gateway, and its settings. */
export function GatewayIntegration({ label, value, ...props }: GatewayIntegrationProps) {
  return (
    <>
      <SectionAccount>
        <ListItemLabelValue label={label} value={formatOptionalText(value)} />
      </SectionAccount>
      <SectionPayments {...props} />
    </>
  );
}
