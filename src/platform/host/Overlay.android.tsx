import type { ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { useCover } from '@/platform/backKey/useCover';

interface OverlayProps {
  children: ReactNode;
  /** The back key, or a tap beside the content. */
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
