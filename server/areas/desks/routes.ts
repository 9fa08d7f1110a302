import { EXCEPTION_DESK_NOT_FOUND } from '@/data/api/exceptions';
import { DESK_TYPES_ARRAY, type Desk } from '@/data/records/desk';
import { findBuyerRef, findOrganization } from '../../access';
import type { AddAreaRoutes } from '../../api';
import { cancelBookingOfDeletedResource } from '../../cancellations';
import {
  isBoolean,
  isFilledTitle,
  isNonNegativeNumber,
  isOneOf,
  isQuantity,
  isText,
  isVisibilityType,
  nullable,
  parseFields,
  type Validators,
} from '../../fields';
import { isUpcoming } from '../../history';
import { addCrudRoutesWithMedia } from '../../managedRecords';
import { createQuote } from '../../money/quotes';
import { isNotDeleted } from '../../records';
import { serializeAssignedCompanies } from '../../resources';
import { parseSeats } from '../deskBookings/rules';
import { findDesk, isDeskVisible } from './access';
import { getDeskOffer } from './prices';
import { serializeDesk } from './serialize';

const validators: Validators<Desk> = {
  title: isFilledTitle,
  type: isOneOf(DESK_TYPES_ARRAY),
  description: isText,
  seats: isQuantity,
  imageKey: isText,
  isCreditsEnabled: isBoolean,
  isMoneyEnabled: isBoolean,
  isDayPassesEnabled: isBoolean,
  creditsPrice: nullable(isNonNegativeNumber),
  moneyPrice: nullable(isNonNegativeNumber),
  visibilityType: isVisibilityType,
  kisiGroupRef: nullable(isNonNegativeNumber),
  saltoksAccessGroupRef: isText,
};

export const addRoutes: AddAreaRoutes = (api) => {
  const { get, open } = api;

  addCrudRoutesWithMedia<Desk>(api, '/desks/v1.1', {
    name: 'desk',
    getRecords: ({ desks }) => desks,
    notFoundType: EXCEPTION_DESK_NOT_FOUND,
    read: (sent) => parseFields(sent, validators),
    isVisible: isDeskVisible,
    present: serializeDesk,
    onDelete: (call, { id }) => {
      for (const booking of call.data.deskBookings)
        if (booking.deskRef === id && isNotDeleted(booking) && isUpcoming(booking.endDate))
          cancelBookingOfDeletedResource(call, booking);
    },
  });

  open.get('/desks/v1.1', (call) => {
    const organization = findOrganization(call, call.query.organizationRef);
    return {
      desks: call.data.desks
        .filter((desk) => desk.organizationRef === organization.id && isDeskVisible(call, desk))
        .map((desk) => serializeDesk(call, desk)),
    };
  });

  open.get('/desks/v1.1/:deskId', (call) => {
    const { data, parameters, viewer } = call;
    const desk = findDesk(call, parameters.deskId);
    const isBooked = data.deskBookings.some(
      ({ deskRef, userRefOwner }) => deskRef === desk.id && userRefOwner === viewer?.userRef,
    );
    if (isBooked || isDeskVisible(call, desk)) return { desk: serializeDesk(call, desk) };
    // The app needs these fields to decide whether signing in would give access.
    const { id, organizationRef, visibilityType } = desk;
    const companies = serializeAssignedCompanies(call, desk).map((company) => ({ id: company.id }));
    return { desk: { id, organizationRef, visibilityType, companies } };
  });

  get('/desks/v1.1/:deskId/payment_methods', (call) => {
    const { parameters, query } = call;
    const desk = findDesk(call, parameters.deskId);
    const userRef = findBuyerRef(call, desk.organizationRef, query.userRef);
    return createQuote(call, getDeskOffer(call, desk, userRef, parseSeats(Number(query.seats))));
  });
};
