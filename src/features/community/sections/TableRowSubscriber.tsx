import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { formatBillBalance } from '@/data/money/formatBillBalance';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getBillBalances } from '../rules/getBillBalances';
import type { Subscriber } from '../rules/payers';
import { useColumnWidths } from './ColumnWidthsContext';
import { MaskedPaymentMethod } from './MaskedPaymentMethod';
import { PlanCells } from './PlanCells';
import { TableAmount } from './TableAmount';
import { TableCell } from './TableCell';
import { TableRow } from './TableRow';
import { EMPTY_CELL_TEXT } from './TableText';
import { TextCell } from './TextCell';

interface TableRowSubscriberProps {
  subscriber: Subscriber;
  /** Target of the row, and its accessibility label. */
  link: { href: string; label: string };
  /** Content of the first cell. */
  name: ReactNode;
  isNonmember: boolean;
  /** Called when the administrator taps the button to create a subscription. Undefined if there is none. */
  onPlanAssignTap?: () => void;
}

/**
 * The table row of a company or member, which administrators see on wide screens. The link covers the whole row below
 * the cells, which pass their taps to it. Rows are recycled when the table is sorted, so only cells with other values
 * rerender.
 */
export function TableRowSubscriber({ subscriber, link, name, isNonmember, onPlanAssignTap }: TableRowSubscriberProps) {
  const { billBalanceTotal, isSubscriptionPurchaseInProcess, paymentMethod, planPeriod } = subscriber;
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization } = useOrganizationContext();
  const widths = useColumnWidths();
  const isPlanOffered = onPlanAssignTap && !isNonmember && !planPeriod && !isSubscriptionPurchaseInProcess;
  const offerLabel = intl.formatMessage({ defaultMessage: 'Create Subscription' });
  const offerWidth = widths.planTitle + widths.planNextIntervalDateStart + widths.planDateEnd;
  const balanceColor = getBillBalances(subscriber).some((amount) => amount < 0) ? theme.error : undefined;

  return (
    <TableRow>
      <TouchableRipple {...link} style={StyleSheet.absoluteFill} />
      <View pointerEvents="none" style={styles.cells}>
        <TableCell width={widths.title} style={styles.name}>
          {name}
        </TableCell>
        {isPlanOffered ? (
          <View style={{ width: `${offerWidth}%` }} />
        ) : (
          !isNonmember && <PlanCells subscriber={subscriber} />
        )}
        {widths.paymentMethod > 0 &&
          (paymentMethod ? (
            <TableCell width={widths.paymentMethod}>
              <MaskedPaymentMethod paymentMethod={paymentMethod} />
            </TableCell>
          ) : (
            <TextCell width={widths.paymentMethod} />
          ))}
        {widths.billBalanceTotal > 0 && (
          <TableCell width={widths.billBalanceTotal} style={styles.balance}>
            <TableAmount styleColor={balanceColor}>
              {billBalanceTotal === undefined
                ? EMPTY_CELL_TEXT
                : formatBillBalance({ intl, organization, payer: subscriber, field: 'billBalanceTotal' })}
            </TableAmount>
          </TableCell>
        )}
      </View>
      {isPlanOffered && (
        <View
          pointerEvents="box-none"
          style={[styles.offer, { marginLeft: `${widths.title - 100}%`, width: `${offerWidth}%` }]}
        >
          <ButtonOutlinedAndroid
            label={offerLabel}
            aria-label={`${offerLabel}, ${link.label}`}
            onTap={onPlanAssignTap}
          />
        </View>
      )}
    </TableRow>
  );
}

const styles = StyleSheet.create({
  cells: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  balance: { alignItems: 'flex-end' },
  /** Covers the subscription cells. It is above the link, so that it receives taps. */
  offer: { justifyContent: 'center', alignItems: 'flex-start', paddingHorizontal: 8, overflow: 'hidden' },
});
