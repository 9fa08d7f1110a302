import { useIntl } from 'react-intl';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { formatInterval, formatStartAndEndTime } from '@/data/dates/intervals';
import { BOOKING_PURCHASE_IN_PROCESS, type RoomBooking } from '@/data/records/roomBooking';
import { useSelectorUserRef } from '@/data/selectors/user';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import type { AxisXItem } from '../rules/axisXItem';
import { isBookerOrAttendee } from '../rules/permissions';
import { getRoomBookingText } from '../rules/roomLabels';
import { BOOKING_WIDTH, type CalendarHours, getBookingPosition } from './geometry';
import { getCalendarIntervalBusyStyles } from './getCalendarIntervalBusyStyles';

interface CalendarAppointmentProps {
  axisXItem: AxisXItem;
  booking: RoomBooking;
  hours: CalendarHours;
}

/** A booking in the calendar, with its title, booker and time as far as they fit. */
export function CalendarAppointment({ axisXItem, booking, hours }: CalendarAppointmentProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const userRef = useSelectorUserRef();
  const { fontScale } = useWindowDimensions();

  const { dateStart: startDate, dateEnd: endDate } = booking;
  const { top, height } = getBookingPosition(axisXItem, hours, {
    startMsec: Date.parse(startDate),
    endMsec: Date.parse(endDate),
  });
  const blockHeight = height - 2;
  const interval = formatInterval(
    ...formatStartAndEndTime({ startDate, endDate, intl, timezoneId: axisXItem.timezoneId }),
  );
  const title = booking.title?.trim();
  const Headline = title ? Text : ShrinkToFitText;
  const [headline, ...details] = [title, getRoomBookingText({ intl, roomBooking: booking, userRef }), interval].filter(
    Boolean,
  );
  const headlineStyle = headline === interval ? styles.detail : styles.headline;
  const heightOfDetails = (blockHeight - 2 * PADDING) / fontScale - headlineStyle.lineHeight;
  const detailsThatFit = Math.max(Math.floor(heightOfDetails / styles.detail.lineHeight), 0);
  const isShort = detailsThatFit === 0;

  const { color, ...intervalStyle } = getCalendarIntervalBusyStyles(theme, {
    isInProcess: booking.purchaseStatus === BOOKING_PURCHASE_IN_PROCESS,
    isMine: isBookerOrAttendee(booking, userRef),
  });

  return (
    <View style={[styles.container, intervalStyle, { outlineColor: theme.background, top, height: blockHeight }]}>
      <TouchableRipple
        label={[headline, ...details].join(', ')}
        color={color}
        href={getPageLink('/suite/organizations/:organizationId/rooms/booking/:bookingId', {
          organizationId: booking.organizationRef,
          bookingId: booking.id,
        })}
        style={[styles.content, isShort && styles.contentShort]}
      >
        <Headline
          numberOfLines={1}
          style={[
            headlineStyle,
            { color },
            // Centres the only line, and reduces its font size if the booking is very short.
            isShort && {
              fontSize: Math.min(headlineStyle.fontSize, (blockHeight - 1) / fontScale),
              lineHeight: blockHeight / fontScale,
            },
          ]}
        >
          {headline}
        </Headline>
        {details.slice(0, detailsThatFit).map((detail) => {
          const Detail = detail === interval ? ShrinkToFitText : Text;
          return (
            <Detail key={detail} numberOfLines={1} style={[styles.detail, { color }]}>
              {detail}
            </Detail>
          );
        })}
      </TouchableRipple>
    </View>
  );
}

const PADDING = 3;

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    width: BOOKING_WIDTH,
    borderRadius: 2,
    // Separates the booking from its preparation time.
    outlineStyle: 'solid',
    outlineWidth: 1,
    overflow: 'hidden',
  },
  content: { flex: 1, paddingHorizontal: 4, paddingVertical: PADDING },
  contentShort: { justifyContent: 'center', paddingVertical: 0 },
  headline: fontMaterialStyles.textAppearanceLabelLarge,
  detail: fontMaterialStyles.textAppearanceBodySmall,
});
