import { useIntl } from 'react-intl';
import { FlexboxRowWrapperWithPadding } from '@/ui/pages/FlexboxRowWrapperWithPadding';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { getChartMediumWidth, getChartSmallWidth } from '../charts/chartLayout';
import { PieChart } from '../charts/PieChart';
import type { PieChartDefinition } from '../rules/detailCharts';
import { getPriceShortFormat } from '../rules/formats';

export function PieCharts({ charts }: { charts: PieChartDefinition[] }) {
  const intl = useIntl();
  const rowWidth = usePageWidth() - 16;
  return (
    <FlexboxRowWrapperWithPadding>
      {charts.map(({ label, currency, isSmall, slices }) => (
        <PieChart
          key={label}
          label={label}
          data={slices}
          width={isSmall ? getChartSmallWidth(rowWidth) : getChartMediumWidth(rowWidth)}
          format={currency ? getPriceShortFormat({ currency, intl }) : undefined}
        />
      ))}
    </FlexboxRowWrapperWithPadding>
  );
}
