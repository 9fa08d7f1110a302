import { isSameId } from '@/data/comparison/ids';
import type { Company } from '@/data/records/company';
import { gatewaysWithSavedMethods } from '@/data/records/gateways';
import { findPlanGoods, type Goods } from '@/data/records/goods';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import { PAYMENT_METHOD_PERMISSION_EVERYONE } from '@/data/records/paymentMethod';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { findCurrentMember } from '../access';
import { listManagers } from '../areas/companies/access';
import type { StoredPaymentMethod } from '../areas/paymentMethods/data';
import type { Data, GatewayPayment, Owner } from '../data/data';
import { createId } from '../secrets';
import { findGatewayAccount, getGateways } from './gateways';
import { findPayer, type InvoicePayer } from './invoices';
import { isMember } from './payers';

/**
 * The payment methods that a company, or else a person, keeps at a location; the default one first. One is worth what
 * the gateway is worth that keeps it: nothing once that is disconnected.
 */
export const listPaymentMethods = (data: Data, { organizationRef, companyRef, userRef }: Owner) =>
  data.paymentMethods
    .filter((method) => method.organizationRef === organizationRef)
    .filter((method) => (companyRef ? method.companyRef === companyRef : userRef && method.userRef === userRef))
    .filter((method) => findGatewayAccount(data, organizationRef, getPaymentType(method)))
    .sort((one, other) => Number(other.isDefault ?? false) - Number(one.isDefault ?? false));

/** Those with which something can be paid: some gateways are only there for a part of what is sold. */
function listUsableMethods(data: Data, owner: Owner, goods: Goods) {
  const organization = data.organizations.find(({ id }) => id === owner.organizationRef);
  const open = organization ? getGateways(data, organization, goods) : [];
  return listPaymentMethods(data, owner).filter((method) =>
    open.some((paymentType) => getPaymentType(method).startsWith(paymentType)),
  );
}

const getPaymentType = ({ provider }: StoredPaymentMethod) => `PAYMENT_TYPE_${provider.toUpperCase()}_CARD`;

/** What a payer of invoices can be charged with. */
export function listCards(data: Data, payer: InvoicePayer) {
  const record = findPayer(data, payer);
  return record ? listUsableMethods(data, getOwner(record), 'Invoice') : [];
}

const getOwner = (payer: Company | Membership): Owner => ({
  organizationRef: payer.organizationRef,
  ...(isMember(payer) ? { userRef: payer.userRef } : { companyRef: payer.id }),
});

export const isSameOwner = (one: Owner, other: Owner) =>
  one.organizationRef === other.organizationRef && one.companyRef === other.companyRef && one.userRef === other.userRef;

/** The one that is charged by itself. */
export const findDefaultCard = (data: Data, payer: InvoicePayer) =>
  listCards(data, payer).find(({ isDefault }) => isDefault);

export function makeDefault({ paymentMethods }: Data, chosen: StoredPaymentMethod) {
  // One whose service is disconnected comes back with that.
  for (const method of paymentMethods) if (isSameOwner(method, chosen)) method.isDefault = method === chosen;
}

/**
 * What somebody can pay with at once. The company says which of its cards its members may use, and for what; nobody pays
 * their own plan or invoice with them.
 */
export function listSavedOptions(
  data: Data,
  goods: Goods,
  { organizationRef, userRef, companyRef }: Owner,
): PaymentMethodOption[] {
  const membership = findCurrentMember(data, organizationRef, userRef);
  const use = findPlanGoods(goods)?.cardPermission;
  const company = data.companies.find(({ id }) => isSameId(id, companyRef ?? (use && membership?.companyRef)));
  const isManager = membership?.companyPermission === USER_COMPANY_MANAGER;

  // Who only belongs to the company pays for it with their own money.
  const own = companyRef && isManager ? [] : listUsableMethods(data, { organizationRef, userRef }, goods);
  const ofCompany = company ? listUsableMethods(data, { organizationRef, companyRef: company.id }, goods) : [];
  const allowed = ofCompany.filter(
    ({ permissions }) => isManager || (use && permissions?.[use] === PAYMENT_METHOD_PERMISSION_EVERYONE),
  );
  return [...own, ...allowed].map((method) => createPaymentOption(data, method));
}

/**
 * A gateway that keeps cards does so with the one that somebody has paid with. It is the same each time. A company without
 * managers keeps none, as nobody could delete it, unless it is still being founded.
 */
export function storeCard(data: Data, { owner, paymentType }: Pick<GatewayPayment, 'owner' | 'paymentType'>) {
  const company = data.companies.find(({ id }) => id === owner.companyRef);
  if (company && !company.isSubscriptionPurchaseInProcess && listManagers(data, company.id).length === 0)
    return undefined;
  const provider = gatewaysWithSavedMethods.find((gateway) => gateway.paymentType === paymentType)?.page;
  if (!provider) return undefined;
  const mask = '•••• 1111';
  return storePaymentMethod(data, owner, {
    provider,
    type: 'card',
    label: `Visa ${mask}`,
    mask,
    card: { type: 'visa' },
  });
}

/** Once for each owner. */
function storePaymentMethod(data: Data, owner: Owner, card: Omit<StoredPaymentMethod, 'id' | keyof Owner>) {
  const isSame = ({ mask, provider }: StoredPaymentMethod) => mask === card.mask && provider === card.provider;
  const known = listPaymentMethods(data, owner).find(isSame);
  if (known) return known;
  const method = { ...card, ...owner, id: createId() };
  data.paymentMethods.push(method);
  return method;
}

/** Charges the invoices of a payer to a card from now on. A company keeps that of its founder, too. */
export const setInvoiceCard = (
  data: Data,
  payer: Company | Membership,
  { userRef, companyRef, ...card }: StoredPaymentMethod,
) => makeDefault(data, storePaymentMethod(data, getOwner(payer), card));

/** As a checkout offers it. */
export const createPaymentOption = (
  { companies }: Data,
  method: StoredPaymentMethod,
): PaymentMethodOption & { type: string } => {
  const company = companies.find((each) => each.id === method.companyRef);
  return {
    id: method.id,
    type: getPaymentType(method),
    label: method.label,
    ...(company && { company: { title: company.title } }),
  };
};
