import type { LanguageRules } from './types';

/** The texts that speak to people as friends do. All others say "Sie", or address nobody. */
const informalTexts = [
  '0fs2qm', // All active plans will be unlinked from {integration} groups. Are you sure you w…
  '2qBgsX', // The code was sent to {visitorEmail}. If it's lost, share it with your visitor.
  '4B57PA', // You have deleted your account.
  '5wENEP', // You've successfully joined the event.
  '7UxOvc', // Your request is in review.
  '8qQGbG', // Couldn't show tickets. Check the internet and try again.
  '9bIR2N', // Create a plan for quick assignment.
  'BjnzWS', // Create a ticket if you want to report an issue or share feedback.
  'BqCd1s', // If you cancel this ticket {duration} before an event starting time, you may be …
  'Cj4OmP', // Are you sure you want to disconnect {integration}?
  'DYAnl3', // Not enough credits to join the event. Try a different payment method.
  'EJOCss', // Type more characters.
  'EpPMRm', // Admin Key is required to call KakaoPay APIs. Get it in your Kakao Developers ac…
  'FQH67W', // Something went wrong. Check internet connection.
  'HBHJym', // Not enough credits to make this booking. Purchase credits on {membership} > {co…
  'IYbXJz', // Type a name of your location.
  'JMZoxc', // You're good to go, {visitorName}
  'KVWI9X', // Couldn't show member. Check the internet and try again.
  'LMWc16', // Anyone will see your name on bookings and events.
  'LhumXP', // Create an event for members to easily find and join it.
  'MJinFv', // Are you sure you want to cancel this visit? This action is irreversible.
  'PxcRBj', // Couldn't show printed pages. Check the internet and try again.
  'QJumUx', // Type a valid amount.
  'QoOAWB', // If you cancel this ticket anytime before an event starting time, you may be eli…
  'RNY4/D', // Are you sure you want to delete the plan?
  'RnPtby', // Are you sure you want to cancel the event? This action is irreversible.
  'Rog+yz', // Subscribe for free
  'SebbUN', // Not enough credits to join the event. Purchase credits on {membership} > {compa…
  'UTIGOh', // The invitation email to {email} couldn't be delivered. Please verify the addres…
  'UuvJ7J', // Thank you for your submission!
  'V1Y9Dp', // Subscribe for {price}
  'XahVHp', // Are you sure you want to cancel the subscription? All plan privileges, includin…
  'Yfwpy+', // Type a valid {label}.
  'aKEGU+', // Delete your account along with all personal data.
  'alert-confirmation-organization-benefit-category-delete-text', // Are you sure you want to delete the category with all of its benefits? This act…
  'alert-confirmation-organization-benefit-delete-text', // Are you sure you want to delete this benefit? This action is irreversible.
  'alert-confirmation-organization-community-user-settings-update-message', // Are you sure you want to change the role?
  'alert-confirmation-organization-desk-delete-text', // Are you sure you want to delete this desk? All desk bookings will be deleted wi…
  'alert-confirmation-organization-event-delete-text', // Are you sure you want to delete this event? This action is irreversible.
  'alert-confirmation-organization-property-delete-text', // Are you sure you want to delete this room? All bookings will be deleted without…
  'alert-confirmation-stream-delete-activity-text', // Are you sure you want to delete post?
  'c2XGyW', // Are you sure you want to delete your account along with all personal data? Your…
  'components-page-body-error-no-permission-text', // You don't have permission to access this page.
  'components-page-body-transactions-failure', // Couldn't show transactions. Check the internet and try again.
  'fvYyLx', // Couldn't show request. Check the internet and try again.
  'h1qVJ0', // Couldn't show benefit applications. Check the internet and try again.
  'hADdiW', // Share something with your community.
  'hYFT/o', // Double check the email. We'll use it to send visit details required to check in.
  'inNFoi', // Type a valid amount of credits.
  'jmbuLj', // You're already checked out, {visitorName}
  'kI6Mns', // Add a room for members to easily find and book it.
  'kWUAkv', // Couldn't show plans. Check the internet and try again.
  'l8JQZP', // Too many attempts. Please try again later.
  'lazvkR', // Start typing to search for a host.
  'm17B8S', // You've successfully purchased credits.
  'nsfVti', // Double check the email. We'll use it to send visit details upon approval.
  'oHe0d2', // Type a valid price.
  'pOlIZk', // You're already checked in, {visitorName}
  'page-error-crash-description-mobile', // The issue could be fixed already. Try updating the app.
  'rQMxil', // Couldn't show locks. Check the internet and try again.
  'suite-alerts-errors-benefit-already-applied', // You can't apply more than once.
  'suite-alerts-errors-charge-transaction-company-amount-is-invalid', // You can't charge more that the company has.
  'suite-alerts-errors-charge-transaction-user-amount-is-invalid', // You can't charge more that the member has.
  'suite-alerts-errors-internal-error', // Something went wrong. Try again.
  'suite-alerts-errors-membership-request-already-exists', // You've already sent a request.
  'suite-alerts-errors-room-book-for-free-limit-exceeded', // You already have an active free booking.
  'suite-alerts-success-sessions-other-signed-out', // You have been signed out of all other sessions.
  'suite-modal-organization-bookings-booking-create-pay-with-validation-error', // Not enough credits to make this booking. Try a different payment method.
  'suite-modal-organization-bookings-booking-edit-error-date-day-disabled', // Select a correct date. This day is not available.
  'suite-modal-organization-community-company-plan-edit-error-amount', // Type a valid credit amount.
  'suite-modal-organization-community-transaction-credits-create-error-credits', // Type a valid credit amount.
  'suite-modal-organization-community-user-plan-edit-error-amount', // Type a valid credit amount.
  'suite-modal-organization-service-option-create-error-price-credits', // Type a valid amount in credits.
  'suite-modal-organization-user-request-to-join-comment-placeholder-1', // who you are
  'suite-modal-organization-user-request-to-join-comment-placeholder-2', // which company you represent
  'suite-modal-organization-user-request-to-join-comment-placeholder-3', // why are you requesting access to this app
  'suite-page-organization-benefit-category-main-get-failure', // Couldn't show benefits. Check the internet and try again.
  'suite-page-organization-benefit-details-get-failure', // Couldn't show benefit. Check the internet and try again.
  'suite-page-organization-benefits-main-get-failure', // Couldn't show benefit categories. Check the internet and try again.
  'suite-page-organization-bookings-calendar-get-failure', // Couldn't show rooms. Check the internet and try again.
  'suite-page-organization-community-request-failure', // Couldn't show request. Check the internet and try again.
  'suite-page-organization-desks-main-get-failure', // Couldn't show desks. Check the internet and try again.
  'suite-page-organization-membership-user-booking-history-fetch-failure', // Couldn't show bookings. Check the internet and try again.
  'suite-page-organization-version-outdated-title', // Your app is outdated
  'suite-page-organizations-my-main-get-failure', // Couldn't show locations. Check the internet and try again.
  'utils-transaction-status-unsupported', // Update the app. Your version of the app couldn't display the status.
  'vuKj5C', // Create a benefit for members to easily find and apply for it.
  'wFQ+Qf', // Type a plan name.
  'xdJ8yN', // Are you sure you want to delete the request?
  'zGKrqs', // Couldn't get the account data. Check the internet and try again.
];

