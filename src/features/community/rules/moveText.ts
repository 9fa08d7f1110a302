import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/comparison/ids';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { join } from '@/data/texts/texts';
import { getCancelledBookingsNote } from '@/features/membership/rules/getCancelledBookingsNote';
import { getLastManagerNote } from '@/features/membership/rules/getLastManagerNote';

interface CompanyMove {
  intl: IntlShape;
  /** Those who come into another company. */
  movers: Membership[];
  /** The companies that they leave for it. */
  companies: Company[];
  /** Everybody at the location. */
  members: Membership[];
}

/** What it means for people, and for the companies that they are in, that they come into another one. */
export function getCompanyMoveText({ companies, intl, members, movers }: CompanyMove): string {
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
    ...companies.map((company) => getLastManagerNote(intl, company, members, movers)),
    companies.map((company) => getCancelledBookingsNote(intl, company)).find(Boolean),
  ]);
}
