import { isPhoneNumberEmptyOrValid } from '../texts/phoneNumbers';
import * as validation from './validation';

test.each([
  ['prices', validation.isPriceValid, ['0', '0.5', '1e12'], ['-1', '', ' ', 'Infinity', '1e13']],
  ['prices above 0', validation.isPriceNon0Valid, ['0.01'], ['0', ' ']],
  ['tax rates', validation.isTaxRateValid, ['0', '120'], ['-1', ' ']],
  ['numbers other than 0', validation.isNumberNon0Valid, ['-3'], ['0', '', '-1e13']],
  ['attendee limits', validation.isMaxAttendeesValid, ['1000'], ['0', '2.5', '']],
  ['numbers of seats', validation.isSeatsValid, ['1', '999'], ['1000', '2.5', '0', '']],
  ['optional numbers of seats', validation.isNumberOfSeatsValid, ['', '  ', '12'], ['0', '2.5', 'abc']],
  [
    'email addresses',
    validation.isEmailFilledAndValid,
    [' Anna.B+c@Example.co.uk ', 'a@bücher.example'],
    ['', 'ü@example.com', 'a@b'],
  ],
  [
    'email addresses',
    validation.isEmailFilledAndValid,
    [],
    ['a..b@c.de', 'a b@c.de', 'a@-c.de', 'a@c..de', 'a@1.2.3.4', 'a@b@c.de'],
  ],
  ['optional email addresses', validation.isEmailEmptyOrValid, ['', ' ', 'a@c.de'], ['a']],
  [
    'optional phone numbers',
    isPhoneNumberEmptyOrValid,
    ['', ' ', '+49 30 901820', '\u202a+49 30 901820\u202c', '+1 (213) 373-4253'],
    ['030 901820', '+49 1', 'call +12133734253'],
  ],
])('accepts only valid %s', (_, isValid, valid, invalid) => {
  expect(valid.filter((text) => !isValid(text))).toEqual([]);
  expect(invalid.filter(isValid)).toEqual([]);
});

test("a field that wasn't validated counts as valid", () => {
  expect(validation.isEveryFieldValid({})).toBe(true);
  expect(validation.isEveryFieldValid({ name: undefined, phone: true })).toBe(true);
  expect(validation.isEveryFieldValid({ name: true, phone: false })).toBe(false);
});
