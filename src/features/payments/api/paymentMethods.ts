import { fetchJson, sendRequest } from '@/data/api/fetchJson';
import { path } from '@/data/api/path';
import { del, get, post, put } from '@/data/api/requests';
import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import type { PayerIds } from '../frames/PayerLoadGate';

/* Saved payment methods of companies and members: cards and bank accounts. */

interface PaymentMethodArgs {
  payer: PayerIds;
  paymentMethodId: string;
}

const getPayerPath = (payer: PayerIds) =>
  payer.companyRef
    ? path`/companies/v1.1/${payer.companyRef}`
    : path`/memberships/v1.3/${payer.membershipRefOwner ?? ''}`;

const getPaymentMethodPath = ({ payer, paymentMethodId }: PaymentMethodArgs) =>
  getPayerPath(payer) + path`/payment_methods/${paymentMethodId}`;

interface PaymentMethods {
  paymentMethods: PaymentMethod[];
  /** Payment methods that the provider has not confirmed yet. Only returned to their owners. */
  paymentMethodSetups?: PaymentMethodSetup[];
}

export const fetchPaymentMethodsGet = (payer: PayerIds) =>
  fetchJson<PaymentMethods>(get(`${getPayerPath(payer)}/payment_methods`));

/** Returns the signed-in user's payment methods at a location. The user doesn't have to be a member there. */
export const fetchUserPaymentMethodsGet = ({ organizationRef, userId }: { organizationRef: string; userId: string }) =>
  fetchJson<PaymentMethods>(get(path`/users/v1.1/${userId}/payment_methods`, { organizationRef }));

export const fetchPaymentMethodSetDefault = (paymentMethod: PaymentMethodArgs) =>
  sendRequest(put(`${getPaymentMethodPath(paymentMethod)}/default`));

export const fetchPaymentMethodDelete = (paymentMethod: PaymentMethodArgs) =>
  sendRequest(
    del(
      paymentMethod.payer.companyRef
        ? getPaymentMethodPath(paymentMethod)
        : path`/payment_methods/v1.0/${paymentMethod.paymentMethodId}`,
    ),
  );

export const fetchPaymentMethodUpdate = (paymentMethod: PaymentMethod) =>
  fetchJson<{ paymentMethod: PaymentMethod }>(put(path`/payment_methods/v1.0/${paymentMethod.id}`, { paymentMethod }));

/** Starts adding a payment method on the page of a provider. */
export const fetchSetupCreate = ({ type, ...owner }: { type: string; companyRef?: string; organizationRef: string }) =>
  fetchJson<{ paymentMethodSetupId: string }>(post(path`/integrations/${type}/v1.0/setups`, owner));

export const fetchStripeSetupDelete = ({ setupId }: { setupId: string }) =>
  sendRequest(del(path`/integrations/stripe/v1.0/setups/${setupId}`));
