import { useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { FormatValue } from '../rules/formats';
import { type ChartData, getTickTotal } from '../rules/periods';
import { BarAxes } from './BarAxes';
import { BarTooltip } from './BarTooltip';
import { findNearestSegment, getBarGeometry, getSegmentRange, getStackPath } from './barGeometry';
import { CARD_MARGINS, ChartCard, type ChartCardProps } from './ChartCard';
import { getChartColor } from './chartLayout';
import { describeBars } from './describeChart';
import { Legend } from './Legend';

interface BarChartProps extends ChartData, Omit<ChartCardProps, 'children'> {
  /** Whether the values are counts, so that ticks must be whole numbers. */
  hasWholeTicks?: boolean;
  axisYTickFormat: FormatValue;
  formatTooltipLabel: FormatValue;
}

/** Chart with stacked bars. Touching a bar shows its value. */
export function BarChart({
  label,
  width,
  hasWholeTicks = false,
  axisYTickFormat,
  formatTooltipLabel,
  ...chart
}: BarChartProps) {
  const theme = useThemeNative();
  const [touch, setTouch] = useState<{ x: number; y: number }>();
  const { stacks } = chart;
  const colors = stacks.map((_, index) => getChartColor(theme, index));
  const geometry = getBarGeometry(chart, width - CARD_MARGINS, hasWholeTicks);
  const segment = touch && findNearestSegment(geometry, stacks, touch);

  const follow = ({ nativeEvent }: GestureResponderEvent) =>
    setTouch({ x: nativeEvent.locationX, y: nativeEvent.locationY });
  const value = segment && (stacks[segment.stack]?.values[segment.tick]?.value ?? 0);
  const total = segment && getTickTotal(stacks, segment.tick);

  return (
    <ChartCard label={label} width={width}>
      <View
        accessible
        role="img"
        aria-label={describeBars(label, chart, formatTooltipLabel)}
        style={{ width: geometry.width, height: geometry.height }}
        onStartShouldSetResponder={() => true}
        onResponderGrant={follow}
        onResponderMove={follow}
      >
        <View style={styles.drawing}>
          <Svg width={geometry.width} height={geometry.height}>
            <BarAxes chart={chart} geometry={geometry} formatValue={axisYTickFormat} />
            {colors.map((color, index) => (
              <Path key={color} d={getStackPath(geometry, stacks, index)} fill={color} />
            ))}
            {segment && value !== undefined && total !== undefined && (
              <BarTooltip
                geometry={geometry}
                x={geometry.getX(segment.tick)}
                y={geometry.getY(getSegmentRange(stacks, segment.stack, segment.tick).end)}
                text={[value, value !== total && total]
                  .filter((each) => each !== false)
                  .map(formatTooltipLabel)
                  .join(' / ')}
              />
            )}
          </Svg>
        </View>
      </View>
      <Legend names={stacks.map(({ name }) => name)} />
    </ChartCard>
  );
}

const styles = StyleSheet.create({
  /** Touch positions are relative to the touched element, so only the whole chart receives touches. */
  drawing: { pointerEvents: 'none' },
});
