import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions } from 'react-native';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { TabViewAndroid } from './TabViewAndroid';
import type { TabItem } from './tabItem';

interface TabsWithSceneProps<Item extends TabItem> {
  items: readonly Item[];
  /** `value` of the visible tab. */
  selected: string;
  /** Renders the content of a tab. */
  renderScene: (scene: { item: Item }) => ReactNode;
  onChange?: (scene: { item: Item }) => void;
}

/** Tabs with pages. The user can tap a tab, or swipe between the pages. */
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
