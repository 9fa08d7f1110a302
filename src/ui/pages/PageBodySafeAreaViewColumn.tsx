import { StyleSheet } from 'react-native';
import {
  type Edge,
  type EdgeInsets,
  SafeAreaInsetsContext,
  SafeAreaView,
  type SafeAreaViewProps,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';

interface PageBodySafeAreaViewColumnProps extends Omit<SafeAreaViewProps, 'edges'> {
  edges?: readonly Edge[];
}

const allEdges: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

/** The outer box of a page: keeps what is in it off the notches and bars, on the `edges` given. */
export function PageBodySafeAreaViewColumn({
  edges = allEdges,
  style,
  children,
  ...props
}: PageBodySafeAreaViewColumnProps) {
  const insets = useSafeAreaInsets();
  // What scrolls inside needs to keep clear of the other edges only.
  const insetsInside = { ...insets, ...Object.fromEntries(edges.map((edge) => [edge, 0])) } as EdgeInsets;

  return (
    <SafeAreaView {...props} edges={edges} style={[styles.container, style]}>
      <SafeAreaInsetsContext value={insetsInside}>{children}</SafeAreaInsetsContext>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
