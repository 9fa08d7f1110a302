import { useIntl } from 'react-intl';
import type { IntegrationAccount } from '@/data/records/integrationAccount';
import { formatOptionalText } from '@/data/texts/texts';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import type { IntegrationProps } from './integrationProps';
import { SectionAccount } from './SectionAccount';
import { SectionPayments } from './SectionPayments';
import { SectionRefunds } from './SectionRefunds';

type Capability = keyof NonNullable<IntegrationAccount['capabilities']>;

/** Bank debit methods. Each needs a capability of the Stripe account. */
const bankDebitSwitches: { label: string; field: keyof IntegrationAccount; capability: Capability }[] = [
  { label: 'ACH Direct Debit', field: 'achEnabled', capability: 'achIsActive' },
  { label: 'Pre-Authorized Debits', field: 'acssEnabled', capability: 'acssIsActive' },
  { label: 'SEPA Direct Debit', field: 'sepaEnabled', capability: 'sepaIsActive' },
  { label: 'Bacs Direct Debit', field: 'bacsEnabled', capability: 'bacsIsActive' },
  { label: 'BECS Debit', field: 'auBecsEnabled', capability: 'auBecsIsActive' },
  { label: 'iDEAL', field: 'idealEnabled', capability: 'idealIsActive' },
  { label: 'Boleto', field: 'boletoEnabled', capability: 'boletoIsActive' },
];

export function StripeIntegration(props: IntegrationProps) {
  const { account, connection } = props;
  const intl = useIntl();
  return (
    <>
      <SectionAccount>
        <ListItemLabelValue
          iconLeftNameAndroid="account-box"
          label={intl.formatMessage({ id: 'name-title', defaultMessage: 'Name' })}
          value={formatOptionalText(account.accountName)}
        />
        <ListItemLabelValue
          iconLeftNameAndroid="email"
          label={intl.formatMessage({ defaultMessage: 'Email' })}
          value={formatOptionalText(account.accountEmail)}
        />
      </SectionAccount>
      <SectionPayments {...props} />
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Bank Debits' })}
        footer={intl.formatMessage(
          {
            defaultMessage:
              "You can pull funds directly from your member's bank account with bank debits. If enabled, members can add bank accounts to pay for invoices. Your {integration} account must be eligible to accept the desired bank debit payment method.",
          },
          { integration: connection.name },
        )}
      >
        {bankDebitSwitches.map(({ label, field, capability }) => (
          <ListItemSwitch
            key={field}
            label={label}
            isChecked={Boolean(account[field])}
            isDisabled={!account.capabilities?.[capability]}
            onChange={(isChecked) => connection.change({ [field]: isChecked })}
          />
        ))}
      </SectionGroup>
      <SectionRefunds {...props} />
    </>
  );
}
