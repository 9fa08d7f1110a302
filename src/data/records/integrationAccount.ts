import type { Goods, PlanGoods } from './goods';
import type { IntegrationConnectionStatus, IntegrationSyncStatus } from './integration';

/** Fields that identify the account at the service. `MASKED_KEY` is masked. */
export const accountIdentityFields = [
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

type AccountIdentity = Partial<Record<(typeof accountIdentityFields)[number], string>>;

/** Returns the fields that identify an account, to detect that it was replaced by another. */
export const getAccountIdentity = (account: IntegrationAccount | undefined): AccountIdentity =>
  Object.fromEntries(accountIdentityFields.map((field) => [field, account?.[field]]));

/** The connection of a location to a third-party service. Most fields exist only for some services. */
export interface IntegrationAccount extends AccountIdentity, PaymentSwitches, BankDebitSwitches {
  connectionStatus: IntegrationConnectionStatus;

  /** Sync of the location's members to the service. */
  syncEnabled?: boolean;
  syncStatus?: IntegrationSyncStatus;
  lastSyncDate?: string;
  lastSyncError?: string;

  imageUrl?: string;
  userImage?: string;

  /** The selected options where the service has several, such as lists or sites. */
  userGroupId?: string | null;
  listId?: string | null;
  siteId?: string | null;
  tenantId?: string | null;
  placeId?: number | null;

  /** Tags that are added to members in Mailchimp. */
  adminTagSyncEnabled?: boolean;
  companyManagerTagSyncEnabled?: boolean;
  companyTitleTagSyncEnabled?: boolean;
  organizationTagSyncEnabled?: boolean;

  /** Details of a booking that are copied to Google Calendar. */
  titleSyncEnabled?: boolean;
  memoSyncEnabled?: boolean;
  userNameSyncEnabled?: boolean;
  userEmailSyncEnabled?: boolean;

  /** Whether Kisi sends its own emails to members. */
  notifyEnabled?: boolean;
  kisiAccessVisibilityType?: string;

  iwCaptivePortals?: IwCaptivePortal[];

  refundsEnabled?: boolean;
  /** Bank debits that Stripe has enabled for the account. */
  capabilities?: {
    [Debit in keyof BankDebitSwitches as Debit extends `${infer Name}Enabled` ? `${Name}IsActive` : never]?: boolean;
  };
}

/** Goods that can be paid for with a gateway. */
export interface PaymentSwitches extends Partial<Record<`${Uncapitalize<PlanGoods>}Enabled`, boolean>> {
  /** For plans and invoices. */
  chargeCardEnabled?: boolean;
}

/** The switch for each type of goods. */
export const paymentSwitchFieldsByGoods: Record<Goods, keyof PaymentSwitches> = {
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

/** A sign-in page for a location's Wi-Fi, with the groups of users that get access. */
export interface IwCaptivePortal {
  id: string;
  name?: string;
  /** The Wi-Fi network of the portal. */
  nasname?: string;
  planAccess?: boolean;
  roomBookingAccess?: boolean;
  deskBookingAccess?: boolean;
  /** Whether a location already uses the portal. */
  isUsed?: boolean;
}
