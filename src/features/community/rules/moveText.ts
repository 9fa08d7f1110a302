import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/helpers/ids';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { join } from '@/data/helpers/texts';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { getBookingsNote } from '@/features/membership/rules/getBookingsNote';
import { getManagerNote } from '@/features/membership/rules/getManagerNote';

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
    ...companies.map((company) => getManagerNote(intl, company, members, movers)),
    companies.map((company) => getBookingsNote(intl, company)).find(Boolean),
  ]);
}
