import { type ReactNode, type Ref, useDeferredValue, useState } from 'react';
import { View } from 'react-native';
import { getServerTime } from '@/data/api/serverClock';
import { ScrollTable } from '@/platform/scrollTable';
import type { ScrollTableHandle } from '@/platform/scrollTable/types';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { Row } from '@/ui/rows/Rows';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { AxisXItem } from '../rules/axisXItem';
import { CalendarCurrentTime } from './CalendarCurrentTime';
import { CalendarGridLines } from './CalendarGridLines';
import { CalendarHoursColumn } from './CalendarHoursColumn';
import { CalendarTableColumn, type CalendarTableColumnProps } from './CalendarTableColumn';
import { CalendarTimeZone } from './CalendarTimeZone';
import {
  COLUMN_HOURS_WIDTH,
  COLUMN_WIDTH,
  getBookingRowHeight,
  getInitialScrollOffset,
  ROW_BORDER_HEIGHT,
} from './geometry';

interface CalendarTableProps extends Pick<CalendarTableColumnProps, 'getLabel' | 'hours' | 'onIntervalFreeTap'> {
  ref?: Ref<ScrollTableHandle>;
  axisXItems: AxisXItem[];
  headerHeight: number;
  renderColumnTitle: (axisXItem: AxisXItem) => ReactNode;
}

/** Calendar with a vertical time axis, and a column for each day or room. */
export function CalendarTable({
  ref,
  axisXItems,
  headerHeight,
  hours,
  getLabel,
  onIntervalFreeTap,
  renderColumnTitle,
}: CalendarTableProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  const rowsHeight = getBookingRowHeight(hours.untilMinutes - hours.fromMinutes);

  // Columns in the viewport render immediately. All others are deferred, because a location can have dozens of rooms.
  const pageWidth = usePageWidth();
  const [left, setLeft] = useState(() => getInitialScrollOffset(axisXItems, hours, getServerTime()).x);
  const right = left + pageWidth - COLUMN_HOURS_WIDTH;
  const table = { axisXItems, getLabel, hours, onIntervalFreeTap, renderColumnTitle };
  const tableLater = useDeferredValue(table, { ...table, axisXItems: [] });
  const columns = axisXItems.map(({ id }, index) => {
    const isInSight = (index + 1) * COLUMN_WIDTH > left && index * COLUMN_WIDTH < right;
    const { axisXItems: items, renderColumnTitle: renderTitle, ...props } = isInSight ? table : tableLater;
    return { id, axisXItem: items[index], renderTitle, props };
  });

  return (
    <ScrollTable
      ref={ref}
      backgroundColor={theme.background}
      width={axisXItems.length * COLUMN_WIDTH}
      height={rowsHeight + 2 * ROW_BORDER_HEIGHT}
      headerHeight={headerHeight}
      header={
        <View style={[styles.titles, { height: headerHeight }]}>
          {columns.map(({ id, axisXItem, renderTitle }) => (
            <View key={id} style={styles.title}>
              {axisXItem && <Row item={axisXItem} render={renderTitle} />}
            </View>
          ))}
        </View>
      }
      sideWidth={COLUMN_HOURS_WIDTH}
      side={<CalendarHoursColumn {...hours} />}
      corner={<CalendarTimeZone headerHeight={headerHeight} axisXItems={axisXItems} />}
      onScrollEnd={setLeft}
      getStart={() => getInitialScrollOffset(axisXItems, hours, getServerTime())}
    >
      <View style={[styles.columns, { height: rowsHeight }]}>
        <CalendarGridLines {...hours} />
        {columns.map(({ id, axisXItem, props }) => (
          <View key={id} style={styles.column}>
            {axisXItem && <CalendarTableColumn {...props} axisXItem={axisXItem} />}
          </View>
        ))}
        <CalendarCurrentTime axisXItems={axisXItems} hours={hours} />
      </View>
    </ScrollTable>
  );
}

const useStyles = makeStyles((theme) => ({
  titles: { flexDirection: 'row', borderBottomWidth: 1, borderColor: theme.surfaceVariant },
  title: { width: COLUMN_WIDTH, justifyContent: 'flex-end', overflow: 'hidden' },
  column: { width: COLUMN_WIDTH, borderRightWidth: 1, borderColor: theme.surfaceVariant, overflow: 'hidden' },
  columns: {
    boxSizing: 'content-box',
    flexDirection: 'row',
    borderTopWidth: ROW_BORDER_HEIGHT,
    borderBottomWidth: ROW_BORDER_HEIGHT,
    borderColor: theme.surfaceVariant,
  },
}));
