import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';
import { PageBodyPaginatedList, type PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';

interface PageAccountHistoryProps<Item extends { id: string | number }> {
  title: string;
  history: PaginatedListDefinition<Item, { networkRef: string; userRef: string }>;
}

/** A history of the signed-in user, such as their room bookings, across all locations of the network. */
export function PageAccountHistory<Item extends { id: string | number }>({
  title,
  history,
}: PageAccountHistoryProps<Item>) {
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();
  return (
    <>
      <HeaderForPages titleText={title} />
      {userRef ? <PageBodyPaginatedList {...history} filters={{ networkRef, userRef }} /> : <PageBodyLoginRequired />}
    </>
  );
}
