import Fuse from 'fuse.js';
import type { Company } from '@/data/records/company';
import type { Membership } from '@/data/records/membership';
import type { MembershipRequest } from '@/data/records/membershipRequest';
import type { User } from '@/data/records/user';
import { formatName, isCJKFullName } from './names';
import { isStringTrimmedEmpty } from './texts';
import { transliterate } from './transliterate';

/** Texts are found however they are typed: in other letters, without accents, with any apostrophe or none. */
const simplify = (text: string) => transliterate(text).replaceAll("'", '');

/**
 * The items whose label matches, in their order. The first word must be typed as it is written;
 * the others may have mistakes.
 */
export function getSearchResults<Item>(items: Item[], query: string, getLabel: (item: Item) => string): Item[] {
  const labels = items.map((item) => simplify(getLabel(item)));
  const search = new Fuse(labels, { threshold: 0.4, ignoreLocation: true, shouldSort: false, useExtendedSearch: true });
  const found = new Set(search.search(`'${simplify(query).trim()}`).map(({ refIndex }) => refIndex));
  return items.filter((_, index) => found.has(index));
}

/** Joins the texts of a record by which it is found. */
export function getSearchLabel(texts: (string | null | undefined)[]): string {
  return texts.filter(Boolean).join(' ');
}

/** What a person is called by. A name that is written without a space is also found as a whole. */
export function getUserBasicInfo(user: User | undefined): string[] {
  const { name, surname } = user ?? {};
  const fullName = isCJKFullName(name, surname) ? formatName(name, surname) : undefined;
  return [fullName, name, surname].flatMap((text) => text || []);
}

export function getMembershipsSearchResults(memberships: Membership[], query: string): Membership[] {
  if (isStringTrimmedEmpty(query)) return memberships;
  return getSearchResults(memberships, query, ({ user, company, billingAddress, notes }) =>
    getSearchLabel([
      ...getUserBasicInfo(user),
      user?.about,
      user?.email,
      user?.phoneNumber,
      company?.title,
      billingAddress,
      notes,
    ]),
  );
}

export function getCompaniesSearchResults(companies: Company[], query: string): Company[] {
  if (isStringTrimmedEmpty(query)) return companies;
  return getSearchResults(companies, query, ({ billingAddress, email, notes, title }) =>
    getSearchLabel([billingAddress, email, notes, title]),
  );
}

export function getMembershipRequestsSearchResults(requests: MembershipRequest[], query: string): MembershipRequest[] {
  if (isStringTrimmedEmpty(query)) return requests;
  return getSearchResults(requests, query, ({ user }) => getSearchLabel([...getUserBasicInfo(user), user?.email]));
}
