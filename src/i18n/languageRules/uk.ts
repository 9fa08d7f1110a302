import type { LanguageRules } from './types';

export const uk: LanguageRules = {
  hasFewForm: true,
  letters: /[а-яґєії]/i,
  // Among them ways to pay, and the names that services give to their keys.
  latinWords:
    `API Admin Amex CID CNAME Client Developers Email Fawry ID KNET Kakao Key Login Mada Mastercard Merchant PDF
    Payment Place Publishable QR SMS Secret Tabby USSD Visa access email push token`.split(/\s+/),
  wrong: {
    'familiar address': /(?<![а-яґєії])(ти|тебе|тобі|тобою|твій|тво[гєїюя][а-яґєії]*)(?![а-яґєії])/i,
    'capital letter of the address within a sentence': /(?<=[а-яґєії,—] )(Ви|Вас|Вам|Вами|Ваш[а-яґєії]*)(?![а-яґєії])/,
    // Dates have this letter too: "пʼятниця".
    'an apostrophe other than ʼ': /['’`]/,
    'letters that Ukrainian lacks': /[ёъыэ]/i,
    'past tense after a name, which tells the gender': /^[а-яґєії]+([аиуя]в|ла)(ся)? /,
    'quotes, dots or a dash that the app does not use': /[«»„“”‘–…]| - /,
    // It comes as "1 година", which would have to be "за 1 годину".
    'a preposition that changes the duration': /(за|через|протягом) \{(duration|time)\}(?! хвилин)/i,
    // It ends with one: "5 бер. 2024 р."
    'a full stop after a date without its time': /\{(dateEnd|endDate|startDate)\}\./,
  },
  terms: [
    ['accounts?', /обліков|акаунт|рахун/i],
    ['add-ons?', /доповнен/i],
    ['administrators?', /адміністратор/i],
    ['applications?', /заяв|застосун/i],
    ['attendees?', /учасник/i],
    ['benefits?', /переваг/i],
    ['bookings?', /брон/i],
    ['captive portals?', /портал.* авторизації/i],
    ['check(ed|s)?[- ]in', /присутн|прибут|підтвердж/i],
    ['check(ed|s)?[- ]out', /вих[оі]д/i],
    ['comment(s|ing)?', /комент/i],
    ['compan(y|ies)', /компані/i],
    ['credits?', /кредит/i],
    ['currenc(y|ies)', /валют/i],
    ['day pass(es)?', /денн.* пропуск/i],
    ['desks?', /місц/i],
    ['discounts?', /знижк/i],
    ['emails?', /email|лист|пошт/i],
    ['events?', /поді[йїюя]/i],
    ['exchange rates?', /обмінн.* курс/i],
    ['feed', /стрічк|допис/i],
    ['guides?', /статт|довідк/i],
    ['hosts?', /приймаюч|організатор/i],
    ['integrations?', /інтеграці/i],
    ['invoices?', /рахун/i],
    ['likes', /вподобан|подобається/i],
    ['locations?', /локаці/i],
    ['managers?', /менеджер/i],
    ['members?', /резидент|учасник/i],
    ['networks?', /мереж/i],
    ['nonmembers?', /нерезидент/i],
    ['notifications?', /сповіщ/i],
    ['orders?', /замов/i],
    ['payment methods?', /сп[оі]с[оі]б/i],
    ['payments?', /плат|плач/i],
    ['plans?', /план/i],
    ['posts?', /допис|публік/i],
    ['products?', /товар/i],
    ['refund(s|ed|able)?', /відшкод/i],
    ['requests?', /запит/i],
    ['rooms?', /кімнат/i],
    ['seats?', /місц/i],
    ['subscriptions?', /підпис/i],
    ['tax(es)?', /подат/i],
    ['tickets?', /квит|заяв/i],
    ['users?', /користувач/i],
    ['visitors?', /відвідувач/i],
    ['visits?', /візит/i],
  ],
  exceptions: {
    translated: ['YON5bF', 'lzgH40', 'sy+pv5'],
    // Abbreviations.
    'final mark': ['4IAGWH', '6a6ic7', 'E483ZS', 'HINZat'],
    terms: [
      // Titles that would be cut; the page behind them says what the category, booking or portal is of.
      '8+pX/w',
      'aEyCaN',
      'gMKzyS',
      'sLhSdt',
      'suite-modal-organization-benefit-category-create-title',
      'suite-modal-organization-benefit-category-edit-title',
      'suite-modal-organizations-desks-booking-create-title',
      // The name of a key.
      'jZcTnm',
      'titnNX',
      // Visitors read of the one whom they have come to see.
      'lazvkR',
      // Asks for an invitation.
      'pcNKNL',
    ],
  },
};
