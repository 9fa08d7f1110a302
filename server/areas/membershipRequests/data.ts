import type { MembershipRequest } from '@/data/records/membershipRequest';
import { getUserRef } from '../../data/people';
import { createLocalDateGetter } from '../../data/sampleDates';

interface MembershipRequestsData {
  membershipRequests: (MembershipRequest & { userRefCreator: string })[];
}
declare module '../../data/data' {
  interface Data extends MembershipRequestsData {}
}

export function createData(): MembershipRequestsData {
  const at = createLocalDateGetter('UTC');
  const membershipRequests = [
    {
      id: 'request-1',
      organizationRef: 'harbor-pier',
      companyRef: null,
      userRef: getUserRef('oskar'),
      userRefCreator: getUserRef('oskar'),
      comment: 'I write about ships and would love a desk that sees some.',
      createDate: at(-1, 15),
    },
    {
      id: 'request-2',
      organizationRef: 'harbor-pier',
      companyRef: 'brightside',
      userRef: getUserRef('ines'),
      userRefCreator: getUserRef('daniel'),
      createDate: at(-2, 10),
    },
  ];
  return { membershipRequests };
}
