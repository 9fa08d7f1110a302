import { tap } from '@/data/hooks/tapForTests';
import { openDialogForTests } from '@/ui/modals/openDialogForTests';
import ModalOrganizationSettingsRoomsSchedulePublic from './ModalOrganizationSettingsRoomsSchedulePublic';

jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);

const organization = {
  id: 'pier',
  roomBookingThursdayEnabled: true,
  roomBookingFridayEnabled: true,
  roomBookingPublicScheduleEnabled: false,
  roomBookingPublicThursdayEnabled: false,
  roomBookingPublicFridayEnabled: false,
};

test.each([
  [
    'the days of members',
    {},
    {
      roomBookingPublicThursdayEnabled: true,
      roomBookingPublicFridayEnabled: true,
      roomBookingPublicFromTime: '0:0:00',
      roomBookingPublicUntilTime: '24:0:00',
    },
  ],
  ['the days that another administrator has selected in the meantime', { roomBookingPublicThursdayEnabled: true }, {}],
])('enables a new public schedule with %s', async (_, changedMeanwhile, saved) => {
  const fetchMock = jest
    .spyOn(global, 'fetch')
    .mockImplementation(
      async () => new Response(JSON.stringify({ organization: { ...organization, ...changedMeanwhile } })),
    );
  openDialogForTests(ModalOrganizationSettingsRoomsSchedulePublic, { organization }, { place: { organization } });
  await tap('Save');
  expect(JSON.parse(String(fetchMock.mock.lastCall?.[1]?.body))).toEqual({
    organization: { roomBookingPublicScheduleEnabled: true, ...saved },
  });
});
