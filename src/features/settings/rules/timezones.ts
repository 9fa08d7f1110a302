import { getTimezoneGMTByOffset, getTimezoneOffset } from '@/data/dates/timeZones';
import type { SelectItem } from '@/ui/inputs/selectItems';

/** Time zones that a location can select, by the first part of their ids. */
const timezoneNamesByArea = {
  Africa: `
    Accra Algiers Bissau Cairo Casablanca Ceuta El_Aaiun Johannesburg Khartoum Lagos Maputo Monrovia Nairobi
    Ndjamena Tripoli Tunis Windhoek
  `,
  America: `
    Anchorage Araguaina Argentina/Buenos_Aires Asuncion Bahia Barbados Belem Belize Boa_Vista Bogota Campo_Grande
    Cancun Caracas Cayenne Chicago Costa_Rica Cuiaba Curacao Danmarkshavn Dawson_Creek Denver Edmonton El_Salvador
    Fortaleza Godthab Grand_Turk Guatemala Guayaquil Guyana Halifax Havana Hermosillo Iqaluit Jamaica La_Paz Lima
    Los_Angeles Maceio Managua Manaus Martinique Mazatlan Mexico_City Miquelon Montevideo Nassau New_York Noronha
    Panama Paramaribo Phoenix Port_of_Spain Port-au-Prince Porto_Velho Puerto_Rico Punta_Arenas Recife Regina
    Rio_Branco Santiago Santo_Domingo Sao_Paulo Scoresbysund St_Johns Tegucigalpa Thule Tijuana Toronto Vancouver
    Whitehorse Winnipeg Yellowknife
  `,
  Antarctica: `
    Casey Davis DumontDUrville Mawson Palmer Rothera Syowa
  `,
  Asia: `
    Almaty Amman Aqtau Aqtobe Ashgabat Baghdad Baku Bangkok Beirut Bishkek Brunei Calcutta Choibalsan Colombo
    Damascus Dhaka Dili Dubai Dushanbe Gaza Ho_Chi_Minh Hong_Kong Hovd Jakarta Jayapura Jerusalem Kabul Karachi
    Kathmandu Kuala_Lumpur Macau Makassar Manila Nicosia Qatar Riyadh Seoul Shanghai Singapore Taipei Tashkent
    Tbilisi Thimphu Tokyo Ulaanbaatar Yangon Yerevan
  `,
  Atlantic: `
    Azores Bermuda Canary Cape_Verde Faroe Reykjavik South_Georgia Stanley
  `,
  Australia: `
    Adelaide Brisbane Darwin Hobart Perth Sydney
  `,
  Europe: `
    Amsterdam Andorra Athens Belgrade Berlin Brussels Bucharest Budapest Chisinau Copenhagen Dublin Gibraltar
    Helsinki Istanbul Kaliningrad Kiev Lisbon London Luxembourg Madrid Malta Monaco Oslo Paris Prague Riga Rome
    Sofia Stockholm Tallinn Tirane Vienna Vilnius Warsaw Zurich
  `,
  Indian: `
    Chagos Christmas Cocos Kerguelen Mahe Maldives Mauritius Reunion
  `,
  Pacific: `
    Apia Auckland Chuuk Easter Efate Enderbury Fakaofo Fiji Funafuti Galapagos Gambier Guadalcanal Guam Honolulu
    Kiritimati Kosrae Kwajalein Majuro Marquesas Nauru Niue Norfolk Noumea Pago_Pago Palau Pitcairn Pohnpei
    Port_Moresby Rarotonga Tahiti Tarawa Tongatapu Wake Wallis
  `,
};

const TIMEZONES = Object.entries(timezoneNamesByArea).flatMap(([area, names]) =>
  names
    .trim()
    .split(/\s+/)
    .map((name) => `${area}/${name}`),
);

interface Timezone {
  id: string;
  /** Minutes ahead of UTC. */
  offset: number;
}

/** Returns undefined if the device doesn't support the time zone. */
function findTimezone(id: string, now: number): Timezone | undefined {
  try {
    return { id, offset: getTimezoneOffset({ date: now, timezoneId: id }) };
  } catch {
    return undefined;
  }
}

const compareTimezones = (one: Timezone, other: Timezone) =>
  one.offset - other.offset || Number(one.id > other.id) - Number(one.id < other.id);

/** Current ids of renamed time zones. The list above has the old ids, which all devices support. */
const currentCityNames: Record<string, string> = {
  'America/Godthab': 'America/Nuuk',
  'Asia/Calcutta': 'Asia/Kolkata',
  'Europe/Kiev': 'Europe/Kyiv',
  'Pacific/Enderbury': 'Pacific/Kanton',
};

/** Example: "(GMT+02:00) Europe/Kyiv". */
const getTimezoneTitleWithGMT = ({ id, offset }: Timezone) =>
  `(GMT${getTimezoneGMTByOffset(offset)}) ${currentCityNames[id] ?? id}`;

/** Returns the label of a time zone by its old or new id, or undefined if the device doesn't support it. */
export function getTimezoneTitle(id: string, now: number): string | undefined {
  const timezone = findTimezone(id, now);
  return timezone && getTimezoneTitleWithGMT(timezone);
}

/** Returns all time zones, sorted by UTC offset. Slow on phones: call it only when the user opens the list. */
export const getTimezoneItems = (now: number): SelectItem[] =>
  TIMEZONES.flatMap((id) => findTimezone(id, now) ?? [])
    .sort(compareTimezones)
    .map((timezone) => ({ key: timezone.id, value: timezone.id, label: getTimezoneTitleWithGMT(timezone) }));
