import type { LanguageRules } from './types';

export const ru: LanguageRules = {
  hasFewForm: true,
  letters: /[а-яё]/i,
  // Among them ways to pay, and the names that services give to their keys.
  latinWords:
    `API Admin Amex CID CNAME Client Developers Email Fawry ID KNET Kakao Key Login Mada Mastercard Merchant PDF
    Payment Place Privat Publishable QR Secret Tabby USSD Visa access email push token`.split(/\s+/),
  wrong: {
    'familiar address': /(?<![а-яё])(ты|теб[яе]|тобой|тво([йяеёию]|его|ему|ей|им|их|ими))(?![а-яё])/i,
    'capital letter of the address within a sentence': /(?<=[а-яё,—] )(Вы|Вас|Вами?|Ваш[а-яё]*)(?![а-яё])/,
    'е in place of ё':
      /(?<![а-яё])(еще|вперед|(счет|отчет|прием|платеж|удален|отменен|изменен)(?![а-яё]))|[су]четн|платежн|(отмен|удал|креп|реш|клон|глаш)л?енн/i,
    'past tense after a name, which tells the gender': /^[а-яё]+л(а|ся|ась)? /,
    'quotes, dots or a dash that the app does not use': /[«»„“”‘’–…]| - /,
  },
  terms: [
    ['add-ons?', /дополнени/i],
    ['administrators?', /администратор/i],
    ['applications?', /заяв|приложени/i],
    ['attendees?', /участник/i],
    ['benefits?', /преимуществ/i],
    ['bookings?', /брон/i],
    ['captive portals?', /портал.* авторизации/i],
    ['comments?', /коммент/i],
    ['compan(y|ies)', /компани/i],
    ['credits?', /кредит/i],
    ['currenc(y|ies)', /валют/i],
    ['day pass(es)?', /пропуск/i],
    ['desks?', /мест/i],
    ['discounts?', /скидк/i],
    ['emails?', /email|письм|почт/i],
    ['events?', /событи/i],
    ['exchange rates?', /обменн.* курс/i],
    ['guides?', /стат|справк/i],
    ['hosts?', /принимающ|организатор/i],
    ['invoices?', /сч[её]т/i],
    ['locations?', /локаци/i],
    ['managers?', /менеджер/i],
    ['members?', /резидент|участник/i],
    ['networks?', /сет[ьи]/i],
    ['nonmembers?', /нерезидент/i],
    ['notifications?', /уведомлени/i],
    ['orders?', /заказ/i],
    ['payment methods?', /способ/i],
    ['payments?', /плат[её]ж|оплат|оплач/i],
    ['plans?', /план/i],
    ['posts?', /публик/i],
    ['products?', /товар/i],
    ['refund(s|ed|able)?', /возмещ/i],
    ['requests?', /запрос/i],
    ['rooms?', /переговорн/i],
    ['seats?', /мест/i],
    ['subscriptions?', /подпис/i],
    ['tax(es)?', /налог/i],
    ['tickets?', /билет|заяв/i],
    ['users?', /пользовател/i],
    ['visitors?', /посетител/i],
    ['visits?', /визит/i],
  ],
  exceptions: {
    translated: ['YON5bF', 'email-action', 'lzgH40', 'sy+pv5'],
    // Abbreviations.
    'final mark': ['4IAGWH', '6a6ic7', 'E483ZS', 'HINZat'],
    terms: [
      // Titles that would be cut; the page behind them says what the category or booking is of.
      '8+pX/w',
      'sLhSdt',
      'suite-modal-organization-benefit-category-create-title',
      'suite-modal-organization-benefit-category-edit-title',
      'suite-modal-organizations-desks-booking-create-title',
      // The name of a key.
      'jZcTnm',
      'titnNX',
      // Where the phone is.
      'YqJHxJ',
      // Visitors read of the one whom they have come to see.
      'lazvkR',
    ],
  },
};
