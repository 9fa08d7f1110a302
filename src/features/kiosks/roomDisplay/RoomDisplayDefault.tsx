import { useState, useSyncExternalStore } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { getTimeConfig } from '@/data/dates/dateFormats';
import { alertSuccess } from '@/data/errors/errors';
import type { RoomDisplayBooking } from '@/data/records/roomDisplay';
import { isCheckInOffered } from '@/features/rooms/rules/checkIn';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import type { KioskParameters } from '@/ui/navigation/activeKiosk';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useInsets } from '@/ui/pages/usePageInsets';
import { getTextColorOn } from '@/ui/theme/contrast';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { BookingBlockDetails } from './BookingBlockDetails';
import { ButtonCheckIn } from './ButtonCheckIn';
import { createRoomDisplayStore } from './createRoomDisplayStore';
import { ProgressBar } from './ProgressBar';
import { RoomScheduleBody } from './RoomScheduleBody';
import { getCurrentAndNextBooking, getDisplayedAvailability, isRoomBookingInCheckInInterval } from './roomAvailability';
import { statusColors } from './statusColors';

type RoomDisplayDefaultProps = KioskParameters['RootRoomDisplayNative'] & {
  /** Domain of the network's website, for the QR code that opens the room. */
  domain: string;
  onBookingsFetchError: Parameters<typeof createRoomDisplayStore>[0]['onBookingsFetchError'];
};

/**
 * Shows whether a room is available, in a size that can be read from a distance, and lets users check in to their
 * booking.
 */
export function RoomDisplayDefault({ domain, ...options }: RoomDisplayDefaultProps) {
  const intl = useIntl();
  const insets = useInsets();
  const [display] = useState(() => createRoomDisplayStore(options));
  const [roomHeight, setRoomHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const records = useSyncExternalStore(display.run, display.getState);

  const { nowDate: now, organization, room, roomBookings } = records;
  const { timezoneId } = organization;
  const { status, label } = getDisplayedAvailability(records, now, intl);
  const { light, dark, text: color } = statusColors[status];
  const panel = { backgroundColor: `${dark}BF` };
  const { current, next } = getCurrentAndNextBooking(roomBookings, now);
  // The room display can't be scrolled, so its contents are scaled down if they don't fit, such as with a large font
  // scale.
  const isTooHigh = contentHeight > roomHeight;
  const isNextShown = next && isCheckInOffered(room, next) && isRoomBookingInCheckInInterval(room, next, now);

  const renderCheckIn = ({ id, isCheckedIn = false }: RoomDisplayBooking) => (
    <ButtonCheckIn
      key={id}
      isCheckedIn={isCheckedIn}
      onPress={async () => {
        await display.checkIn(id);
        alertSuccess({
          text: intl.formatMessage({
            id: 'suite-alerts-success-booking-check-in',
            defaultMessage: 'Booking confirmed.',
          }),
        });
      }}
    />
  );

  return (
    <View style={styles.container}>
      {room.imageUrl && <ProgressiveImage url={room.imageUrl} style={StyleSheet.absoluteFill} />}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: `${light}D9` }]} />

      <View
        onLayout={({ nativeEvent }) => setRoomHeight(nativeEvent.layout.height)}
        style={[styles.left, { marginLeft: insets.left, marginBottom: insets.bottom }]}
      >
        <View
          onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
          style={[styles.content, isTooHigh && { transform: [{ scale: roomHeight / contentHeight }] }]}
        >
          <View>
            <Text role="heading" numberOfLines={1} style={[styles.title, { color }]}>
              {room.title}
            </Text>
            <ShrinkToFitText numberOfLines={2} minScale={0.5} style={[styles.status, { color }]}>
              {label}
            </ShrinkToFitText>
            <View style={styles.panels}>
              {current && (
                <View style={[styles.panel, styles.panelCurrent, panel]}>
                  <BookingBlockDetails
                    title={current.title || intl.formatMessage({ defaultMessage: 'Current Booking' })}
                    userName={current.userName}
                  />
                  <ProgressBar nowTimestamp={now} roomBooking={current} timezoneId={timezoneId} />
                  {isCheckInOffered(room, current) && renderCheckIn(current)}
                </View>
              )}
              {isNextShown && (
                <View style={[styles.panel, styles.panelNext, panel]}>
                  <BookingBlockDetails
                    title={next.title || intl.formatMessage({ defaultMessage: 'Next Booking' })}
                    titleNumberOfLines={2}
                    userName={next.userName}
                  />
                  {renderCheckIn(next)}
                </View>
              )}
            </View>
          </View>

          <View style={styles.code}>
            <QRCode
              value={
                domain +
                getPageLink('/suite/organizations/:organizationId/rooms/:roomId', {
                  organizationId: room.organizationRef,
                  roomId: room.id,
                })
              }
              size={90}
              color={dark}
              backgroundColor="transparent"
            />
            <Text style={[styles.caption, { color: getTextColorOn(light) }]}>
              {intl.formatMessage({ defaultMessage: 'Scan to Book' })}
            </Text>
          </View>
        </View>
      </View>

      <View style={[styles.right, panel, { paddingRight: insets.right }]}>
        <ShrinkToFitText style={styles.clock}>{intl.formatDate(now, getTimeConfig(timezoneId))}</ShrinkToFitText>
        <ShrinkToFitText role="heading" style={styles.heading}>
          {intl.formatMessage({
            id: 'suite-modal-organization-bookings-property-display-next-bookings-label',
            defaultMessage: 'Next Bookings',
          })}
        </ShrinkToFitText>
        <RoomScheduleBody nowTimestamp={now} organization={organization} roomBookings={roomBookings} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, flexDirection: 'row', overflow: 'hidden' },
  left: { flex: 1 },
  content: { flexGrow: 1, justifyContent: 'space-between', padding: 24, transformOrigin: 'left top' },
  title: fontMaterialStyles.textAppearanceHeadlineSmall,
  status: fontMaterialStyles.textAppearanceDisplayMedium,
  panels: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, marginTop: 24 },
  panel: { justifyContent: 'space-between', padding: 16, borderRadius: 16 },
  panelCurrent: { width: '60%', minWidth: 200 },
  panelNext: { width: '30%', minWidth: 160 },
  code: { alignItems: 'flex-start', gap: 8 },
  caption: fontMaterialStyles.textAppearanceTitleSmall,
  right: { width: '30%', maxWidth: 360, paddingTop: 24 },
  clock: {
    ...fontMaterialStyles.textAppearanceHeadlineSmall,
    marginBottom: 80,
    marginHorizontal: 16,
    color: '#ffffff',
  },
  heading: {
    ...fontMaterialStyles.textAppearanceTitleSmall,
    marginBottom: 8,
    marginHorizontal: 16,
    color: '#ffffff',
  },
});
