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
   * Stays visible below the scrolling content, such as the main button of a page. If it would leave too little room for
   * a field, as in landscape with an open keyboard, it scrolls with the content. It is remounted then and loses its
   * state.
   */
  footer?: ReactNode;
}

const allEdges: readonly Edge[] = ['top', 'right', 'bottom', 'left'];

/** Height of a field with its label and helper text. */
const MIN_CONTENT_HEIGHT = 96;

/** The footer, if it has to scroll with the content. Rendered by the scrolling page inside. */
export const ScrollableFooterContext = createContext<ReactElement | null>(null);

/** Outer container of a page. Keeps its content inside of the safe area on the given `edges`. */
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
  // The content only has to handle the insets of the other edges.
  const insetsInside = { ...insets, ...Object.fromEntries(edges.map((edge) => [edge, 0])) } as EdgeInsets;
  const isFootScrolling = height - footHeight < scaleByFontScale(MIN_CONTENT_HEIGHT);
  const measuredFoot = footer ? (
    <View onLayout={(event) => handleLayout(event, setFootHeight)} style={styles.foot}>
      {footer}
    </View>
  ) : null;

  return (
    <SafeAreaView
      {...props}
      edges={edges}
      onLayout={(event) => handleLayout(event, setHeight)}
      style={[styles.container, style]}
    >
      <SafeAreaInsetsContext value={insetsInside}>
        <ScrollableFooterContext value={isFootScrolling ? measuredFoot : null}>{children}</ScrollableFooterContext>
        {!isFootScrolling && measuredFoot}
      </SafeAreaInsetsContext>
    </SafeAreaView>
  );
}

function handleLayout({ nativeEvent }: LayoutChangeEvent, onHeightChange: (height: number) => void) {
  const { width, height } = nativeEvent.layout;
  // In browsers, a page that is covered by another one has no size.
  if (width > 0) onHeightChange(height);
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  foot: { width: '100%' },
});
