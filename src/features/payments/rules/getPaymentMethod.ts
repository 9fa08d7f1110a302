import { defineMessages, type IntlShape, type MessageDescriptor } from 'react-intl';
import { paymentTypeIsCard, paymentTypeIsSaved } from '@/data/money/paymentTypes';
import type { BillItem } from '@/data/records/billItem';
import { findGateway } from '@/data/records/gateways';
import type { PaymentType } from '@/data/records/paymentKinds';
import { PAYMENT_TYPE_FREE } from '@/data/records/paymentType';
import type { Transaction } from '@/data/records/transaction';
import { join } from '@/data/texts/texts';
import { getGatewayName } from './gatewayName';

export interface PaymentLabelOptions {
  billItem?: Pick<BillItem, 'company' | 'currencyCode' | 'grossAmount'>;
  paymentType?: string;
  transaction?: Transaction;
}

const paymentTypeLabels: Record<PaymentType, MessageDescriptor> = defineMessages({
  PAYMENT_TYPE_CHARGE_CARD: { defaultMessage: 'Company Invoice' },
  PAYMENT_TYPE_CREDITS_COMPANY: { defaultMessage: 'Company Credits' },
  PAYMENT_TYPE_CREDITS_PERSONAL: { defaultMessage: 'Personal Credits' },
  PAYMENT_TYPE_DAY_PASSES_COMPANY: { defaultMessage: 'Company Day Passes' },
  PAYMENT_TYPE_DAY_PASSES_PERSONAL: { defaultMessage: 'Personal Day Passes' },
  PAYMENT_TYPE_EXTERNAL: { defaultMessage: 'External' },
  PAYMENT_TYPE_FREE: { defaultMessage: 'Free' },
  PAYMENT_TYPE_USER_BILL: { defaultMessage: 'Personal Invoice' },
});

/** Labels if the name of the paying company is known. */
const companyPaymentTypeLabels: { [Type in PaymentType]?: MessageDescriptor } = defineMessages({
  PAYMENT_TYPE_CHARGE_CARD: { defaultMessage: '{company} Invoice' },
  PAYMENT_TYPE_CREDITS_COMPANY: { defaultMessage: '{company} Credits' },
  PAYMENT_TYPE_DAY_PASSES_COMPANY: { defaultMessage: '{company} Day Passes' },
});

const hasPaymentTypeLabel = (paymentType: string): paymentType is PaymentType =>
  Object.hasOwn(paymentTypeLabels, paymentType);

/** Returns the label of the payment method. For credits of another location, it contains that location. */
export function getPaymentMethod({
  billItem,
  intl,
  paymentType = PAYMENT_TYPE_FREE,
  transaction: { credits, dayPasses, money } = {},
}: PaymentLabelOptions & { intl: IntlShape }): string {
  if (!hasPaymentTypeLabel(paymentType)) return money?.paymentMethodLabel || getGatewayLabel(intl, paymentType);
  const company = (billItem ?? credits ?? dayPasses)?.company?.title;
  const label = (company && companyPaymentTypeLabels[paymentType]) || paymentTypeLabels[paymentType];
  const owners: { [Type in PaymentType]?: { organization?: { title: string } } } = {
    PAYMENT_TYPE_CREDITS_COMPANY: credits?.company,
    PAYMENT_TYPE_CREDITS_PERSONAL: credits?.membership,
  };
  return join([intl.formatMessage(label, { company }), owners[paymentType]?.organization?.title], ' • ');
}

/** Returns the label of a gateway. Unknown payment types aren't labelled "Free", because something was paid. */
function getGatewayLabel(intl: IntlShape, paymentType: string): string {
  const isGateway = paymentTypeIsCard(paymentType) && !paymentTypeIsSaved(paymentType);
  const label = isGateway
    ? intl.formatMessage({ defaultMessage: 'Payment Gateway' })
    : intl.formatMessage({
        id: 'utils-transactions-money-transaction-payment-type-unsupported',
        defaultMessage: 'Type of payment not supported',
      });
  return getGatewayName(intl, findGateway(paymentType)) ?? label;
}
