import type { IntlShape } from 'react-intl';
import { getResourceIsAssignedToMe, hasMembershipInNetwork, isMembershipRoleTypeAdmin } from '@/data/helpers/access';
import { join } from '@/data/helpers/texts';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { formatCompanies } from '@/data/selectors/companies';
import { displayDeskPriceLabel, getDeskPriceTextTranslated } from './deskPrices';

interface Described {
  desk: Desk;
  intl: IntlShape;
  membership: Partial<Membership> | undefined;
  organization: Organization;
}

/** Whether the viewer can book seats at a desk. An office is only for those who have it. */
export const isDeskBookable = ({ desk, membership }: Pick<Described, 'desk' | 'membership'>) =>
  desk.type !== DESK_TYPE_OFFICE || getResourceIsAssignedToMe({ membership, resource: desk });

/** What to know before booking a desk, as a list with a sentence in each line. */
export function getDeskOverview(described: Described): string {
  if (!isDeskBookable(described)) return getSeatsSentence(described);
  return join([withDash(getPriceSentence(described)), withDash(getCompaniesSentence(described))], '\n');
}

/** All about a desk, in the same form. */
export const getDeskDetailsOverview = (described: Described): string =>
  join(
    [
      getSeatsSentence(described),
      withDash(getPriceSentence(described)),
      withDash(getRefundSentence(described)),
      withDash(getCompaniesSentence(described)),
    ],
    '\n',
  );

const withDash = (sentence: string | undefined) => sentence && `- ${sentence}`;

/** The viewer, as far as prices depend on them. */
const getPriced = ({ membership, ...described }: Described) => ({
  ...described,
  userHasMembershipInNetwork: hasMembershipInNetwork(membership?.roleType),
});

/** Nobody pays for a desk that is free in one way, nor by the day for an office, which is let. */
const isPaid = (described: Described) => displayDeskPriceLabel(getPriced(described)) !== undefined;

const getPriceSentence = (described: Described) =>
  isPaid(described) ? getDeskPriceTextTranslated(getPriced(described)) : undefined;

const getRefundSentence = (described: Described) =>
  isPaid(described)
    ? described.intl.formatMessage({
        defaultMessage: 'Bookings canceled any time before a starting time will be refunded.',
      })
    : undefined;

const getSeatsSentence = ({ desk: { seats }, intl }: Described) =>
  intl.formatMessage(
    {
      id: 'suite-page-organization-desk-details-overview-seats',
      defaultMessage: '- This desk has {seats} seat(s).',
    },
    { seats },
  );

/** Only administrators read whose desk it is. */
function getCompaniesSentence({ desk: { companies }, intl, membership }: Described): string | undefined {
  if (!companies?.length || !isMembershipRoleTypeAdmin(membership?.roleType)) return undefined;
  return intl.formatMessage(
    { defaultMessage: 'The desk is assigned to {companies}.' },
    { companies: formatCompanies(intl, companies) },
  );
}
