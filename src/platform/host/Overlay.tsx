import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useCover } from '@/platform/backKey/useCover';
import { getLook } from './look';

interface OverlayProps {
  children: ReactNode;
  /** A tap beside the content, or the gesture by which VoiceOver leaves things. */
  onDismiss: () => void;
  /** Dims what is behind, and has a button of its own that closes it. */
  isDialog?: boolean;
}

/** iOS opens a `Modal` only from the topmost screen; this stands above all of them. */
export function Overlay({ children, onDismiss, isDialog = false }: OverlayProps) {
  useCover(true, onDismiss);
  return (
    <FullWindowOverlay>
      <View onAccessibilityEscape={onDismiss} collapsable={false} style={StyleSheet.absoluteFill}>
        <Pressable
          accessible={!isDialog}
          accessibilityRole="button"
          // Not "Cancel", which in some menus calls off a booking.
          accessibilityLabel={getLook().texts.close}
          // VoiceOver would touch the middle, where the content may be.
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
