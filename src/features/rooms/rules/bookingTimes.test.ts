import { getListOfTimePoints, getRoomBookingMinimumTimeMsec, getRoomBookingMsecRoundedDown } from './bookingTimes';

const at = (time: string) => Date.parse(`2024-05-15T${time}Z`);
const HOUR = 3_600_000;

test('rounds a time down to the previous step', () => {
  expect(getRoomBookingMsecRoundedDown(15, at('10:07:30'))).toBe(at('10:00:00'));
  expect(getRoomBookingMsecRoundedDown(15, at('10:15:00'))).toBe(at('10:15:00'));
});

test.each([
  ['between two steps', '09:00', '09:20', '10:00', ['09:00', '09:15', '09:20', '09:30', '09:45', '10:00']],
  ['on a step', '09:00', '09:15', '09:30', ['09:00', '09:15', '09:30']],
  ['after the last step', '09:00', '09:31', '09:30', ['09:00', '09:15', '09:30', '09:31']],
  ['without other options', '10:00', '09:30', '09:00', ['09:30']],
])('includes the selected time in the options of a time picker: %s', (_, from, selected, to, offered) => {
  const points = getListOfTimePoints({
    minuteInterval: 15,
    timestampMax: at(`${to}:00`),
    timestampMin: at(`${from}:00`),
    timestampSelected: at(`${selected}:00`),
  });
  expect(points).toEqual(offered.map((time) => at(`${time}:00`)));
});

test('returns the minimum duration for members, for whole-day rooms, and for admins', () => {
  const day = { scheduleFromMsec: at('08:00:00'), scheduleUntilMsec: at('08:00:00') + 16 * HOUR };
  const room = { bookingStepMinutes: 15, minimumTime: 45 };
  const wholeDayRoom = { ...room, minimumTime: 1440 };
  expect(getRoomBookingMinimumTimeMsec({ ...day, room })).toBe(0.75 * HOUR);
  expect(getRoomBookingMinimumTimeMsec({ ...day, room: wholeDayRoom })).toBe(16 * HOUR);
  expect(getRoomBookingMinimumTimeMsec({ ...day, room: wholeDayRoom, membershipIsAdmin: true })).toBe(0.25 * HOUR);
});
