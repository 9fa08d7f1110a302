import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { formatBillBalance } from '@/data/helpers/formatBillBalance';
import { usePlace } from '@/data/hooks/place';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getBalances } from '../rules/getBalances';
import type { Subscriber } from '../rules/payers';
import { useColumnWidths } from './ColumnWidthsContext';
import { PaymentMethodMask } from './PaymentMethodMask';
import { PlanCells } from './PlanCells';
import { TableAmount } from './TableAmount';
import { TableCell } from './TableCell';
import { TableRow } from './TableRow';
import { NOTHING, TableText } from './TableText';

interface TableRowSubscriberProps {
  subscriber: Subscriber;
  link: { href: string; label: string };
  /** What the first cell says. */
  name: ReactNode;
  isNonmember: boolean;
  /** Offers a subscription to those who could have one. */
  onPlanAssignTap?: () => void;
}

/**
 * A company or a member in the table that administrators see on wide screens. Each cell stands by itself: what the next
 * one has in common is not drawn again when the table is sorted.
 */
export function TableRowSubscriber({ subscriber, link, name, isNonmember, onPlanAssignTap }: TableRowSubscriberProps) {
  const { billBalanceTotal, paymentMethod } = subscriber;
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization } = usePlace();
  const widths = useColumnWidths();
  const balance =
    billBalanceTotal === undefined
      ? NOTHING
      : formatBillBalance({ intl, organization, payer: subscriber, field: 'billBalanceTotal' });
  const balanceColor = getBalances(subscriber).some((amount) => amount < 0) ? theme.error : undefined;

  return (
    <TableRow link={link}>
      <TableCell width={widths.title}>{name}</TableCell>
      {!isNonmember && <PlanCells subscriber={subscriber} onPlanAssignTap={onPlanAssignTap} />}
      {widths.paymentMethod > 0 && (
        <TableCell width={widths.paymentMethod}>
          {paymentMethod ? <PaymentMethodMask paymentMethod={paymentMethod} /> : <TableText>{NOTHING}</TableText>}
        </TableCell>
      )}
      {widths.billBalanceTotal > 0 && (
        <TableCell width={widths.billBalanceTotal} isRightAligned>
          <TableAmount styleColor={balanceColor}>{balance}</TableAmount>
        </TableCell>
      )}
    </TableRow>
  );
}
