import { useIntl } from 'react-intl';
import { getSortedByTitle } from '@/data/comparison/sorting';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getCurrentAndNextTerms } from '@/data/money/subscriptionTerms';
import { getPriceWithTaxes } from '@/data/money/taxes';
import type { PlanAddon } from '@/data/records/planAddon';
import type { Subscription } from '@/data/records/subscription';
import { formatCurrentAndNextTerm } from '@/features/plans/rules/formatCurrentAndNextTerm';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** Price of a subscription per billing period, with its add-ons. Hidden if the subscription is free. */
export function SectionSubscriptionPrice({ subscription }: { subscription: Subscription }) {
  const intl = useIntl();
  const { currencyCode: currency } = useOrganizationContext().organization;
  const format = ({ amount = 0, ...tax }: Partial<PlanAddon>) =>
    getPriceWithTaxes({ ...tax, intl, priceLabel: intl.formatNumber(amount, { style: 'currency', currency }) });
  const formatPrice = (name: 'planPrice' | 'planWithAddonsPrice') =>
    formatCurrentAndNextTerm(intl, subscription, ({ planTaxEnabled, planTaxIsInclusive, planTaxRate, ...prices }) =>
      format({
        amount: prices[name],
        taxEnabled: planTaxEnabled,
        taxIsInclusive: planTaxIsInclusive,
        taxRate: planTaxRate,
      }),
    );
  const terms = getCurrentAndNextTerms(subscription);
  const addons = new Map(terms.flatMap(({ planAddons = [] }) => planAddons).map((addon) => [addon.id, addon]));
  if (addons.size === 0 && terms.every(({ planPrice = 0 }) => planPrice <= 0)) return null;

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Payment' })}
      footer={intl.formatMessage(
        { defaultMessage: 'The total price is {price}' },
        { price: formatPrice('planWithAddonsPrice') },
      )}
    >
      <ListItemLabelValue
        iconLeftNameAndroid="payment"
        label={intl.formatMessage({ defaultMessage: 'Price' })}
        value={formatPrice('planPrice')}
      />
      <Rows items={getSortedByTitle([...addons.values()])}>
        {(addon) => (
          <ListItemLabelValue
            label={addon.title}
            value={formatCurrentAndNextTerm(intl, subscription, ({ planAddons = [] }) =>
              format(planAddons.find(({ id }) => id === addon.id) ?? {}),
            )}
          />
        )}
      </Rows>
    </SectionGroup>
  );
}
