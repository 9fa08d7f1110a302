import type { PaymentMethod, PaymentMethodSetup } from '@/data/records/paymentMethod';
import type { Owner } from '../../data/data';
import { getUserRef } from '../../data/people';

/** A payment method saved at a gateway, for use at one location. */
export interface StoredPaymentMethod extends PaymentMethod, Owner {
  /** The gateway, as it is named in the URL of its payment page. */
  provider: string;
  /** Whether the bank declines all payments. */
  isDeclined?: boolean;
}

interface PaymentMethodsData {
  paymentMethods: StoredPaymentMethod[];
  paymentMethodSetups: (PaymentMethodSetup & Owner)[];
}
declare module '../../data/data' {
  interface Data extends PaymentMethodsData {}
}

export function createData(): PaymentMethodsData {
  const organizationRef = 'harbor-pier';
  const ofBen = { organizationRef, userRef: getUserRef('ben') };
  const ofBrightside = { organizationRef, companyRef: 'brightside' };
  const provider = 'stripe';
  const everyone = 'everyone';
  return {
    paymentMethods: [
      {
        ...ofBen,
        id: 'card-1',
        provider,
        type: 'card',
        label: 'Visa •••• 4242',
        mask: '•••• 4242',
        card: { type: 'visa' },
        isDefault: true,
      },
      {
        ...ofBen,
        id: 'account-1',
        provider,
        type: 'bankAccount',
        label: 'SEPA Direct Debit •••• 3201',
        mask: '•••• 3201',
        bankAccount: { type: 'sepa' },
      },
      {
        ...ofBrightside,
        id: 'card-2',
        provider,
        type: 'card',
        label: 'Mastercard •••• 4444',
        mask: '•••• 4444',
        card: { type: 'mastercard' },
        isDefault: true,
        permissions: {
          room: everyone,
          desk: everyone,
          event: 'companyManagers',
          service: 'companyManagers',
          credits: 'companyManagers',
        },
      },
      {
        organizationRef,
        userRef: getUserRef('anna'),
        id: 'card-4',
        provider,
        type: 'card',
        label: 'American Express •••• 0005',
        mask: '•••• 0005',
        card: { type: 'americanExpress' },
      },
      {
        organizationRef,
        userRef: getUserRef('felix'),
        id: 'card-3',
        provider,
        type: 'card',
        label: 'Visa •••• 0002',
        mask: '•••• 0002',
        card: { type: 'visa' },
        isDefault: true,
        isDeclined: true,
      },
    ],
    paymentMethodSetups: [
      { ...ofBrightside, id: 'setup-1', type: 'stripe', label: 'Bacs Direct Debit •••• 2345', isActionRequired: true },
    ],
  };
}
