import type { LanguageRules } from './types';

export const kk: LanguageRules = {
  letters: /[а-яёәғқңөұүһі]/i,
  // Among them ways to pay, and the names that services give to their keys.
  latinWords:
    `API Admin Amex CID CNAME Client D Developers Fawry ID KNET Kakao Key Login Mada Mastercard Merchant PDF Payment
    Place Privat Publishable QR Secret Tabby USSD Visa W access email push token`.split(/\s+/),
  wrong: {
    // "Сен", and the endings of "жоспарың" and "аласың"; the genitive of "жоспардың" is none of them.
    'familiar address':
      /(?<!\p{L})(сен|сенің|саған|сені|сенде|сенен|сендер\p{L}*|\p{L}+(?![ндт])\p{L}[ыі]ң)(?!\p{L})/iu,
    'capital letter of the address within a sentence': /(?<=[\p{L},] )Сіз/u,
    'plural after a number': /(\d|\{(number|seats|days|max)\}) \p{L}+[лдт][ае]р(?!\p{L})/u,
    'ending on an argument, whose vowels it would have to follow': /\}-?(?!апта|таңба)\p{L}/u,
    'quotes, dots or a dash that the app does not use': /[«»„“”‘’–—…]/,
  },
  terms: [
    ['add-ons?', /қосымша қызмет/i],
    ['administrators?', /әкімші/i],
    ['applications?', /өтінім|қолданба/i],
    ['attendees?', /қатысушы/i],
    ['benefits?', /артықшылы[қғ]/i],
    ['bookings?', /бронда/i],
    ['captive portals?', /тұтқындағы портал/i],
    ['comments?', /пікір/i],
    ['compan(y|ies)', /компания/i],
    ['credits?', /кредит/i],
    ['currenc(y|ies)', /валюта/i],
    ['day pass(es)?', /күндізгі билет/i],
    ['desks?', /жұмыс ор(ы)?н/i],
    ['discounts?', /жеңілді[кг]/i],
    ['emails?', /email|пошта|хат/i],
    ['events?', /іс-шара/i],
    ['exchange rates?', /айырбас бағам/i],
    ['guides?', /мақала|анықтама/i],
    ['hosts?', /қабылдаушы|ұйымдастырушы/i],
    ['invoices?', /шот/i],
    ['locations?', /жер/i],
    ['managers?', /менеджер/i],
    ['members?', /резидент|мүше/i],
    ['networks?', /желі/i],
    ['nonmembers?', /резидент/i],
    ['notifications?', /хабар/i],
    ['orders?', /тапсырыс/i],
    ['payment methods?', /төлем әдіс/i],
    ['payments?', /төле/i],
    ['plans?', /жоспар/i],
    ['posts?', /пост/i],
    ['products?', /тауар/i],
    ['refund(s|ed|able)?', /қайтар/i],
    ['requests?', /сұрау/i],
    ['rooms?', /бөлме/i],
    ['seats?', /ор(ы)?н/i],
    ['subscriptions?', /жазылым/i],
    ['tax(es)?', /салы[қғ]/i],
    ['tickets?', /билет|өтінім/i],
    ['users?', /пайдаланушы/i],
    ['visitors?', /келуші/i],
    ['visits?', /визит/i],
  ],
  exceptions: {
    translated: ['4IAGWH', 'E483ZS', 'HINZat', 'YON5bF', 'lzgH40'],
    // "Thick", of letters.
    'familiar address': ['Dkkmwm'],
    'capital letter of the address within a sentence': ['2GLFfp'],
    'quotes, dots or a dash that the app does not use': ['27DEAN'],
    terms: [
      // The title of the list has a word of its own.
      '0AfmZs',
      // A tab, where the longer "Пайдаланушылар" would be cut.
      'YDMrKK',
      // The names of keys.
      'jZcTnm',
      'titnNX',
      // Verbs: "services you request", "Post".
      '7orIRo',
      'suite-modal-organization-stream-activity-create-button-create',
    ],
  },
};
