import { list } from './list';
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
      'event-location',
      // Titles that would be cut; the page behind them says what the category or request is of.
      '0Fsuw2',
      '8+pX/w',
      'sLhSdt',
      'suite-modal-organization-benefit-category-create-title',
      'suite-modal-organization-benefit-category-edit-title',
    ],
    // Words that both languages write alike, names, and the short names of the periods.
    translated: list(`
      1iEPTM 4IAGWH 6a6ic7 ABAQyo Bq1VJm E483ZS QKFeMq YON5bF alert-error-title eW/Bj9 fz0z4c kAEQyV lzgH40 oUWADl
      suite-page-organization-membership-main-section-personal-title
      suite-page-organization-settings-integrations-saltoks-account-site-title support-ticket ticket-one tickets-few
      tickets-other utils-bill-item-type-plan-with-title-payment-type web-action`),
  },
};
