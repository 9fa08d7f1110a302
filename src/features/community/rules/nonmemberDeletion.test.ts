import { createIntl } from 'react-intl';
import type { Membership } from '@/data/records/membership';
import { getNonmemberDeletionText } from './nonmemberDeletion';

test('warns that credits and day passes will be lost when deleting a nonmember who has some', () => {
  const read = (balances: Partial<Membership>) =>
    getNonmemberDeletionText(createIntl({ locale: 'en' }), { type: 'nonmember', ...balances } as Membership);
  const question = 'Are you sure you want to delete the nonmember?';
  expect(read({ creditsBalance: 0, dayPassesBalance: 0 })).toBe(question);
  for (const balance of [{ creditsBalance: 2 }, { dayPassesBalance: 1 }])
    expect(read(balance)).toBe(`${question} Their remaining credits and day passes will be lost.`);
});
