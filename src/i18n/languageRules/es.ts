import type { LanguageRules } from './types';

const terms: LanguageRules['terms'] = [
  ['add-ons?', /complemento/i],
  ['administrators?', /administrador/i],
  ['analytics', /analítica/i],
  ['attendees?', /participante/i],
  ['benefits?', /beneficio/i],
  ['bookings?', /reserva/i],
  ['captive portals?', /portal(es)? cautivo/i],
  ['categor(y|ies)', /categoría/i],
  ['check(s|ed)?[- ]in', /registr|presencia/i],
  ['check(ed)?[- ]out', /salida|salir/i],
  ['comment(s|ing)?', /coment/i],
  ['compan(y|ies)', /empresa/i],
  ['company managers?', /gerentes? de (la|su) empresa/i],
  ['credits?', /crédito/i],
  ['credit packages?', /paquetes? de créditos/i],
  ['currenc(y|ies)', /moneda/i],
  ['day pass(es)?', /pases? de día/i],
  ['desks?', /escritorio/i],
  ['discounts?', /descuento/i],
  ['emails?', /correo/i],
  ['events?', /evento/i],
  ['exchange rates?', /tipos? de cambio/i],
  ['feed', /feed/i],
  ['guides?', /guía/i],
  ['hosts?', /host|organizador/i],
  ['integrations?', /integraci/i],
  ['invit(e|ation)s?', /invit/i],
  ['invoic(es?|ing)', /factur/i],
  ['locations?', /ubicaci|sede/i],
  ['locks?', /cerradura/i],
  ['members?', /(?<!no )miembro/i],
  ['network', /red/i],
  ['nonmembers?', /no miembro/i],
  ['notifications?', /notificaci/i],
  ['orders?', /pedi/i],
  ['payment methods?', /métodos? de pago/i],
  ['plans?', /plan/i],
  ['posts?', /public/i],
  ['products?', /producto/i],
  ['refund(s|ed|able)?', /reembols/i],
  ['rooms?', /sala/i],
  ['seats?', /asiento/i],
  ['settings', /configuraci/i],
  ['subscri(ptions?|be|bing)', /suscri/i],
  ['tax(es)?', /impuesto|fiscal/i],
  ['tickets?', /entrada|ticket/i],
  ['users?', /usuario/i],
  ['visitors?', /visitante/i],
  ['visits?', /visita/i],
];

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
  // Not the arguments of the same names.
  terms: terms.map(([term, stems]) => [`(?<!\\{)(?:${term})`, stems]),
  exceptions: {
    // Words that both languages write alike, names, and the short names of the periods.
    translated: `
      1iEPTM 4IAGWH 6a6ic7 ABAQyo Bq1VJm E483ZS QKFeMq YON5bF alert-error-title eW/Bj9 fz0z4c kAEQyV lzgH40 oUWADl
      suite-page-organization-membership-main-section-personal-title
      suite-page-organization-settings-integrations-saltoks-account-site-title support-ticket ticket-one tickets-few
      tickets-other utils-bill-item-type-plan-with-title-payment-type web-action`
      .trim()
      .split(/\s+/),
  },
};
