import { useIntl } from 'react-intl';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSubmitOnce } from '@/data/hooks/useSubmitOnce';
import type { BillPayerIds } from '@/data/selectors/bills';
import { useAppDispatch } from '@/data/store/hooks';
import { FAB } from '@/ui/fab/FAB';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { createBillRequestDefinition, fetchBillCreate } from '../api/fetchBillCreate';

/** Floating button that creates an invoice. Opens the invoice, unless the user has left the list in the meantime. */
export function CreateBillButton({ owner }: { owner: BillPayerIds }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const title = intl.formatMessage({ defaultMessage: 'Create Invoice' });
  const create = useSubmitOnce({
    ...createBillRequestDefinition(owner),
    send: async (sent, unconfirmedRequest) =>
      (await dispatch(fetchBillCreate({ ...sent, unconfirmedRequest }))).payload.bill,
  });
  const { submit, isSubmitting } = useConfirmedSubmit(
    { title, text: intl.formatMessage({ defaultMessage: 'Are you sure you want to create a new invoice?' }) },
    () => create(owner),
    ({ id: billId, organizationRef: organizationId }) => {
      if (!navigation.isFocused()) return;
      navigation.navigateHref({
        href: getPageLink('/suite/organizations/:organizationId/community/bills/:billId', { organizationId, billId }),
      });
    },
  );
  return <FAB icon="add" label={title} isLoading={isSubmitting} onPress={submit} />;
}
