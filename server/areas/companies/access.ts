import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import { USER_COMPANY_MANAGER } from '@/data/records/membership';
import type { RequestContext } from '../../access';
import type { Data } from '../../data/data';
import { findNotDeleted, findRecord } from '../../records';

/** Finds a company, including deleted ones. `organizationRef` limits the search to one location. */
export function findCompany({ data }: RequestContext, companyRef: unknown, organizationRef?: string) {
  const found = data.companies.filter((each) => !organizationRef || each.organizationRef === organizationRef);
  return findRecord(found, companyRef, EXCEPTION_INVALID_PARAMS);
}

/** Finds a company that wasn't deleted. */
export const findNotDeletedCompany = (...request: Parameters<typeof findCompany>) =>
  findNotDeleted([findCompany(...request)], request[1], EXCEPTION_INVALID_PARAMS);

/** Ids of the users who manage the company. A deleted company has no managers. */
export const listManagers = ({ memberships }: Data, companyRef: string): string[] =>
  memberships
    .filter((each) => each.companyRef === companyRef && each.companyPermission === USER_COMPANY_MANAGER)
    .map(({ userRef }) => userRef);

/** Ids of the users responsible for the company's invoices: its managers or, after its deletion, its last managers. */
export function listInvoiceManagers(data: Data, companyRef: string): string[] {
  const current = listManagers(data, companyRef);
  const { deleteDate, managerRefs = [] } = data.companies.find(({ id }) => id === companyRef) ?? {};
  return deleteDate && current.length === 0 ? managerRefs : current;
}

/** Must be called before a manager leaves the company, and before the company is deleted. */
export function storeFormerManagers(data: Data, companyRef: string) {
  const company = data.companies.find(({ id, deleteDate }) => id === companyRef && !deleteDate);
  const managerRefs = listInvoiceManagers(data, companyRef);
  if (company && managerRefs.length > 0) Object.assign(company, { managerRefs });
}
