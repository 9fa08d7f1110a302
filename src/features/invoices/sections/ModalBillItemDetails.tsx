import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { BillItemDetails } from './BillItemDetails';

interface ModalBillItemDetailsProps {
  bill: Bill;
  billItem: BillItem;
  isLoading?: boolean;
  /** Buttons for the line. */
  children?: ReactNode;
}

/** Modal screen with an invoice line that can't be edited. */
export function ModalBillItemDetails({ bill, billItem, isLoading = false, children }: ModalBillItemDetailsProps) {
  const intl = useIntl();
  const close = useCloseScreen();
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({
          id: 'suite-modal-organization-bill-item-title',
          defaultMessage: 'Item Details',
        })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      {isLoading ? (
        <PageBodyLoading />
      ) : (
        <PageBodyScrollView>
          <BillItemDetails bill={bill} billItem={billItem} />
          {children}
        </PageBodyScrollView>
      )}
    </>
  );
}
