import { placeholder } from '@/ui/navigation/placeholder';
import { screen } from '@/ui/navigation/screen';

export const pages = {
  '/suite/organizations/:organizationId/rooms/booking/:bookingId': screen(
    () => import('./pages/PageOrganizationRoomBookingDetails'),
  ),
  '/suite/organizations/:organizationId/rooms/:roomId': screen(
    () => import('./pages/PageOrganizationRoomCalendar'),
    {},
  ),
  '/suite/organizations/:organizationId/rooms': screen(() => import('./pages/PageOrganizationRoomsMain'), {}),
};

export const modals = {
  ModalOrganizationRoomBookingCreate: screen(() => import('./modals/ModalOrganizationRoomBookingCreate')),
  ModalOrganizationRoomBookingEdit: screen(() => import('./modals/ModalOrganizationRoomBookingEdit')),
  ModalOrganizationRoomCreate: placeholder('ModalOrganizationRoomCreate'),
  ModalOrganizationRoomDetails: screen(() => import('./modals/ModalOrganizationRoomDetails')),
  ModalOrganizationRoomEdit: placeholder('ModalOrganizationRoomEdit'),
  ModalOrganizationSchedule: placeholder('ModalOrganizationSchedule'),
  ModalOrganizationSettingsRoomsScheduleDefault: placeholder('ModalOrganizationSettingsRoomsScheduleDefault'),
  ModalOrganizationSettingsRoomsSchedulePublic: placeholder('ModalOrganizationSettingsRoomsSchedulePublic'),
};
