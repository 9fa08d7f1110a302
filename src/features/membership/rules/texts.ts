import { defineMessages } from 'react-intl';

/** What several pages about members and companies say alike. */
export const membershipTexts = defineMessages({
  companyMissing: { defaultMessage: 'The company does not exist or was deleted.' },
  memberMissing: { defaultMessage: 'The member does not exist or was deleted.' },
  managersOnly: { defaultMessage: "You can't access this page because only company managers have access." },
  subscriptionPending: {
    defaultMessage: 'The subscription is pending and will be canceled if the payment is not completed.',
  },
});
