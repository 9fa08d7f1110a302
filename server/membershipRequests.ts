import type { Data } from './data/data';
import { removeWhere } from './records';

/** Takes away the requests that are decided, or that nobody can decide any more, with their marks. */
export function dropRequests(data: Data, isDropped: (request: Data['membershipRequests'][number]) => boolean) {
  const dropped = data.membershipRequests.filter(isDropped).map(({ id }) => id);
  removeWhere(data.membershipRequests, ({ id }) => dropped.includes(id));
  removeWhere(data.badges, ({ membershipRequestRef = '' }) => dropped.includes(membershipRequestRef));
}
