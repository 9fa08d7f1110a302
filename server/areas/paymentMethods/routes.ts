import { EXCEPTION_INVALID_PARAMS, EXCEPTION_PAYMENT_METHOD_IS_IN_USE } from '@/data/api/exceptions';
import { gatewaysWithSavedMethods } from '@/data/records/gateways';
import { planGoods } from '@/data/records/goods';
import {
  PAYMENT_METHOD_PERMISSION_ARRAY,
  PAYMENT_METHOD_PERMISSION_COMPANY_MANAGERS,
  type PaymentMethod,
  type PaymentMethodUse,
} from '@/data/records/paymentMethod';
import {
  assertAdministrator,
  assertAllowed,
  findMembershipOfUser,
  findOrganization,
  isAdministrator,
  isCompanyManager,
} from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import type { Data, Owner } from '../../data/data';
import { findMembership } from '../../members';
import { isSameOwner, listSavedPaymentMethods, makeDefault } from '../../money/paymentMethods';
import { findRecord, parseObject, pickFields, removeWhere } from '../../records';
import { RequestError } from '../../requestError';
import { createId } from '../../secrets';
import { findCompany } from '../companies/access';
import type { StoredPaymentMethod } from './data';

const permissionFields = planGoods.map(({ cardPermission }) => cardPermission);

/** Saved cards and bank accounts of users and companies. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/users/v1.1/:userId/payment_methods', (call) => {
    assertAllowed(call.parameters.userId === call.viewer.userRef);
    const { id: organizationRef } = findOrganization(call, call.query.organizationRef);
    return createPaymentMethodsResponse(call.data, { organizationRef, userRef: call.viewer.userRef });
  });
  get('/memberships/v1.3/:membershipId/payment_methods', (call) => {
    const { organizationRef, userRef } = findMembership(call);
    assertAdministrator(call, organizationRef);
    return createPaymentMethodsResponse(call.data, { organizationRef, userRef });
  });
  get('/companies/v1.1/:companyId/payment_methods', (call) => {
    const { id: companyRef, organizationRef } = findCompany(call, call.parameters.companyId);
    assertAllowed(isAdministrator(call, organizationRef) || isCompanyManager(call, companyRef));
    return createPaymentMethodsResponse(call.data, { organizationRef, companyRef });
  });

  put('/memberships/v1.3/:membershipId/payment_methods/:paymentMethodId/default', (call) => {
    const { organizationRef, userRef } = findMembership(call);
    setDefaultPaymentMethod(call, { organizationRef, userRef });
  });
  put('/companies/v1.1/:companyId/payment_methods/:paymentMethodId/default', (call) => {
    const { id: companyRef, organizationRef } = findCompany(call, call.parameters.companyId);
    setDefaultPaymentMethod(call, { organizationRef, companyRef });
  });

  put('/payment_methods/v1.0/:paymentMethodId', (call) => {
    const paymentMethod = findOwnPaymentMethod(call);
    const sent = pickFields<Record<PaymentMethodUse, unknown>>(
      parseObject(call.body.paymentMethod).permissions,
      permissionFields,
    );
    if (!Object.values(sent).every(isPermission))
      throw new RequestError(EXCEPTION_INVALID_PARAMS, 'Nobody is called that in a company.');
    paymentMethod.permissions = { ...paymentMethod.permissions, ...sent } as PaymentMethod['permissions'];
    return { paymentMethod: serializePaymentMethod(paymentMethod) };
  });
  remove('/payment_methods/v1.0/:paymentMethodId', removeOwnPaymentMethod);
  remove('/companies/v1.1/:companyId/payment_methods/:paymentMethodId', removeOwnPaymentMethod);

  for (const { page: type } of gatewaysWithSavedMethods)
    post(`/integrations/${type}/v1.0/setups`, (call) => {
      const { id: organizationRef } = findOrganization(call, call.body.organizationRef);
      const { companyRef } = call.body;
      const owner = companyRef
        ? { organizationRef, companyRef: findCompany(call, companyRef, organizationRef).id }
        : { organizationRef, userRef: call.viewer.userRef };
      assertAllowed(isOwner(call, owner));
      // Without a label, the setup isn't listed. It gets one if the bank account must be verified.
      const setup = { ...owner, id: createId(), type, label: '' };
      call.data.paymentMethodSetups.push(setup);
      return { paymentMethodSetupId: setup.id };
    });
  remove('/integrations/stripe/v1.0/setups/:setupId', (call) => {
    const setup = findRecord(call.data.paymentMethodSetups, call.parameters.setupId, EXCEPTION_INVALID_PARAMS);
    assertAllowed(isOwner(call, setup));
    removeWhere(call.data.paymentMethodSetups, (each) => each === setup);
  });
};

const isPermission = (value: unknown) => PAYMENT_METHOD_PERMISSION_ARRAY.some((permission) => permission === value);

/** By default, only managers can use the payment methods of their company. */
const defaultPermissions = Object.fromEntries(
  permissionFields.map((use) => [use, PAYMENT_METHOD_PERMISSION_COMPANY_MANAGERS]),
);

const serializePaymentMethod = ({
  companyRef,
  id,
  type,
  label,
  mask,
  isDefault = false,
  card,
  bankAccount,
  permissions,
}: StoredPaymentMethod): PaymentMethod => ({
  id,
  type,
  label,
  mask,
  isDefault,
  card,
  bankAccount,
  permissions: companyRef ? { ...defaultPermissions, ...permissions } : undefined,
});

const createPaymentMethodsResponse = (data: Data, owner: Owner) => ({
  paymentMethods: listSavedPaymentMethods(data, owner).map(serializePaymentMethod),
  paymentMethodSetups: data.paymentMethodSetups
    .filter(({ label, ...setup }) => label && isSameOwner(setup, owner))
    .map(({ id, type, label, isActionRequired = false }) => ({ id, type, label, isActionRequired })),
});

/** Users manage their own payment methods, and company managers those of their company. */
const isOwner = (call: Call, { companyRef, userRef }: Owner) =>
  companyRef ? isCompanyManager(call, companyRef) : userRef === call.viewer.userRef;

function findOwnPaymentMethod(call: Call<{ paymentMethodId: string }>) {
  const { data, parameters } = call;
  const paymentMethod = findRecord(data.paymentMethods, parameters.paymentMethodId, EXCEPTION_INVALID_PARAMS);
  assertAllowed(isOwner(call, paymentMethod));
  return paymentMethod;
}

function setDefaultPaymentMethod(call: Call<{ paymentMethodId: string }>, owner: Owner) {
  const chosen = findOwnPaymentMethod(call);
  assertAllowed(isSameOwner(chosen, owner));
  makeDefault(call.data, chosen);
}

/** Removes a payment method, unless a subscription is charged to it. */
function removeOwnPaymentMethod(call: Call<{ paymentMethodId: string }>) {
  const { companies, paymentMethods } = call.data;
  const paymentMethod = findOwnPaymentMethod(call);
  const { companyRef, isDefault, organizationRef, userRef } = paymentMethod;
  const payer = companyRef
    ? companies.find(({ id }) => id === companyRef)
    : findMembershipOfUser(call.data, organizationRef, userRef);
  if (isDefault && payer?.planPeriod)
    throw new RequestError(EXCEPTION_PAYMENT_METHOD_IS_IN_USE, 'A subscription is charged to it.');
  removeWhere(paymentMethods, (each) => each === paymentMethod);
}
