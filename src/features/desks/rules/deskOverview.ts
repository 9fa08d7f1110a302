import type { IntlShape } from 'react-intl';
import { getResourceIsAssignedToMe, hasMembershipInNetwork, isMembershipRoleTypeAdmin } from '@/data/access/access';
import { DESK_TYPE_OFFICE, type Desk } from '@/data/records/desk';
import type { Membership } from '@/data/records/membership';
import type { Organization } from '@/data/records/organization';
import { formatCompanies } from '@/data/selectors/companies';
import { join } from '@/data/texts/texts';
import { getDeskPriceTextTranslated, isDeskPaymentRequired } from './deskPrices';

interface DeskOverviewOptions {
  desk: Desk;
  intl: IntlShape;
  membership: Partial<Membership> | undefined;
  organization: Organization;
}

/** Whether the viewer can book seats at a desk. An office can only be booked by the company to which it is assigned. */
export const isDeskBookable = ({ desk, membership }: Pick<DeskOverviewOptions, 'desk' | 'membership'>) =>
  desk.type !== DESK_TYPE_OFFICE || getResourceIsAssignedToMe({ membership, resource: desk });

/** Returns the most important facts for booking a desk as a list, with one sentence per line. */
export function getDeskOverview(options: DeskOverviewOptions): string {
  if (!isDeskBookable(options)) return getSeatsSentence(options);
  return join([formatListItem(getPriceSentence(options)), formatListItem(getCompaniesSentence(options))], '\n');
}

/** Returns all facts about a desk as a list, with one sentence per line. */
export const getDeskDetailsOverview = (described: DeskOverviewOptions): string =>
  join(
    [
      getSeatsSentence(described),
      formatListItem(getPriceSentence(described)),
      formatListItem(getRefundSentence(described)),
      formatListItem(getCompaniesSentence(described)),
    ],
    '\n',
  );

const formatListItem = (sentence: string | undefined) => sentence && `- ${sentence}`;

/** Only members see prices in credits. */
const getPriceSentence = ({ membership, ...described }: DeskOverviewOptions) =>
  isDeskPaymentRequired(described)
    ? getDeskPriceTextTranslated({
        ...described,
        userHasMembershipInNetwork: hasMembershipInNetwork(membership?.roleType),
      })
    : undefined;

const getRefundSentence = (described: DeskOverviewOptions) =>
  isDeskPaymentRequired(described)
    ? described.intl.formatMessage({
        defaultMessage: 'Bookings canceled any time before a starting time will be refunded.',
      })
    : undefined;

const getSeatsSentence = ({ desk: { seats }, intl }: DeskOverviewOptions) =>
  intl.formatMessage(
    {
      id: 'suite-page-organization-desk-details-overview-seats',
      defaultMessage: '- This desk has {seats} seat(s).',
    },
    { seats },
  );

/** Only admins see to which companies a desk is assigned. */
function getCompaniesSentence({ desk: { companies }, intl, membership }: DeskOverviewOptions): string | undefined {
  if (!companies?.length || !isMembershipRoleTypeAdmin(membership?.roleType)) return undefined;
  return intl.formatMessage(
    { defaultMessage: 'The desk is assigned to {companies}.' },
    { companies: formatCompanies(intl, companies) },
  );
}
