import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { useCloseOnBack } from '@/platform/backButton/useCloseOnBack';

interface OverlayProps {
  children: ReactNode;
  /** Called for the back button and for a tap outside the content. */
  onDismiss: () => void;
  /** Whether to dim the background. */
  isDialog?: boolean;
}

export function Overlay({ children, onDismiss, isDialog = false }: OverlayProps) {
  useCloseOnBack(true, onDismiss);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade" onRequestClose={onDismiss}>
      <Pressable accessible={false} onPress={onDismiss} style={[StyleSheet.absoluteFill, isDialog && styles.dimmed]} />
      {children}
    </Modal>
  );
}

const styles = StyleSheet.create({ dimmed: { backgroundColor: '#00000066' } });
