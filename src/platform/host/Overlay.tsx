import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

interface OverlayProps {
  children: ReactNode;
  /** A tap beside the content. */
  onDismiss: () => void;
  isDimmed?: boolean;
}

/** iOS opens a `Modal` only from the topmost screen; this stands above all of them. */
export function Overlay({ children, onDismiss, isDimmed }: OverlayProps) {
  return (
    <FullWindowOverlay>
      <Pressable accessible={false} onPress={onDismiss} style={[StyleSheet.absoluteFill, isDimmed && styles.dimmed]} />
      {children}
    </FullWindowOverlay>
  );
}

const styles = StyleSheet.create({ dimmed: { backgroundColor: '#00000066' } });
