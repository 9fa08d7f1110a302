import { type ReactNode, useDeferredValue, useState } from 'react';
import type { LoadState } from '@/data/hooks/useLoad';
import { TabsWithScene } from '@/ui/tabs/TabsWithScene';
import type { TabItem } from '@/ui/tabs/tabItem';
import { getSortByAfterTap, parseSortBy } from '../rules/searchAndSort';
import type { CommunityListOptions } from './CommunityList';

/** What of a community is in view, as a link to it says. */
export interface CommunityView {
  tab?: string;
  column?: string;
  order?: string;
}

export interface CommunityTabsProps {
  load: LoadState;
  view: CommunityView;
  onViewChange: (change: CommunityView) => void;
  searchValue?: string;
}

/** The lists of a community side by side. They share one order: their columns are the same. */
export function CommunityTabs({
  load,
  view,
  onViewChange,
  searchValue,
  tabs,
}: CommunityTabsProps & { tabs: (TabItem & { render: (list: CommunityListOptions) => ReactNode })[] }) {
  const sortBy = parseSortBy(view);
  const onSortByTap = (tapped: string) => {
    const { column, order } = getSortByAfterTap(sortBy, tapped);
    onViewChange({ column, order: String(order) });
  };

  const selected = view.tab || 'companies';
  const list = { load, searchValue, sortBy, onSortByTap };
  // Nobody waits for the lists that are out of view.
  const listLater = useDeferredValue(list);

  return (
    <TabsWithScene
      items={tabs}
      selected={selected}
      renderScene={({ item }) => item.render(item.value === selected ? list : listLater)}
      onChange={({ item }) => onViewChange({ tab: item.value })}
    />
  );
}

interface CommunitySearchProps {
  /** What the page behind shows. It stays so, whatever is looked at here. */
  view: CommunityView;
  searchValue: string;
  children: (tabs: CommunityTabsProps) => ReactNode;
}

/** What a search finds in the lists that have been loaded. */
export function CommunitySearch({ view: initialView, searchValue, children }: CommunitySearchProps) {
  const [view, setView] = useState(initialView);
  return children({
    load: loadedState,
    view,
    onViewChange: (change) => setView({ ...view, ...change }),
    searchValue,
  });
}

const loadedState: LoadState = { isLoading: false, isRefreshing: false, reload: async () => undefined };
