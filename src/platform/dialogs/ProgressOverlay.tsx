import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDialogColors } from '@/platform/dialogHost';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { Overlay } from '@/platform/dialogHost/Overlay';

/** Avoids a flash of the spinner when the work is quick. */
const SPINNER_DELAY = 300;

export function ProgressOverlay({ onDismiss }: { onDismiss: () => void }) {
  const colors = useDialogColors();
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsVisible(true), SPINNER_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <Overlay onDismiss={onDismiss}>
      {/* Catches taps, because otherwise an impatient second tap would dismiss the overlay. */}
      <View style={styles.screen}>
        {isVisible && (
          <View style={[styles.box, { backgroundColor: colors.surface }]}>
            <ActivityIndicator
              accessibilityLabel={getDialogSettings().texts.loading}
              color={colors.primary}
              size="large"
            />
          </View>
        )}
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 28, elevation: 3, padding: 24 },
});
