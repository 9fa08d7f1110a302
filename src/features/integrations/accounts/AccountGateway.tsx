import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import type { AccountProps } from './accountProps';
import { SectionAccount } from './SectionAccount';
import { SectionPayments } from './SectionPayments';

interface AccountGatewayProps extends AccountProps {
  /** Label of the field that identifies the account. */
  label: string;
  value: string | undefined;
}

/** The account at a payment gateway, and its settings. */
export function AccountGateway({ label, value, ...props }: AccountGatewayProps) {
  return (
    <>
      <SectionAccount>
        <ListItemLabelValue label={label} value={isStringTrimmedEmpty(value) ? '-' : value} />
      </SectionAccount>
      <SectionPayments {...props} />
    </>
  );
}
