import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useLookColors } from '@/platform/host';
import { getLook } from '@/platform/host/look';
import { Overlay } from '@/platform/host/Overlay';

/** Avoids a flash of the spinner when the work is quick. */
const SPINNER_DELAY = 300;

export function ProgressOverlay({ onDismiss }: { onDismiss: () => void }) {
  const colors = useLookColors();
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
            <ActivityIndicator accessibilityLabel={getLook().texts.loading} color={colors.primary} size="large" />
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
