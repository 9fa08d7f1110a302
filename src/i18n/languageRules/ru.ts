import type { LanguageRules } from './types';

export const ru: LanguageRules = {
  hasFewForm: true,
  letters: /[а-яё]/i,
  latinWords: ['Email', 'email'],
  wrong: {
    'familiar address': /(?<![а-яё])(ты|теб[яе]|тобой|тво([йяеёию]|его|ему|ей|им|их|ими))(?![а-яё])/i,
    'capital letter of the address within a sentence': /(?<=[а-яё,—] )(Вы|Вас|Вами?|Ваш[а-яё]*)(?![а-яё])/,
    'е in place of ё':
      /(?<![а-яё])(еще|вперед|(счет|отчет|прием|платеж|удален|отменен|изменен)(?![а-яё]))|[су]четн|платежн|(отмен|удал|креп|реш|клон|глаш)л?енн/i,
    'past tense after a name, which tells the gender': /^[а-яё]+л(а|ся|ась)? /,
    'quotes, dots or a dash that the app does not use': /[«»„“”‘’–…]| - /,
  },
  terms: {
    addOn: /дополнени/i,
    administrator: /администратор/i,
    attendee: /участник/i,
    benefit: /преимуществ/i,
    booking: /брон/i,
    captivePortal: /портал.* авторизации/i,
    checkIn: /отме[тч]|подтвер|приход/i,
    checkOut: /уход/i,
    comment: /коммент/i,
    company: /компани/i,
    credits: /кредит/i,
    currency: /валют/i,
    dayPass: /пропуск/i,
    desk: /мест/i,
    discount: /скидк/i,
    email: /email|письм|почт/i,
    event: /событи/i,
    exchangeRate: /обменн.* курс/i,
    feed: /лент|публикаци/i,
    guide: /стат|справк/i,
    host: /принимающ|организатор/i,
    integration: /интеграци|подключ/i,
    invoice: /сч[её]т/i,
    location: /локаци/i,
    manager: /менеджер/i,
    member: /резидент|участник/i,
    network: /сет[ьи]/i,
    nonmember: /нерезидент/i,
    notification: /уведомлени/i,
    order: /заказ/i,
    paymentMethod: /способ/i,
    plan: /план/i,
    post: /публик/i,
    product: /товар/i,
    refund: /возмещ/i,
    room: /переговорн/i,
    seat: /мест/i,
    subscription: /подпис/i,
    tax: /налог/i,
    ticket: /билет|заяв/i,
    user: /пользовател/i,
    visit: /визит/i,
    visitor: /посетител/i,
  },
  exceptions: {
    translated: [
      'YON5bF', // KakaoPay
      'email-action', // Email
      'lzgH40', // Google
      'sy+pv5', // Email
    ],
    // Abbreviations.
    'final mark': [
      '4IAGWH', // 28D
      '6a6ic7', // 12M
      'E483ZS', // 7D
      'HINZat', // 26W
    ],
    terms: [
      // Where an event takes place.

      'event-location', // Location
      // Titles that would be cut; the page behind them says what the category, portal or booking is of.

      '8+pX/w', // Edit Product Category
      'aEyCaN', // Update Captive Portal
      'gMKzyS', // Connect Captive Portal
      'sLhSdt', // New Product Category
      'suite-modal-organization-benefit-category-create-title', // New Benefit Category
      'suite-modal-organization-benefit-category-edit-title', // Edit Benefit Category
      'suite-modal-organizations-desks-booking-create-title', // New Desk Booking
      // Where the phone is.

      'YqJHxJ', // Location permission denied by user.
      'permission-location', // Your location is needed to unlock doors that open only when you are nearby.
      // Visitors read of the one whom they have come to see.

      'lazvkR', // Start typing to search for a host.
    ],
  },
};
