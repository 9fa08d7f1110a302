import { arc, pie } from 'd3-shape';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path, Text } from 'react-native-svg';
import { getSumRounded } from '@/data/helpers/prices';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { Format } from '../rules/formats';
import { CARD_MARGINS, ChartCard, type ChartCardProps } from './ChartCard';
import { getChartColor } from './chartLayout';
import { getChartFont } from './chartText';
import { LegendItem } from './LegendItem';

export interface PieSlice {
  name: string;
  y: number;
}

interface PieChartProps extends Omit<ChartCardProps, 'children'> {
  data: PieSlice[];
  format?: Format;
}

const RING = 12;
const PADDING = 32;
const LABEL_DISTANCE = 9.75;
const GAP = Math.PI / 180;

/** A ring of a few shares around their total. */
export function PieChart({ data, format = String, label, width }: PieChartProps) {
  const theme = useThemeNative();
  const cardWidth = width - CARD_MARGINS;
  const legendWidth = Math.max(150, cardWidth / 3);
  const hasLegend = data.some(({ name }) => name);
  const ringWidth = hasLegend ? cardWidth - legendWidth : cardWidth;
  const height = Math.min(cardWidth - legendWidth, 360);
  const radius = Math.min(height, ringWidth) / 2 - PADDING;

  const total = getSumRounded(data.reduce((sum, { y }) => sum + y, 0));
  const colored = data.map((slice, index) => ({ ...slice, color: getChartColor(theme, index) }));
  const shares = colored.filter(({ y }) => y > 0);
  const slices = pie<(typeof shares)[number]>()
    .sort(null)
    .value(({ y }) => y)
    .padAngle(shares.length > 1 ? GAP : 0)(shares);
  const drawSlice = arc<(typeof slices)[number]>()
    .innerRadius(radius - RING)
    .outerRadius(radius);
  const labelFont = getChartFont(fontMaterialStyles.textAppearanceBodySmall);
  const totalFont = getChartFont(fontMaterialStyles.textAppearanceTitleLarge);

  return (
    <ChartCard label={label} width={width}>
      <View style={styles.row}>
        <View
          accessible
          role="img"
          aria-label={`${label}. ${[format(total), ...data.map(({ name, y }) => `${name}: ${format(y)}`)].join(', ')}`}
        >
          <Svg width={ringWidth} height={height}>
            <G x={ringWidth / 2} y={height / 2}>
              {total === 0 && (
                <Circle r={radius - RING / 2} fill="none" stroke={theme.surfaceVariant} strokeWidth={RING} />
              )}
              {slices.map((slice) => {
                const angle = (slice.startAngle + slice.endAngle) / 2;
                const [x, y] = [Math.sin(angle), -Math.cos(angle)];
                return (
                  <G key={slice.index}>
                    <Path d={drawSlice(slice) ?? ''} fill={slice.data.color} />
                    {data.length > 1 && (
                      <Text
                        {...labelFont}
                        x={x * (radius + LABEL_DISTANCE)}
                        y={y * (radius + LABEL_DISTANCE) + labelFont.fontSize / 3}
                        textAnchor={getAnchor(x)}
                        fill={theme.onSurfaceVariant}
                      >
                        {format(slice.value)}
                      </Text>
                    )}
                  </G>
                );
              })}
              <Text {...totalFont} y={totalFont.fontSize / 3} textAnchor="middle" fill={theme.onBackground}>
                {format(total)}
              </Text>
            </G>
          </Svg>
        </View>
        {hasLegend && (
          <View style={[styles.legend, { width: legendWidth }]}>
            {colored.map(({ name, color }) => (
              <LegendItem key={`${color} ${name}`} color={color} label={name} />
            ))}
          </View>
        )}
      </View>
    </ChartCard>
  );
}

/** Labels lead away from the ring. */
function getAnchor(x: number) {
  if (Math.abs(x) < 0.25) return 'middle';
  return x > 0 ? 'start' : 'end';
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  legend: { gap: 8, paddingTop: 32, paddingBottom: 16, paddingHorizontal: 8 },
});
