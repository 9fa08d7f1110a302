import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/helpers/ids';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { join } from '@/data/helpers/texts';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { getBookingsNote } from '@/features/membership/rules/getBookingsNote';
import { isCompanyManager } from '@/features/membership/rules/permissions';

interface Move {
  intl: IntlShape;
  /** Those who come into another company. */
  movers: Membership[];
  /** The companies that they leave for it. */
  companies: Company[];
  /** Everybody at the location. */
  members: Membership[];
}

/** What it means for people, and for the companies that they are in, that they come into another one. */
export function getMoveText({ companies, intl, members, movers }: Move): string {
  const isLeftAlone = ({ id }: Company) => {
    const people = members.filter(({ companyRef }) => isSameId(companyRef, id));
    const staying = people.filter((member) => !movers.some((mover) => isSameId(mover.id, member.id)));
    const hasManager = (list: Membership[]) => list.some((membership) => isCompanyManager({ membership }));
    return staying.length > 0 && hasManager(people) && !hasManager(staying);
  };
  return join([
    ...companies.flatMap(({ id, title }) =>
      movers
        .filter(({ companyRef }) => isSameId(companyRef, id))
        .map(({ user }) =>
          intl.formatMessage(
            { defaultMessage: '{userName} will leave {company}.' },
            { userName: getUserFullNameOrDeleted({ intl, user }), company: title },
          ),
        ),
    ),
    ...companies
      .filter(isLeftAlone)
      .map(({ title }) =>
        intl.formatMessage({ defaultMessage: '{company} will have no manager any more.' }, { company: title }),
      ),
    companies.map((company) => getBookingsNote(intl, company)).find(Boolean),
  ]);
}
