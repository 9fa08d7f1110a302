import type { Company } from '@/data/records/company';

interface RecordWithCompany {
  companyRef?: string | null;
  company?: Partial<Company>;
}

/** Records carry the name of their company along. Once that has changed, this changes it in them, too. */
export const createCompanyTitleUpdate =
  (company: Pick<Company, 'id' | 'title'> | undefined) =>
  <Item extends RecordWithCompany>(item: Item): Item =>
    company && item.companyRef === company.id && item.company
      ? { ...item, company: { ...item.company, title: company.title } }
      : item;
