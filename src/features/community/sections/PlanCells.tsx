import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import { getPlanPrice, getPlanTitle } from '@/features/plans/rules/planTexts';
import { ButtonOutlinedAndroid } from '@/ui/buttons/ButtonOutlinedAndroid';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { Subscriber } from '../rules/payers';
import { getPlanDateEnd, getPlanDateRenewal } from '../rules/planDates';
import { useColumnWidths } from './ColumnWidthsContext';
import { TableAmount } from './TableAmount';
import { TableCell } from './TableCell';
import { NOTHING, TableText } from './TableText';

interface PlanCellsProps {
  subscriber: Subscriber;
  /** Offers a subscription to those who could have one. */
  onPlanAssignTap?: () => void;
}

/** What somebody has subscribed to, when it renews and when it ends. */
export function PlanCells({ subscriber, onPlanAssignTap }: PlanCellsProps) {
  const { isSubscriptionPurchaseInProcess, planPeriod, planTitle, planWithAddonsPrice = 0 } = subscriber;
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization } = usePlace();
  const widths = useColumnWidths();
  const renewal = useClock((now) => getPlanDateRenewal({ intl, subscription: subscriber, now }));
  const end = useClock((now) => getPlanDateEnd({ intl, subscription: subscriber, now }));

  const getTitle = () => {
    if (isSubscriptionPurchaseInProcess) return intl.formatMessage({ defaultMessage: 'Pending Payment' });
    return planPeriod ? getPlanTitle(intl, planTitle) : NOTHING;
  };

  if (!planPeriod && !isSubscriptionPurchaseInProcess && onPlanAssignTap)
    return (
      <TableCell width={widths.planTitle + widths.planNextIntervalDateStart + widths.planDateEnd} hasButton>
        <ButtonOutlinedAndroid
          label={intl.formatMessage({ defaultMessage: 'Create Subscription' })}
          onTap={onPlanAssignTap}
        />
      </TableCell>
    );
  return (
    <>
      <TableCell width={widths.planTitle}>
        <TableText numberOfLines={1}>{getTitle()}</TableText>
        {planPeriod && (
          <TableAmount numberOfLines={1} styleColor={theme.onSurfaceVariant}>
            {getPlanPrice({ ...subscriber, intl, organization, planPrice: planWithAddonsPrice })}
          </TableAmount>
        )}
      </TableCell>
      <TableCell width={widths.planNextIntervalDateStart}>
        <TableText>{renewal ?? NOTHING}</TableText>
      </TableCell>
      <TableCell width={widths.planDateEnd}>
        <TableText>{end ?? NOTHING}</TableText>
      </TableCell>
    </>
  );
}
