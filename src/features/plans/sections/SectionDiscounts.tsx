import { useIntl } from 'react-intl';
import { formatPercent } from '@/data/helpers/numbers';
import { listTerms } from '@/data/helpers/subscriptionTerms';
import type { Subscription } from '@/data/records/subscription';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { discounts } from '../rules/discounts';
import { formatTerm } from '../rules/formatTerm';
import { getDiscounts } from '../rules/subscriptionForm';

interface SectionDiscountsProps {
  subscription: Subscription;
  footer?: string;
}

/** How much less the subscribers of a plan pay. Nothing where they pay what everybody pays. */
export function SectionDiscounts({ footer, subscription }: SectionDiscountsProps) {
  const intl = useIntl();
  const granted = discounts.filter(({ name }) => listTerms(subscription).some((terms) => getDiscounts(terms)[name]));
  if (granted.length === 0) return null;
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Discounts' })} footer={footer}>
      {granted.map(({ name, label }) => (
        <ListItemLabelValue
          key={name}
          label={intl.formatMessage(label)}
          value={formatTerm(intl, subscription, (terms) => formatPercent(intl, getDiscounts(terms)[name]))}
        />
      ))}
    </SectionGroup>
  );
}
