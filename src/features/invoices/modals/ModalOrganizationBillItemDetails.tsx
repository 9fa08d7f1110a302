import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { ModalBillItemDetails } from '../sections/ModalBillItemDetails';

type InvoiceItemModalProps = ModalProps<{ bill: Bill; billItem: BillItem; organization: Organization }>;

/** Read-only details of an invoice line. */
function ModalOrganizationBillItemDetails({ route }: InvoiceItemModalProps) {
  useTrackAmplitudePageOpenEvent('Bill Item Details Opened');
  return <ModalBillItemDetails {...route.params} />;
}

export default withMiddlewareLoginRequired(ModalOrganizationBillItemDetails);
