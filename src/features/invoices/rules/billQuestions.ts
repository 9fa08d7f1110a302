import { defineMessage, defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { join } from '@/data/helpers/texts';
import { getTimestamp } from '@/data/helpers/timeZones';
import type { Bill } from '@/data/records/bill';
import type { BillItem } from '@/data/records/billItem';

/** What administrators do with an invoice. */
export type BillAction = 'charge' | 'delete' | 'issue' | 'issueAndCharge' | 'payExternally' | 'resend' | 'void';

const titles = defineMessages({
  delete: { defaultMessage: 'Delete Invoice' },
  issue: { defaultMessage: 'Issue' },
  issueAndCharge: { defaultMessage: 'Issue and charge' },
  payExternally: { defaultMessage: 'External' },
  void: { defaultMessage: 'Void Invoice' },
});

const texts = defineMessages({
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

const textsForCompanies: Partial<Record<BillAction, MessageDescriptor>> = defineMessages({
  issue: {
    defaultMessage:
      "The invoice will be finalized and become available for payment. Company manager will be notified that it's time to pay.",
  },
  issueAndCharge: {
    defaultMessage:
      'The invoice will be finalized and charged to the default payment method. The company will get a notification.',
  },
});

const textsForNobody: Partial<Record<BillAction, MessageDescriptor>> = defineMessages({
  issue: {
    defaultMessage:
      'The invoice will be issued and become available for payment. Nobody will be notified: the company has neither a manager nor an email.',
  },
  issueAndCharge: {
    defaultMessage:
      'The invoice will be issued and charged to the default payment method. Nobody will be notified: the company has neither a manager nor an email.',
  },
});

const textNothingToPay = defineMessage({ defaultMessage: 'The invoice will be issued. There is nothing to pay.' });

/** There is always somebody to hear of a member's invoice, unless they are gone. */
const textPayerGone = defineMessage({
  defaultMessage: 'The user has deleted the account along with their personal data.',
});

type Payable = Pick<Bill, 'amountWithUpcomingItems' | 'companyRef' | 'hasRecipients'>;

/** What tells of a line whether its time is still to come. */
type Line = Pick<BillItem, 'plan' | 'planAddon'>;

const isAsked = (action: BillAction): action is keyof typeof texts => action in texts;

/** What is asked before an action that can't be taken back; nothing before any other. */
export function getBillQuestion({
  action,
  bill,
  lines,
  intl,
  now,
}: {
  action: BillAction;
  bill: Payable | undefined;
  /** All that it charges, or is going to. */
  lines: Line[];
  intl: IntlShape;
  now: number;
}) {
  if (!isAsked(action)) return undefined;
  // Only a subscription that is still to begin is charged anew then.
  const isAhead = ({ plan, planAddon }: Line) => getTimestamp((plan ?? planAddon)?.startDate ?? '') > now;
  const isWaived =
    (action === 'delete' || action === 'void') && bill && bill.amountWithUpcomingItems > 0 && !lines.some(isAhead);
  return {
    title: intl.formatMessage(titles[action]),
    text: join([
      intl.formatMessage(findText(action, bill)),
      isWaived && intl.formatMessage({ defaultMessage: 'What is on it will not be charged on any other invoice.' }),
    ]),
  };
}

function findText(action: keyof typeof texts, bill: Payable | undefined): MessageDescriptor {
  if (action === 'issue' && bill) {
    if (bill.amountWithUpcomingItems <= 0) return textNothingToPay;
    if (bill.hasRecipients === false && !bill.companyRef) return textPayerGone;
  }
  const textForCompany =
    bill?.companyRef && (bill.hasRecipients === false ? textsForNobody : textsForCompanies)[action];
  return textForCompany || texts[action];
}

/** Why nobody hears of an invoice that was sent; nothing where somebody does. */
export function getUnheardText(intl: IntlShape, bill: Payable | undefined): string | undefined {
  if (bill?.hasRecipients !== false) return undefined;
  return bill.companyRef
    ? intl.formatMessage({
        defaultMessage: 'Nobody was notified: the company has neither a manager nor an email.',
      })
    : intl.formatMessage(textPayerGone);
}
