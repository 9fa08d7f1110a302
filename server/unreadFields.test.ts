import { parseObject } from './records';
import { findUnreadFields } from './unreadFields';

test('a field is lost that nobody reads, and that does not come back', () => {
  const { body, list } = findUnreadFields({
    room: { title: 'Atlas', floor: 'Third', id: 'atlas', imageKey: null },
    price: 5,
  });
  expect(parseObject(body.room).title).toBe('Atlas');
  expect(list({ room: { id: 'atlas' } })).toEqual(['room.floor']);
  // As with the address to which a photo is to be sent.
  expect(list({ room: { uploadUrl: '/files/1' } })).toEqual([]);
});
