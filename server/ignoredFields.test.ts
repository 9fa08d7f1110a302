import { trackIgnoredFields } from './ignoredFields';
import { parseObject } from './records';

test('lists request fields that the server has neither read nor returned', () => {
  const { body, list } = trackIgnoredFields({
    room: { title: 'Atlas', floor: 'Third', id: 'atlas', imageKey: null },
    price: 5,
  });
  expect(parseObject(body.room).title).toBe('Atlas');
  expect(list({ room: { id: 'atlas' } })).toEqual(['room.floor']);
  // This response doesn't contain the record, as with upload targets.
  expect(list({ room: { uploadUrl: '/files/1' } })).toEqual([]);
});
