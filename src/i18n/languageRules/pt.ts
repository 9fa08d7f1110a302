import type { LanguageRules } from './types';

export const pt: LanguageRules = {
  keepsArgumentOrder: true,
  wrong: {
    'the familiar address': /(?<!\p{L})(tu|te|ti|contigo|teus?|tuas?)(?!\p{L})/iu,
    'a word of Portugal, where the app speaks as Brazil does':
      /utilizador|ecrã|ficheiro|contacto|telemóvel|palavra-passe|registo|subscri|(?<!\p{L})est(á|ão) a \p{L}+r(?!\p{L})/iu,
    'a character that the app does not use': /[^ -~áàâãçéêíóôõú]/iu,
    // Nobody knows whether the name takes an article: "de Lighthouse", not "da Lighthouse".
    'an article drawn into the preposition before an argument': /(?<!\p{L})(aos?|às?|d[ao]s?|n[ao]s?|pel[ao]s?) \{/iu,
    'a blank before a mark': / [.,:;?!%]/,
    'a mail without its hyphen': /(?<![\p{L}{])emails?(?!\p{L})/iu,
  },
  terms: {
    addOn: /adiciona(l|is)/i,
    administrator: /administrador/i,
    attendee: /participante/i,
    benefit: /benefício/i,
    booking: /reserva/i,
    captivePortal: /porta(l|is) cativo/i,
    checkIn: /check-in/i,
    checkOut: /check-out/i,
    comment: /coment/i,
    company: /empresa/i,
    credits: /crédito/i,
    currency: /moeda/i,
    dayPass: /passes? diário/i,
    desk: /mesa/i,
    discount: /desconto/i,
    email: /e-mail/i,
    event: /evento/i,
    exchangeRate: /taxas? de câmbio/i,
    feed: /feed|publicaç/i,
    guide: /guia/i,
    host: /anfitri/i,
    integration: /integraç/i,
    invoice: /fatura/i,
    location: /loca(l|is)/i,
    manager: /gerente/i,
    member: /membro/i,
    network: /rede/i,
    nonmember: /não membro/i,
    notification: /notificaç/i,
    order: /ped(ido|ir)/i,
    paymentMethod: /métodos? de pagamento/i,
    plan: /plano|planta/i,
    post: /publica/i,
    product: /produto/i,
    refund: /reembols/i,
    room: /sala/i,
    seat: /lugar/i,
    subscription: /assina/i,
    tax: /impost|fisca(l|is)/i,
    ticket: /ingresso|bilhete|ticket/i,
    user: /usuário/i,
    visit: /visit/i,
    visitor: /visita/i,
  },
  exceptions: {
    // Titles that would be cut; the page behind them says what the category or request is of.
    terms: [
      '0Fsuw2', // Benefit Application Details
      'suite-modal-organization-benefit-category-edit-title', // Edit Benefit Category
    ],
    // Words that both languages write alike, names, and the short names of the periods.
    translated: [
      '2R/zBv', // Volume, {currency}
      '4IAGWH', // 28D
      '6a6ic7', // 12M
      'Bq1VJm', // {price} / {duration} min
      'E483ZS', // 7D
      'JBWS0c', // Link
      'QKFeMq', // Internet
      'YON5bF', // KakaoPay
      'eW/Bj9', // Feed
      'kAEQyV', // OK
      'lzgH40', // Google
      'support-ticket', // Ticket
      'ticket-one', // ticket
      'tickets-few', // tickets
      'tickets-other', // tickets
      'tzMNF3', // Status
    ],
  },
};
