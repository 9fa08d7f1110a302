import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import type { Room } from '@/data/records/room';
import { join } from '@/data/texts/texts';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface CalendarColumnTitleProps {
  isDayDisabled: boolean;
  room: Room;
  textPrice: string | undefined;
  onInformationTap: () => void;
}

const ICON_SIZE = 14;

/** Column header of a room. Its texts open the room's week, its image opens the details. */
export function CalendarColumnTitle({ isDayDisabled, room, textPrice, onInformationTap }: CalendarColumnTitleProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const color = isDayDisabled ? theme.onSurface38 : theme.onSurfaceVariant;
  const people = intl.formatMessage({
    id: 'suite-modal-organization-bookings-booking-create-section-people',
    defaultMessage: 'People',
  });

  return (
    <View style={styles.container}>
      <TouchableRipple label={null} onTap={onInformationTap} isRepeated isRippleHidden>
        <ProgressiveImage url={room.imageUrl} styleAspectRatio={2} style={styles.picture} />
      </TouchableRipple>
      <View style={styles.texts}>
        <TouchableRipple
          label={join(
            [room.title, room.numberOfSeats ? `${people}: ${room.numberOfSeats}` : undefined, textPrice],
            ', ',
          )}
          href={getPageLink('/suite/organizations/:organizationId/rooms/:roomId', {
            organizationId: room.organizationRef,
            roomId: room.id,
          })}
          style={StyleSheet.absoluteFill}
        />
        <View style={styles.row}>
          <View aria-hidden style={styles.name}>
            <Text numberOfLines={1} style={[styles.title, isDayDisabled && { color }]}>
              {room.title}
            </Text>
          </View>
          <ActionIconPrimaryAndroid
            label={`${room.title}, ${intl.formatMessage({ defaultMessage: 'Information' })}`}
            iconNameAndroid="info-outline"
            size={ICON_SIZE}
            stylePadding={3}
            onTap={onInformationTap}
          />
        </View>
        <View aria-hidden style={styles.details}>
          {Boolean(room.numberOfSeats) && (
            <View style={styles.row}>
              <Text style={[styles.detail, { color }]}>{room.numberOfSeats}</Text>
              <MaterialIcon name="person-outline" size={ICON_SIZE} color={color} />
            </View>
          )}
          {textPrice && (
            <ShrinkToFitText numberOfLines={room.numberOfSeats ? 1 : 2} style={[styles.detail, { color }]}>
              {textPrice}
            </ShrinkToFitText>
          )}
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1, paddingHorizontal: 4 },
  picture: { borderRadius: 8 },
  texts: { flex: 1 },
  /** Taps on the texts reach the link behind them. */
  row: { flexDirection: 'row', alignItems: 'center', gap: 2, pointerEvents: 'box-none' },
  name: { flexShrink: 1, pointerEvents: 'none' },
  details: { pointerEvents: 'none' },
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, color: theme.onBackground },
  detail: fontMaterialStyles.textAppearanceBodySmall,
}));
