import type { Company } from '@/data/records/company';

interface RecordWithCompany {
  companyRef?: string | null;
  company?: Partial<Company>;
}

/** Creates a function that updates the title of a company in records that contain a copy of it. */
export const createCompanyTitleUpdate =
  (company: Pick<Company, 'id' | 'title'> | undefined) =>
  <Item extends RecordWithCompany>(item: Item): Item =>
    company && item.companyRef === company.id && item.company
      ? { ...item, company: { ...item.company, title: company.title } }
      : item;
