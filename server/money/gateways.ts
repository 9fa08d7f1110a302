import { gateways } from '@/data/records/gateways';
import type { Goods } from '@/data/records/goods';
import type { PaymentSwitches } from '@/data/records/integrationAccount';
import type { Organization } from '@/data/records/organization';
import type { Data } from '../data/data';
import { findAccount } from '../integrationAccounts';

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
    .filter(({ service }) => findAccount(data, organization, service)?.[switches[goods]])
    .map(({ paymentType }) => paymentType);

/** Whether a gateway gives money back by itself. Most always do; some ask the location. */
export function hasRefunds(data: Data, organizationRef: string, paymentType: string): boolean {
  const organization = data.organizations.find(({ id }) => id === organizationRef);
  const gateway = gateways.find((each) => paymentType.startsWith(each.paymentType));
  const account = organization && gateway && findAccount(data, organization, gateway.service);
  return account?.refundsEnabled ?? true;
}
