import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import { FlexboxRowWrapperWithPadding } from '@/ui/pages/FlexboxRowWrapperWithPadding';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { BarChart } from '../charts/BarChart';
import { getChartMediumWidth } from '../charts/chartLayout';
import type { BarChartDefinition } from '../rules/detailCharts';
import { getNumberFormat, getPriceFormat, getPriceShortFormat } from '../rules/formats';
import { getChart, PERIOD_28_DAYS, type Period } from '../rules/periods';
import { PeriodTabs } from './PeriodTabs';

/** Bar charts with tabs for selecting their period. */
export function BarChartsWithPeriod({ charts }: { charts: BarChartDefinition[] }) {
  const intl = useIntl();
  const now = useNow();
  const { organization } = useOrganizationContext();
  const width = getChartMediumWidth(usePageWidth() - 16);
  const [period, setPeriod] = useState<Period>(PERIOD_28_DAYS);

  return (
    <>
      <PeriodTabs period={period} setPeriod={setPeriod} />
      <FlexboxRowWrapperWithPadding>
        {charts.map(({ label, currency, stacks }) => (
          <BarChart
            key={`${label} ${period}`}
            {...getChart({ intl, organization, period, stacks, now })}
            label={label}
            width={width}
            hasWholeTicks={!currency}
            axisYTickFormat={currency ? getPriceShortFormat({ currency, intl }) : getNumberFormat({ intl })}
            formatTooltipLabel={currency ? getPriceFormat({ currency, intl }) : getNumberFormat({ intl })}
          />
        ))}
      </FlexboxRowWrapperWithPadding>
    </>
  );
}
