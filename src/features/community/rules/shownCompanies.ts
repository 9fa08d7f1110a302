import type { Membership } from '@/data/records/membership';

/** To which company each of them belongs, as somebody sees it who moves them to another. */
export const getShownCompanies = (members: Pick<Membership, 'companyRef' | 'id'>[]) =>
  Object.fromEntries(members.map(({ companyRef, id }) => [id, companyRef ?? '']));

/** Who belongs to a company, as somebody sees it who deletes it. */
export const getShownMembers = (members: Pick<Membership, 'companyRef' | 'id'>[]) => ({
  members: getShownCompanies(members),
});
