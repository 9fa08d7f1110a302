import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { PageBodyPaginatedList, type PaginatedListDefinition } from '@/ui/pages/PageBodyPaginatedList';
import { MemberLoadGate } from './MemberLoadGate';

interface MemberHistoryProps<Item extends { id: string | number }> {
  title: string;
  history: PaginatedListDefinition<Item, { organizationRef: string; userRef: string }>;
  /** Whether the location has enabled the feature that the records belong to, such as events. */
  isEnabled?: boolean;
}

/** The page with a member's bookings, tickets, orders or payments at the location. */
export function MemberHistory<Item extends { id: string | number }>({
  title,
  history,
  isEnabled,
}: MemberHistoryProps<Item>) {
  const organizationRef = useOrganizationContext().organization.id;
  return (
    <>
      <HeaderForPages titleText={title} />
      <MemberLoadGate isEnabled={isEnabled}>
        {({ userRef }) => <PageBodyPaginatedList {...history} filters={{ organizationRef, userRef }} />}
      </MemberLoadGate>
    </>
  );
}
