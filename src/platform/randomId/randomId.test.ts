import { createTimeBasedId } from '.';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'f2a1c3d4-0000-4000-9abc-0e1122334455' }));

test('a time-based id contains its creation time', () => {
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-03-02T09:00:00.123Z'));
  expect(createTimeBasedId()).toBe('31872cb0-1616-11f1-9abc-0f1122334455');
});