export const de: LanguageRules = {
  keepsArgumentOrder: true,
  wrong: {
    'the familiar address':
      /(?<!\p{L})([Dd](u|ir|ich|ein\p{L}*)|Abonniere|Aktualisiere|Beginne|Erstelle|Füge|Gib|Kaufe|Lösche|Prüfe|Teile|[Üü]berprüfe|[Vv]ersuche|Wähle)(?!\p{L})/u,
    'two ways of address in one text':
      /^(?=.*(?<!\p{L})[Dd](u|ir|ich|ein\p{L}*)(?!\p{L})).*(?<!\p{L})(Sie|Ihnen|Ihr\p{L}*)(?!\p{L})/u,
    'typographic marks, where the app writes plain ones': /[^\p{L}\p{N} !"%'()*+,\-./:;>?{}]/u,
    'a blank before the percent sign': /\s%/,
  },
  terms: {
    addOn: /add-on/i,
    administrator: /administrator/i,
    attendee: /teilnehm/i,
    benefit: /vorteil|benefit|antr[aä]g/i,
    booking: /buch/i,
    captivePortal: /captive.portal/i,
    checkIn: /check-in|ein(ge)?check/i,
    checkOut: /check-out|aus(ge)?check/i,
    comment: /komment/i,
    company: /unternehmen|firm|\{compan/i,
    credits: /credits|guthaben/i,
    currency: /währung|\{currency/i,
    dayPass: /tageskarte|tagespass/i,
    desk: /arbeitspl|hot desk|tisch|\{desk/i,
    discount: /rabatt/i,
    email: /e-?mail/i,
    event: /veranstaltung|\{event/i,
    exchangeRate: /kurs/i,
    feed: /feed/i,
    guide: /guide|anleitung/i,
    host: /host/i,
    integration: /integration/i,
    invoice: /rechnung/i,
    location: /standort/i,
    manager: /manager/i,
    member: /mitglied/i,
    network: /netzwerk|wlan/i,
    nonmember: /nichtmitglied/i,
    notification: /benachrichtig/i,
    order: /bestell/i,
    paymentMethod: /zahlungsmethode/i,
    plan: /pl[aä]n|abos?\b|grundriss/i,
    post: /beitr|posten/i,
    product: /produkt|\{product/i,
    refund: /erstatt/i,
    room: /r[aä]um|zimmer|\{room/i,
    seat: /pl[aä]tz|\{seats/i,
    subscription: /abonn/i,
    tax: /steuer/i,
    ticket: /ticket/i,
    user: /benutzer|\{user/i,
    visit: /besuch/i,
    visitor: /besuch|gäste/i,
  },
  exceptions: {
    'the familiar address': informalTexts,
    'final mark': [
      'TwjtTV', // {price} / hr
    ],
    terms: [
      // Where an event takes place.

      '6H8Iq3', // By subscribing to this plan, you will be eligible for the discounts mentioned a…
      'S9qOO7', // Former member users and nonmembers who were active in this location.
      'Z0qgfQ', // Send Kisi's invitation and access notification emails to users explaining how K…
      'event-location', // Location
      'sbyBiI', // Get notifications when something important happens, like an invoice payment by …
    ],
    translated: [
      '1EYCdR', // Tags
      '1TyNRB', // Ticket
      '3wmuyF', // Administrator
      '4CrCbD', // Community
      '4IAGWH', // 28D
      '6a6ic7', // 12M
      '7UOvbT', // Offline
      'ABAQyo', // Chats
      'AkEX5R', // {eventTitle} Ticket
      'CdXupk', // W{number}
      'Dxd1uB', // Shop
      'E483ZS', // 7D
      'E80WrK', // Information
      'ENLsBu', // Plan Details
      'HAlOn1', // Name
      'HINZat', // 26W
      'ILVAyw', // Hot Desk
      'KQzcqr', // Manager
      'QKFeMq', // Internet
      'QtFGiO', // Host
      'YON5bF', // KakaoPay
      'aA8bDw', // Text
      'addon-name', // Name
      'chat-action', // Chat
      'eW/Bj9', // Feed
      'email-action', // Email
      'event-host', // Host
      'h2vipu', // Code
      'invoice-item-title', // Name
      'kAEQyV', // OK
      'kBJUtE', // Video
      'kkWvJc', // Option 1
      'lzgH40', // Google
      'mOFG3K', // Start
      'name-title', // Name
      'nuksB0', // {event} Ticket
      'o2jbDD', // Permanent
      'oAFgOq', // Domain
      'plan-name', // Name
      'suite-modal-organization-community-company-plan-assign-period-from', // Start
      'suite-modal-organization-stream-activity-likes-title', // Likes
      'suite-modal-organization-transaction-service-option-title', // Option
      'suite-page-account-main-version', // Version {version}
      'suite-page-organization-community-user-settings-role-admin', // Administrator
      'support-ticket', // Ticket
      'swRudj', // Hosts
      'tzMNF3', // Status
      'user-name', // Name
      'utils-bill-item-type-plan-with-title-payment-type', // Plan {planTitle}
      'vEF59U', // Guide
      'wbjZNA', // Tickets
      'web-action', // Web
      'workspace-name', // Name
    ],
  },
};
