import type { LanguageRules } from './types';

export const uk: LanguageRules = {
  hasFewForm: true,
  letters: /[а-яґєії]/i,
  latinWords: ['Email', 'SMS', 'email'],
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
  terms: {
    addOn: /доповнен/i,
    administrator: /адміністратор/i,
    attendee: /учасник/i,
    benefit: /переваг/i,
    booking: /брон/i,
    captivePortal: /портал.* авторизації/i,
    checkIn: /присутн|прибут|підтверд/i,
    checkOut: /вих[оі]д/i,
    comment: /комент/i,
    company: /компані/i,
    credits: /кредит/i,
    currency: /валют/i,
    dayPass: /денн.* пропуск/i,
    desk: /місц/i,
    discount: /знижк/i,
    email: /email|лист|пошт/i,
    event: /поді[йїюя]/i,
    exchangeRate: /обмінн.* курс/i,
    feed: /стрічк|допис/i,
    guide: /статт|довідк/i,
    host: /приймаюч|організатор/i,
    integration: /інтеграці/i,
    invoice: /рахун/i,
    location: /локаці/i,
    manager: /менеджер/i,
    member: /резидент|учасник/i,
    network: /мереж/i,
    nonmember: /нерезидент/i,
    notification: /сповіщ/i,
    order: /замов/i,
    paymentMethod: /сп[оі]с[оі]б/i,
    plan: /план/i,
    post: /допис|публік/i,
    product: /товар/i,
    refund: /відшкод/i,
    room: /кімнат/i,
    seat: /місц/i,
    subscription: /підпис/i,
    tax: /подат/i,
    ticket: /квит|заяв/i,
    user: /користувач/i,
    visit: /візит/i,
    visitor: /відвідувач/i,
  },
  exceptions: {
    translated: [
      'YON5bF', // KakaoPay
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
      // Titles that would be cut; the page behind them says what the category, passes, booking or portal are of.

      '62Gj/e', // Give Day Passes
      '8+pX/w', // Edit Product Category
      'aEyCaN', // Update Captive Portal
      'gMKzyS', // Connect Captive Portal
      'sLhSdt', // New Product Category
      'suite-modal-organization-benefit-category-create-title', // New Benefit Category
      'suite-modal-organization-benefit-category-edit-title', // Edit Benefit Category
      'suite-modal-organizations-desks-booking-create-title', // New Desk Booking
      // Visitors read of the one whom they have come to see.

      'lazvkR', // Start typing to search for a host.
    ],
  },
};
