import { createIntl } from 'react-intl';
import {
  disambiguateNames,
  formatName,
  formatUserName,
  getDisambiguatedNames,
  getUserFullNameWithCompanyName,
  isCJKFullName,
} from './names';

test.each([
  ['Anna', 'Schmidt', 'Anna Schmidt', false],
  ['太郎', '山田', '山田太郎', true],
  ['민준', '김', '김민준', true],
  ['John', '李', '李John', true],
  ['李', 'Smith', '李Smith', true],
  ['𠮷', 'Smith', '𠮷Smith', true],
  [' Anna ', '', 'Anna', false],
  [' ', 'Schmidt', 'Schmidt', false],
  ['Anna\u202e', '\u2067Schmidt', 'Anna Schmidt', false],
  ['太郎', null, '太郎', false],
  [undefined, undefined, '', false],
  [{ a: 1 } as never, 'Schmidt', 'Schmidt', false],
])('formats the name %s and surname %s as "%s"', (name, surname, fullName, isCjk) => {
  expect(formatName(name, surname)).toBe(fullName);
  expect(isCJKFullName(name, surname)).toBe(isCjk);
});

test.each([
  [undefined, 'User'],
  [{ id: '1', name: 'Anna', deleteDate: '2024-01-01', restricted: true }, 'Deleted User'],
  [{ id: '1', name: 'Anna', restricted: true }, 'Unavailable User'],
  [{ id: '1', name: ' ', surname: ' ' }, 'No Name'],
  [{ id: '1', name: 'Anna', surname: 'Schmidt' }, 'Anna Schmidt'],
])('formats the user %o as "%s", followed by the company', (user, text) => {
  const intl = createIntl({ locale: 'en' });
  expect(getUserFullNameWithCompanyName({ intl, user, company: { title: ' ' } })).toBe(text);
  expect(getUserFullNameWithCompanyName({ intl, user, company: { title: ' Acme\u202e ' } })).toBe(`${text} (Acme)`);
});

test('returns undefined for users without a name', () => {
  expect(formatUserName(undefined)).toBeUndefined();
  expect(formatUserName({ id: '1', name: ' ' })).toBeUndefined();
});

test('adds the email address to people with the same label and description', () => {
  const people = [
    { label: 'Ann Lee', email: 'ann@acme.com' },
    { label: 'Ann Lee', email: 'lee@tide.com' },
    { label: 'Ann Lee', description: 'Acme', email: 'a@acme.com' },
    { label: 'Ann Lee' },
    { label: 'Ben', email: 'ben@acme.com' },
  ];
  expect(disambiguateNames(people).map(({ label }) => label)).toEqual([
    'Ann Lee, ann@acme.com',
    'Ann Lee, lee@tide.com',
    'Ann Lee',
    'Ann Lee',
    'Ben',
  ]);
});

test('adds the company to namesakes without a visible email address', () => {
  const ann = { name: 'Ann', surname: 'Lee' };
  const people = [
    { id: 1, user: { ...ann, id: 'a', email: 'ann@acme.com' }, company: { title: 'Acme' } },
    { id: 2, user: { ...ann, id: 'b' }, company: { title: 'Tide' } },
    { id: 3, user: { ...ann, id: 'c', surname: 'Li' }, company: { title: 'Tide' } },
  ];
  expect([...getDisambiguatedNames(createIntl({ locale: 'en' }), people).values()]).toEqual([
    'Ann Lee, ann@acme.com',
    'Ann Lee, Tide',
    'Ann Li',
  ]);
});
