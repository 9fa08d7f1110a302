import { type Ref, useImperativeHandle } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { PageRefreshControl } from './PageRefreshControl';
import { FieldInSightContext, useFieldInSight } from './useFieldInSight';
import { usePageInsets } from './usePageInsets';
import { PageSightContext, usePageSight } from './usePageSight';

interface PageBodyScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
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
  const { scroller, measurePage, scrollToField, fieldInSight } = useFieldInSight();
  const { pageSight, tellWatchers } = usePageSight(scroller);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the scroller stays the same.
  useImperativeHandle(ref, () => scroller.current as ScrollView, []);

  return (
    <FieldInSightContext value={fieldInSight}>
      <ScrollView
        contentInsetAdjustmentBehavior="automatic"
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={scroller}
        onLayout={(event) => {
          measurePage(event);
          tellWatchers();
        }}
        onContentSizeChange={() => {
          scrollToField();
          tellWatchers();
        }}
        onScroll={tellWatchers}
        scrollEventThrottle={50}
        refreshControl={onRefresh && <PageRefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
        style={[styles.container, insets.sides, style]}
      >
        <PageSightContext value={pageSight}>{children}</PageSightContext>
        {insets.end > 0 && <View style={{ height: insets.end }} />}
      </ScrollView>
    </FieldInSightContext>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
