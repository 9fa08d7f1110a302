import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { BillItem } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/screen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { BillItemDetails } from '../sections/BillItemDetails';

type BillItemDetailsProps = ModalProps<{ billItem: BillItem; organization: Organization }>;

/** A line of an invoice, to be read only. */
function ModalOrganizationBillItemDetails({ route }: BillItemDetailsProps) {
  const intl = useIntl();
  const close = useCloseScreen();
  useTrackAmplitudePageOpenEvent('Bill Item Details Opened');
  return (
    <>
      <HeaderForModals
        titleText={intl.formatMessage({
          id: 'suite-modal-organization-bill-item-title',
          defaultMessage: 'Item Details',
        })}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
      />
      <PageBodyScrollView>
        <BillItemDetails billItem={route.params.billItem} />
      </PageBodyScrollView>
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBillItemDetails);
