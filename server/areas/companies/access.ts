import { EXCEPTION_INVALID_PARAMS } from '@/data/api/exceptions';
import type { Asking } from '../../access';
import { findCurrent, findRecord } from '../../records';

/** A company, of one location if that is given. */
export function findCompany({ data }: Asking, companyRef: unknown, organizationRef?: string) {
  const found = data.companies.filter((each) => !organizationRef || each.organizationRef === organizationRef);
  return findRecord(found, companyRef, EXCEPTION_INVALID_PARAMS);
}

/** One that people can belong to. */
export const findCurrentCompany = (...request: Parameters<typeof findCompany>) =>
  findCurrent([findCompany(...request)], request[1], EXCEPTION_INVALID_PARAMS);
