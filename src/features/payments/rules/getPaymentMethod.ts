import type { IntlShape } from 'react-intl';
import { paymentTypeIsCard, paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import type { BillItem } from '@/data/records/billItem';
import { findGateway } from '@/data/records/gateways';
import * as types from '@/data/records/paymentType';
import type { Transaction } from '@/data/records/transaction';
import { getGatewayName } from './gatewayName';

export interface Payment {
  billItem?: Pick<BillItem, 'company' | 'currencyCode' | 'grossAmount'>;
  paymentType?: string;
  transaction?: Transaction;
}

/** How something was paid. Credits and day passes tell whose they were, and of which location. */
export function getPaymentMethod({ billItem, intl, paymentType, transaction }: Payment & { intl: IntlShape }): string {
  const { credits, dayPasses, money } = transaction ?? {};
  switch (paymentType) {
    case types.PAYMENT_TYPE_CHARGE_CARD: {
      const company = billItem?.company?.title;
      return company
        ? intl.formatMessage({ defaultMessage: '{company} Invoice' }, { company })
        : intl.formatMessage({ defaultMessage: 'Company Invoice' });
    }
    case types.PAYMENT_TYPE_USER_BILL:
      return intl.formatMessage({ defaultMessage: 'Personal Invoice' });
    case types.PAYMENT_TYPE_EXTERNAL:
      return intl.formatMessage({ defaultMessage: 'External' });
    case types.PAYMENT_TYPE_CREDITS_COMPANY: {
      const company = credits?.company?.title;
      const label = company
        ? intl.formatMessage({ defaultMessage: '{company} Credits' }, { company })
        : intl.formatMessage({ defaultMessage: 'Company Credits' });
      return withLocation(label, credits?.company);
    }
    case types.PAYMENT_TYPE_CREDITS_PERSONAL:
      return withLocation(intl.formatMessage({ defaultMessage: 'Personal Credits' }), credits?.membership);
    case types.PAYMENT_TYPE_DAY_PASSES_COMPANY: {
      const company = dayPasses?.company?.title;
      return company
        ? intl.formatMessage({ defaultMessage: '{company} Day Passes' }, { company })
        : intl.formatMessage({ defaultMessage: 'Company Day Passes' });
    }
    case types.PAYMENT_TYPE_DAY_PASSES_PERSONAL:
      return intl.formatMessage({ defaultMessage: 'Personal Day Passes' });
    case types.PAYMENT_TYPE_FREE:
    case undefined:
      return intl.formatMessage({ defaultMessage: 'Free' });
    default:
      return money?.paymentMethodLabel || getGatewayLabel(intl, paymentType);
  }
}

const withLocation = (label: string, owner: { organization?: { title: string } } | undefined) =>
  owner?.organization ? `${label} • ${owner.organization.title}` : label;

/** Never "Free", however the money came: a type that nothing is known of has been paid as well. */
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
