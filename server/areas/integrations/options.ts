import { gateways } from '@/data/records/gateways';
import type { IntegrationService } from '@/data/records/integrationServices';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { type StoredAccount, serviceLists } from './data';

type Check = (value: unknown) => boolean;

const isBoolean: Check = (value) => typeof value === 'boolean';
const isListed =
  (name: keyof typeof serviceLists): Check =>
  (value) =>
    value === null || serviceLists[name].some(({ id }) => id === value);

/** Options of an account that administrators can change, with a check for their values. */
export const optionChecks: { [Service in IntegrationService]?: Partial<Record<string, Check>> } = {
  EZEEP: { syncEnabled: isBoolean, userGroupId: isListed('userGroups') },
  GOOGLE: {
    titleSyncEnabled: isBoolean,
    memoSyncEnabled: isBoolean,
    userNameSyncEnabled: isBoolean,
    userEmailSyncEnabled: isBoolean,
  },
  KISI: {
    kisiAccessVisibilityType: (value) => (VISIBILITY_TYPES_ARRAY as readonly unknown[]).includes(value),
    notifyEnabled: isBoolean,
    placeId: isListed('places'),
  },
  MAILCHIMP: {
    syncEnabled: isBoolean,
    listId: isListed('lists'),
    adminTagSyncEnabled: isBoolean,
    companyManagerTagSyncEnabled: isBoolean,
    companyTitleTagSyncEnabled: isBoolean,
    organizationTagSyncEnabled: isBoolean,
  },
  SALTOKS: { syncEnabled: isBoolean, siteId: isListed('sites') },
  XERO: { tenantId: isListed('tenants') },
};

type SwitchCheck = (name: string, account: StoredAccount) => boolean;

const isPaymentSwitch: SwitchCheck = (name) =>
  /^(roomBooking|deskBooking|event|service|credits|chargeCard)Enabled$/.test(name);
const isSwitchWithRefunds: SwitchCheck = (name, account) => name === 'refundsEnabled' || isPaymentSwitch(name, account);

/** Stripe's bank debits can only be switched on if the account has the capability. */
const isStripeSwitch: SwitchCheck = (name, account) => {
  const [, debit] = /^(.+)Enabled$/.exec(name) ?? [];
  const capability = `${debit}IsActive` as keyof NonNullable<StoredAccount['capabilities']>;
  return isSwitchWithRefunds(name, account) || account.capabilities?.[capability] === true;
};

/** Switches of the payment gateways. Each switch is saved separately. */
export const switchChecks: { [Service in IntegrationService]?: SwitchCheck } = {
  ...Object.fromEntries(gateways.map(({ service }) => [service, isPaymentSwitch])),
  KAKAOPAY: isSwitchWithRefunds,
  STRIPE: isStripeSwitch,
};
