import { list } from './list';
import type { LanguageRules } from './types';

/** The texts that speak to people as friends do. All others say "Sie", or address nobody. */
const informal = list(`
  0fs2qm 2qBgsX 4B57PA 5Xbs8E 5wENEP 7UxOvc 8qQGbG 9bIR2N BjnzWS BqCd1s Cj4OmP DYAnl3 EJOCss EpPMRm FQH67W HBHJym IYbXJz
  JMZoxc KVWI9X LMWc16 LhumXP MJinFv PxcRBj QJumUx QoOAWB RNY4/D Rog+yz SebbUN UTIGOh UuvJ7J V1Y9Dp XahVHp Yfwpy+ aKEGU+
  fOHedB fvYyLx h1qVJ0 hADdiW hYFT/o inNFoi jmbuLj kI6Mns kWUAkv l8JQZP lazvkR m17B8S nsfVti oHe0d2 pOlIZk rQMxil vuKj5C
  wFQ+Qf xdJ8yN zGKrqs zQ29AE
  alert-confirmation-organization-benefit-category-delete-text
  alert-confirmation-organization-benefit-delete-text
  alert-confirmation-organization-community-user-settings-update-message
  alert-confirmation-organization-desk-delete-text
  alert-confirmation-organization-event-delete-text
  alert-confirmation-organization-property-delete-text
  alert-confirmation-stream-delete-activity-text
  components-page-body-error-no-permission-text
  components-page-body-transactions-failure
  page-error-crash-description-mobile
  suite-alerts-errors-benefit-already-applied
  suite-alerts-errors-charge-transaction-company-amount-is-invalid
  suite-alerts-errors-charge-transaction-user-amount-is-invalid
  suite-alerts-errors-internal-error
  suite-alerts-errors-membership-request-already-exists
  suite-alerts-errors-room-book-for-free-limit-exceeded
  suite-alerts-success-sessions-other-signed-out
  suite-modal-organization-bookings-booking-create-pay-with-validation-error
  suite-modal-organization-bookings-booking-edit-error-date-day-disabled
  suite-modal-organization-community-company-plan-edit-error-amount
  suite-modal-organization-community-transaction-credits-create-error-credits
  suite-modal-organization-community-user-plan-edit-error-amount
  suite-modal-organization-service-option-create-error-price-credits
  suite-modal-organization-user-request-to-join-comment-placeholder-1
  suite-modal-organization-user-request-to-join-comment-placeholder-2
  suite-modal-organization-user-request-to-join-comment-placeholder-3
  suite-page-organization-benefit-category-main-get-failure
  suite-page-organization-benefit-details-get-failure
  suite-page-organization-benefits-main-get-failure
  suite-page-organization-bookings-calendar-get-failure
  suite-page-organization-community-request-failure
  suite-page-organization-desks-main-get-failure
  suite-page-organization-membership-user-booking-history-fetch-failure
  suite-page-organization-version-outdated-title
  suite-page-organizations-my-main-get-failure
  utils-transaction-status-unsupported`);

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
    'the familiar address': informal,
    'final mark': ['TwjtTV'],
    terms: [
      // Where an event takes place.
      'event-location',
      '6H8Iq3',
      'Z0qgfQ',
      'S9qOO7',
      'sbyBiI',
    ],
    translated: list(`
      1EYCdR 1TyNRB 3wmuyF 4CrCbD 4IAGWH 6a6ic7 7UOvbT ABAQyo AkEX5R CdXupk Dxd1uB E483ZS E80WrK ENLsBu HAlOn1 HINZat
      ILVAyw KQzcqr QKFeMq QtFGiO YON5bF aA8bDw addon-name chat-action eW/Bj9 email-action h2vipu invoice-item-title
      kAEQyV kBJUtE kkWvJc lzgH40 mOFG3K name-title nuksB0 o2jbDD oAFgOq plan-name
      suite-modal-organization-community-company-plan-assign-period-from
      suite-modal-organization-stream-activity-likes-title suite-modal-organization-transaction-service-option-title
      suite-page-account-main-version suite-page-organization-community-user-settings-role-admin support-ticket swRudj
      tzMNF3 user-name utils-bill-item-type-plan-with-title-payment-type vEF59U wbjZNA web-action workspace-name`),
  },
};
