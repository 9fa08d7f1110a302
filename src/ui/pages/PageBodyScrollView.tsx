import { type Ref, useContext, useImperativeHandle } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { ScrollingFootContext } from './PageBodySafeAreaViewColumn';
import { PageRefreshControl } from './PageRefreshControl';
import { FieldInSightContext, useFieldInSight } from './useFieldInSight';
import { usePageInsets } from './usePageInsets';
import { PageSightContext, type ScrollingPage, usePageSight } from './usePageSight';
import { withoutAnchoring } from './withoutAnchoring';

interface PageBodyScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollingPage>;
  /** Makes the page refresh when it is pulled down. */
  onRefresh?: () => void;
  refreshing?: boolean;
}

export function PageBodyScrollView({
  ref,
  onRefresh,
  refreshing = false,
  style,
  children,
  ...props
}: PageBodyScrollViewProps) {
  const insets = usePageInsets();
  const foot = useContext(ScrollingFootContext);
  const { scroller, measurePage, noteFieldScroll, scrollToField, fieldInSight } = useFieldInSight();
  const sight = usePageSight(scroller, scrollToField);
  useImperativeHandle(ref, () => sight.scrollingPage, [sight.scrollingPage]);

  return (
    <FieldInSightContext value={fieldInSight}>
      <ScrollView
        contentInsetAdjustmentBehavior="automatic"
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={scroller}
        onLayout={(event) => {
          measurePage(event);
          sight.noteLayout();
        }}
        onContentSizeChange={sight.noteLayout}
        onScroll={() => {
          noteFieldScroll();
          sight.noteScroll();
        }}
        onTouchStart={sight.noteTouch}
        // So a mouse or a keyboard does.
        onFocus={sight.noteTouch}
        // What happens to the page is measured against where it was just before.
        scrollEventThrottle={1}
        refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        style={[styles.container, !sight.isKeptByBrowser && withoutAnchoring, insets.sides, style]}
      >
        <PageSightContext value={sight.pageSight}>{children}</PageSightContext>
        {foot}
        <View style={{ height: insets.end }} />
      </ScrollView>
    </FieldInSightContext>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
