import { getUserRef } from '../../data/people';

interface PaymentMethodsData {
  /** Cards that people keep for the next payment. */
  paymentMethods: { id: string; userRef: string; type: string; label: string; company?: { title: string } }[];
}
declare module '../../data/data' {
  interface Data extends PaymentMethodsData {}
}

export const createData = (): PaymentMethodsData => ({
  paymentMethods: [
    { id: 'card-1', userRef: getUserRef('ben'), type: 'PAYMENT_TYPE_STRIPE_CARD', label: 'Visa •••• 4242' },
    {
      id: 'card-2',
      userRef: getUserRef('daniel'),
      type: 'PAYMENT_TYPE_STRIPE_CARD',
      label: 'Mastercard •••• 4444',
      company: { title: 'Brightside Design' },
    },
  ],
});
