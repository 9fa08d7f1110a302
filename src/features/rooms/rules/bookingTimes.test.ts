import { getListOfTimePoints, getRoomBookingMinimumTimeMsec, getRoomBookingMsecRoundedDown } from './bookingTimes';

const at = (time: string) => Date.parse(`2024-05-15T${time}Z`);
const HOUR = 3_600_000;

test('picked times go down to the step', () => {
  expect(getRoomBookingMsecRoundedDown(15, at('10:07:30'))).toBe(at('10:00:00'));
  expect(getRoomBookingMsecRoundedDown(15, at('10:15:00'))).toBe(at('10:15:00'));
});

test.each([
  ['between two steps', '09:00', '09:20', '10:00', ['09:00', '09:15', '09:20', '09:30', '09:45', '10:00']],
  ['on a step', '09:00', '09:15', '09:30', ['09:00', '09:15', '09:30']],
  ['after the last', '09:00', '09:31', '09:30', ['09:00', '09:15', '09:30', '09:31']],
  ['where nothing else is offered', '10:00', '09:30', '09:00', ['09:30']],
])('a picker always offers the selected time: %s', (_, from, selected, to, offered) => {
  const points = getListOfTimePoints({
    minuteInterval: 15,
    timestampMax: at(`${to}:00`),
    timestampMin: at(`${from}:00`),
    timestampSelected: at(`${selected}:00`),
  });
  expect(points).toEqual(offered.map((time) => at(`${time}:00`)));
});

test('members book the minimum, of a whole-day room all hours of the day; administrators one step', () => {
  const day = { scheduleFromMsec: at('08:00:00'), scheduleUntilMsec: at('08:00:00') + 16 * HOUR };
  const room = { bookingStepMinutes: 15, minimumTime: 45 };
  const wholeDayRoom = { ...room, minimumTime: 1440 };
  expect(getRoomBookingMinimumTimeMsec({ ...day, room })).toBe(0.75 * HOUR);
  expect(getRoomBookingMinimumTimeMsec({ ...day, room: wholeDayRoom })).toBe(16 * HOUR);
  expect(getRoomBookingMinimumTimeMsec({ ...day, room: wholeDayRoom, membershipIsAdmin: true })).toBe(0.25 * HOUR);
});
