import type { KisiGroup } from '@/data/records/kisiGroup';
import { getSortedKisiGroups } from './doorAccessGroups';

test('sorts access groups by name, and those with equal names by id, the newest first', () => {
  const groups = [
    { id: 7, name: 'Staff' },
    { id: 9, name: 'members' },
    { id: 12, name: ' Members ' },
    { id: 1 } as KisiGroup,
  ];
  expect(getSortedKisiGroups(groups).map(({ id }) => id)).toEqual([1, 12, 9, 7]);
});
