import { gateways } from '@/data/records/gateways';
import type { IntegrationService } from '@/data/records/integrationServices';
import { VISIBILITY_TYPES_ARRAY } from '@/data/records/visibility';
import { isBoolean, isOneOf, type Validator } from '../../fields';
import { type StoredIntegrationAccount, serviceChoices } from './data';

const isServiceChoice =
  (name: keyof typeof serviceChoices): Validator =>
  (value) =>
    value === null || serviceChoices[name].some(({ id }) => id === value);

/** Options of an account that administrators can change, with a check for their values. */
export const optionValidators: { [Service in IntegrationService]?: Partial<Record<string, Validator>> } = {
  EZEEP: { syncEnabled: isBoolean, userGroupId: isServiceChoice('userGroups') },
  GOOGLE: {
    titleSyncEnabled: isBoolean,
    memoSyncEnabled: isBoolean,
    userNameSyncEnabled: isBoolean,
    userEmailSyncEnabled: isBoolean,
  },
  KISI: {
    kisiAccessVisibilityType: isOneOf(VISIBILITY_TYPES_ARRAY),
    notifyEnabled: isBoolean,
    placeId: isServiceChoice('places'),
  },
  MAILCHIMP: {
    syncEnabled: isBoolean,
    listId: isServiceChoice('lists'),
    adminTagSyncEnabled: isBoolean,
    companyManagerTagSyncEnabled: isBoolean,
    companyTitleTagSyncEnabled: isBoolean,
    organizationTagSyncEnabled: isBoolean,
  },
  SALTOKS: { syncEnabled: isBoolean, siteId: isServiceChoice('sites') },
  XERO: { tenantId: isServiceChoice('tenants') },
};

type SwitchValidator = (name: string, account: StoredIntegrationAccount) => boolean;

const isPaymentSwitch: SwitchValidator = (name) =>
  /^(roomBooking|deskBooking|event|service|credits|chargeCard)Enabled$/.test(name);
const isPaymentOrRefundSwitch: SwitchValidator = (name, account) =>
  name === 'refundsEnabled' || isPaymentSwitch(name, account);

/** Stripe's bank debits can only be switched on if the account has the capability. */
const isStripeSwitch: SwitchValidator = (name, account) => {
  const [, debit] = /^(.+)Enabled$/.exec(name) ?? [];
  const capability = `${debit}IsActive` as keyof NonNullable<StoredIntegrationAccount['capabilities']>;
  return isPaymentOrRefundSwitch(name, account) || account.capabilities?.[capability] === true;
};

/** Switches of the payment gateways. Each switch is saved separately. */
export const switchValidators: { [Service in IntegrationService]?: SwitchValidator } = {
  ...Object.fromEntries(gateways.map(({ service }) => [service, isPaymentSwitch])),
  KAKAOPAY: isPaymentOrRefundSwitch,
  STRIPE: isStripeSwitch,
};
