import type { LanguageRules } from './types';

/** Latin words with the particles that fit their last sound: "Kisi는", "Google은". */
const withParticles = (words: string, particles: string[]) =>
  words.split(/\s+/).flatMap((word) => ['', ...particles].map((particle) => word + particle));

export const ko: LanguageRules = {
  // Whole words only: a particle follows a Latin word without a blank, and `latinWords` tells which may.
  letters: /^\p{Script=Hangul}+$/u,
  latinWords: [
    ...withParticles(
      'API CID Calendar Fondy ID IronWiFi KS Key Kisi Mailchimp Pago Pay Place Stripe WayForPay Xero ezeep',
      ['는', '가', '를', '의', '에', '에서', '에서만'],
    ),
    ...withParticles('Archilogic Google Login Online PayPal Paystack Secret Tap token', ['은', '이', '을', '의', '에']),
    // What the fields for credentials are called, and what is written in Latin letters in Korea too.
    ...'Admin Client Merchant Payment Publishable access CNAME PDF QR USSD'.split(' '),
    // Services that others mention.
    ...'Amex Developers Fawry KNET Kakao Mada Mastercard Privat Tabby Visa'.split(' '),
  ],
  wrong: {
    'the plain style': /(?<!니)다(?=[.!]|$)/,
    'the informal polite style': /(?<!세|좋아|필|아니)요(?=[.!?]|$)/,
    'another address than "귀하"': /당신|여러분|고객님/,
    'another word for "we" than "당사"': /우리|저희/,
    'a name without "님"': /\{(?:assignee\w+|hostName|user|userCreator|userName|visitorName)\}(?! 님)/,
    'a blank before a particle': /\} (?:은|는|이|가|을|를|의|에|에서|로|으로|와|과|까지|부터|마다)(?!\p{L})/u,
    'the forms of a particle in the wrong order': /는\/은|가\/이|를\/을|\(으\)로/,
  },
  terms: [
    ['accounts?', /계정|계좌/],
    ['administrators?', /관리자/],
    ['attendees?', /참석자/],
    ['benefits?', /베네핏|혜택/],
    ['bookings?', /예약/],
    ['captive portals?', /캡티브 포털/],
    ['check in', /체크인/],
    ['check out', /체크아웃/],
    ['comments?', /댓글|코멘트/],
    ['community', /커뮤니티/],
    ['company|companies', /회사|사원/],
    ['credits', /크레딧/],
    ['currency|currencies', /통화|화폐 단위/],
    ['day pass(es)?', /데이 패스/],
    ['desks?', /데스크/],
    ['discounts?', /할인/],
    ['emails?', /이메일/],
    ['events?', /행사|이벤트/],
    ['feed', /피드/],
    ['guides?', /가이드/],
    ['hosts?', /호스트|주최자/],
    ['integrations?', /연동/],
    ['invoices?', /청구서/],
    ['locations?', /지점/],
    ['(?<!support )managers?', /매니저/],
    ['members?', /회원|사원/],
    ['nonmembers?', /비회원/],
    ['notifications?', /알림|알려/],
    ['offices?', /오피스/],
    ['orders?', /주문/],
    ['payment methods?', /결제 수단/],
    ['(?<!floor )plans?', /플랜/],
    ['posts?', /게시/],
    ['products?', /상품/],
    ['refund(s|ed)?', /환불/],
    ['renew(s|al)?', /갱신/],
    ['rooms?', /회의실/],
    ['seats?', /좌석/],
    ['settings', /설정/],
    ['subscriptions?', /구독/],
    ['tickets?', /티켓|문의/],
    ['users?', /사용자/],
    ['visitors?', /방문자/],
    ['visits?', /방문/],
  ],
  exceptions: {
    // Its Korean sentence ends with the verb, not with the quoted error.
    'final mark': ['8EJCI5'],
    'a name without "님"': ['72P9gs'],
    // The place of an event; where the device is.
    terms: ['rvirM2', 'YqJHxJ'],
    translated: ['lzgH40'],
  },
};
