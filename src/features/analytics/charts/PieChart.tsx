import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path, Text } from 'react-native-svg';
import { roundSum } from '@/data/money/prices';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { FormatValue } from '../rules/formats';
import { CARD_MARGINS, ChartCard, type ChartCardProps } from './ChartCard';
import { getChartColor } from './chartLayout';
import { fitChartFont, getChartFont } from './chartText';
import { Legend } from './Legend';
import { getPieGeometry, type PieSlice } from './pieGeometry';

interface PieChartProps extends Omit<ChartCardProps, 'children'> {
  data: PieSlice[];
  format?: FormatValue;
}

/** Ring chart with the total in its centre. */
export function PieChart({ data, format = String, label, width: cardWidth }: PieChartProps) {
  const theme = useThemeNative();
  const font = getChartFont(fontMaterialStyles.textAppearanceBodySmall);
  const geometry = getPieGeometry(data, cardWidth - CARD_MARGINS, format, font.fontSize);
  const { width, height, legendWidth, radius, ring, segments, labels, labelSize } = geometry;
  const total = roundSum(data.reduce((sum, { y }) => sum + y, 0));
  const totalFont = fitChartFont(fontMaterialStyles.textAppearanceTitleLarge, format(total), 2 * (radius - ring) - 12);

  return (
    <ChartCard label={label} width={cardWidth}>
      <View style={legendWidth ? styles.row : undefined}>
        <View
          accessible
          role="img"
          aria-label={`${label}. ${[format(total), ...data.map(({ name, y }) => `${name}: ${format(y)}`)].join(', ')}`}
        >
          <Svg width={width} height={height}>
            <G x={width / 2} y={height / 2}>
              {total === 0 && (
                <Circle r={radius - ring / 2} fill="none" stroke={theme.surfaceVariant} strokeWidth={ring} />
              )}
              {segments.map(({ index, path }) => (
                <Path key={index} d={path} fill={getChartColor(theme, index)} />
              ))}
              {labels.map(({ angle, text, x, y }) => (
                <Text
                  key={angle}
                  {...font}
                  fontSize={labelSize}
                  x={x}
                  y={y + labelSize / 3}
                  textAnchor="middle"
                  fill={theme.onSurfaceVariant}
                >
                  {text}
                </Text>
              ))}
              <Text {...totalFont} y={totalFont.fontSize / 3} textAnchor="middle" fill={theme.onBackground}>
                {format(total)}
              </Text>
            </G>
          </Svg>
        </View>
        <Legend names={data.map(({ name }) => name)} width={legendWidth} />
      </View>
    </ChartCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
