import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import type { PageProps } from '@/ui/navigation/createScreen';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import type { BillAction } from '../rules/billConfirmations';
import { getBillState, isBillRefund } from '../rules/billStates';
import { PageBodyDraftBill } from '../sections/PageBodyDraftBill';
import { PageBodyIssuedBill } from '../sections/PageBodyIssuedBill';
import { useBillActions } from '../sections/useBillActions';
import { useBillInRoute } from '../sections/useBillInRoute';
import { useBillQuoteForAdministrators } from '../sections/useBillQuote';

/** An invoice of a company or member for administrators, from the empty draft until it is paid. */
export default function PageOrganizationCommunityBillMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/community/bills/:billId'>) {
  const intl = useIntl();
  const { organizationId, billId } = route.params;
  const { isAdmin } = useOrganizationContext();
  const { load, bill, billItems } = useBillInRoute();
  const { quote, external } = useBillQuoteForAdministrators(isAdmin ? bill : undefined);
  const { act, running, isDeleted } = useBillActions({ billId, bill, billItems, quote });

  const state = bill && isAdmin && !bill.isActive ? getBillState(bill) : undefined;
  const getButton = (label: string, action: BillAction, paymentMethod?: PaymentMethodOption): HeaderButton => ({
    label,
    showInContextMenu: true,
    isDestructive: !paymentMethod,
    enabled: !running,
    isLoading: running === 'payExternally',
    onTap: () => act(action, paymentMethod),
  });
  const buttons: HeaderButton[] = [];
  if (state === 'draft') buttons.push(getButton(intl.formatMessage({ defaultMessage: 'Delete' }), 'delete'));
  // Refunds can't be voided, because the payer is entitled to the money.
  if (bill && state === 'unpaid' && !isBillRefund(bill))
    buttons.push(getButton(intl.formatMessage({ defaultMessage: 'Void' }), 'void'));
  if (state === 'unpaid' && external)
    buttons.push(
      getButton(intl.formatMessage({ defaultMessage: 'Mark as Paid Externally' }), 'payExternally', external),
    );

  const isChanging = running && ['delete', 'issue', 'issueAndCharge', 'void'].includes(running);
  return (
    <>
      <HeaderForPages titleText={intl.formatMessage({ defaultMessage: 'Invoice' })} rightButtons={buttons} />
      {isChanging || isDeleted ? (
        <PageBodyLoading />
      ) : (
        <PageLoadGate
          load={load}
          record={bill}
          hasAccess={isAdmin}
          notFoundText={intl.formatMessage({ defaultMessage: 'The invoice does not exist or was deleted.' })}
          notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/community', { organizationId })}
        >
          {(shown) =>
            shown.finalizeDate ? (
              <PageBodyIssuedBill bill={shown} billItems={billItems} quote={quote} act={act} running={running} />
            ) : (
              <PageBodyDraftBill bill={shown} billItems={billItems} act={act} />
            )
          }
        </PageLoadGate>
      )}
    </>
  );
}
