import type { IntlShape } from 'react-intl';
import type { User } from '@/data/records/user';
import { isStringTrimmedEmpty, removeDirectionMarks } from './texts';

type NamePart = string | null | undefined;

/** Chinese, Japanese and Korean characters. */
const cjkLetters =
  '[\\u2E80-\\u2EFF\\u3000-\\u30FF\\u3130-\\u318F\\u31C0-\\u9FFF\\uAC00-\\uD7AF\\uF900-\\uFAFF\\uFE30-\\uFE4F\\u{1B000}-\\u{1B0FF}\\u{20000}-\\u{2FA1F}]';
const cjkStartPattern = new RegExp(`^${cjkLetters}`, 'u');
/** Tests only the last character, because some JavaScript engines can't match these characters at the end of a text. */
const endsWithCjk = (text: string) => cjkStartPattern.test(Array.from(text).at(-1) ?? '');

/**
 * Ignores values that aren't texts, because one invalid name must not break a whole list. Removes direction marks,
 * because the text after the name would be reversed, too: "10 credits" would be "stiderc 01".
 */
const cleanNamePart = (part: NamePart) => (typeof part === 'string' ? removeDirectionMarks(part) : '');

/** Returns the full name. Chinese, Japanese and Korean names start with the surname, and have no space. */
export function formatName(name: NamePart, surname: NamePart): string {
  const first = cleanNamePart(name);
  const last = cleanNamePart(surname);
  if (cjkStartPattern.test(last)) return last + first;
  return [first, last].filter(Boolean).join(endsWithCjk(first) ? '' : ' ');
}

/** Whether the full name consists of two parts without a space. */
export function isCJKFullName(name: NamePart, surname: NamePart): boolean {
  const first = cleanNamePart(name);
  const last = cleanNamePart(surname);
  return first !== '' && last !== '' && (cjkStartPattern.test(last) || endsWithCjk(first));
}

/** Returns the name for sorting and display, or undefined if the user has none. */
export function formatUserName(user: User | undefined): string | undefined {
  return formatName(user?.name, user?.surname) || undefined;
}

export function getUserFullNameOrDeleted({ intl, user }: { intl: IntlShape; user: User | undefined }): string {
  if (!user) return intl.formatMessage({ defaultMessage: 'User' });
  if (user.deleteDate) return intl.formatMessage({ defaultMessage: 'Deleted User' });
  if (user.restricted) return intl.formatMessage({ defaultMessage: 'Unavailable User' });
  return formatUserName(user) ?? intl.formatMessage({ id: 'utils-profile-name-default', defaultMessage: 'No Name' });
}

export function getUserFullNameWithCompanyName({
  company,
  ...of
}: {
  company: { title?: string } | undefined;
  intl: IntlShape;
  user: User | undefined;
}): string {
  const name = getUserFullNameOrDeleted(of);
  return isStringTrimmedEmpty(company?.title) ? name : `${name} (${cleanNamePart(company?.title)})`;
}

interface LabeledPerson {
  label: string;
  description?: string;
  email?: string;
}

/** Adds the email address, if the viewer can see it, to people with the same label and description. */
export function disambiguateNames<Person extends LabeledPerson>(people: Person[]): Person[] {
  const getText = ({ label, description = '' }: LabeledPerson) => `${label}\n${description}`;
  const counts = new Map<string, number>();
  for (const person of people) counts.set(getText(person), (counts.get(getText(person)) ?? 0) + 1);
  return people.map((person) =>
    person.email && counts.get(getText(person)) !== 1
      ? { ...person, label: `${person.label}, ${person.email}` }
      : person,
  );
}

interface Person {
  id: string | number;
  user?: User;
  company?: { title?: string };
}

/**
 * Returns the names for a list that shows nothing else of these people. Namesakes get their email address or company.
 */
export function getDisambiguatedNames(intl: IntlShape, people: Person[]): ReadonlyMap<Person['id'], string> {
  const listed = people.map(({ id, user, company }) => ({
    id,
    label: getUserFullNameOrDeleted({ intl, user }),
    email: user?.email ?? company?.title,
  }));
  return new Map(disambiguateNames(listed).map(({ id, label }) => [id, label]));
}
