import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useTimingAnimation } from '@/ui/device/useTimingAnimation';
import { TabBarAndroid } from './TabBarAndroid';
import type { TabItem } from './tabItem';

interface TabsProps<Value extends string> {
  items: readonly TabItem<Value>[];
  selected: Value;
  onChange: (value: Value) => void;
}

/** Tab bar without pages. The parent renders the content of the selected tab. */
export function Tabs<Value extends string>({ items, selected, onChange }: TabsProps<Value>) {
  const window = useWindowDimensions();
  const [width, setWidth] = useState(window.width);
  const selectedIndex = items.findIndex(({ value }) => value === selected);
  const offset = useTimingAnimation(selectedIndex * width, 250);

  return (
    <View style={styles.container} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <TabBarAndroid
        items={items}
        selectedIndex={selectedIndex}
        offset={offset}
        width={width}
        onChange={(index) => items[index] && onChange(items[index].value)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', overflow: 'hidden' },
});
