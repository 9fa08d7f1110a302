import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { getCurrentTerms } from '@/data/money/subscriptionTerms';
import { getPlanTitle, getSubscriptionPrice } from '@/features/plans/rules/planTexts';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { Subscriber } from '../rules/payers';
import { getPlanDateEnd, getPlanDateRenewal } from '../rules/planDates';
import { useColumnWidths } from './ColumnWidthsContext';
import { TableAmount } from './TableAmount';
import { TableCell } from './TableCell';
import { TableText } from './TableText';
import { TextCell } from './TextCell';

/** The table cells for a subscription: its plan and price, its renewal and its end. */
export function PlanCells({ subscriber }: { subscriber: Subscriber }) {
  const { isSubscriptionPurchaseInProcess, planPeriod } = subscriber;
  const intl = useIntl();
  const widths = useColumnWidths();
  const pending = isSubscriptionPurchaseInProcess
    ? intl.formatMessage({ defaultMessage: 'Pending Payment' })
    : undefined;

  if (planPeriod) return <PlanCellsContent subscriber={subscriber} pending={pending} />;
  return (
    <>
      <TextCell width={widths.planTitle}>{pending}</TextCell>
      <TextCell width={widths.planNextIntervalDateStart} />
      <TextCell width={widths.planDateEnd} />
    </>
  );
}

function PlanCellsContent({ subscriber, pending }: { subscriber: Subscriber; pending: string | undefined }) {
  const intl = useIntl();
  const theme = useThemeNative();
  const { organization } = useOrganizationContext();
  const widths = useColumnWidths();
  const renewal = useClock((now) => getPlanDateRenewal({ intl, subscription: subscriber, now }));
  const end = useClock((now) => getPlanDateEnd({ intl, subscription: subscriber, now }));

  return (
    <>
      <TableCell width={widths.planTitle}>
        <TableText numberOfLines={1}>{pending ?? getPlanTitle(intl, getCurrentTerms(subscriber).planTitle)}</TableText>
        <TableAmount numberOfLines={1} styleColor={theme.onSurfaceVariant}>
          {getSubscriptionPrice(subscriber, { intl, organization })}
        </TableAmount>
      </TableCell>
      <TextCell width={widths.planNextIntervalDateStart}>{renewal}</TextCell>
      <TextCell width={widths.planDateEnd}>{end}</TextCell>
    </>
  );
}
