import { type ApiError, getErrorWithFields, hasCertainlyFailed, isServerFailure } from '@/data/api/apiError';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { type Edit, getTextConflict } from '@/data/api/createEditThunk';
import { EXCEPTION_INTERNAL_ERROR } from '@/data/api/exceptions';
import { pickFields } from '@/data/forms/edits';
import { isUnsavedFieldExpired, type UnsavedField } from '@/data/records/unsavedField';
import { FIELD_REJECTED, FIELDS_SAVED, FIELDS_SENT } from '@/data/store/actions/drafts';
import { flushStore } from '@/data/store/persistor';
import { editCompany } from './editCompany';
import { editIntegrationAccount } from './editIntegrationAccount';
import { editMembership } from './editMembership';
import { editSettings } from './editSettings';

const editThunks: Record<UnsavedField['record'], ThunkCreator<{ id: string } & Edit<object>, unknown>> = {
  account: editIntegrationAccount,
  company: ({ id, ...edit }) => editCompany({ companyId: id, ...edit }),
  membership: ({ id, ...edit }) => editMembership({ membershipId: id, ...edit }),
  organization: ({ id, ...edit }) => editSettings({ organizationId: id, ...edit }),
};

/** A field that could not be saved. */
export interface SaveFailure {
  field: UnsavedField;
  error: ApiError;
}

/**
 * Saves changed fields of the same record with one request. If the server responds with an error, saves each field
 * separately, because one field may be the reason. Returns the fields that could not be saved.
 */
export const saveFields: ThunkCreator<UnsavedField[], SaveFailure[]> = (fields) => async (dispatch) => {
  const [field] = fields;
  if (!field) return [];
  // Store the fields before the request, because the app may be closed before there is a response. After a restart, it
  // would otherwise save an earlier value.
  dispatch(FIELDS_SENT({ fields }));
  await flushStore();
  try {
    if (fields.some(isUnsavedFieldExpired)) throw getErrorWithFields({ type: EXCEPTION_INTERNAL_ERROR });
    const edited = Object.fromEntries(fields.map(({ name, value }) => [name, value]));
    await dispatch(editThunks[field.record]({ id: field.id, opened: getOriginalValues(fields), edited }));
    dispatch(FIELDS_SAVED({ fields }));
    return [];
  } catch (thrown) {
    const error = thrown as ApiError;
    const isRejected = hasCertainlyFailed(error);
    // Start all of them now: after a sign-out, later ones would be saved as the next user.
    if (fields.length > 1 && (isRejected || isServerFailure(error)))
      return (await Promise.all(fields.map((each) => dispatch(saveFields([each]))))).flat();
    const joined = getTextConflict<Record<string, string>>(error);
    const merged = joined && { opened: joined.opened[field.name] ?? '', value: joined.edited[field.name] };
    if (isRejected) dispatch(FIELD_REJECTED({ field, merged }));
    return fields.map((each) => ({ field: each, error }));
  }
};

/**
 * Returns the values shown to the user when they changed the fields. The original value of a field comes from its own
 * change, because later changes were made when its new value was already shown. Of other values, the oldest counts.
 */
const getOriginalValues = (fields: UnsavedField[]): object =>
  Object.assign(
    {},
    ...fields.map(({ seen }) => seen).reverse(),
    ...fields.map(({ name, opened, seen = {} }) =>
      opened === undefined ? pickFields(seen, (each) => each === name) : { [name]: opened },
    ),
  );
