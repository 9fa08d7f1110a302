import Fuse from 'fuse.js';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { formatName, isCJKFullName } from './names';
import { isStringTrimmedEmpty, join } from './texts';
import { isSpellingSettled, transliterate } from './transliterate';
import { isStringFilled } from './validation';

/** Texts are found however they are typed: in other letters, without accents, with any apostrophe or none. */
const simplify = (text: string) => transliterate(text).replaceAll("'", '').toLowerCase();

type GetLabel<Item> = (item: Item) => string;

const labelsByGetter = new WeakMap<GetLabel<never>, WeakMap<object, string>>();

/** To prepare thousands of labels at every letter that is typed takes too long: each is prepared once for its record. */
function getSimplifiedLabel<Item extends object>(item: Item, getLabel: GetLabel<Item>): string {
  const labels = labelsByGetter.get(getLabel) ?? new WeakMap<object, string>();
  labelsByGetter.set(getLabel, labels);
  const label = labels.get(item) ?? simplify(getLabel(item));
  if (isSpellingSettled) labels.set(item, label);
  return label;
}

/**
 * The items whose label matches, in their order. The first word must be typed as it is written;
 * the others may have mistakes. A "|" stands between alternatives.
 */
export function getSearchResults<Item extends object>(items: Item[], query: string, getLabel: GetLabel<Item>): Item[] {
  const alternatives = simplify(query).split('|').filter(isStringFilled);
  const found = new Set(alternatives.flatMap((words) => findWords(items, words, getLabel)));
  return items.filter((item) => found.has(item));
}

/** Whether each alternative has a word of two letters: a single one is in nearly every name. */
export const isSearchExact = (query: string): boolean =>
  query
    .split('|')
    .filter(isStringFilled)
    .every((words) => /\p{L}{2}/u.test(words.normalize('NFC')));

function findWords<Item extends object>(items: Item[], words: string, getLabel: GetLabel<Item>): Item[] {
  const [first = '', ...others] = words.trim().split(/\s+/);
  const found = items.filter((item) => getSimplifiedLabel(item, getLabel).includes(first));
  if (others.length === 0) return found;

  const labels = found.map((item) => getSimplifiedLabel(item, getLabel));
  const search = new Fuse(labels, { threshold: 0.4, ignoreLocation: true, shouldSort: false });
  const matches = others.map((word) => new Set(search.search(word).map(({ refIndex }) => refIndex)));
  return found.filter((_, index) => matches.every((match) => match.has(index)));
}

/** Joins the texts of a record by which it is found. */
export function getSearchLabel(texts: (string | null | undefined)[]): string {
  return join(texts.filter(Boolean));
}

/** What a person is called by. A name that is written without a space is also found as a whole. */
export function getUserBasicInfo(user: User | undefined): string[] {
  const { name, surname } = user ?? {};
  const fullName = isCJKFullName(name, surname) ? formatName(name, surname) : undefined;
  return [fullName, name, surname].flatMap((text) => text || []);
}

/** The search for one kind of record. While nothing is typed it finds all of them. */
function searchBy<Item extends object>(getTexts: (item: Item) => (string | null | undefined)[]) {
  const getLabel = (item: Item) => getSearchLabel(getTexts(item));
  return (items: Item[], query: string): Item[] =>
    isStringTrimmedEmpty(query) ? items : getSearchResults(items, query, getLabel);
}

export const getMembershipsSearchResults = searchBy<Membership>(({ user, company, billingAddress, notes }) => [
  ...getUserBasicInfo(user),
  user?.about,
  user?.email,
  user?.phoneNumber,
  company?.title,
  billingAddress,
  notes,
]);

export const getCompaniesSearchResults = searchBy<Company>(({ billingAddress, email, notes, title }) => [
  billingAddress,
  email,
  notes,
  title,
]);

export const getMembershipRequestsSearchResults = searchBy<MembershipRequest>(({ user }) => [
  ...getUserBasicInfo(user),
  user?.email,
]);
