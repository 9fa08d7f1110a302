import { type Ref, useContext, useImperativeHandle } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { noScrollAnchoringStyle } from './noScrollAnchoringStyle';
import { ScrollableFooterContext } from './PageBodySafeAreaViewColumn';
import { PageRefreshControl } from './PageRefreshControl';
import { usePageInsets } from './usePageInsets';
import { type PageScrollHandle, PageViewportContext, usePageViewport } from './usePageViewport';
import { FocusedFieldContext, useScrollToFocusedField } from './useScrollToFocusedField';

interface PageBodyScrollViewProps extends ScrollViewProps {
  ref?: Ref<PageScrollHandle>;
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
  const foot = useContext(ScrollableFooterContext);
  const { scroller, measurePage, noteFieldScroll, scrollToField, fieldInSight } = useScrollToFocusedField();
  const sight = usePageViewport(scroller, scrollToField);
  useImperativeHandle(ref, () => sight.scrollingPage, [sight.scrollingPage]);

  return (
    <FocusedFieldContext value={fieldInSight}>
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
        style={[styles.container, !sight.isKeptByBrowser && noScrollAnchoringStyle, insets.sides, style]}
      >
        <PageViewportContext value={sight.pageSight}>{children}</PageViewportContext>
        {foot}
        <View style={{ height: insets.end }} />
      </ScrollView>
    </FocusedFieldContext>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
