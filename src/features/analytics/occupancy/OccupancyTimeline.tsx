import { type Ref, startTransition, useDeferredValue, useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { getDatesInRange } from '@/data/dates/dates';
import type { Resource } from '@/data/records/resources';
import { ScrollTable } from '@/platform/scrollTable';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { DATE_WIDTH, getDaysUntilTimelineStart, type TimelineWindow } from '../rules/timeline';
import { DATES_HEADER_HEIGHT, DatesHeader } from './DatesHeader';
import { Intervals } from './Intervals';

interface OccupancyTimelineProps extends TimelineWindow {
  /** Used to scroll back to today. */
  ref: Ref<ScrollTableHandle>;
  dateQuerystringNow: string;
  resources: Resource[];
}

const RESOURCE_ROW_HEIGHT = 40;
const RESOURCES_COLUMN_WIDTH = 200;
/** Number of days before today that are initially visible. */
const VISIBLE_PAST_DAYS = 7;

/** Timeline with a row for each room and desk, which shows the companies to which it is assigned. */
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
  const start = todayLeft - VISIBLE_PAST_DAYS * DATE_WIDTH;
  const rowHeight = scaleByFontScale(RESOURCE_ROW_HEIGHT);

  // A location can have hundreds of desks, so only render the visible rows immediately, and a screenful before and
  // after them later.
  const rowsInSight = Math.ceil(useWindowDimensions().height / rowHeight);
  const [screenful, setScreenful] = useState(0);
  const around = useDeferredValue(1, 0);
  const firstRow = Math.max(0, screenful - around) * rowsInSight;
  const rows = resources.slice(firstRow, (screenful + around + 1) * rowsInSight);
  const above = { paddingTop: firstRow * rowHeight };

  return (
    <ScrollTable
      ref={ref}
      backgroundColor={theme.background}
      headerHeight={DATES_HEADER_HEIGHT}
      header={<DatesHeader days={days} today={todayLeft / DATE_WIDTH} />}
      corner={<View style={styles.corner} />}
      sideWidth={RESOURCES_COLUMN_WIDTH}
      side={
        <View style={[styles.side, above]}>
          {rows.map(({ id, title }) => (
            <View key={id} style={[styles.resource, { height: rowHeight }]}>
              <Text numberOfLines={1} style={styles.title}>
                {title}
              </Text>
            </View>
          ))}
        </View>
      }
      getStart={() => ({ x: start })}
      onScrollRows={(y) => startTransition(() => setScreenful(Math.round(y / (rowsInSight * rowHeight))))}
      width={days.length * DATE_WIDTH}
      height={resources.length * rowHeight}
    >
      {monthsLeft.map((left) => (
        <View key={left} style={[styles.month, { left }]} />
      ))}
      <View style={above}>
        {rows.map((resource, index) => (
          <Intervals
            key={resource.id}
            resource={resource}
            rowIndex={firstRow + index}
            height={rowHeight}
            timelineStartDate={timelineStartDate}
            timelineEndDate={timelineEndDate}
          />
        ))}
      </View>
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
