import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { type History, PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';

interface PageAccountHistoryProps<Item extends { id: string | number }> {
  title: string;
  history: History<Item, { networkRef: string; userRef: string }>;
}

/** What the user has booked, joined or ordered in all locations of the network. */
export function PageAccountHistory<Item extends { id: string | number }>({
  title,
  history,
}: PageAccountHistoryProps<Item>) {
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();
  return (
    <>
      <HeaderForPages titleText={title} />
      {userRef ? <PageBodyPagedList {...history} filters={{ networkRef, userRef }} /> : <PageBodyLoginRequired />}
    </>
  );
}
