import { Text, View } from 'react-native';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getChartColor } from '../charts/chartLayout';
import { DATE_WIDTH, type TimelineInterval } from '../rules/timeline';

interface IntervalsProps {
  intervals: TimelineInterval[];
  rowIndex: number;
  daysCount: number;
  height: number;
  /** Where the timeline opens: bars that began long before still show their title there. */
  titleLeft: number;
}

const COLORS = 6;
const RADIUS = 4;

/** Who holds a room or a desk, and when: a bar for each stretch of days. */
export function Intervals({ intervals, rowIndex, daysCount, height, titleLeft }: IntervalsProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const backgroundColor = getChartColor(theme, rowIndex % COLORS);
  const barHeight = scaleWithText(20);

  return (
    <View style={[styles.row, { height }]}>
      {intervals.map(({ firstDay, lastDay, title }) => {
        // A stretch that goes on beyond the timeline runs into its edge.
        const [left, right] = [firstDay < 0 ? 0 : 1, lastDay >= daysCount ? 0 : 1];
        const start = Math.max(firstDay, 0);
        const days = Math.min(lastDay, daysCount - 1) - start + 1;
        const place = {
          left: left + start * DATE_WIDTH,
          width: days * DATE_WIDTH - left - right,
          top: (height - barHeight) / 2,
          height: barHeight,
          borderTopLeftRadius: left * RADIUS,
          borderBottomLeftRadius: left * RADIUS,
          borderTopRightRadius: right * RADIUS,
          borderBottomRightRadius: right * RADIUS,
        };
        return (
          <View key={firstDay} style={[styles.bar, place, { backgroundColor }]}>
            <Text numberOfLines={1} style={[styles.title, { marginLeft: getTitleInset(place, titleLeft) }]}>
              {title}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

function getTitleInset({ left, width }: { left: number; width: number }, titleLeft: number) {
  const isThere = left < titleLeft && titleLeft < left + width;
  return isThere ? titleLeft - left : 0;
}

const useStyles = makeStyles((theme) => ({
  row: { borderBottomWidth: 1, borderBottomColor: theme.surfaceVariant },
  bar: { position: 'absolute', justifyContent: 'center', paddingHorizontal: 4, overflow: 'hidden' },
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, color: '#ffffff' },
}));
