import { EXCEPTION_ROOM_NOT_FOUND } from '@/data/api/exceptions';
import type { Room } from '@/data/records/room';
import { findBuyer, findOrganization } from '../../access';
import type { Area } from '../../api';
import { keepLocationRecords } from '../../locationRecords';
import { getPaymentMethods, getPrice } from '../../quotes';
import { pickFields, removeWhere } from '../../records';
import { getHours, getUnitPrice } from '../roomBookings/prices';
import { findVisibleRoom, isRoomVisible } from './access';
import { presentRoom } from './present';

const editableFields = [
  'title',
  'numberOfSeats',
  'description',
  'imageKey',
  'bookingStepMinutes',
  'minimumTime',
  'maximumTime',
  'preparationMinutes',
  'isCreditsEnabled',
  'isMoneyEnabled',
  'priceCredits',
  'priceMoney',
  'bookingRefundThreshold',
  'bookingAutoReleaseEnabled',
  'bookingAutoReleaseInterval',
  'bookingCheckInInterval',
  'visibilityType',
  'kisiGroupRef',
  'saltoksAccessGroupRef',
  'googleCalendarId',
  'googleSyncTwoWayEnabled',
] as const satisfies readonly (keyof Room)[];

export const calls: Area = (api) => {
  const { get, open } = api;

  keepLocationRecords<Room>(api, '/rooms/v1.0', {
    name: 'room',
    getRecords: ({ rooms }) => rooms,
    goneType: EXCEPTION_ROOM_NOT_FOUND,
    // A room that is sent without a key has lost its photo.
    read: (sent) => ({ imageKey: null, ...pickFields(sent, editableFields) }),
    isVisible: isRoomVisible,
    present: presentRoom,
    onDelete: ({ roomBookings }, { id }) => removeWhere(roomBookings, ({ roomRef }) => roomRef === id),
  });

  open.get('/rooms/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      rooms: call.data.rooms
        .filter((room) => room.organizationRef === organization.id && isRoomVisible(call, room))
        .map((room) => presentRoom(call, room)),
    };
  });

  open.get('/rooms/v1.0/:roomId', (call) => ({
    room: presentRoom(call, findVisibleRoom(call, call.parameters.roomId)),
  }));

  get('/rooms/v1.0/:roomId/price', (call) => {
    const room = findVisibleRoom(call, call.parameters.roomId);
    const { credits = 0, money = 0 } = getUnitPrice(
      call.data,
      room,
      findBuyer(call, room.organizationRef, call.query.userRef),
    );
    return { price: { credits, money } };
  });

  get('/rooms/v1.0/:roomId/payment_methods', (call) => {
    const { data, query, parameters } = call;
    const room = findVisibleRoom(call, parameters.roomId);
    const organization = findOrganization(call, room.organizationRef);
    const userRef = findBuyer(call, room.organizationRef, call.query.userRef);
    const price = getUnitPrice(data, room, userRef);
    const hours = getHours({ dateStart: query.startDate ?? '', dateEnd: query.endDate ?? '' }) || 0;
    return {
      paymentMethods: getPaymentMethods(call, { organization, userRef, goods: 'RoomBooking', price }),
      price: getPrice(organization, price, Math.max(hours, 0)),
    };
  });
};
