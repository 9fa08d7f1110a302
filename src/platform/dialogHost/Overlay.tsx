import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useCloseOnBack } from '@/platform/backButton/useCloseOnBack';
import { getDialogSettings } from './dialogSettings';

interface OverlayProps {
  children: ReactNode;
  /** Called for a tap outside the content, and for VoiceOver's escape gesture. */
  onDismiss: () => void;
  /** Whether to dim the background. The content then has its own close button. */
  isDialog?: boolean;
}

/** Uses `FullWindowOverlay`, because iOS can present a `Modal` only from the topmost screen. */
export function Overlay({ children, onDismiss, isDialog = false }: OverlayProps) {
  useCloseOnBack(true, onDismiss);
  return (
    <FullWindowOverlay>
      <View onAccessibilityEscape={onDismiss} collapsable={false} style={StyleSheet.absoluteFill}>
        <Pressable
          accessible={!isDialog}
          accessibilityRole="button"
          // "Close" instead of "Cancel", which would be ambiguous in a menu that can cancel a booking.
          accessibilityLabel={getDialogSettings().texts.close}
          // By default, VoiceOver taps the centre of the element, which the content may cover.
          onAccessibilityTap={onDismiss}
          onPress={onDismiss}
          style={[StyleSheet.absoluteFill, isDialog && styles.dimmed]}
        />
        {children}
      </View>
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ dimmed: { backgroundColor: '#00000066' } });
