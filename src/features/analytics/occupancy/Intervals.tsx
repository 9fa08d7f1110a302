import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { getDateConfig } from '@/data/dates/dateFormats';
import { addDays, countDaysBetween, getUtcFromDateObject } from '@/data/dates/dates';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Resource } from '@/data/records/resources';
import { join } from '@/data/texts/texts';
import { StickyContent } from '@/platform/scrollTable';
import { getTextColorOn } from '@/ui/theme/contrast';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getChartColor } from '../charts/chartLayout';
import { DATE_WIDTH, getTimelineIntervals, type TimelineWindow } from '../rules/timeline';

interface IntervalsProps extends TimelineWindow {
  resource: Resource;
  rowIndex: number;
  height: number;
}

const COLOR_COUNT = 6;
const RADIUS = 4;

/** Row of the timeline, with a bar for each period in which a room or desk is assigned to companies. */
export function Intervals({ resource, rowIndex, height, ...timeline }: IntervalsProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const { timezoneId } = useOrganizationContext().organization;
  const { timelineStartDate, timelineEndDate } = timeline;
  const lastDayShown = countDaysBetween(timelineStartDate, timelineEndDate);
  const backgroundColor = getChartColor(theme, rowIndex % COLOR_COUNT);
  const color = getTextColorOn(backgroundColor);
  const barHeight = scaleByFontScale(20);
  const formatDay = (day: number) =>
    intl.formatDate(getUtcFromDateObject(addDays(timelineStartDate, day)), getDateConfig('UTC'));

  return (
    <View style={[styles.row, { height }]}>
      {getTimelineIntervals({ ...timeline, companies: resource.companies, intl, timezoneId }).map(
        ({ firstDay, lastDay, title }) => {
          // Bars that continue beyond the timeline extend to its edge, without rounded corners.
          const [isBegun, isGoingOn] = [firstDay < 0, lastDay > lastDayShown];
          const [left, right] = [isBegun ? 0 : 1, isGoingOn ? 0 : 1];
          const start = Math.max(firstDay, 0);
          const days = Math.min(lastDay, lastDayShown) - start + 1;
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
          const hasDates = !isBegun || !isGoingOn;
          const dates = [!isBegun && formatDay(firstDay), hasDates && '–', !isGoingOn && formatDay(lastDay)];
          return (
            <View
              key={firstDay}
              accessible
              role="img"
              aria-label={join([`${resource.title}: ${title}`, ...dates])}
              style={[styles.bar, place, { backgroundColor }]}
            >
              <StickyContent left={place.left} width={place.width}>
                <Text numberOfLines={1} style={[styles.title, { color }]}>
                  {title}
                </Text>
              </StickyContent>
            </View>
          );
        },
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { borderBottomWidth: 1, borderBottomColor: theme.surfaceVariant },
  bar: { position: 'absolute', justifyContent: 'center' },
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, paddingHorizontal: 4 },
}));
