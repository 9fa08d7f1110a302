import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/comparison/ids';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { isCompanyManager } from './permissions';

/** Returns a warning if the members who leave include the company's last manager, while other members stay. */
export function getLastManagerWarning(
  intl: IntlShape,
  company: Company | undefined,
  members: Membership[],
  leaving: Membership[],
): string | undefined {
  const people = members.filter(({ companyRef }) => isSameId(companyRef, company?.id));
  const staying = people.filter((member) => !leaving.some(({ id }) => isSameId(id, member.id)));
  const hasManager = (list: Membership[]) => list.some((membership) => isCompanyManager({ membership }));
  return company && staying.length > 0 && hasManager(people) && !hasManager(staying)
    ? intl.formatMessage({ defaultMessage: '{company} will no longer have a manager.' }, { company: company.title })
    : undefined;
}
