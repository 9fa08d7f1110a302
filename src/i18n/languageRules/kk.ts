import type { LanguageRules } from './types';

export const kk: LanguageRules = {
  letters: /[а-яёәғқңөұүһі]/i,
  // The short names of the periods.
  latinWords: ['D', 'W', 'email'],
  wrong: {
    // "Сен", and the endings of "жоспарың" and "аласың"; the genitive of "жоспардың" is none of them.
    'familiar address':
      /(?<!\p{L})(сен|сенің|саған|сені|сенде|сенен|сендер\p{L}*|\p{L}+(?![ндт])\p{L}[ыі]ң)(?!\p{L})/iu,
    'capital letter of the address within a sentence': /(?<=[\p{L},] )Сіз/u,
    'plural after a number': /(\d|\{(number|seats|days|max)\}) \p{L}+[лдт][ае]р(?!\p{L})/u,
    'ending on an argument, whose vowels it would have to follow': /\}-?(?!апта|таңба)\p{L}/u,
    'quotes, dots or a dash that the app does not use': /[«»„“”‘’–—…]/,
  },
  terms: {
    addOn: /қосымша қызмет/i,
    administrator: /әкімші/i,
    attendee: /қатысушы/i,
    benefit: /артықшылы[қғ]/i,
    booking: /бронда/i,
    captivePortal: /авторизация портал/i,
    checkIn: /тірке|қатысу|келу/i,
    checkOut: /кету|кетк/i,
    comment: /пікір|түсініктеме/i,
    company: /компания/i,
    credits: /кредит/i,
    currency: /валюта/i,
    dayPass: /күндізгі билет/i,
    desk: /жұмыс ор(ы)?н/i,
    discount: /жеңілді[кг]/i,
    email: /email|пошта|хат/i,
    event: /іс-шара/i,
    exchangeRate: /айырбас бағам/i,
    feed: /таспа/i,
    guide: /мақала|анықтама/i,
    host: /қабылдаушы|ұйымдастырушы/i,
    integration: /интеграция/i,
    invoice: /шот/i,
    location: /жер/i,
    manager: /менеджер/i,
    member: /резидент|мүше/i,
    network: /желі/i,
    nonmember: /резидент/i,
    notification: /хабар/i,
    order: /тапсырыс/i,
    paymentMethod: /төлем әдіс/i,
    plan: /жоспар/i,
    post: /пост/i,
    product: /тауар/i,
    refund: /қайтар/i,
    room: /бөлме/i,
    seat: /ор(ы)?н/i,
    subscription: /жазыл/i,
    tax: /салы[қғ]/i,
    ticket: /билет|өтінім/i,
    user: /пайдаланушы/i,
    visit: /визит/i,
    visitor: /келуші/i,
  },
  exceptions: {
    translated: [
      '4IAGWH', // 28D
      'E483ZS', // 7D
      'HINZat', // 26W
      'YON5bF', // KakaoPay
      'lzgH40', // Google
    ],
    // "Thick", of letters.
    'familiar address': [
      'Dkkmwm', // Bold
    ],
    'capital letter of the address within a sentence': [
      '2GLFfp', // If you cancel this booking {duration} before a starting time, 100% of payment w…
    ],
    'quotes, dots or a dash that the app does not use': [
      '27DEAN', // The price is {priceMoney}.
    ],
    terms: [
      // A tab, where the longer "Пайдаланушылар" would be cut.

      'YDMrKK', // Users
      // Titles that would be cut; the page behind them says what the category, passes or portal are of.

      'ZXL+5R', // Charge Day Passes
      'aEyCaN', // Update Captive Portal
      'suite-modal-organization-benefit-category-edit-title', // Edit Benefit Category
      // A verb: "Post".

      'suite-modal-organization-stream-activity-create-button-create', // Post
    ],
  },
};
