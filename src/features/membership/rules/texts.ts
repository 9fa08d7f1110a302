import { defineMessages, type MessageDescriptor } from 'react-intl';
import type { Subscription } from '@/data/records/subscription';

/** What several pages about members and companies say alike. */
export const membershipTexts = defineMessages({
  companyMissing: { defaultMessage: 'The company does not exist or was deleted.' },
  memberMissing: { defaultMessage: 'The member does not exist or was deleted.' },
  managersOnly: { defaultMessage: "You can't access this page because only company managers have access." },
});

const pendingTexts = defineMessages({
  confirming: { defaultMessage: 'Payment is processing...' },
  unpaid: { defaultMessage: 'The subscription is pending and will be canceled if the payment is not completed.' },
});

/** Text for a subscription whose purchase is in process. */
export const getPendingSubscriptionText = (subscription: Subscription = {}): MessageDescriptor =>
  subscription.isSubscriptionPurchaseReported ? pendingTexts.confirming : pendingTexts.unpaid;
