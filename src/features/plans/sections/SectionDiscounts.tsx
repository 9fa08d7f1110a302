import { useIntl } from 'react-intl';
import { getCurrentAndNextTerms } from '@/data/money/subscriptionTerms';
import type { Subscription } from '@/data/records/subscription';
import { formatPercent } from '@/data/texts/numbers';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { discountFields } from '../rules/discountFields';
import { formatCurrentAndNextTerm } from '../rules/formatCurrentAndNextTerm';
import { getDiscounts } from '../rules/subscriptionForm';

interface SectionDiscountsProps {
  subscription: Subscription;
  footer?: string;
}

/** Discounts of a subscription. Hidden if there are none. */
export function SectionDiscounts({ footer, subscription }: SectionDiscountsProps) {
  const intl = useIntl();
  const granted = discountFields.filter(({ name }) =>
    getCurrentAndNextTerms(subscription).some((terms) => getDiscounts(terms)[name]),
  );
  if (granted.length === 0) return null;
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Discounts' })} footer={footer}>
      {granted.map(({ name, label }) => (
        <ListItemLabelValue
          key={name}
          label={intl.formatMessage(label)}
          value={formatCurrentAndNextTerm(intl, subscription, (terms) =>
            formatPercent(intl, getDiscounts(terms)[name]),
          )}
        />
      ))}
    </SectionGroup>
  );
}
