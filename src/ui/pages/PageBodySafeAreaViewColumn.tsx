import { createContext, type ReactElement, type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import {
  type Edge,
  type EdgeInsets,
  SafeAreaInsetsContext,
  SafeAreaView,
  type SafeAreaViewProps,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';

interface PageBodySafeAreaViewColumnProps extends Omit<SafeAreaViewProps, 'edges'> {
  edges?: readonly Edge[];
  /**
   * Stays in view below what scrolls, such as the big button of a page. Where that would leave no room for a field, as on
   * a phone held sideways with its keyboard open, it scrolls with the rest. It is drawn anew then, and remembers nothing.
   */
  footer?: ReactNode;
}

const allEdges: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

/** A field with its label and its note. */
const MIN_CONTENT_HEIGHT = 96;

/** What the page that scrolls inside shows at its end. */
export const ScrollableFooterContext = createContext<ReactElement | null>(null);

/** The outer box of a page: keeps what is in it off the notches and bars, on the `edges` given. */
export function PageBodySafeAreaViewColumn({
  edges = allEdges,
  footer,
  style,
  children,
  ...props
}: PageBodySafeAreaViewColumnProps) {
  const insets = useSafeAreaInsets();
  const [height, setHeight] = useState(Number.POSITIVE_INFINITY);
  const [footHeight, setFootHeight] = useState(0);
  // What scrolls inside needs to keep clear of the other edges only.
  const insetsInside = { ...insets, ...Object.fromEntries(edges.map((edge) => [edge, 0])) } as EdgeInsets;
  const isFootScrolling = height - footHeight < scaleByFontScale(MIN_CONTENT_HEIGHT);
  const measuredFoot = footer ? (
    <View onLayout={(event) => reportHeight(event, setFootHeight)} style={styles.foot}>
      {footer}
    </View>
  ) : null;

  return (
    <SafeAreaView
      {...props}
      edges={edges}
      onLayout={(event) => reportHeight(event, setHeight)}
      style={[styles.container, style]}
    >
      <SafeAreaInsetsContext value={insetsInside}>
        <ScrollableFooterContext value={isFootScrolling ? measuredFoot : null}>{children}</ScrollableFooterContext>
        {!isFootScrolling && measuredFoot}
      </SafeAreaInsetsContext>
    </SafeAreaView>
  );
}

function reportHeight({ nativeEvent }: LayoutChangeEvent, note: (height: number) => void) {
  const { width, height } = nativeEvent.layout;
  // In the browser a page without any is covered by another.
  if (width > 0) note(height);
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  foot: { width: '100%' },
});
