import type { Company } from '@/data/records/company';
import { type Asking, isAdministrator, isInCompany } from '../../access';
import { getInvoiceBalances } from '../../invoices';
import { findDefaultMethod } from '../../paymentMethods';

export function presentCompany(asking: Asking, stored: Company): Company {
  const { id, organizationRef, title, createDate, deleteDate } = stored;
  const { notes, ...forMembers } = {
    ...stored,
    ...getInvoiceBalances(asking.data, { companyRef: id }),
    paymentMethod: findDefaultMethod(asking.data, { organizationRef, companyRef: id }),
  };
  const membershipsCount = asking.data.memberships.filter(({ companyRef }) => companyRef === id).length;
  if (isAdministrator(asking, organizationRef)) return { ...forMembers, notes, membershipsCount };
  if (isInCompany(asking, id)) return { ...forMembers, membershipsCount };
  return { id, organizationRef, title, createDate, deleteDate, membershipsCount };
}

/** The company as others' records name it. */
export function pickCompany({ data }: Asking, companyRef: string | null | undefined) {
  const company = data.companies.find(({ id }) => id === companyRef);
  return company && { id: company.id, title: company.title };
}
