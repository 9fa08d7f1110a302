import type { CoveredGoods, Goods } from './goods';
import type { IntegrationConnectionStatus, IntegrationSyncStatus } from './integration';

/** Who it is at the service. Of a secret key it is told only that there is one. */
export const accountOwnerFields = [
  'name',
  'email',
  'username',
  'userName',
  'userEmail',
  'accountName',
  'accountEmail',
  'loginName',
  'loginEmail',
  'organizationName',
  'companyName',
  'domain',
  'merchantId',
  'merchantAccount',
  'clientId',
  'cid',
  'currencyCode',
  'secretKey',
  'publishableAccessToken',
] as const;

type AccountOwner = Partial<Record<(typeof accountOwnerFields)[number], string>>;

/** What tells an account from another that takes its place. */
export const getSeenAccount = (account: IntegrationAccount | undefined): AccountOwner =>
  Object.fromEntries(accountOwnerFields.map((field) => [field, account?.[field]]));

/** The state of one outside service at one location. Which of the fields there are depends on the service. */
export interface IntegrationAccount extends AccountOwner, PaymentSwitches, BankDebitSwitches {
  connectionStatus: IntegrationConnectionStatus;

  /** Of the members, to the service. */
  syncEnabled?: boolean;
  syncStatus?: IntegrationSyncStatus;
  lastSyncDate?: string;
  lastSyncError?: string;

  imageUrl?: string;
  userImage?: string;

  /** What is chosen of the things that the service has several of. */
  userGroupId?: string | null;
  listId?: string | null;
  siteId?: string | null;
  tenantId?: string | null;
  placeId?: number | null;

  /** The tags that members get at Mailchimp. */
  adminTagSyncEnabled?: boolean;
  companyManagerTagSyncEnabled?: boolean;
  companyTitleTagSyncEnabled?: boolean;
  organizationTagSyncEnabled?: boolean;

  /** What of a booking goes into a Google calendar. */
  titleSyncEnabled?: boolean;
  memoSyncEnabled?: boolean;
  userNameSyncEnabled?: boolean;
  userEmailSyncEnabled?: boolean;

  /** Kisi writes to people by itself. */
  notifyEnabled?: boolean;
  kisiAccessVisibilityType?: string;

  iwCaptivePortals?: IwCaptivePortal[];

  refundsEnabled?: boolean;
  /** The bank debits that Stripe allows the account. */
  capabilities?: {
    [Debit in keyof BankDebitSwitches as Debit extends `${infer Name}Enabled` ? `${Name}IsActive` : never]?: boolean;
  };
}

/** What can be paid through a gateway. */
export interface PaymentSwitches extends Partial<Record<`${Uncapitalize<CoveredGoods>}Enabled`, boolean>> {
  /** Plans and invoices. */
  chargeCardEnabled?: boolean;
}

/** The one for each thing that is sold. */
export const paymentSwitches: Record<Goods, keyof PaymentSwitches> = {
  RoomBooking: 'roomBookingEnabled',
  DeskBooking: 'deskBookingEnabled',
  Event: 'eventEnabled',
  Service: 'serviceEnabled',
  Credits: 'creditsEnabled',
  Plan: 'chargeCardEnabled',
  Invoice: 'chargeCardEnabled',
};

interface BankDebitSwitches {
  achEnabled?: boolean;
  acssEnabled?: boolean;
  sepaEnabled?: boolean;
  bacsEnabled?: boolean;
  auBecsEnabled?: boolean;
  idealEnabled?: boolean;
  boletoEnabled?: boolean;
}

/** A page on which people sign in to a location's Wi-Fi, and whom it lets in. */
export interface IwCaptivePortal {
  id: string;
  name?: string;
  /** The network that it belongs to. */
  nasname?: string;
  planAccess?: boolean;
  roomBookingAccess?: boolean;
  deskBookingAccess?: boolean;
  /** Some location has it already. */
  isUsed?: boolean;
}
