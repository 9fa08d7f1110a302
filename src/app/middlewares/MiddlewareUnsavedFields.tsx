import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { type ApiError, hasCertainlyFailed } from '@/data/api/apiError';
import { getTextConflict } from '@/data/api/createEditThunk';
import { SilentError } from '@/data/api/silentError';
import { saveFields } from '@/data/calls/saveFields';
import { alertError, alertUnlessSilent } from '@/data/errors/errors';
import { useRetryOnError } from '@/data/hooks/useRetryOnError';
import { isUnsavedFieldOfUser, type UnsavedField } from '@/data/records/unsavedField';
import { useSelectorUserRef } from '@/data/selectors/user';
import { FIELD_LEFT } from '@/data/store/actions/drafts';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { subscribeToAppState } from '@/platform/appState';

const getRecordKey = ({ record, id }: UnsavedField) => `${record} ${id}`;

/**
 * Saves the user's changes of fields without a save button: at once, or after the user has left a text field. Retries
 * after a reconnect, and after a restart of the app.
 */
export function MiddlewareUnsavedFields() {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const fields = useAppSelector(({ draftsReducers }) => draftsReducers.fields);
  const ownFields = fields.filter((field) => isUnsavedFieldOfUser(userRef, field));
  // Save texts in the background, because the system may close the app there.
  useEffect(() => subscribeToAppState((appState) => appState !== 'background' || dispatch(FIELD_LEFT({}))), []);
  return [...new Set(ownFields.map(getRecordKey))].map((key) => (
    <UnsavedRecordSaver key={key} fields={ownFields.filter((field) => getRecordKey(field) === key)} />
  ));
}

/**
 * Saves the changed fields of one record. Only one request is in flight at a time, so that the latest value wins on the
 * server. The next one contains everything that has changed since. Renders nothing.
 */
function UnsavedRecordSaver({ fields }: { fields: UnsavedField[] }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const typing = useAppSelector(({ draftsReducers }) => draftsReducers.typing);
  const [isSaving, setIsSaving] = useState(false);
  const [failure, setFailure] = useState<{ error: ApiError; changes: string }>();
  const waiting = fields.filter(({ key, isRefused }) => key !== typing && !isRefused);
  const changes = JSON.stringify(waiting.map(({ name, value }) => [name, value]));

  const alert = (error: unknown) => {
    if (getTextConflict(error))
      alertError({
        text: intl.formatMessage({
          defaultMessage: 'Someone else also changed the text you were editing. It now contains both versions.',
        }),
      });
    else if (hasCertainlyFailed(error)) alertUnlessSilent(error, intl);
    else if (!waiting.every(({ isSent }) => isSent) && !(error instanceof SilentError))
      alertError({
        text: intl.formatMessage({
          defaultMessage: 'Your changes are not saved yet. The app will save them as soon as possible.',
        }),
      });
  };
  const save = async () => {
    setIsSaving(true);
    setFailure(undefined);
    try {
      await dispatch(saveFields(waiting));
    } catch (error) {
      alert(error);
      if (!hasCertainlyFailed(error)) setFailure({ error: error as ApiError, changes });
    }
    setIsSaving(false);
  };

  const saveNew = useEffectEvent(() => {
    if (!isSaving && waiting.length > 0 && failure?.changes !== changes) save();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: saves again when there are new changes, or after a save
  useEffect(() => saveNew(), [changes, isSaving]);
  useRetryOnError(save, failure?.error);
  return null;
}
