import type { LanguageRules } from './types';

export const es: LanguageRules = {
  keepsArgumentOrder: true,
  wrong: {
    'the familiar address':
      /(?<!\p{L})(tú|tus?|ti|te|contigo|eres|estás|puedes|quieres|deseas|tienes|has|podrás|recibirás|Añade|Compr(a|ueba)|Comparte|Crea|Elige|Encuentra|Envía|Escribe|Indica|Ingresa|Invita|Prueba|Pulsa|Revisa|Selecciona|Usa|[Vv]uelve|[Ii]nténtalo)(?!\p{L})/u,
    'an address of several people': /(?<!\p{L})(vosotr[oa]s|vuestr[oa]s?|ustedes)(?!\p{L})/iu,
    // "¿Seguro que desea ...?" and "Le damos la bienvenida" fit everybody.
    "a word that tells the reader's gender": /(?<!(la|de) )bienvenid[oa]s?(?!\p{L})|está segur[oa]/iu,
    'a question without its opening mark': /(^|\?)[^¿?]*\?/,
    'an exclamation without its opening mark': /(^|!)[^¡!]*!/,
    'a blank before a mark': /\s[.,:;?!%)]/,
    'typographic marks, where the app writes plain ones': /[^\p{L}\p{N} "%()+,\-./:;>¿?¡!{}]/u,
    // "Se unió al Noche de cine": nobody knows the gender of a name.
    'an article before a name': /(?<!\p{L})(al|del|el|la) \{\w*(company|desk|event|name|plan|room|title|user)/iu,
    'another word for adding': /(?<!\p{L})agreg/iu,
  },
  terms: {
    addOn: /complemento/i,
    administrator: /administrador/i,
    attendee: /participante/i,
    benefit: /beneficio/i,
    booking: /reserva/i,
    captivePortal: /portal(es)? cautivo/i,
    checkIn: /registr|presencia/i,
    checkOut: /salida|salir/i,
    comment: /coment/i,
    company: /empresa/i,
    credits: /crédito/i,
    currency: /moneda/i,
    dayPass: /pases? de día/i,
    desk: /escritorio/i,
    discount: /descuento/i,
    email: /correo/i,
    event: /evento/i,
    exchangeRate: /tipos? de cambio/i,
    feed: /feed/i,
    guide: /guía/i,
    host: /host|organizador/i,
    integration: /integraci/i,
    invoice: /factur/i,
    location: /ubicaci|sede/i,
    manager: /gerente|responsable/i,
    member: /(?<!no )miembro/i,
    network: /red/i,
    nonmember: /no miembro/i,
    notification: /notificaci/i,
    order: /pedi/i,
    paymentMethod: /métodos? de pago/i,
    plan: /plan/i,
    post: /public/i,
    product: /producto/i,
    refund: /reembols/i,
    room: /sala/i,
    seat: /asiento/i,
    subscription: /suscri/i,
    tax: /impuesto|fiscal/i,
    ticket: /entrada|ticket/i,
    user: /usuario/i,
    visit: /visita/i,
    visitor: /visitante/i,
  },
  exceptions: {
    terms: [
      // Where an event takes place.

      'event-location', // Location
      // Titles that would be cut; the page behind them says what the category or request is of.

      '0Fsuw2', // Benefit Application Details
      '8+pX/w', // Edit Product Category
      'sLhSdt', // New Product Category
      'suite-modal-organization-benefit-category-create-title', // New Benefit Category
      'suite-modal-organization-benefit-category-edit-title', // Edit Benefit Category
    ],
    // Words that both languages write alike, names, and the short names of the periods.
    translated: [
      '1iEPTM', // General
      '4IAGWH', // 28D
      '6a6ic7', // 12M
      'ABAQyo', // Chats
      'Bq1VJm', // {price} / {duration} min
      'E483ZS', // 7D
      'QKFeMq', // Internet
      'YON5bF', // KakaoPay
      'alert-error-title', // Error
      'eW/Bj9', // Feed
      'fz0z4c', // Plan
      'kAEQyV', // OK
      'lzgH40', // Google
      'oUWADl', // No
      'suite-page-organization-membership-main-section-personal-title', // Personal
      'suite-page-organization-settings-integrations-saltoks-account-site-title', // Site
      'support-ticket', // Ticket
      'ticket-one', // ticket
      'tickets-few', // tickets
      'tickets-other', // tickets
      'utils-bill-item-type-plan-with-title-payment-type', // Plan {planTitle}
      'web-action', // Web
    ],
  },
};
