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
  /** Administrators change the lines of a draft. */
  isForAdministrators?: boolean;
  /** Below the lines, such as a button that adds one. */
  children?: ReactNode;
}

/** What an invoice bills: first what is still to come by itself, then the lines that are there. */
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
            // biome-ignore lint/suspicious/noArrayIndexKey: they have no ids yet
            key={index}
            bill={bill}
            // What they come to in another currency is settled when the invoice is issued.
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
