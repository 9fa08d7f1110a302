import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import { type History, PageBodyPagedList } from '@/ui/pages/PageBodyPagedList';
import { MemberLadder } from './MemberLadder';

interface MemberHistoryProps<Item extends { id: string | number }> {
  title: string;
  history: History<Item, { organizationRef: string; userRef: string }>;
  /** The feature that the records belong to, where the location can turn it off. */
  isEnabled?: boolean;
}

/** What one member has booked, joined, ordered or paid at the location. */
export function MemberHistory<Item extends { id: string | number }>({
  title,
  history,
  isEnabled,
}: MemberHistoryProps<Item>) {
  const organizationRef = usePlace().organization.id;
  return (
    <>
      <HeaderForPages titleText={title} />
      <MemberLadder isEnabled={isEnabled}>
        {({ userRef }) => <PageBodyPagedList {...history} filters={{ organizationRef, userRef }} />}
      </MemberLadder>
    </>
  );
}
