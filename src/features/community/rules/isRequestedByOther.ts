import type { MembershipRequest } from '@/data/records/membershipRequest';

/** Whether another user has requested the membership on behalf of this one. */
export const isRequestedByOther = ({ user, userCreator }: MembershipRequest) =>
  userCreator !== undefined && userCreator.id !== user?.id;
