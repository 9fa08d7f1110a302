import { splitWords } from './splitWords';
import type { LanguageRules } from './types';

/** Latin words with the particles that fit their last sound: "Kisi는", "Google은". */
const withParticles = (words: string, particles: string[]) =>
  splitWords(words).flatMap((word) => ['', ...particles].map((particle) => word + particle));

export const ko: LanguageRules = {
  // Whole words only: a particle follows a Latin word without a blank, and `latinWords` tells which may.
  letters: /^\p{Script=Hangul}+$/u,
  latinWords: [
    ...withParticles(
      'API CID Calendar Fondy ID IronWiFi KS Key Kisi Mailchimp Pago Pay Place Stripe WayForPay Xero ezeep',
      ['는', '가', '를', '의', '에', '에서', '에서만'],
    ),
    ...withParticles('Archilogic Google Login Online PayPal Paystack Secret Tap token', ['은', '이', '을', '의', '에']),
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
  terms: {
    addOn: /부가 서비스/,
    administrator: /관리자/,
    attendee: /참석자/,
    benefit: /베네핏|혜택/,
    booking: /예약/,
    captivePortal: /캡티브 포털/,
    checkIn: /체크인/,
    checkOut: /체크아웃/,
    comment: /댓글|코멘트/,
    company: /회사|사원/,
    credits: /크레딧/,
    currency: /통화|화폐 단위/,
    dayPass: /데이 패스/,
    desk: /데스크/,
    discount: /할인/,
    email: /이메일/,
    event: /행사|이벤트/,
    exchangeRate: /환율/,
    feed: /피드/,
    guide: /가이드/,
    host: /호스트|주최자/,
    integration: /연동/,
    invoice: /청구서/,
    location: /지점/,
    manager: /매니저/,
    member: /회원|사원/,
    network: /네트워크/,
    nonmember: /비회원/,
    notification: /알림|알려/,
    order: /주문/,
    paymentMethod: /결제 수단/,
    plan: /플랜/,
    post: /게시/,
    product: /상품/,
    refund: /환불/,
    room: /회의실/,
    seat: /좌석|^석$/,
    subscription: /구독/,
    tax: /세금|세율|사업자/,
    ticket: /티켓|문의/,
    user: /사용자/,
    visit: /방문/,
    visitor: /방문자/,
  },
  exceptions: {
    // Its Korean sentence ends with the verb, not with the quoted error.
    'final mark': [
      '8EJCI5', // was disconnected at {organizationTitle} due to an error "{errorMessage}"
    ],
    'a name without "님"': [
      '72P9gs', // reported {user}
    ],
    // The place of an event; where the device is.
    terms: [
      'YqJHxJ', // Location permission denied by user.
      'event-location', // Location
      'permission-location', // Your location is needed to unlock doors that open only when you are nearby.
    ],
    translated: [
      'lzgH40', // Google
    ],
  },
};
