import { StyleSheet, View } from 'react-native';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { BUTTON_FULL_ANDROID_HEIGHT } from '@/ui/rows/rowHeights';

interface CalendarNavigationProps {
  todayLabel: string;
  onDateToday: () => void;
}

/** Toolbar above the timeline, with a button that scrolls back to today. */
export function CalendarNavigation({ todayLabel, onDateToday }: CalendarNavigationProps) {
  return (
    <View style={styles.container}>
      <ButtonTextAndroid label={todayLabel} onTap={onDateToday} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    minHeight: BUTTON_FULL_ANDROID_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
  },
});
