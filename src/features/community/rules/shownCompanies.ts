import type { Membership } from '@/data/records/membership';

/** Returns the company of each member as shown to the user. The server rejects the request if it has changed. */
export const getShownCompanyRefs = (members: Pick<Membership, 'companyRef' | 'id'>[]) =>
  Object.fromEntries(members.map(({ companyRef, id }) => [id, companyRef ?? '']));

/** Returns the members of a company as shown to the user who deletes it. */
export const getShownMembers = (members: Pick<Membership, 'companyRef' | 'id'>[]) => ({
  members: getShownCompanyRefs(members),
});
