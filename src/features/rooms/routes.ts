import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { type ModalProps, screen } from '@/ui/navigation/screen';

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
  ModalOrganizationRoomCreate: screen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationRoom'),
  ),
  ModalOrganizationRoomDetails: screen(() => import('./modals/ModalOrganizationRoomDetails')),
  ModalOrganizationRoomEdit: screen<ModalProps<{ organization: Organization; room: Room }>>(
    () => import('./modals/ModalOrganizationRoom'),
  ),
  ModalOrganizationSchedule: screen(() => import('./modals/ModalOrganizationSchedule')),
  ModalOrganizationSettingsRoomsScheduleDefault: screen(
    () => import('./modals/ModalOrganizationSettingsRoomsScheduleDefault'),
  ),
  ModalOrganizationSettingsRoomsSchedulePublic: screen(
    () => import('./modals/ModalOrganizationSettingsRoomsSchedulePublic'),
  ),
};
