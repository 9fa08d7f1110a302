import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import type { Room } from '@/data/records/room';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { pageLink } from '@/ui/navigation/pageLink';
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

/** The title of a room in the day of all rooms: its name leads to its week, the rest to its details. */
export function CalendarColumnTitle({ isDayDisabled, room, textPrice, onInformationTap }: CalendarColumnTitleProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const label = `${room.title}, ${intl.formatMessage({ defaultMessage: 'Information' })}`;
  const color = isDayDisabled ? theme.onSurface38 : theme.onSurfaceVariant;

  return (
    <View style={styles.container}>
      <ProgressiveImage
        alt={label}
        url={room.imageUrl}
        styleAspectRatio={2}
        style={styles.picture}
        onTap={onInformationTap}
      />
      <View style={styles.row}>
        <TouchableRipple
          label={null}
          href={pageLink('/suite/organizations/:organizationId/rooms/:roomId', {
            organizationId: room.organizationRef,
            roomId: room.id,
          })}
          style={styles.link}
        >
          <Text numberOfLines={1} style={[styles.title, isDayDisabled && { color }]}>
            {room.title}
          </Text>
        </TouchableRipple>
        <ActionIconPrimaryAndroid
          label={label}
          iconNameAndroid="info-outline"
          size={ICON_SIZE}
          stylePadding={3}
          onTap={onInformationTap}
        />
      </View>
      {Boolean(room.numberOfSeats) && (
        <View style={styles.row}>
          <Text style={[styles.detail, { color }]}>{room.numberOfSeats}</Text>
          <MaterialIcon name="person-outline" size={ICON_SIZE} color={color} />
        </View>
      )}
      {textPrice && (
        <Text numberOfLines={room.numberOfSeats ? 1 : 2} style={[styles.detail, { color }]}>
          {textPrice}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  container: { flex: 1, paddingHorizontal: 4 },
  picture: { borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  link: { flexShrink: 1 },
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, color: theme.onBackground },
  detail: fontMaterialStyles.textAppearanceBodySmall,
}));
