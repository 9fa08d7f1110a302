import {
  BADGE_TYPE_ACTIVITY,
  BADGE_TYPE_BENEFIT,
  BADGE_TYPE_CHAT,
  BADGE_TYPE_EVENT,
  BADGE_TYPE_NOTIFICATION,
  BADGE_TYPE_PRODUCT,
  BADGE_TYPE_RELEASE_NOTE,
  BADGE_TYPE_TICKET,
  BADGE_TYPE_VISIT_REQUEST,
  type Badge,
} from '@/data/records/badge';

import { getUserRef, type Person } from '../../data/people';

interface StoredBadge extends Badge {
  userRef: string;
  /** The new event, benefit or product. */
  recordRef?: string;
}

interface BadgesData {
  badges: StoredBadge[];
}
declare module '../../data/data' {
  interface Data extends BadgesData {}
}

export function createData(): BadgesData {
  const organizationRef = 'harbor-pier';
  const news: Badge[] = [
    { type: BADGE_TYPE_ACTIVITY, organizationRef, activityRef: 'activity-1' },
    { type: BADGE_TYPE_ACTIVITY, organizationRef, activityRef: 'activity-2' },
    { type: BADGE_TYPE_BENEFIT, organizationRef },
    { type: BADGE_TYPE_EVENT, organizationRef },
    { type: BADGE_TYPE_PRODUCT, organizationRef },
    { type: BADGE_TYPE_CHAT },
    { type: BADGE_TYPE_RELEASE_NOTE },
  ];
  const work: Badge[] = [
    { type: BADGE_TYPE_TICKET, organizationRef, ticketRef: 'ticket-1' },
    { type: BADGE_TYPE_TICKET, organizationRef, ticketRef: 'ticket-1' },
    { type: BADGE_TYPE_VISIT_REQUEST, organizationRef, visitRequestRef: 'visit-request-1' },
    { type: BADGE_TYPE_NOTIFICATION, organizationRef },
  ];
  const give = (person: Person, badges: Badge[]) => badges.map((badge) => ({ ...badge, userRef: getUserRef(person) }));
  const badges = [
    ...give('anna', [...news, ...work]),
    ...give('ben', [...news, { type: BADGE_TYPE_TICKET, organizationRef, ticketRef: 'ticket-2' }]),
  ];
  return { badges };
}
