import type { ReactNode } from 'react';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { Rows } from '@/ui/rows/Rows';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { ButtonBillItem } from './ButtonBillItem';
import { SectionBillTaxes } from './SectionBillTaxes';

interface SectionBillItemsProps {
  bill: Bill;
  billItems: BillItem[];
  /** Administrators can edit the lines of a draft. */
  isForAdministrators?: boolean;
  /** Shown below the lines, such as a button to add one. */
  children?: ReactNode;
}

/** Lines of an invoice. Upcoming items, which the server will add later, come first. */
export function SectionBillItems({ bill, billItems, isForAdministrators = false, children }: SectionBillItemsProps) {
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const { finalizeDate, upcomingItems } = bill;
  if (upcomingItems.length + billItems.length === 0 && !children) return null;

  const open = (billItem: BillItem) =>
    navigation.navigate(
      isForAdministrators && !finalizeDate ? 'ModalOrganizationBillItemEdit' : 'ModalOrganizationBillItemDetails',
      { bill, billItem, organization },
    );
  return (
    <>
      <SectionGroup>
        {upcomingItems.map((billItem, index) => (
          <ButtonBillItem
            // biome-ignore lint/suspicious/noArrayIndexKey: upcoming items have no ids
            key={index}
            bill={bill}
            // The amount in another currency is only known when the invoice is issued.
            billItem={isForAdministrators ? { ...billItem, altCurrencyCode: undefined } : billItem}
          />
        ))}
        <Rows items={billItems}>
          {(billItem) => <ButtonBillItem bill={bill} billItem={billItem} onTap={() => open(billItem)} />}
        </Rows>
        {children}
      </SectionGroup>
      {finalizeDate && <SectionBillTaxes billItems={billItems} />}
    </>
  );
}
