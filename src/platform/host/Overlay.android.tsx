import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { useCover } from '@/platform/backKey/useCover';

interface OverlayProps {
  children: ReactNode;
  /** Called for the back button and for a tap outside the content. */
  onDismiss: () => void;
}

export function Overlay({ children, onDismiss }: OverlayProps) {
  useCover(true, onDismiss);
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="fade" onRequestClose={onDismiss}>
      <Pressable accessible={false} onPress={onDismiss} style={StyleSheet.absoluteFill} />
      {children}
    </Modal>
  );
}
