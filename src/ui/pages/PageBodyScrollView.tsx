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
  /** Enables pull-to-refresh. */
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
  const { scroller, measurePage, handleFieldScroll, scrollToField, focusedFieldContext } = useScrollToFocusedField();
  const pageViewport = usePageViewport(scroller, scrollToField);
  useImperativeHandle(ref, () => pageViewport.scrollHandle, [pageViewport.scrollHandle]);

  return (
    <FocusedFieldContext value={focusedFieldContext}>
      <ScrollView
        contentInsetAdjustmentBehavior="automatic"
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={scroller}
        onLayout={(event) => {
          measurePage(event);
          pageViewport.handleLayout();
        }}
        onContentSizeChange={pageViewport.handleLayout}
        onScroll={() => {
          handleFieldScroll();
          pageViewport.handleScroll();
        }}
        onTouchStart={pageViewport.handleTouch}
        // With a mouse or keyboard, there are focus events instead of touch events.
        onFocus={pageViewport.handleTouch}
        // Report every scroll event, because the viewport hook needs the latest position when the layout changes.
        scrollEventThrottle={1}
        refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        style={[
          styles.container,
          !pageViewport.usesBrowserScrollAnchoring && noScrollAnchoringStyle,
          insets.sides,
          style,
        ]}
      >
        <PageViewportContext value={pageViewport.viewport}>{children}</PageViewportContext>
        {foot}
        <View style={{ height: insets.end }} />
      </ScrollView>
    </FocusedFieldContext>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
