import type { IntlShape } from 'react-intl';
import {
  paymentTypeIsCredits,
  paymentTypeIsDayPasses,
  paymentTypeIsImmediate,
  paymentTypeIsSaved,
} from '@/data/money/paymentTypes';
import { formatCredits } from '@/data/money/prices';
import { findGateway } from '@/data/records/gateways';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { join } from '@/data/texts/texts';
import { getGatewayName } from './gatewayName';
import { getPaymentMethod } from './getPaymentMethod';

interface PaymentMethodLabels {
  label: string;
  description?: string;
}

/** Returns the texts for a payment method, or undefined if the app doesn't support it. */
export function getPaymentMethodLabels({
  intl,
  organizationId,
  paymentMethod,
}: {
  intl: IntlShape;
  organizationId?: string;
  paymentMethod: PaymentMethodOption;
}): PaymentMethodLabels | undefined {
  const { type, balance = 0, company, organizationRef, organizationTitle } = paymentMethod;
  if (paymentTypeIsSaved(type)) return { label: paymentMethod.label ?? '', description: company?.title };
  const gateway = findGateway(type);
  if (gateway)
    return { label: getGatewayName(intl, gateway) ?? intl.formatMessage({ defaultMessage: 'New Payment Method' }) };
  if (!paymentTypeIsImmediate(type)) return undefined;

  const label = getPaymentMethod({ intl, paymentType: type });
  if (paymentTypeIsDayPasses(type)) return { label, description: String(balance) };
  if (!paymentTypeIsCredits(type)) return { label };
  const location = organizationRef === organizationId ? undefined : organizationTitle;
  return { label, description: join([formatCredits(balance), location], ' • ') };
}
