import Fuse from 'fuse.js';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { isStringFilled } from '../forms/validation';
import { formatName, isCJKFullName } from './names';
import { isStringTrimmedEmpty, join } from './texts';
import { areTablesLoaded, transliterate } from './transliterate';

/** Normalizes a text for the search: lowercase Latin letters without accents, apostrophes and hyphens. */
const normalizeForSearch = (text: string) => transliterate(text).replace(/[',-]/g, '').toLowerCase();

/**
 * Returns a key that is equal for different spellings of a name, such as "Serhii" and "Sergiy", "Mueller" and "Muller",
 * or "Xenia" and "Ksenija".
 */
const getPhoneticKey = (simplified: string) =>
  simplified
    .replaceAll('x', 'ks')
    .replace(/[jy]/g, 'i')
    .replaceAll('h', 'g')
    .replace(/([aou])e/g, '$1')
    .replace(/([a-z])\1+/g, '$1')
    .replaceAll('ie', 'e');

/**
 * Returns the digits of a phone number, if the text is one. Removes zeros before the country or area code, so that a
 * number matches in all formats.
 */
const getPhoneDigits = (text: string | null | undefined): string[] =>
  text && /^\+?[\d\s()/.-]{4,}$/.test(text.trim())
    ? [text.replace('(0)', '').replace(/\D/g, '').replace(/^0+/, '')].filter(({ length }) => length >= 4)
    : [];

type GetSearchableText<Item> = (item: Item) => string;

interface SearchKeys {
  text: string;
  /** Phonetic keys of all words, each with a space before it. */
  sound: string;
}

const searchKeysCache = new WeakMap<GetSearchableText<never>, WeakMap<object, SearchKeys>>();

/** Caches the search keys of each record, because normalizing thousands of texts on every keystroke is too slow. */
function getCachedSearchKeys<Item extends object>(item: Item, getText: GetSearchableText<Item>): SearchKeys {
  const keysByItem = searchKeysCache.get(getText) ?? new WeakMap<object, SearchKeys>();
  searchKeysCache.set(getText, keysByItem);
  const createKeys = (): SearchKeys => {
    const text = getText(item);
    return {
      text: normalizeForSearch(text),
      sound: ` ${getPhoneticKey(normalizeForSearch(text.replaceAll('-', ' ')))}`,
    };
  };
  const keys = keysByItem.get(item) ?? createKeys();
  if (areTablesLoaded) keysByItem.set(item, keys);
  return keys;
}

/**
 * Returns the items whose text matches, in the same order. The text must contain the first word of the query, or a
 * word that sounds like it. The other words can have typos. "|" separates alternatives.
 */
export function getSearchResults<Item extends object>(
  items: Item[],
  query: string,
  getText: GetSearchableText<Item>,
): Item[] {
  const alternatives = query.split('|').flatMap((words) => [normalizeForSearch(words), ...getPhoneDigits(words)]);
  const found = new Set(alternatives.filter(isStringFilled).flatMap((words) => filterByWords(items, words, getText)));
  return items.filter((item) => found.has(item));
}

/** Whether each alternative contains two letters in a row. A single letter would match almost every name. */
export const isQueryLongEnough = (query: string): boolean =>
  query
    .split('|')
    .filter(isStringFilled)
    .every((words) => /\p{L}{2}/u.test(words.normalize('NFC')));

function filterByWords<Item extends object>(items: Item[], words: string, getText: GetSearchableText<Item>): Item[] {
  const [first = '', ...others] = words.trim().split(/\s+/);
  const firstSound = ` ${getPhoneticKey(first)}`;
  const found = items.filter((item) => {
    const { text, sound } = getCachedSearchKeys(item, getText);
    return text.includes(first) || sound.includes(firstSound);
  });
  if (others.length === 0) return found;

  const texts = found.map((item) => Object.values(getCachedSearchKeys(item, getText)).join(''));
  const search = new Fuse(texts, { threshold: 0.4, ignoreLocation: true, shouldSort: false });
  const matches = others.map((word) => new Set(search.search(word).map(({ refIndex }) => refIndex)));
  return found.filter((_, index) => matches.every((match) => match.has(index)));
}

/** Joins the texts by which a record can be found. */
export function getSearchableText(texts: (string | null | undefined)[]): string {
  return join(texts.filter(Boolean));
}

/** Returns the names by which a user can be found. Includes the full name if it is written without a space. */
export function getUserBasicInfo(user: User | undefined): string[] {
  const { name, surname } = user ?? {};
  const fullName = isCJKFullName(name, surname) ? formatName(name, surname) : undefined;
  return [fullName, name, surname].flatMap((text) => text || []);
}

/** Creates the search for one type of record. An empty query returns all records. */
function createSearch<Item extends object>(getTexts: (item: Item) => (string | null | undefined)[]) {
  const getText = (item: Item) => getSearchableText(getTexts(item));
  return (items: Item[], query: string): Item[] =>
    isStringTrimmedEmpty(query) ? items : getSearchResults(items, query, getText);
}

export const getMembershipsSearchResults = createSearch<Membership>(({ user, company, billingAddress, notes }) => [
  ...getUserBasicInfo(user),
  user?.about,
  user?.email,
  user?.phoneNumber,
  ...getPhoneDigits(user?.phoneNumber),
  company?.title,
  billingAddress,
  notes,
]);

export const getCompaniesSearchResults = createSearch<Company>(({ billingAddress, email, notes, title }) => [
  billingAddress,
  email,
  notes,
  title,
]);

export const getMembershipRequestsSearchResults = createSearch<MembershipRequest>(({ user }) => [
  ...getUserBasicInfo(user),
  user?.email,
]);
