import { StyleSheet, Text, View } from 'react-native';
import { ROW_HEIGHT } from '@/features/rooms/calendar/geometry';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface CalendarAppointmentProps {
  interval: string;
  styleHeight: number;
  styleTop: number;
  title?: string;
  userName?: string;
}

/** A booking in the room schedule. Its height depends on its duration, so its texts ignore the font scale. */
export function CalendarAppointment({ interval, styleHeight, styleTop, title, userName }: CalendarAppointmentProps) {
  const Headline = title ? Text : ShrinkToFitText;
  const [headline, ...details] = [title, userName, interval].filter(Boolean);
  return (
    <View style={[styles.container, { top: styleTop, height: styleHeight }]}>
      <View style={styles.headlineRow}>
        <Headline allowFontScaling={false} numberOfLines={1} style={styles.headline}>
          {headline}
        </Headline>
      </View>
      {styleHeight > ROW_HEIGHT && (
        <View style={styles.details}>
          {details.map((detail) => (
            <Text key={detail} allowFontScaling={false} numberOfLines={1} style={styles.detail}>
              {detail}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    position: 'absolute',
    width: '100%',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: '#ffffff40',
    overflow: 'hidden',
  },
  headlineRow: { justifyContent: 'center', height: ROW_HEIGHT - 4 },
  headline: { ...fontMaterialStyles.textAppearanceLabelLarge, lineHeight: undefined, color: '#ffffff' },
  details: { justifyContent: 'space-evenly', height: ROW_HEIGHT },
  detail: { ...fontMaterialStyles.textAppearanceBodySmall, lineHeight: ROW_HEIGHT / 2, color: '#ffffff' },
});
