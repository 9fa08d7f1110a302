import { defineMessages, type MessageDescriptor } from 'react-intl';
import type { Subscription } from '@/data/records/subscription';

/** Error messages shared by several pages about members and companies. */
export const membershipTexts = defineMessages({
  companyMissing: { defaultMessage: 'The company does not exist or was deleted.' },
  memberMissing: { defaultMessage: 'The member does not exist or was deleted.' },
  managersOnly: { defaultMessage: "You can't access this page because only company managers have access." },
});

const pendingTexts = defineMessages({
  confirming: { defaultMessage: 'Payment is processing...' },
  unpaid: {
    defaultMessage:
      'The subscription is pending and will be canceled within 15 minutes if the payment is not completed.',
  },
});

/** Returns the text for a subscription whose payment is pending. */
export const getPendingSubscriptionText = (subscription: Subscription = {}): MessageDescriptor =>
  subscription.isSubscriptionPurchaseReported ? pendingTexts.confirming : pendingTexts.unpaid;
