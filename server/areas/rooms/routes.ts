import type { Room } from '@/data/records/room';
import {
  autoReleaseMinutes,
  BOOKING_DURATION_MINUTES_ARRAY,
  BOOKING_STEP_MINUTES_ARRAY,
  checkInMinutes,
  roomPreparationMinutes,
} from '@/data/records/roomIntervals';
import { findBuyerRef, findOrganization } from '../../access';
import type { AddAreaRoutes, Call } from '../../api';
import { cancelBookingOfDeletedResource } from '../../cancellations';
import {
  isBoolean,
  isFilledTitle,
  isNonNegativeNumber,
  isOneOf,
  isText,
  isVisibilityType,
  nullable,
  parseFields,
  type Validators,
} from '../../fields';
import { isUpcoming } from '../../history';
import { addCrudRoutesWithMedia } from '../../managedRecords';
import { createQuote, getPrice } from '../../money/quotes';
import { isNotDeleted } from '../../records';
import { getBookingChangeOffer, getRoomOffer } from '../roomBookings/prices';
import { findVisibleRoom, isRoomVisible } from './access';
import { serializeRoom } from './serialize';

const validators: Validators<Room> = {
  title: isFilledTitle,
  numberOfSeats: nullable(isNonNegativeNumber),
  description: isText,
  imageKey: isText,
  bookingStepMinutes: isOneOf(BOOKING_STEP_MINUTES_ARRAY),
  minimumTime: isOneOf(BOOKING_DURATION_MINUTES_ARRAY),
  maximumTime: isOneOf(BOOKING_DURATION_MINUTES_ARRAY),
  preparationMinutes: isOneOf(Object.keys(roomPreparationMinutes)),
  isCreditsEnabled: isBoolean,
  isMoneyEnabled: isBoolean,
  priceCredits: nullable(isNonNegativeNumber),
  priceMoney: nullable(isNonNegativeNumber),
  bookingRefundThreshold: isText,
  bookingAutoReleaseEnabled: isBoolean,
  bookingAutoReleaseInterval: isOneOf(Object.keys(autoReleaseMinutes)),
  bookingCheckInInterval: isOneOf(Object.keys(checkInMinutes)),
  visibilityType: isVisibilityType,
  kisiGroupRef: nullable(isNonNegativeNumber),
  saltoksAccessGroupRef: isText,
  googleCalendarId: isText,
  googleSyncTwoWayEnabled: isBoolean,
};

/** Exception type for requests that edit a room. Requests that book a room have another one. */
const ROOM_NOT_FOUND = 'EXCEPTION_ROOM_IS_MISSING';

export const addRoutes: AddAreaRoutes = (api) => {
  const { get, open } = api;

  addCrudRoutesWithMedia<Room>(api, '/rooms/v1.0', {
    name: 'room',
    getRecords: ({ rooms }) => rooms,
    notFoundType: ROOM_NOT_FOUND,
    // A request without an image key removes the room's photo.
    read: (sent) => ({ imageKey: null, ...parseFields(sent, validators) }),
    isVisible: isRoomVisible,
    present: serializeRoom,
    // Bookings that started while no check-in was required are kept when the requirement is enabled again.
    onChange: (call, { bookingAutoReleaseEnabled, id }) => {
      for (const booking of bookingAutoReleaseEnabled ? [] : call.data.roomBookings)
        if (booking.roomRef === id && !isUpcoming(booking.dateStart)) booking.isCheckInRequired = false;
    },
    onDelete: (call, { id }) => {
      for (const booking of call.data.roomBookings)
        if (booking.roomRef === id && isNotDeleted(booking) && isUpcoming(booking.dateEnd))
          cancelBookingOfDeletedResource(call, booking);
    },
  });

  open.get('/rooms/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      rooms: call.data.rooms
        .filter((room) => room.organizationRef === organization.id && isRoomVisible(call, room))
        .map((room) => serializeRoom(call, room)),
    };
  });

  open.get('/rooms/v1.0/:roomId', (call) => ({
    room: serializeRoom(call, findVisibleRoom(call, call.parameters.roomId)),
  }));

  const findRoomAndBuyer = (call: Call<{ roomId: string }>) => {
    const room = findVisibleRoom(call, call.parameters.roomId);
    return [room, findBuyerRef(call, room.organizationRef, call.query.userRef)] as const;
  };

  get('/rooms/v1.0/:roomId/price', (call) => {
    const offer = getBookingChangeOffer(call, ...findRoomAndBuyer(call));
    const { creditsUnitAmount: credits = 0, moneyUnitAmount: money = 0 } = getPrice(call.data, offer);
    return { price: { credits, money } };
  });

  get('/rooms/v1.0/:roomId/payment_methods', (call) => {
    const { startDate: dateStart = '', endDate: dateEnd = '' } = call.query;
    return createQuote(call, getRoomOffer(call, ...findRoomAndBuyer(call), { dateStart, dateEnd }));
  });
};
