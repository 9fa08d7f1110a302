import { useIntl } from 'react-intl';
import type { BillItem } from '@/data/records/billItem';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getTaxTable } from '../rules/billTaxes';

/** Net, tax and gross amounts of an invoice for each tax rate. Hidden if there are no taxes. */
export function SectionBillTaxes({ billItems }: { billItems: BillItem[] }) {
  const { head, rows } = getTaxTable(useIntl(), billItems);
  const [header, ...names] = head;
  if (rows.length === 0) return null;
  return (
    <SectionGroup header={header}>
      {rows.map(([rate = '', ...amounts]) => (
        <ListItemLabelValue
          key={rate}
          label={rate}
          value={names.map((name, index) => `${name} ${amounts[index]}`).join(' ∙ ')}
        />
      ))}
    </SectionGroup>
  );
}
