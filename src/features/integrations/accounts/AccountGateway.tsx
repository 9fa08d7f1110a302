import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import type { AccountProps } from './accountProps';
import { SectionAccount } from './SectionAccount';
import { SectionPayments } from './SectionPayments';

interface AccountGatewayProps extends AccountProps {
  /** What tells one account at the gateway from another. */
  label: string;
  value: string | undefined;
}

/** An account through which members pay. */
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
