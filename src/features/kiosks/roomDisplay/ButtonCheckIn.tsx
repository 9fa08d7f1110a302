import { useIntl } from 'react-intl';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSubmit } from '@/data/hooks/useSubmit';
import { ShrinkToFitText } from '@/platform/shrinkToFitText';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';

interface ButtonCheckInProps {
  isCheckedIn: boolean;
  onPress: () => Promise<void>;
}

/** Button for checking in to a booking. Disabled once the booking is checked in. */
export function ButtonCheckIn({ isCheckedIn, onPress }: ButtonCheckInProps) {
  const intl = useIntl();
  const { submit, isSubmitting } = useSubmit(onPress);
  // The server may report the check-in before it responds.
  const isLoading = isSubmitting && !isCheckedIn;
  const label = isCheckedIn
    ? intl.formatMessage({ id: 'checked-in-room-button', defaultMessage: 'Checked In' })
    : intl.formatMessage({ id: 'check-in-room-button', defaultMessage: 'Check In' });
  return (
    <View style={[styles.container, isCheckedIn && styles.checkedIn]}>
      <TouchableRipple
        label={null}
        color="#ffffff"
        isRippleInFront
        isLoading={isLoading}
        onTap={isCheckedIn ? undefined : () => submit()}
        style={styles.content}
      >
        {isLoading && <ActivityIndicator aria-hidden color="#ffffff" />}
        <ShrinkToFitText style={styles.label}>{label}</ShrinkToFitText>
      </TouchableRipple>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginTop: 8, borderRadius: 12, backgroundColor: '#00000066', overflow: 'hidden' },
  checkedIn: { opacity: 0.5 },
  content: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  label: { ...fontMaterialStyles.textAppearanceBodyLarge, flexShrink: 1, color: '#ffffff' },
});
