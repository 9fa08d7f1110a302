import type { Company } from '@/data/records/company';

interface OfCompany {
  companyRef?: string | null;
  company?: Partial<Company>;
}

/** Records carry the name of their company along. Once that has changed, this changes it in them, too. */
export const withCompany =
  (company: Pick<Company, 'id' | 'title'> | undefined) =>
  <Item extends OfCompany>(item: Item): Item =>
    company && item.companyRef === company.id && item.company
      ? { ...item, company: { ...item.company, title: company.title } }
      : item;
