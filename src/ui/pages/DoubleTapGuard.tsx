import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const BLOCKED_TIME = 500;

interface DoubleTapGuardProps {
  children: ReactNode;
  /** For pages: people scroll a new one at once, and only what comes back needs the pause. */
  isInitiallyEnabled?: boolean;
}

/**
 * Takes no taps in the first half second, nor in that after its screen has come back: the second half of a double tap
 * must not press what was behind the first, which nobody has read.
 */
export function DoubleTapGuard({ children, isInitiallyEnabled = false }: DoubleTapGuardProps) {
  const isFocused = useIsFocused();
  const [isOpen, setOpen] = useState(isInitiallyEnabled);
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setOpen(true), BLOCKED_TIME);
    return () => {
      clearTimeout(timer);
      setOpen(false);
    };
  }, [isFocused]);

  return (
    // Phones would leave the view out whenever it takes taps, and draw all that is in it anew: fields lost their focus.
    <View collapsable={false} style={[styles.container, { pointerEvents: isOpen ? 'auto' : 'none' }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
