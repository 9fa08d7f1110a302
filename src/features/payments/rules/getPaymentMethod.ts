import type { IntlShape } from 'react-intl';
import { paymentTypeIsCard, paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import type { BillItem } from '@/data/records/billItem';
import * as types from '@/data/records/paymentType';
import type { Transaction } from '@/data/records/transaction';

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
    default:
      if (!paymentTypeIsCard(paymentType)) return intl.formatMessage({ defaultMessage: 'Free' });
      return money?.paymentMethodLabel || getPaymentTypeCardTranslated(intl, paymentType);
  }
}

const withLocation = (label: string, owner: { organization?: { title: string } } | undefined) =>
  owner?.organization ? `${label} • ${owner.organization.title}` : label;

function getPaymentTypeCardTranslated(intl: IntlShape, paymentType: string | undefined): string {
  switch (paymentType) {
    case types.PAYMENT_TYPE_KAKAOPAY:
      return intl.formatMessage({ defaultMessage: 'KakaoPay' });
    case types.PAYMENT_TYPE_MERCADOPAGO:
      return 'Mercado Pago';
    case types.PAYMENT_TYPE_PAYPAL:
      return 'PayPal';
    default:
      return paymentTypeIsSaved(paymentType)
        ? intl.formatMessage({
            id: 'utils-transactions-money-transaction-payment-type-unsupported',
            defaultMessage: 'Type of payment not supported',
          })
        : intl.formatMessage({ defaultMessage: 'Payment Gateway' });
  }
}
