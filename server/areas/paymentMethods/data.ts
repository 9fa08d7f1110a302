import { getUserRef } from '../../data/people';

/** A card that is kept for the next payment. */
interface Card {
  id: string;
  /** Who brought it. */
  userRef: string;
  /** The company that pays with it, if it isn't the person's own. */
  companyRef?: string;
  company?: { title: string };
  type: string;
  label: string;
  mask: string;
  /** The one that is charged by itself. */
  isDefault?: boolean;
  /** The bank refuses whatever it is charged. */
  isDeclined?: boolean;
}

interface PaymentMethodsData {
  paymentMethods: Card[];
}
declare module '../../data/data' {
  interface Data extends PaymentMethodsData {}
}

const kept = { type: 'PAYMENT_TYPE_STRIPE_CARD', isDefault: true };

export const createData = (): PaymentMethodsData => ({
  paymentMethods: [
    { ...kept, id: 'card-1', userRef: getUserRef('ben'), label: 'Visa •••• 4242', mask: '•••• 4242' },
    {
      ...kept,
      id: 'card-2',
      userRef: getUserRef('daniel'),
      companyRef: 'brightside',
      company: { title: 'Brightside Design' },
      label: 'Mastercard •••• 4444',
      mask: '•••• 4444',
    },
    {
      ...kept,
      id: 'card-3',
      userRef: getUserRef('felix'),
      label: 'Visa •••• 0002',
      mask: '•••• 0002',
      isDeclined: true,
    },
  ],
});
