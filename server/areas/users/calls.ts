import { EXCEPTION_USER_NOT_FOUND } from '@/data/api/exceptions';
import type { User } from '@/data/records/user';
import { allowIf } from '../../access';
import { deleteAccount } from '../../accounts';
import type { Area } from '../../api';
import { getFileUrl } from '../../files';
import { findRecord, pickFields } from '../../records';
import { offerUpload } from '../../uploads';

const ownUserFields = [
  'name',
  'surname',
  'about',
  'phoneNumber',
  'photoKey',
  'profileInBookingsVisibility',
  'emailVisibilityType',
  'phoneNumberVisibilityType',
  'bookingTitleVisibilityType',
] as const satisfies readonly (keyof User)[];

/** The signed-in person's own record. */
export const calls: Area = ({ get, post, put, delete: remove }) => {
  post('/users/v1.0/:userRef/picture/upload_url', (call) => {
    allowIf(call.parameters.userRef === call.viewer.userRef);
    return offerUpload('image')(call);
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
    Object.assign(viewer.user, pickFields<User>(body.user, ownUserFields));
    viewer.user.photoUrl = getFileUrl(data, viewer.user.photoKey);
    return { user: viewer.user };
  });

  remove('/users/v1.1/:userRef', ({ data, viewer, parameters }) => {
    const users = data.accounts.map(({ user }) => user).filter(({ deleteDate }) => !deleteDate);
    allowIf(findRecord(users, parameters.userRef, EXCEPTION_USER_NOT_FOUND) === viewer.user);
    deleteAccount(data, viewer);
  });
};
