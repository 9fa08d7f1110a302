import { useIntl } from 'react-intl';
import { type StyleProp, Text, type ViewStyle } from 'react-native';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { type DeskWithAvailableSeats, getDeskAvailabilityText } from '../rules/deskSeats';

interface DeskMarkerProps {
  desk: DeskWithAvailableSeats;
  /** Selected number of seats. */
  seats: number;
  /** Whether the bookings are loaded. */
  areBookingsLoaded: boolean;
  isDayUnavailable: boolean;
  href: string;
  style: StyleProp<ViewStyle>;
}

/** Marker of a desk on a floor plan, with the number of available seats. */
export function DeskMarker({ desk, seats, areBookingsLoaded, isDayUnavailable, href, style }: DeskMarkerProps) {
  const intl = useIntl();
  const styles = useStyles();
  const isCounted = areBookingsLoaded && !isDayUnavailable;
  const isAvailable = isCounted && desk.seatsAvailable >= seats;
  return (
    <TouchableRipple
      label={areBookingsLoaded ? `${desk.title}, ${getDeskAvailabilityText(intl, desk, isDayUnavailable)}` : desk.title}
      href={href}
      style={[styles.mark, style]}
    >
      <Text style={[styles.seats, isAvailable && styles.seatsAvailable]}>
        {isCounted ? intl.formatNumber(desk.seatsAvailable) : '–'}
      </Text>
      <Text numberOfLines={2} style={styles.title}>
        {desk.title}
      </Text>
    </TouchableRipple>
  );
}

const useStyles = makeStyles((theme) => ({
  mark: { alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  seats: {
    ...fontMaterialStyles.textAppearanceLabelLarge,
    minWidth: 28,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    color: theme.onSurfaceVariant,
    backgroundColor: theme.surfaceVariant,
  },
  seatsAvailable: { color: theme.onPrimary, backgroundColor: theme.primary },
  title: {
    alignSelf: 'stretch',
    ...fontMaterialStyles.textAppearanceLabelSmall,
    letterSpacing: 0,
    textAlign: 'center',
    color: theme.onBackground,
  },
}));
