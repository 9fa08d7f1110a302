import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { alertSuccess } from '@/data/errors/errors';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { Bill } from '@/data/records/bill';
import { BILL_ITEM_TYPE_CUSTOM, type BillItem } from '@/data/records/billItem';
import type { Organization } from '@/data/records/organization';
import { useAppDispatch } from '@/data/store/hooks';
import { join } from '@/data/texts/texts';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseOnConflict } from '@/ui/navigation/useCloseOnConflict';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { SectionDestructiveButton } from '@/ui/sections/SectionDestructiveButton';
import { fetchBillItemDelete } from '../api/fetchBillItemDelete';
import { BillItemForm } from '../sections/BillItemForm';
import { ModalBillItemDetails } from '../sections/ModalBillItemDetails';

type EditBillItemProps = ModalProps<{ bill: Bill; billItem: BillItem; organization: Organization }>;

/** Edits a line of a draft invoice. Lines for purchases can only be deleted. */
function ModalOrganizationBillItemEdit({ route }: EditBillItemProps) {
  const { bill, billItem } = route.params;
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const closeIfChanged = useCloseOnConflict();
  useTrackAmplitudePageOpenEvent('Bill Item Edit Opened');

  const isSold = billItem.type !== BILL_ITEM_TYPE_CUSTOM;
  const { submit, isSubmitting } = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Delete Item' }),
      text: join([
        intl.formatMessage({
          defaultMessage: 'Are you sure you want to delete the item? This action is irreversible.',
        }),
        isSold && intl.formatMessage({ defaultMessage: 'It will not be charged on any other invoice.' }),
      ]),
    },
    async () => {
      await dispatch(fetchBillItemDelete({ billItem })).catch(closeIfChanged);
      alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Item deleted.' }) });
    },
    useCloseScreen(),
  );

  const Dialog = isSold ? ModalBillItemDetails : BillItemForm;
  return (
    <Dialog bill={bill} billItem={billItem} isLoading={isSubmitting}>
      <SectionDestructiveButton label={intl.formatMessage({ defaultMessage: 'Delete' })} onTap={submit} />
    </Dialog>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationBillItemEdit);
