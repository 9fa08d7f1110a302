import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const BLOCKED_TIME = 500;

interface DoubleTapGuardProps {
  children: ReactNode;
  /**
   * Accepts taps right after opening. Set it for pages, because users may scroll at once. Taps are then only blocked
   * when the page gets the focus again.
   */
  isInitiallyEnabled?: boolean;
}

/**
 * Ignores taps for half a second after its screen has opened or got the focus again. Otherwise the second tap of a
 * double tap could press a button that has just appeared.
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
    // Without `collapsable={false}`, phones would flatten the view as soon as it accepts taps, and remount its
    // children. Fields would lose the focus.
    <View collapsable={false} style={[styles.container, { pointerEvents: isOpen ? 'auto' : 'none' }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
