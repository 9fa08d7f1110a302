import { useIntl } from 'react-intl';
import { getSortedByTitle } from '@/data/helpers/sorting';
import { getPriceWithTaxes } from '@/data/helpers/taxes';
import { usePlace } from '@/data/hooks/place';
import type { Subscription } from '@/data/records/subscription';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';

/** What each period of a subscription costs, with its add-ons. Nothing for one that is free. */
export function SectionSubscriptionPrice({ subscription }: { subscription: Subscription }) {
  const { planAddons = [], planPrice = 0, planWithAddonsPrice = 0, ...tax } = subscription;
  const intl = useIntl();
  const { currencyCode: currency } = usePlace().organization;
  const format = (price: number) => intl.formatNumber(price, { style: 'currency', currency });
  const formatWithTax = (price: number) =>
    getPriceWithTaxes({
      intl,
      priceLabel: format(price),
      taxEnabled: tax.planTaxEnabled,
      taxIsInclusive: tax.planTaxIsInclusive,
      taxRate: tax.planTaxRate,
    });
  if (planPrice <= 0 && planAddons.length === 0) return null;

  return (
    <SectionGroup
      header={intl.formatMessage({ defaultMessage: 'Payment' })}
      footer={intl.formatMessage(
        { defaultMessage: 'The total price is {price}' },
        { price: formatWithTax(planWithAddonsPrice) },
      )}
    >
      <ListItemLabelValue
        iconLeftNameAndroid="payment"
        label={intl.formatMessage({ defaultMessage: 'Price' })}
        value={formatWithTax(planPrice)}
      />
      <Rows items={getSortedByTitle(planAddons)}>
        {(addon) => (
          <ListItemLabelValue
            label={addon.title}
            value={getPriceWithTaxes({ ...addon, intl, priceLabel: format(addon.amount) })}
          />
        )}
      </Rows>
    </SectionGroup>
  );
}
