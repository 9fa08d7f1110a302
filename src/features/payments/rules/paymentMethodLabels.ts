import type { IntlShape } from 'react-intl';
import { paymentTypeIsSaved } from '@/data/helpers/paymentTypes';
import { formatCredits } from '@/data/helpers/prices';
import { findGateway } from '@/data/records/gateways';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import * as types from '@/data/records/paymentType';
import { getGatewayName } from './gatewayName';

interface Labels {
  label: string;
  description?: string;
}

/** What the row of a way to pay says; nothing for a way that the app doesn't offer. */
export function getPaymentMethodLabels({
  intl,
  organizationId,
  paymentMethod,
}: {
  intl: IntlShape;
  organizationId?: string;
  paymentMethod: PaymentMethodOption;
}): Labels | undefined {
  const { type, balance = 0, company, label = '', organizationRef, organizationTitle } = paymentMethod;
  const credits = [formatCredits(balance), organizationRef !== organizationId && organizationTitle];
  const creditsLeft = credits.filter(Boolean).join(' • ');
  switch (type) {
    case types.PAYMENT_TYPE_FREE:
      return { label: intl.formatMessage({ defaultMessage: 'Free' }) };
    case types.PAYMENT_TYPE_CREDITS_PERSONAL:
      return { label: intl.formatMessage({ defaultMessage: 'Personal Credits' }), description: creditsLeft };
    case types.PAYMENT_TYPE_CREDITS_COMPANY:
      return { label: intl.formatMessage({ defaultMessage: 'Company Credits' }), description: creditsLeft };
    case types.PAYMENT_TYPE_DAY_PASSES_PERSONAL:
      return { label: intl.formatMessage({ defaultMessage: 'Personal Day Passes' }), description: String(balance) };
    case types.PAYMENT_TYPE_DAY_PASSES_COMPANY:
      return { label: intl.formatMessage({ defaultMessage: 'Company Day Passes' }), description: String(balance) };
    case types.PAYMENT_TYPE_USER_BILL:
      return { label: intl.formatMessage({ defaultMessage: 'Personal Invoice' }) };
    case types.PAYMENT_TYPE_CHARGE_CARD:
      return { label: intl.formatMessage({ defaultMessage: 'Company Invoice' }) };
    case types.PAYMENT_TYPE_EXTERNAL:
      return { label: intl.formatMessage({ defaultMessage: 'External' }) };
    default: {
      if (paymentTypeIsSaved(type)) return { label, description: company?.title };
      const gateway = findGateway(type);
      const newMethod = intl.formatMessage({ defaultMessage: 'New Payment Method' });
      return gateway && { label: getGatewayName(intl, gateway) ?? newMethod };
    }
  }
}
