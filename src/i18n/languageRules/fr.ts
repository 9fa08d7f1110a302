import type { LanguageRules } from './types';

export const fr: LanguageRules = {
  wrong: {
    'the familiar address': /(?<!\p{L})(?:tu|te|toi|ton|ta|tes)(?!\p{L})/iu,
    'a mark without its no-break space': /[^\u00A0][:;?!%»]|«[^\u00A0]/,
    'a typographic apostrophe or ellipsis': /[’…]/,
    // "de Anna" would have to be "d'Anna".
    'a word that some names shorten': /(?<!\p{L})(?:de|que) \{\w*(?:user|name|title|room|desk|event|company)\w*\}/iu,
    'a mail without its hyphen': /(?<![\p{L}{-])emails?(?!\p{L})/iu,
  },
  terms: {
    addOn: /supplément/i,
    administrator: /administrateur/i,
    attendee: /participant/i,
    benefit: /avantage/i,
    booking: /réserv/i,
    captivePortal: /portails? captif/i,
    checkIn: /enregistr/i,
    checkOut: /départ/i,
    comment: /comment/i,
    company: /entreprise|société/i,
    credits: /crédit/i,
    currency: /devise/i,
    dayPass: /pass journalier/i,
    desk: /poste/i,
    discount: /réduction|rabais/i,
    email: /e-mail/i,
    event: /événement/i,
    exchangeRate: /taux de change/i,
    feed: /feed|publication/i,
    guide: /guide/i,
    host: /hôte/i,
    integration: /intégration/i,
    invoice: /factur/i,
    location: /emplacement/i,
    manager: /gestionnaire/i,
    member: /(?<!non-)membre/i,
    network: /réseau/i,
    nonmember: /non-membre/i,
    notification: /notification/i,
    order: /command/i,
    paymentMethod: /modes? de paiement/i,
    plan: /plan/i,
    post: /publi/i,
    product: /produit/i,
    refund: /rembours/i,
    room: /salle/i,
    seat: /place/i,
    subscription: /abonn/i,
    tax: /taxe|fiscal/i,
    ticket: /billet|ticket/i,
    user: /utilisateur/i,
    visit: /visite/i,
    visitor: /visiteur/i,
  },
  exceptions: {
    // Words that both languages write alike, and the short names of the periods.
    translated: [
      '+U6ozc', // Type
      '/b3UL8', // Photo
      '/jJLYy', // Transactions
      '0OwrsE', // Guides
      '2R/zBv', // Volume, {currency}
      '4IAGWH', // 28D
      '4S241U', // Contacts
      '6a6ic7', // 12M
      '7+Domh', // Notes
      'Bq1VJm', // {price} / {duration} min
      'E483ZS', // 7D
      'GM/hd6', // Invitation
      'NAidKb', // Notifications
      'P7PLVj', // Date
      'Q5CLtp', // Plans
      'Q8Qw5B', // Description
      'QKFeMq', // Internet
      'T7Ry38', // Message
      'VMm7cd', // Kazakhstan
      'YON5bF', // KakaoPay
      'contact-one', // contact
      'contacts-few', // contacts
      'contacts-other', // contacts
      'cycle-few', // {number} cycles
      'cycle-one', // {number} cycle
      'ddW5zC', // Correction
      'eW/Bj9', // Feed
      'fz0z4c', // Plan
      'h2vipu', // Code
      'kAEQyV', // OK
      'kkWvJc', // Option 1
      'lzgH40', // Google
      'r+dgiv', // Taxes
      'suite-modal-organization-transaction-service-option-title', // Option
      'suite-page-account-main-version', // Version {version}
      'suite-page-organization-service-details-options', // Options
      'suite-page-organization-settings-integrations-mailchimp-account-audience', // Audience
      'suite-page-organization-settings-integrations-saltoks-account-site-title', // Site
      'support-ticket', // Ticket
      'ticket-one', // ticket
      'tickets-few', // tickets
      'tickets-other', // tickets
      'uhu5aG', // Public
      'utils-bill-item-type-plan-with-title-payment-type', // Plan {planTitle}
      'utils-transactions-default-transaction', // Transaction
      'utils-visibility-label-public', // Public
      'vEF59U', // Guide
      'wmirkP', // Document
    ],
    // Who is grouped or has left is a member; an office is no "poste"; the title of a dialog leaves the desk out; and
    // neither where the phone is nor where an event takes place is a location of the network.
    terms: [
      '13TBPi', // Group users into companies.
      'Qy+cqv', // Company members can book this desk only if it's assigned to the company.
      'S9qOO7', // Former member users and nonmembers who were active in this location.
      'YqJHxJ', // Location permission denied by user.
      'event-location', // Location
      'permission-location', // Your location is needed to unlock doors that open only when you are nearby.
      'suite-modal-organizations-desks-booking-create-title', // New Desk Booking
      // Titles that would be cut; the page behind them says what the category, passes, package or request are of.

      '0Fsuw2', // Benefit Application Details
      '1J2GqL', // Edit Credit Package
      '62Gj/e', // Give Day Passes
      '8+pX/w', // Edit Product Category
      'ZXL+5R', // Charge Day Passes
      'sLhSdt', // New Product Category
      'suite-modal-organization-benefit-category-create-title', // New Benefit Category
      'suite-modal-organization-benefit-category-edit-title', // Edit Benefit Category
    ],
  },
};
