import type { Room } from '@/data/records/room';
import { allowAdministrator, allowIf, findOrganization, isAdministrator } from '../../access';
import type { Area } from '../../api';
import type { Data } from '../../data/data';
import { getFileUrl } from '../../files';
import { getPaymentMethods, getPrice } from '../../quotes';
import { pickFields, readObject, removeWhere } from '../../records';
import { createId } from '../../secrets';
import { offerUpload } from '../../uploads';
import { getHours, getUnitPrice } from '../roomBookings/prices';
import { findRoom, findVisibleRoom, isRoomVisible } from './access';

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

/** What follows from the fields that were sent. */
function complete(data: Data, room: Room): Room {
  const imageUrl = getFileUrl(data, room.imageKey);
  const { priceCredits, priceMoney } = room;
  return {
    ...room,
    imageUrl,
    coverUrl: imageUrl,
    creditsPriceDiscounted: priceCredits,
    moneyPriceDiscounted: priceMoney,
  };
}

export const calls: Area = ({ get, post, put, delete: remove, open }) => {
  open.get('/rooms/v1.0', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      rooms: call.data.rooms.filter((room) => room.organizationRef === organization.id && isRoomVisible(call, room)),
    };
  });

  open.get('/rooms/v1.0/:roomId', (call) => ({ room: findVisibleRoom(call, call.parameters.roomId) }));

  post('/rooms/v1.0', (call) => {
    const sent = readObject(call.body.room);
    const organization = findOrganization(call, sent.organizationRef);
    allowAdministrator(call, organization.id);
    const room = complete(call.data, {
      ...(pickFields<Room>(sent, editableFields) as Room),
      id: createId(),
      organizationRef: organization.id,
      companies: [],
      createDate: new Date().toISOString(),
      locale: call.viewer.locale,
    });
    call.data.rooms.push(room);
    return { room };
  });

  post('/rooms/v1.0/images/upload_url', offerUpload('image'));

  put('/rooms/v1.0/:roomId', (call) => {
    const room = findRoom(call, call.parameters.roomId);
    allowAdministrator(call, room.organizationRef);
    const changes = pickFields<Room>(call.body.room, editableFields);
    Object.assign(room, complete(call.data, { ...room, imageKey: null, ...changes }));
    return { room };
  });

  remove('/rooms/v1.0/:roomId', (call) => {
    const room = findRoom(call, call.parameters.roomId);
    allowAdministrator(call, room.organizationRef);
    removeWhere(call.data.rooms, ({ id }) => id === room.id);
    removeWhere(call.data.roomBookings, ({ roomRef }) => roomRef === room.id);
  });

  get('/rooms/v1.0/:roomId/translation', (call) => {
    const { description } = findVisibleRoom(call, call.parameters.roomId);
    return { text: `${description} (${call.query.locale})` };
  });

  get('/rooms/v1.0/:roomId/price', (call) => {
    const { credits = 0, money = 0 } = getUnitPrice(findVisibleRoom(call, call.parameters.roomId));
    return { price: { credits, money } };
  });

  get('/rooms/v1.0/:roomId/payment_methods', (call) => {
    const { data, query, parameters, viewer } = call;
    const room = findVisibleRoom(call, parameters.roomId);
    const organization = findOrganization(call, room.organizationRef);
    const userRef = query.userRef ?? viewer.userRef;
    const isAdmin = isAdministrator(call, organization.id);
    allowIf(isAdmin || userRef === viewer.userRef);
    const hours = getHours({ dateStart: query.startDate ?? '', dateEnd: query.endDate ?? '' }) || 0;
    return {
      paymentMethods: getPaymentMethods(data, organization, userRef, getUnitPrice(room), isAdmin),
      price: getPrice(organization, getUnitPrice(room), Math.max(hours, 0)),
    };
  });

  get('/integrations/google/v1.0/calendars', (call) => {
    allowAdministrator(call, findOrganization(call, call.query.organizationRef).id);
    return {
      calendars: [
        { id: 'rooms@example.com', title: 'Meeting rooms' },
        { id: 'studio@example.com', title: 'Studio' },
      ],
    };
  });
};
