import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions } from 'react-native';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { TabViewAndroid } from './TabViewAndroid';
import type { TabItem } from './tabItem';

interface TabsWithSceneProps<Item extends TabItem> {
  items: readonly Item[];
  /** The tab in view. */
  selected: string;
  /** Draws the page of a tab. */
  renderScene: (scene: { item: Item }) => ReactNode;
  onChange?: (scene: { item: Item }) => void;
}

/** Tabs over pages, to tap or to swipe between. */
export function TabsWithScene<Item extends TabItem>({
  items,
  selected,
  renderScene,
  onChange,
}: TabsWithSceneProps<Item>) {
  const intl = useIntl();
  const { width } = useWindowDimensions();
  const selectedIndex = items.findIndex(({ value }) => value === selected);

  if (selectedIndex === -1)
    return (
      <PageBodyError text={intl.formatMessage({ defaultMessage: "We couldn't find the page you were looking for." })} />
    );
  return (
    <TabViewAndroid
      selectedIndex={selectedIndex}
      initialWidth={width}
      items={items}
      renderScene={renderScene}
      onIndexChange={(index) => items[index] && onChange?.({ item: items[index] })}
    />
  );
}
