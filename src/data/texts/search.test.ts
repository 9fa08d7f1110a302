import type { Membership } from '@/data/records/membership';
import { getMembershipsSearchResults, getSearchResults, isQueryLongEnough } from './search';
import { transliterate } from './transliterate';

test.each([
  ['Crème Brûlée', 'Creme Brulee'],
  ['Straße Łódź', 'Strasse Lodz'],
  ['Щёлково, Київ', 'Shchelkovo, Kiiv'],
  ['Қазақстан', 'Qazaqstan'],
  ['Αθήνα', 'Athina'],
  ['თბილისი', 'tbilisi'],
  ['Երևան', 'Erevan'],
  ['김민준', 'GimMinJun'],
  ['陈美玲', 'ChenMeiLing'],
  ['O’Connor', "O'Connor"],
  ['a^b`c', 'abc'],
])('transliterates "%s" to "%s"', (text, latin) => {
  expect(transliterate(text)).toBe(latin);
  expect(transliterate(text.normalize('NFD'))).toBe(latin);
});

const labels = [
  'Cafe Central',
  'Sinéad O’Connor',
  '陈美玲',
  'Анна Каренина',
  'Anna Schmidt Acme',
  'Anna',
  'À table !',
  '',
].map((label) => ({ label }));

test.each([
  ['café', ['Cafe Central']],
  ["o'connor", ['Sinéad O’Connor']],
  ['sinead oconnor', ['Sinéad O’Connor']],
  ['陈美玲', ['陈美玲']],
  ['chen meiling', ['陈美玲']],
  ['ANNA', ['Анна Каренина', 'Anna Schmidt Acme', 'Anna']],
  ['anna acne', ['Anna Schmidt Acme']],
  ['anma acme', []],
  ['anna karenin', ['Анна Каренина']],
  [' schmidt ', ['Anna Schmidt Acme']],
  ['table !', ['À table !']],
  ['cafe |', ['Cafe Central']],
  ['schmidt acme | cafe', ['Cafe Central', 'Anna Schmidt Acme']],
])('a search for "%s" finds %j', (query, found) => {
  expect(getSearchResults(labels, query, ({ label }) => label).map(({ label }) => label)).toEqual(found);
});

const people = ['Kateryna', 'Jörg Müller', 'Serhii', 'Anna Groß', 'Xenia Schmidt-Meyer', 'Wi-Fi', 'Henry'].map(
  (label) => ({ label }),
);

test.each([
  ['Катерина', ['Kateryna']],
  ['joerg', ['Jörg Müller']],
  ['mueller', ['Jörg Müller']],
  ['muller jorg', ['Jörg Müller']],
  ['Сергій', ['Serhii']],
  ['sergiy', ['Serhii']],
  ['Groß, Anna', ['Anna Groß']],
  ['Ксения Майер', ['Xenia Schmidt-Meyer']],
  ['wifi', ['Wi-Fi']],
  ['gen', ['Henry']],
  ['enri', []],
])('a search for "%s" finds %j and nothing else', (query, found) => {
  expect(getSearchResults(people, query, ({ label }) => label).map(({ label }) => label)).toEqual(found);
});

test('finds members by name, company, email address and phone number', () => {
  const member = (id: string, fields: Partial<Membership>): Membership => ({
    id,
    type: 'member',
    userRef: id,
    organizationRef: '1',
    ...fields,
  });
  const memberships = [
    member('1', { user: { id: '1', name: '太郎', surname: '山田' } }),
    member('2', {
      user: { id: '2', name: 'Ada', email: 'ada@example.com', phoneNumber: '+49 (0)30 901820' },
      company: { title: 'Acme' },
    }),
    member('3', {}),
  ];
  const find = (query: string) => getMembershipsSearchResults(memberships, query).map(({ id }) => id);
  expect(find('山田太郎')).toEqual(['1']);
  expect(find('ada acme')).toEqual(['2']);
  expect(find('example.com')).toEqual(['2']);
  for (const number of ['030 901820', '+4930901820', '004930901820', '+49 (0)30 90', '901820'])
    expect(find(number)).toEqual(['2']);
  expect(getMembershipsSearchResults(memberships, ' ')).toBe(memberships);
});

test.each(['an', 'a keller|li', '김민'])('the query "%s" is specific enough for a search', (query) => {
  expect(isQueryLongEnough(query)).toBe(true);
});

test.each(['a', 'a|e|i|o|u', "a'|an", 'a e i'])('the query "%s" is not specific enough for a search', (query) => {
  expect(isQueryLongEnough(query)).toBe(false);
});
