import type { Organization } from '@/data/records/organization';
import type { Room } from '@/data/records/room';
import { createScreen, type ModalProps } from '@/ui/navigation/createScreen';

export const pages = {
  '/suite/organizations/:organizationId/rooms/booking/:bookingId': createScreen(
    () => import('./pages/PageOrganizationRoomBookingDetails'),
  ),
  '/suite/organizations/:organizationId/rooms/:roomId': createScreen(
    () => import('./pages/PageOrganizationRoomCalendar'),
    {},
  ),
  '/suite/organizations/:organizationId/rooms': createScreen(() => import('./pages/PageOrganizationRoomsMain'), {}),
};

export const modals = {
  ModalOrganizationRoomBookingCreate: createScreen(() => import('./modals/ModalOrganizationRoomBookingCreate')),
  ModalOrganizationRoomBookingEdit: createScreen(() => import('./modals/ModalOrganizationRoomBookingEdit')),
  ModalOrganizationRoomCreate: createScreen<ModalProps<{ organization: Organization }>>(
    () => import('./modals/ModalOrganizationRoom'),
  ),
  ModalOrganizationRoomDetails: createScreen(() => import('./modals/ModalOrganizationRoomDetails')),
  ModalOrganizationRoomEdit: createScreen<ModalProps<{ organization: Organization; room: Room }>>(
    () => import('./modals/ModalOrganizationRoom'),
  ),
  ModalOrganizationSchedule: createScreen(() => import('./modals/ModalOrganizationSchedule')),
  ModalOrganizationSettingsRoomsScheduleDefault: createScreen(
    () => import('./modals/ModalOrganizationSettingsRoomsScheduleDefault'),
  ),
  ModalOrganizationSettingsRoomsSchedulePublic: createScreen(
    () => import('./modals/ModalOrganizationSettingsRoomsSchedulePublic'),
  ),
};
