import { defineMessage, defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { isSubscriptionUpcoming } from '@/data/money/subscriptionDates';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';
import type { Subscription } from '@/data/records/subscription';
import { join } from '@/data/texts/texts';

/** Actions of administrators on an invoice. */
export type BillAction = 'charge' | 'delete' | 'issue' | 'issueAndCharge' | 'payExternally' | 'resend' | 'void';

const confirmationTitles = defineMessages({
  delete: { defaultMessage: 'Delete Invoice' },
  issue: { defaultMessage: 'Issue' },
  issueAndCharge: { defaultMessage: 'Issue and charge' },
  payExternally: { defaultMessage: 'External' },
  void: { defaultMessage: 'Void Invoice' },
});

const confirmationTexts = defineMessages({
  delete: { defaultMessage: 'Do you really want to delete invoice? This action is irreversible.' },
  issue: {
    defaultMessage:
      "The invoice will be issued and become available for payment. The user will be notified that it's time to pay.",
  },
  issueAndCharge: {
    defaultMessage:
      'The invoice will be issued and charged to the default payment method. The user will get a notification.',
  },
  payExternally: { defaultMessage: 'Mark the invoice as paid outside the app? You cannot undo this action.' },
  void: { defaultMessage: 'Do you want to void the invoice? This action is irreversible.' },
});

const companyConfirmationTexts: Partial<Record<BillAction, MessageDescriptor>> = defineMessages({
  issue: {
    defaultMessage:
      "The invoice will be finalized and become available for payment. Company manager will be notified that it's time to pay.",
  },
  issueAndCharge: {
    defaultMessage:
      'The invoice will be finalized and charged to the default payment method. The company will get a notification.',
  },
});

const noRecipientConfirmationTexts: Partial<Record<BillAction, MessageDescriptor>> = defineMessages({
  issue: {
    defaultMessage:
      'The invoice will be issued and become available for payment. Nobody will be notified because the company has no manager or email.',
  },
  issueAndCharge: {
    defaultMessage:
      'The invoice will be issued and charged to the default payment method. Nobody will be notified because the company has no manager or email.',
  },
});

const nothingToPayText = defineMessage({ defaultMessage: 'The invoice will be issued. There is nothing to pay.' });

/** A member is always notified about their invoice, unless they have deleted their account. */
const payerDeletedText = defineMessage({
  defaultMessage: 'The user has deleted the account along with their personal data.',
});

type BillToConfirm = Pick<Bill, 'amountWithUpcomingItems' | 'companyRef' | 'hasRecipients'>;

interface BillConfirmationOptions {
  intl: IntlShape;
  /** All items of the invoice, including upcoming ones. */
  lines: Pick<BillItem, 'plan' | 'planAddon'>[];
  /** Absent if the store doesn't know them. */
  payer: Subscription | undefined;
  /** Whether the location issues invoices. */
  isInvoicing: boolean | undefined;
  now: number;
}

const needsConfirmation = (action: BillAction): action is keyof typeof confirmationTexts => action in confirmationTexts;

/** Returns the confirmation of an action. Undefined if it needs none. */
export function getBillConfirmation({
  action,
  bill,
  ...charges
}: BillConfirmationOptions & { action: BillAction; bill: BillToConfirm | undefined }) {
  if (!needsConfirmation(action)) return undefined;
  const { intl } = charges;
  const isDropped = (action === 'delete' || action === 'void') && bill && bill.amountWithUpcomingItems > 0;
  return {
    title: intl.formatMessage(confirmationTitles[action]),
    text: join([intl.formatMessage(getConfirmationMessage(action, bill)), isDropped && getUnbilledItemsText(charges)]),
  };
}

/**
 * Returns a note on whether another invoice will charge the items of a deleted or voided one. Only subscriptions that
 * have not started yet are billed again.
 */
function getUnbilledItemsText({ intl, isInvoicing, lines, now, payer }: BillConfirmationOptions): string | undefined {
  const periods = lines.flatMap(({ plan, planAddon }) => plan ?? planAddon ?? []);
  if (periods.length > 0 && !payer) return undefined;
  // Periods without a reference may belong to the current subscription.
  const isOfPayer = periods.some(({ subscriptionRef: ref }) => !ref || ref === payer?.subscriptionRef);
  const isBilledAgain = isOfPayer && payer && payer.planWithAddonsPrice !== 0 && isSubscriptionUpcoming(payer, now);
  if (!isBilledAgain)
    return intl.formatMessage({ defaultMessage: 'Its items will not be charged on any other invoice.' });
  return isInvoicing
    ? intl.formatMessage({ defaultMessage: 'The subscription will still be billed when it starts.' })
    : undefined;
}

function getConfirmationMessage(
  action: keyof typeof confirmationTexts,
  bill: BillToConfirm | undefined,
): MessageDescriptor {
  if (action === 'issue' && bill) {
    if (bill.amountWithUpcomingItems <= 0) return nothingToPayText;
    if (bill.hasRecipients === false && !bill.companyRef) return payerDeletedText;
  }
  const textForCompany =
    bill?.companyRef &&
    (bill.hasRecipients === false ? noRecipientConfirmationTexts : companyConfirmationTexts)[action];
  return textForCompany || confirmationTexts[action];
}

/** Returns the reason why nobody was notified about an invoice, or undefined if somebody was. */
export function getNoRecipientText(intl: IntlShape, bill: BillToConfirm | undefined): string | undefined {
  if (bill?.hasRecipients !== false) return undefined;
  return bill.companyRef
    ? intl.formatMessage({
        defaultMessage: 'Nobody was notified because the company has no manager or email.',
      })
    : intl.formatMessage(payerDeletedText);
}
