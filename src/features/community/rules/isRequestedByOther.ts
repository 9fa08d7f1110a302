import type { MembershipRequest } from '@/data/records/membershipRequest';

/** Somebody else asks to let this person in. */
export const isRequestedByOther = ({ user, userCreator }: MembershipRequest) =>
  userCreator !== undefined && userCreator.id !== user?.id;
