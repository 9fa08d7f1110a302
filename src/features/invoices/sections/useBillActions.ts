import { useState } from 'react';
import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { alertError, alertSuccess } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { selectBillPayer } from '@/data/selectors/bills';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import type { Quote } from '@/features/payments/checkout/useQuote';
import { showAlert } from '@/platform/dialogs';
import { notificationAsyncSuccess } from '@/platform/haptics';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { fetchBillDelete } from '../api/fetchBillDelete';
import { fetchBillFinalize } from '../api/fetchBillFinalize';
import { fetchBillPay } from '../api/fetchBillPay';
import { fetchBillResend } from '../api/fetchBillResend';
import { fetchBillVoid } from '../api/fetchBillVoid';
import { type BillAction, getBillConfirmation, getNoRecipientText } from '../rules/billConfirmations';
import { getIssuedBillOutcome } from '../rules/getIssuedBillOutcome';
import { getShownBill } from '../rules/shownBill';

export interface BillActions {
  /** Runs an action, after a confirmation if it needs one. Does nothing while another action is running. */
  act: (action: BillAction, paymentMethod?: PaymentMethodOption) => void;
  /** The action that is running. */
  running?: BillAction;
  isDeleted: boolean;
}

interface BillActionsOptions {
  billId: string;
  /** Undefined until the invoice is loaded. */
  bill: Bill | undefined;
  billItems: BillItem[];
  quote: Quote;
}

/** Returns the actions of administrators on an invoice, such as issuing it. Only one can run at a time. */
export function useBillActions({ billId, bill, billItems, quote }: BillActionsOptions): BillActions {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const isInvoicing = useOrganizationContext().organization.chargeCardEnabled;
  const payer = useAppSelector((state) => (bill ? selectBillPayer(state, bill) : undefined));
  const close = useCloseScreen(bill && getBillsLink(bill));
  const [isDeleted, setIsDeleted] = useState(false);

  const notNotifiedText = getNoRecipientText(intl, bill);
  const alerts = {
    sent: () =>
      notNotifiedText
        ? showAlert({ text: notNotifiedText })
        : alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Invoice successfully sent.' }) }),
    paid: () => alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Payment successful.' }) }),
    failed: () => alertError({ text: intl.formatMessage({ defaultMessage: 'Payment failed.' }) }),
  };
  const seen = getShownBill({ bill: bill ?? {}, billItems });
  const pay = async ({ id: paymentMethodId, type: paymentType }: PaymentMethodOption) => {
    await dispatch(fetchBillPay({ billId, paymentMethodId, paymentType }));
    notificationAsyncSuccess();
  };
  const requests: Record<BillAction, (paymentMethod: PaymentMethodOption) => Promise<unknown>> = {
    charge: pay,
    payExternally: pay,
    issue: () => dispatch(fetchBillFinalize({ billId, seen, skipAutoCharge: true })).then(alerts.sent),
    issueAndCharge: () =>
      dispatch(fetchBillFinalize({ billId, seen })).then(({ payload }) => alerts[getIssuedBillOutcome(payload.bill)]()),
    resend: () => dispatch(fetchBillResend({ billId })).then(alerts.sent),
    void: () => dispatch(fetchBillVoid({ billId })),
    delete: async () => {
      await dispatch(fetchBillDelete({ billId, seen }));
      setIsDeleted(true);
      close();
    },
  };

  const { submit, running } = useConfirmedSubmit(
    (action: BillAction, _: PaymentMethodOption) => {
      const lines = [...(bill?.upcomingItems ?? []), ...billItems];
      return getBillConfirmation({ action, bill, lines, payer, isInvoicing, intl, now: getServerTime() });
    },
    async (action, paymentMethod) => {
      try {
        await requests[action](paymentMethod);
      } catch (error) {
        // The payer may have removed the payment method.
        quote.reload();
        throw error;
      }
    },
  );
  return {
    act: (action, paymentMethod = { type: '' }) => submit(action, paymentMethod),
    running: running?.[0],
    isDeleted,
  };
}

/** Returns the link to all invoices of the payer, for administrators. */
function getBillsLink({ companyRef, membershipRef, organizationRef: organizationId }: Bill): string | undefined {
  if (companyRef)
    return getPageLink('/suite/organizations/:organizationId/community/companies/:companyId/bills', {
      organizationId,
      companyId: companyRef,
    });
  return membershipRef
    ? getPageLink('/suite/organizations/:organizationId/community/users/:membershipSelectedId/bills', {
        organizationId,
        membershipSelectedId: membershipRef,
      })
    : undefined;
}
