import { isSameId } from '@/data/comparison/ids';
import type { Company } from '@/data/records/company';
import { gatewaysWithSavedMethods } from '@/data/records/gateways';
import { findPlanGoods, type Goods } from '@/data/records/goods';
import { type Membership, USER_COMPANY_MANAGER } from '@/data/records/membership';
import { PAYMENT_METHOD_PERMISSION_EVERYONE } from '@/data/records/paymentMethod';
import type { PaymentMethodOption } from '@/data/records/paymentMethodOption';
import { findActiveMembership } from '../access';
import { listManagers } from '../areas/companies/access';
import type { StoredPaymentMethod } from '../areas/paymentMethods/data';
import type { Data, GatewayPayment, Owner } from '../data/data';
import { createId } from '../secrets';
import { findGatewayAccount, getGateways } from './gateways';
import { findPayer, type PayerRef } from './invoices';
import { isMembership } from './payers';

/**
 * The saved payment methods of a company or user at a location, starting with the default one. Excludes those of
 * disconnected gateways.
 */
export const listSavedPaymentMethods = (data: Data, { organizationRef, companyRef, userRef }: Owner) =>
  data.paymentMethods
    .filter((method) => method.organizationRef === organizationRef)
    .filter((method) => (companyRef ? method.companyRef === companyRef : userRef && method.userRef === userRef))
    .filter((method) => findGatewayAccount(data, organizationRef, getPaymentType(method)))
    .sort((one, other) => Number(other.isDefault ?? false) - Number(one.isDefault ?? false));

/** The saved payment methods that are accepted for these goods: locations can restrict gateways to some goods. */
function listAcceptedPaymentMethods(data: Data, owner: Owner, goods: Goods) {
  const organization = data.organizations.find(({ id }) => id === owner.organizationRef);
  const open = organization ? getGateways(data, organization, goods) : [];
  return listSavedPaymentMethods(data, owner).filter((method) =>
    open.some((paymentType) => getPaymentType(method).startsWith(paymentType)),
  );
}

const getPaymentType = ({ provider }: StoredPaymentMethod) => `PAYMENT_TYPE_${provider.toUpperCase()}_CARD`;

/** The payment methods that can be charged for a payer's invoices. */
export function listCardsForInvoices(data: Data, payer: PayerRef) {
  const record = findPayer(data, payer);
  return record ? listAcceptedPaymentMethods(data, getOwner(record), 'Invoice') : [];
}

const getOwner = (payer: Company | Membership): Owner => ({
  organizationRef: payer.organizationRef,
  ...(isMembership(payer) ? { userRef: payer.userRef } : { companyRef: payer.id }),
});

export const isSameOwner = (one: Owner, other: Owner) =>
  one.organizationRef === other.organizationRef && one.companyRef === other.companyRef && one.userRef === other.userRef;

/** The payment method that is charged automatically. */
export const findDefaultCard = (data: Data, payer: PayerRef) =>
  listCardsForInvoices(data, payer).find(({ isDefault }) => isDefault);

export function makeDefault({ paymentMethods }: Data, chosen: StoredPaymentMethod) {
  // Include methods of disconnected gateways, which reappear when the gateway is connected again.
  for (const method of paymentMethods) if (isSameOwner(method, chosen)) method.isDefault = method === chosen;
}

/**
 * The saved payment methods that a user can choose at checkout. Managers decide what other members can buy with the
 * company's cards. Plans and invoices of members are never paid with them.
 */
export function listSavedPaymentOptions(
  data: Data,
  goods: Goods,
  { organizationRef, userRef, companyRef }: Owner,
): PaymentMethodOption[] {
  const membership = findActiveMembership(data, organizationRef, userRef);
  const use = findPlanGoods(goods)?.cardPermission;
  const company = data.companies.find(({ id }) => isSameId(id, companyRef ?? (use && membership?.companyRef)));
  const isManager = membership?.companyPermission === USER_COMPANY_MANAGER;

  // Members who aren't managers use their own payment methods when they buy something for the company.
  const own = companyRef && isManager ? [] : listAcceptedPaymentMethods(data, { organizationRef, userRef }, goods);
  const ofCompany = company ? listAcceptedPaymentMethods(data, { organizationRef, companyRef: company.id }, goods) : [];
  const allowed = ofCompany.filter(
    ({ permissions }) => isManager || (use && permissions?.[use] === PAYMENT_METHOD_PERMISSION_EVERYONE),
  );
  return [...own, ...allowed].map((method) => createPaymentOption(data, method));
}

/**
 * Saves the card of a payment if the gateway supports that. The mock gateways always use the same card. Companies
 * without managers save no cards, because nobody could delete them. Exception: a company that is still being founded.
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

/** Saves a payment method, unless the owner has the same one already. */
function storePaymentMethod(data: Data, owner: Owner, card: Omit<StoredPaymentMethod, 'id' | keyof Owner>) {
  const isSame = ({ mask, provider }: StoredPaymentMethod) => mask === card.mask && provider === card.provider;
  const known = listSavedPaymentMethods(data, owner).find(isSame);
  if (known) return known;
  const method = { ...card, ...owner, id: createId() };
  data.paymentMethods.push(method);
  return method;
}

/** Makes a card the default for a payer's invoices. Companies get their own copy of their founder's card. */
export const setDefaultInvoiceCard = (
  data: Data,
  payer: Company | Membership,
  { userRef, companyRef, ...card }: StoredPaymentMethod,
) => makeDefault(data, storePaymentMethod(data, getOwner(payer), card));

/** Returns a saved payment method as an option at checkout. */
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
