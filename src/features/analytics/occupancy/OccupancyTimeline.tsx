import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { getDatesInRange } from '@/data/helpers/dates';
import type { Resource } from '@/data/helpers/resources';
import { ScrollTable } from '@/platform/scrollTable';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { DATE_WIDTH, getDaysUntilTimelineStart, type TimelineInterval, type TimelineWindow } from '../rules/timeline';
import { DATES_HEADER_HEIGHT, DatesHeader } from './DatesHeader';
import { Intervals } from './Intervals';

export interface ResourceRow {
  resource: Resource;
  intervals: TimelineInterval[];
}

interface OccupancyTimelineProps extends TimelineWindow {
  /** Goes back to today. */
  ref: Ref<ScrollTableHandle>;
  dateQuerystringNow: string;
  resources: ResourceRow[];
}

const RESOURCE_ROW_HEIGHT = 40;
const RESOURCES_COLUMN_WIDTH = 200;
/** What is seen of the time before today. */
const DAYS_BEFORE = 7;

/** A row for each room and desk, with the days on which companies hold it. */
export function OccupancyTimeline({
  ref,
  dateQuerystringNow,
  resources,
  timelineStartDate,
  timelineEndDate,
}: OccupancyTimelineProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const days = getDatesInRange(timelineStartDate, timelineEndDate);
  const monthsLeft = days.flatMap(({ day }, index) => (day === 1 && index > 0 ? index * DATE_WIDTH : []));
  const todayLeft = getDaysUntilTimelineStart({ dateQuerystringNow, timelineStartDate });
  const start = todayLeft - DAYS_BEFORE * DATE_WIDTH;
  const rowHeight = scaleWithText(RESOURCE_ROW_HEIGHT);

  return (
    <ScrollTable
      ref={ref}
      backgroundColor={theme.background}
      headerHeight={DATES_HEADER_HEIGHT}
      header={<DatesHeader days={days} today={todayLeft / DATE_WIDTH} />}
      corner={<View style={styles.corner} />}
      sideWidth={RESOURCES_COLUMN_WIDTH}
      side={
        <View style={styles.side}>
          {resources.map(({ resource }) => (
            <View key={resource.id} style={[styles.resource, { height: rowHeight }]}>
              <Text numberOfLines={1} style={styles.title}>
                {resource.title}
              </Text>
            </View>
          ))}
        </View>
      }
      getStart={() => ({ x: start })}
      width={days.length * DATE_WIDTH}
      height={resources.length * rowHeight}
    >
      {monthsLeft.map((left) => (
        <View key={left} style={[styles.month, { left }]} />
      ))}
      {resources.map(({ resource, intervals }, index) => (
        <Intervals
          key={resource.id}
          intervals={intervals}
          rowIndex={index}
          daysCount={days.length}
          height={rowHeight}
          titleLeft={start}
        />
      ))}
      <View style={[styles.today, { left: todayLeft + DATE_WIDTH / 2 - 1 }]} />
    </ScrollTable>
  );
}

const useStyles = makeStyles((theme) => ({
  corner: { flex: 1, borderRightWidth: 1, borderBottomWidth: 1, borderColor: theme.surfaceVariant },
  side: { flex: 1, borderRightWidth: 1, borderRightColor: theme.surfaceVariant },
  resource: {
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: theme.surfaceVariant,
  },
  title: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onBackground },
  month: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: theme.surfaceVariant },
  today: { position: 'absolute', top: 0, bottom: 0, width: 2, backgroundColor: theme.error, pointerEvents: 'none' },
}));
