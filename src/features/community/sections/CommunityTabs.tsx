import { type ReactNode, useDeferredValue, useState } from 'react';
import type { LoadState } from '@/data/hooks/useLoad';
import { TabsWithScene } from '@/ui/tabs/TabsWithScene';
import type { TabItem } from '@/ui/tabs/tabItem';
import { getSortByAfterTap, parseSortBy } from '../rules/searchAndSort';
import type { CommunityListOptions } from './CommunityList';

/** The selected tab and sort order, from the query parameters of the page. */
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

/** The lists of companies and members in tabs. Both have the same columns, so they share the sort order. */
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
  // Rerender hidden tabs later, so that they don't delay the visible one.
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
  /** The tab and sort order of the page behind the search. Changes here don't affect that page. */
  view: CommunityView;
  searchValue: string;
  children: (tabs: CommunityTabsProps) => ReactNode;
}

/** Searches the lists that the page has loaded. */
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
