import type { Company } from '@/data/records/company';
import { createLocalDateGetter } from '../../data/sampleDates';
import { createRunningSubscriptionDates, payByInvoiceFields } from '../../data/subscriptions';

interface StoredCompany extends Company {
  /** Ids of the last managers, who are still responsible for invoices after the company was deleted. */
  managerRefs?: string[];
}

interface CompaniesData {
  companies: StoredCompany[];
}
declare module '../../data/data' {
  interface Data extends CompaniesData {}
}

export function createData(): CompaniesData {
  const at = createLocalDateGetter('UTC');
  const companies = [
    {
      id: 'brightside',
      organizationRef: 'harbor-pier',
      title: 'Brightside Design',
      email: 'invoices@brightside.example.com',
      billingAddress: 'Brightside Design GmbH\nAm Sandtorkai 12\n20457 Hamburg',
      notes: 'Renew the contract in spring. They may need a bigger room.',
      createDate: at(-380),
      creditsBalance: 60,
      creditsBalanceExpiring: 40,
      creditsBalancePermanent: 20,
      dayPassesBalance: 8,
      dayPassesBalanceExpiring: 8,
      billAutoPay: true,
      stripeCustomer: { link: 'https://dashboard.stripe.com/customers/cus_brightside' },
      altCurrencyRef: 'harbor-pier-usd',
      planRef: 'plan-team',
      planTitle: 'Team',
      planPrice: 580,
      planWithAddonsPrice: 580,
      planCredits: 40,
      planDayPasses: 8,
      planDiscountRoomBooking: 25,
      planDiscountDeskBooking: 25,
      planDiscountService: 10,
      ...payByInvoiceFields,
      ...createRunningSubscriptionDates(),
    },
    { id: 'tidewater', organizationRef: 'harbor-pier', title: 'Tidewater Architects', createDate: at(-150) },
    { id: 'saltbox', organizationRef: 'harbor-pier', title: 'Saltbox', createDate: at(-500), deleteDate: at(-90) },
  ];
  return { companies };
}
