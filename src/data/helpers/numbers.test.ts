import { createIntl } from 'react-intl';
import { formatPercent } from './numbers';

test.each([
  ['en', '5.5%'],
  ['fr', '5,5 %'],
])('a rate in "%s" is written as people there write it', (locale, text) => {
  expect(formatPercent(createIntl({ locale }), 5.5).replace(/\s/, ' ')).toBe(text);
});
