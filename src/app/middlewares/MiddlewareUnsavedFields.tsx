import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { hasCertainlyFailed } from '@/data/api/apiError';
import { getTextConflict } from '@/data/api/createEditThunk';
import { SilentError } from '@/data/api/silentError';
import { type SaveFailure, saveFields } from '@/data/calls/saveFields';
import { alertError, alertUnlessSilent } from '@/data/errors/errors';
import { useRetryOnError } from '@/data/hooks/useRetryOnError';
import type { UnsavedField } from '@/data/records/unsavedField';
import { useSelectorUserRef } from '@/data/selectors/user';
import { FIELD_LEFT } from '@/data/store/actions/drafts';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { subscribeToAppState } from '@/platform/appState';

const getRecordKey = ({ record, id }: UnsavedField) => `${record} ${id}`;
const getChanges = (fields: UnsavedField[]) => JSON.stringify(fields.map(({ name, value }) => [name, value]));

/**
 * Saves the user's changes of fields without a save button: at once, or after the user has left a text field. Retries
 * after a reconnect, and after a restart of the app.
 */
export function MiddlewareUnsavedFields() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const fields = useAppSelector(({ draftsReducers }) => draftsReducers.fields);
  const unsaved = fields.filter((field) => field.userRef === userRef && !field.isRefused);
  // Save texts in the background, because the system may close the app there.
  useEffect(() => subscribeToAppState((appState) => appState !== 'background' || dispatch(FIELD_LEFT({}))), []);

  const isWarned = useRef(false);
  const isAllSaved = unsaved.length === 0;
  useEffect(() => {
    if (isAllSaved) isWarned.current = false;
  }, [isAllSaved]);
  /** Warns only once until all changes are saved. */
  const warn = () => {
    if (isWarned.current) return;
    isWarned.current = true;
    alertError({
      text: intl.formatMessage({
        defaultMessage: 'Your changes are not saved yet. The app will save them as soon as possible.',
      }),
    });
  };

  return [...new Set(unsaved.map(getRecordKey))].map((key) => (
    <UnsavedRecordSaver key={key} fields={unsaved.filter((field) => getRecordKey(field) === key)} onDelay={warn} />
  ));
}

interface UnsavedRecordSaverProps {
  fields: UnsavedField[];
  /** Called when changes can't be saved for now. */
  onDelay: () => void;
}

/**
 * Saves the changed fields of one record. Only one request is in flight at a time, so that the latest value wins on the
 * server. The next one contains everything that has changed since. Renders nothing.
 */
function UnsavedRecordSaver({ fields, onDelay }: UnsavedRecordSaverProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const typing = useAppSelector(({ draftsReducers }) => draftsReducers.typing);
  const [isSaving, setIsSaving] = useState(false);
  /** Fields to retry. */
  const [delayed, setDelayed] = useState<SaveFailure[]>([]);
  const waiting = fields.filter(({ key }) => key !== typing);
  const changes = getChanges(waiting);

  const alert = ({ field: { label }, error }: SaveFailure) => {
    if (getTextConflict(error))
      alertError({
        title: label,
        text: intl.formatMessage({
          defaultMessage: 'The text you were editing was changed in the meantime. It now contains both versions.',
        }),
      });
    else alertUnlessSilent(error, intl, label);
  };
  const save = async () => {
    setIsSaving(true);
    setDelayed([]);
    const failures = await dispatch(saveFields(waiting));
    const rejected = failures.filter(({ error }) => hasCertainlyFailed(error));
    // Switches with the same label share an alert.
    new Map(rejected.map((failure) => [failure.field.label, failure])).forEach(alert);
    const retriable = failures.filter(({ error }) => !hasCertainlyFailed(error));
    if (retriable.some(({ error }) => !(error instanceof SilentError))) onDelay();
    setDelayed(retriable);
    setIsSaving(false);
  };

  const saveNew = useEffectEvent(() => {
    if (!isSaving && waiting.length > 0 && getChanges(delayed.map(({ field }) => field)) !== changes) save();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: saves again when there are new changes, or after a save
  useEffect(() => saveNew(), [changes, isSaving]);
  useRetryOnError(save, delayed[0]?.error);
  return null;
}
