import type { IntlShape } from 'react-intl';
import { isSameId } from '@/data/comparison/ids';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { join } from '@/data/texts/texts';
import { getCancelledBookingsWarning } from '@/features/membership/rules/getCancelledBookingsWarning';
import { getLastManagerWarning } from '@/features/membership/rules/getLastManagerWarning';

interface CompanyMoveOptions {
  intl: IntlShape;
  /** The members who move to another company. */
  movers: Membership[];
  /** The companies that they leave. */
  companies: Company[];
  /** All members of the location. */
  members: Membership[];
}

/**
 * Returns the confirmation text for moving members to another company, with the consequences for their old companies.
 */
export function getCompanyMoveText({ companies, intl, members, movers }: CompanyMoveOptions): string {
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
    ...companies.map((company) => getLastManagerWarning(intl, company, members, movers)),
    companies.map((company) => getCancelledBookingsWarning(intl, company)).find(Boolean),
  ]);
}
