import type { ReactNode } from 'react';
import { useSelectorNetworkId } from '@/data/selectors/network';
import { useSelectorUserRef } from '@/data/selectors/user';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyLoginRequired } from '@/ui/pages/PageBodyLoginRequired';

interface PageAccountHistoryProps {
  title: string;
  /** Draws the list for the filters that leave only the user's own records. */
  children: (own: { networkRef: string; userRef: string }) => ReactNode;
}

/** What the user has booked, joined or ordered in all locations of the network. */
export function PageAccountHistory({ title, children }: PageAccountHistoryProps) {
  const networkRef = useSelectorNetworkId();
  const userRef = useSelectorUserRef();
  return (
    <>
      <HeaderForPages titleText={title} />
      {userRef ? children({ networkRef, userRef }) : <PageBodyLoginRequired />}
    </>
  );
}
