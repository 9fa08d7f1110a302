import { useIntl } from 'react-intl';
import { formatPercent } from '@/data/helpers/numbers';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type Discount, discounts } from '../rules/discounts';

type SectionDiscountsProps = { [Name in Discount]?: number } & { footer?: string };

/** How much less the subscribers of a plan pay. Nothing where they pay what everybody pays. */
export function SectionDiscounts({ footer, ...percents }: SectionDiscountsProps) {
  const intl = useIntl();
  const granted = discounts.filter(({ name }) => (percents[name] ?? 0) > 0);
  if (granted.length === 0) return null;
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Discounts' })} footer={footer}>
      {granted.map(({ name, label }) => (
        <ListItemLabelValue
          key={name}
          label={intl.formatMessage(label)}
          value={formatPercent(intl, percents[name] ?? 0)}
        />
      ))}
    </SectionGroup>
  );
}
