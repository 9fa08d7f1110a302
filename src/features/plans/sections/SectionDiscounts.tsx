import { useIntl } from 'react-intl';
import { formatPercent } from '@/data/helpers/numbers';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type Discount, discounts } from '../rules/discounts';

type Percents = { [Name in Discount]?: number };

interface SectionDiscountsProps extends Percents {
  /** What counts from a date on. */
  next?: { date: string; percents: Percents };
  footer?: string;
}

/** How much less the subscribers of a plan pay. Nothing where they pay what everybody pays. */
export function SectionDiscounts({ footer, next, ...percents }: SectionDiscountsProps) {
  const intl = useIntl();
  const granted = discounts.flatMap(({ name, label }) => {
    const percent = percents[name] ?? 0;
    const nextPercent = next?.percents[name] ?? percent;
    if (!percent && !nextPercent) return [];
    const discount = formatPercent(intl, percent);
    const value =
      next && nextPercent !== percent
        ? intl.formatMessage(
            { defaultMessage: '{discount} (starting {date}: {nextDiscount})' },
            { discount, date: next.date, nextDiscount: formatPercent(intl, nextPercent) },
          )
        : discount;
    return { name, label: intl.formatMessage(label), value };
  });
  if (granted.length === 0) return null;
  return (
    <SectionGroup header={intl.formatMessage({ defaultMessage: 'Discounts' })} footer={footer}>
      {granted.map(({ name, ...row }) => (
        <ListItemLabelValue key={name} {...row} />
      ))}
    </SectionGroup>
  );
}
