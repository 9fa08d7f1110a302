import { path } from '@/data/api/path';
import { plainCall, plainCallDone } from '@/data/api/plainCall';
import { del, get, post, put } from '@/data/api/requests';
import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import type { PayerIds } from '../frames/PayerLadder';

/*
 * The cards and bank accounts that companies and members keep for later payments.
 */

interface OfPaymentMethod {
  payer: PayerIds;
  paymentMethodId: string;
}

const getPayerPath = (payer: PayerIds) =>
  payer.companyRef
    ? path`/companies/v1.1/${payer.companyRef}`
    : path`/memberships/v1.3/${payer.membershipRefOwner ?? ''}`;

const getPath = ({ payer, paymentMethodId }: OfPaymentMethod) =>
  getPayerPath(payer) + path`/payment_methods/${paymentMethodId}`;

interface PaymentMethods {
  paymentMethods: PaymentMethod[];
  /** Those that a provider has yet to confirm. Only their owners get them. */
  paymentMethodSetups?: PaymentMethodSetup[];
}

export const fetchPaymentMethodsGet = (payer: PayerIds) =>
  plainCall<PaymentMethods>(get(`${getPayerPath(payer)}/payment_methods`));

/** The viewer's own at a location, who need not be a member there. */
export const fetchUserPaymentMethodsGet = ({ organizationRef, userId }: { organizationRef: string; userId: string }) =>
  plainCall<PaymentMethods>(get(path`/users/v1.1/${userId}/payment_methods`, { organizationRef }));

export const fetchPaymentMethodSetDefault = (paymentMethod: OfPaymentMethod) =>
  plainCallDone(put(`${getPath(paymentMethod)}/default`));

export const fetchPaymentMethodDelete = (paymentMethod: OfPaymentMethod) =>
  plainCallDone(
    del(
      paymentMethod.payer.companyRef
        ? getPath(paymentMethod)
        : path`/payment_methods/v1.0/${paymentMethod.paymentMethodId}`,
    ),
  );

export const fetchPaymentMethodUpdate = (paymentMethod: PaymentMethod) =>
  plainCall<{ paymentMethod: PaymentMethod }>(put(path`/payment_methods/v1.0/${paymentMethod.id}`, { paymentMethod }));

/** Opens the way to a provider's page where a payment method is added. */
export const fetchSetupCreate = ({ type, ...owner }: { type: string; companyRef?: string; organizationRef: string }) =>
  plainCall<{ paymentMethodSetupId: string }>(post(path`/integrations/${type}/v1.0/setups`, owner));

export const fetchStripeSetupDelete = ({ setupId }: { setupId: string }) =>
  plainCallDone(del(path`/integrations/stripe/v1.0/setups/${setupId}`));
