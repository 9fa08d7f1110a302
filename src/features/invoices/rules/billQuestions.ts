import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import type { Bill } from '@/data/records/bill';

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

const isAsked = (action: BillAction): action is keyof typeof texts => action in texts;

/** What is asked before an action that can't be taken back; nothing before any other. */
export function getBillQuestion({
  action,
  bill,
  intl,
}: {
  action: BillAction;
  bill: Pick<Bill, 'companyRef' | 'hasRecipients'> | undefined;
  intl: IntlShape;
}) {
  if (!isAsked(action)) return undefined;
  const text: MessageDescriptor =
    (bill?.hasRecipients === false && textsForNobody[action]) ||
    (bill?.companyRef && textsForCompanies[action]) ||
    texts[action];
  return { title: intl.formatMessage(titles[action]), text: intl.formatMessage(text) };
}
