import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import { getPlanPrice, getPlanTitle } from '@/features/plans/rules/planTexts';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { type Column, getColumns, planColumns } from '../rules/columns';
import type { Subscriber } from '../rules/payers';
import { getPlanDateEnd, getPlanDateRenewal } from '../rules/planDates';
import { PaymentMethodMask } from './PaymentMethodMask';
import { TableCell } from './TableCell';
import { TableRow } from './TableRow';
import { TableText } from './TableText';

interface TableRowSubscriberProps {
  subscriber: Subscriber;
  link: { href: string; label: string };
  /** What the first cell says. */
  name: ReactNode;
  isNonmember: boolean;
  /** Offers a subscription to those who could have one. */
  onPlanAssignTap?: () => void;
}

/** A company or a member in the table that administrators see on wide screens. */
export function TableRowSubscriber({ subscriber, link, name, isNonmember, onPlanAssignTap }: TableRowSubscriberProps) {
  const { billBalanceTotal, paymentMethod, planPeriod, planTitle, planWithAddonsPrice = 0 } = subscriber;
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization } = usePlace();
  const renewal = useClock((now) => getPlanDateRenewal({ intl, subscription: subscriber, now }));
  const end = useClock((now) => getPlanDateEnd({ intl, subscription: subscriber, now }));
  const columns = getColumns(organization, isNonmember);

  const renderCell = (column: Column) => {
    switch (column) {
      case 'title':
        return name;
      case 'planTitle':
        return planPeriod ? (
          <>
            <TableText numberOfLines={1}>{getPlanTitle(intl, planTitle)}</TableText>
            <TableText numberOfLines={1} styleColor={theme.onSurfaceVariant}>
              {getPlanPrice({ ...subscriber, intl, organization, planPrice: planWithAddonsPrice })}
            </TableText>
          </>
        ) : (
          <TableText>{NOTHING}</TableText>
        );
      case 'planNextIntervalDateStart':
        return <TableText>{renewal ?? NOTHING}</TableText>;
      case 'planDateEnd':
        return <TableText>{end ?? NOTHING}</TableText>;
      case 'paymentMethod':
        return paymentMethod ? <PaymentMethodMask paymentMethod={paymentMethod} /> : <TableText>{NOTHING}</TableText>;
      case 'billBalanceTotal':
        return (
          <TableText styleColor={billBalanceTotal && billBalanceTotal < 0 ? theme.error : undefined}>
            {billBalanceTotal === undefined
              ? NOTHING
              : intl.formatNumber(0 - billBalanceTotal, { style: 'currency', currency: organization.currencyCode })}
          </TableText>
        );
    }
  };

  const renderPlanButton = () => (
    <TableCell
      key="plan"
      width={columns.reduce((sum, { column, width }) => sum + (planColumns.includes(column) ? width : 0), 0)}
      hasButton
    >
      <ButtonOutlinedAndroid
        label={intl.formatMessage({ defaultMessage: 'Create Subscription' })}
        onTap={onPlanAssignTap}
      />
    </TableCell>
  );

  return (
    <TableRow link={link}>
      {columns.map(({ column, width }) => {
        if (onPlanAssignTap && !planPeriod && planColumns.includes(column))
          return column === 'planTitle' ? renderPlanButton() : null;
        return (
          <TableCell key={column} width={width} isRightAligned={column === 'billBalanceTotal'}>
            {renderCell(column)}
          </TableCell>
        );
      })}
    </TableRow>
  );
}

const NOTHING = '-';
