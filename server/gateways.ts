import type { PaymentSwitches } from '@/data/records/integrationAccount';
import type { IntegrationService } from '@/data/records/integrationServices';
import type { Organization } from '@/data/records/organization';
import * as types from '@/data/records/paymentType';
import type { Data } from './data/data';
import { findAccount } from './integrationAccounts';
import type { Goods } from './quotes';

const gateways: [paymentType: string, service: IntegrationService][] = [
  [types.PAYMENT_TYPE_STRIPE, 'STRIPE'],
  [types.PAYMENT_TYPE_PAYPAL, 'PAYPAL'],
  [types.PAYMENT_TYPE_FONDY, 'FONDY'],
  [types.PAYMENT_TYPE_PAYBOX, 'FREEDOMPAY'],
  [types.PAYMENT_TYPE_KAKAOPAY, 'KAKAOPAY'],
  [types.PAYMENT_TYPE_MERCADOPAGO, 'MERCADOPAGO'],
  [types.PAYMENT_TYPE_PAYSTACK, 'PAYSTACK'],
  [types.PAYMENT_TYPE_TAP, 'TAP'],
  [types.PAYMENT_TYPE_WAYFORPAY, 'WAYFORPAY'],
];

const switches: Record<Goods, keyof PaymentSwitches> = {
  RoomBooking: 'roomBookingEnabled',
  DeskBooking: 'deskBookingEnabled',
  Event: 'eventEnabled',
  Service: 'serviceEnabled',
  Credits: 'creditsEnabled',
  Plan: 'chargeCardEnabled',
  Invoice: 'chargeCardEnabled',
};

/** The payment types of the gateways through which a location sells something. */
export const getGateways = (data: Data, organization: Organization, goods: Goods): string[] =>
  gateways
    .filter(([, service]) => findAccount(data, organization, service)?.[switches[goods]])
    .map(([paymentType]) => paymentType);

/** Whether a gateway gives money back by itself. Most always do; some ask the location. */
export function hasRefunds(data: Data, organizationRef: string, paymentType: string): boolean {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  const gateway = gateways.find(([type]) => paymentType.startsWith(type));
  const account = organization && gateway && findAccount(data, organization, gateway[1]);
  return account?.refundsEnabled ?? true;
}
