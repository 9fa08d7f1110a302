import { G, Line, Text } from 'react-native-svg';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { FormatValue } from '../rules/formats';
import type { ChartData } from '../rules/periods';
import { type BarGeometry, getTicksPerLabel } from './barGeometry';
import { fitChartFont, getChartFont } from './chartText';

interface BarAxesProps {
  chart: ChartData;
  geometry: BarGeometry;
  formatValue: FormatValue;
}

const TICK_LENGTH = 5;
const LABEL_PADDING = 8;

/** Axes of a bar chart: values with grid lines on the left, ticks of the period at the bottom. */
export function BarAxes({ chart, geometry, formatValue }: BarAxesProps) {
  const theme = useThemeNative();
  const { plot, getX, getY, valueTicks } = geometry;
  const line = { stroke: theme.outline, strokeWidth: 1, strokeLinecap: 'round' } as const;
  const font = getChartFont(fontMaterialStyles.textAppearanceLabelSmall);
  const text = { ...font, fill: theme.onSurfaceVariant };

  const values = valueTicks.map((value) => ({ value, label: formatValue(value) }));
  const longest = values.reduce((long, { label }) => (label.length > long.length ? label : long), '');
  const valueRoom = plot.left - TICK_LENGTH - LABEL_PADDING;
  const valueFont = fitChartFont(fontMaterialStyles.textAppearanceLabelSmall, longest, valueRoom);

  const labels = chart.axisXTickValues.map(chart.axisXTickFormat);
  const step = getTicksPerLabel(labels, geometry, font.fontSize);
  // Counted from the last tick, so that today always has a label.
  const isLabelled = (tick: number) => (labels.length - 1 - tick) % step === 0;

  return (
    <>
      {values.map(({ value, label }) => {
        const y = getY(value);
        return (
          <G key={value}>
            <Line
              {...line}
              x1={plot.left}
              x2={plot.right}
              y1={y}
              y2={y}
              strokeDasharray={value === 0 ? undefined : '10, 5'}
            />
            <Line {...line} x1={plot.left - TICK_LENGTH} x2={plot.left} y1={y} y2={y} />
            <Text {...text} {...valueFont} x={valueRoom} y={y + valueFont.fontSize / 3} textAnchor="end">
              {label}
            </Text>
          </G>
        );
      })}
      <Line {...line} x1={plot.left} x2={plot.left} y1={plot.top} y2={plot.bottom} />
      <Line {...line} x1={plot.left} x2={plot.right} y1={plot.bottom} y2={plot.bottom} />
      {labels.map(
        (label, tick) =>
          isLabelled(tick) && (
            <G key={chart.axisXTickValues[tick]}>
              <Line {...line} x1={getX(tick)} x2={getX(tick)} y1={plot.bottom} y2={plot.bottom + TICK_LENGTH} />
              <Text
                {...text}
                x={getX(tick)}
                y={plot.bottom + TICK_LENGTH + LABEL_PADDING + font.fontSize / 2}
                textAnchor="middle"
              >
                {label}
              </Text>
            </G>
          ),
      )}
    </>
  );
}
