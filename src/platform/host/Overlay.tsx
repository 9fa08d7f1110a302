import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useCover } from '@/platform/backKey/useCover';
import { getLook } from './look';

interface OverlayProps {
  children: ReactNode;
  /** Called for a tap outside the content, and for VoiceOver's escape gesture. */
  onDismiss: () => void;
  /** Whether to dim the background. The content then has its own close button. */
  isDialog?: boolean;
}

/** Uses `FullWindowOverlay`, because iOS can present a `Modal` only from the topmost screen. */
export function Overlay({ children, onDismiss, isDialog = false }: OverlayProps) {
  useCover(true, onDismiss);
  return (
    <FullWindowOverlay>
      <View onAccessibilityEscape={onDismiss} collapsable={false} style={StyleSheet.absoluteFill}>
        <Pressable
          accessible={!isDialog}
          accessibilityRole="button"
          // "Close" instead of "Cancel", which would be ambiguous in a menu that can cancel a booking.
          accessibilityLabel={getLook().texts.close}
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
