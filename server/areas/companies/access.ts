import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { findCurrent, findRecord } from '../../records';

/** A company, of one location if that is given. */
export function findCompany({ data }: RequestContext, companyRef: unknown, organizationRef?: string) {
  const found = data.companies.filter((each) => !organizationRef || each.organizationRef === organizationRef);
  return findRecord(found, companyRef, EXCEPTION_INVALID_PARAMS);
}

/** One that people can belong to. */
export const findCurrentCompany = (...request: Parameters<typeof findCompany>) =>
  findCurrent([findCompany(...request)], request[1], EXCEPTION_INVALID_PARAMS);

/** Who manages a company at this moment. Once it is deleted, nobody does. */
export const listManagers = ({ memberships }: Data, companyRef: string): string[] =>
  memberships
    .filter((each) => each.companyRef === companyRef && each.companyPermission === USER_COMPANY_MANAGER)
    .map(({ userRef }) => userRef);

/** Who sees to its invoices: they, and to the last ones whoever has managed it last. */
export function listInvoiceManagers(data: Data, companyRef: string): string[] {
  const current = listManagers(data, companyRef);
  const { deleteDate, managerRefs = [] } = data.companies.find(({ id }) => id === companyRef) ?? {};
  return deleteDate && current.length === 0 ? managerRefs : current;
}

/** Before somebody stops managing a company, or it is deleted. */
export function storeFormerManagers(data: Data, companyRef: string) {
  const company = data.companies.find(({ id, deleteDate }) => id === companyRef && !deleteDate);
  const managerRefs = listInvoiceManagers(data, companyRef);
  if (company && managerRefs.length > 0) Object.assign(company, { managerRefs });
}
