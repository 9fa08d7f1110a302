import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

const PAUSE = 500;

/** Takes no taps in its first half second: a double tap on one step must not confirm the next, which nobody has read. */
export function HastyTapGuard({ children }: { children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOpen(true), PAUSE);
    return () => clearTimeout(timer);
  }, []);

  return <View style={[styles.container, { pointerEvents: isOpen ? 'auto' : 'none' }]}>{children}</View>;
}

const styles = StyleSheet.create({ container: { flex: 1 } });
