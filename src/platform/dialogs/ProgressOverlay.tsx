import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { announce } from '@/platform/announcements';
import { useDialogColors } from '@/platform/dialogHost';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { Overlay } from '@/platform/dialogHost/Overlay';
import { DialogButton } from './DialogButton';

/** Avoids a flash of the spinner when the work is quick. */
const SPINNER_DELAY = 300;

/** A spinner that blocks the app. It has a button to cancel, because iPhones have no back button. */
export function ProgressOverlay({ onDismiss }: { onDismiss: () => void }) {
  const colors = useDialogColors();
  const { loading, cancel } = getDialogSettings().texts;
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => {
      setIsVisible(true);
      announce(loading);
    }, SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, [loading]);

  return (
    <Overlay isDialog={isVisible} onDismiss={onDismiss}>
      {/* Catches taps, also of VoiceOver, because otherwise an impatient second tap would dismiss the overlay. */}
      <View accessibilityViewIsModal style={styles.screen}>
        {isVisible && (
          <View style={[styles.box, { backgroundColor: colors.surface }]}>
            <ActivityIndicator accessibilityLabel={loading} color={colors.primary} size="large" />
            <DialogButton label={cancel} onPress={onDismiss} />
          </View>
        )}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 28, gap: 8, padding: 24, paddingBottom: 12 },
});
