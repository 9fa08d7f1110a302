import { hasCertainlyFailed } from '@/data/api/apiError';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { type Edit, getTextConflict } from '@/data/api/createEditThunk';
import type { UnsavedField } from '@/data/records/unsavedField';
import { FIELD_REJECTED, FIELDS_SAVED, FIELDS_SENT } from '@/data/store/actions/drafts';
import { changeCompany } from './changeCompany';
import { changeIntegrationAccount } from './changeIntegrationAccount';
import { saveMembership } from './changeMembership';
import { changeSettings } from './changeSettings';

const editThunks: Record<UnsavedField['record'], ThunkCreator<{ id: string } & Edit<object>, unknown>> = {
  account: changeIntegrationAccount,
  company: ({ id, ...edit }) => changeCompany({ companyId: id, ...edit }),
  membership: ({ id, ...edit }) => saveMembership({ membershipId: id, ...edit }),
  organization: ({ id, ...edit }) => changeSettings({ organizationId: id, ...edit }),
};

/** Saves changed fields of the same record with one request. */
export const saveFields: ThunkCreator<UnsavedField[], void> = (fields) => async (dispatch) => {
  const [field] = fields;
  if (!field) return;
  const { record, id } = field;
  const edit = {
    opened: Object.assign(
      {},
      ...fields.map(({ seen, name, opened }) => (opened === undefined ? seen : { [name]: opened })),
    ),
    edited: Object.fromEntries(fields.map(({ name, value }) => [name, value])),
  };
  // Do this before the request, because the app may be closed before there is a response.
  dispatch(FIELDS_SENT({ fields }));
  try {
    await dispatch(editThunks[record]({ id, ...edit }));
    dispatch(FIELDS_SAVED({ fields }));
  } catch (error) {
    // The server rejects all fields if one is invalid, so save them separately.
    if (hasCertainlyFailed(error) && fields.length > 1) return dispatch(saveFieldsOneByOne(fields));
    const joined = getTextConflict<Record<string, string>>(error);
    const merged = joined && { opened: joined.opened[field.name] ?? '', value: joined.edited[field.name] };
    if (hasCertainlyFailed(error)) dispatch(FIELD_REJECTED({ field, merged }));
    throw error;
  }
};

const saveFieldsOneByOne: ThunkCreator<UnsavedField[], void> = (fields) => async (dispatch) => {
  const failures: unknown[] = [];
  for (const field of fields) await dispatch(saveFields([field])).catch((error) => failures.push(error));
  if (failures.length > 0) throw failures[0];
};
