import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import { NOTIFICATION_TYPE_USER_REPORTED } from '@/data/records/notification';
import { nameVisibilities, type User } from '@/data/records/user';
import { VISIBILITY_TYPES_ARRAY_WITH_COMPANY } from '@/data/records/visibility';
import { assertAllowed, type RequestContext } from '../../access';
import type { AddAreaRoutes } from '../../api';
import { isOneOf, isSingleLineText, isText, parseFields, type Validators } from '../../fields';
import { findFileUrl } from '../../files';
import { createNoOtherAdministratorError, notifyAdministrators } from '../../notifications';
import { hasBlockedUser, serializeUser } from '../../people';
import { findRecord, removeWhere } from '../../records';
import { createUploadHandler } from '../../uploads';
import { getConversation } from '../chats/serialize';
import { sendToBothUsers } from '../chats/socketActions';
import { deleteAccount } from './deleteAccount';

const validators: Validators<User> = {
  name: isSingleLineText,
  surname: isSingleLineText,
  about: isText,
  phoneNumber: isSingleLineText,
  photoKey: isText,
  profileInBookingsVisibility: isOneOf([...nameVisibilities.keys()]),
  emailVisibilityType: isOneOf(VISIBILITY_TYPES_ARRAY_WITH_COMPANY),
  phoneNumberVisibilityType: isOneOf(VISIBILITY_TYPES_ARRAY_WITH_COMPANY),
  bookingTitleVisibilityType: isOneOf(VISIBILITY_TYPES_ARRAY_WITH_COMPANY),
};

/** Profile and settings of the signed-in user, and requests to block or report other users. */
export const addRoutes: AddAreaRoutes = ({ get, post, put, delete: remove }) => {
  get('/users/v1.0/:userRef', (call) => ({ user: serializeUser(call, findUser(call, call.parameters.userRef).id) }));

  post('/users/v1.1/:userRef/block', (call) => {
    const { data, viewer, parameters } = call;
    const { id: blockedRef } = findUser(call, parameters.userRef);
    assertAllowed(blockedRef !== viewer.userRef);
    if (!hasBlockedUser(data, viewer.userRef, blockedRef)) data.blocks.push({ userRef: viewer.userRef, blockedRef });
    return { user: serializeUser(call, blockedRef) };
  });

  post('/users/v1.1/:userRef/unblock', (call) => {
    const { data, viewer, parameters } = call;
    const { id: blockedRef } = findUser(call, parameters.userRef);
    removeWhere(data.blocks, (block) => block.userRef === viewer.userRef && block.blockedRef === blockedRef);
    const message = getConversation(data, viewer.userRef, blockedRef).at(-1);
    if (message) sendToBothUsers(call, blockedRef, (chat) => ({ type: 'chat', chat, message }));
    return { user: serializeUser(call, blockedRef) };
  });

  post('/users/v1.1/:userRef/report', (call) => {
    const { data, parameters, viewer } = call;
    const { id } = findUser(call, parameters.userRef);
    const listLocationsOf = (person: string) =>
      data.memberships.flatMap(({ organizationRef, userRef }) => (userRef === person ? [organizationRef] : []));
    // Notify each administrator once, and never the reported user.
    const notified = new Set([id]);
    const notifyAt = (organizationRef: string) =>
      notifyAdministrators(
        call,
        organizationRef,
        NOTIFICATION_TYPE_USER_REPORTED,
        { userReported: { id } },
        (userRef) => !notified.has(userRef),
      ).map((userRef) => notified.add(userRef));
    // Notify the administrators of the reported user's locations. If there are none, notify those of the reporting
    // user's locations, or of all locations.
    const isNotified = [
      listLocationsOf(id),
      listLocationsOf(viewer.userRef),
      data.organizations.map((each) => each.id),
    ].some((locations) => locations.flatMap(notifyAt).length > 0);
    if (!isNotified) throw createNoOtherAdministratorError();
  });

  post('/users/v1.0/:userRef/picture/upload_url', (call) => {
    assertAllowed(call.parameters.userRef === call.viewer.userRef);
    return createUploadHandler('image')(call);
  });

  get('/settings/v1.0', ({ viewer }) => viewer);

  put('/settings/v1.0/privacy', ({ viewer }) => {
    viewer.privacyConsentDate = new Date().toISOString();
    return { privacyConsentDate: viewer.privacyConsentDate };
  });

  put('/settings/v1.0/terms', ({ viewer }) => {
    viewer.termsConsentDate = new Date().toISOString();
    return { termsConsentDate: viewer.termsConsentDate };
  });

  put('/settings/v1.0/user', ({ data, viewer, body }) => {
    Object.assign(viewer.user, parseFields(body.user, validators));
    viewer.user.photoUrl = findFileUrl(data, viewer.user.photoKey);
    return { user: viewer.user };
  });

  remove('/users/v1.1/:userRef', (call) => {
    assertAllowed(findUser(call, call.parameters.userRef) === call.viewer.user);
    deleteAccount(call);
  });
};

function findUser({ data }: Pick<RequestContext, 'data'>, userRef: unknown): User {
  const users = data.accounts.map(({ user }) => user).filter(({ deleteDate }) => !deleteDate);
  return findRecord(users, userRef, EXCEPTION_USER_NOT_FOUND);
}
