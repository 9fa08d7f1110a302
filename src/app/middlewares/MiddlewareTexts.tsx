import { useEffect, useEffectEvent, useState } from 'react';
import { useIntl } from 'react-intl';
import { type ApiError, isFailureKnown } from '@/data/api/apiError';
import { SilentError } from '@/data/api/silentError';
import { getJoinedTexts } from '@/data/api/storeChange';
import { saveText } from '@/data/calls/saveText';
import { alertError, alertFailure } from '@/data/helpers/errors';
import { useAskAgain } from '@/data/hooks/useAskAgain';
import type { UnsavedText } from '@/data/records/unsavedText';
import { useSelectorUserRef } from '@/data/selectors/user';
import { TEXT_LEFT } from '@/data/store/actions/drafts';
import { useAppDispatch, useAppSelector } from '@/data/store/hooks';
import { subscribeAppState } from '@/platform/appState';

/**
 * Saves what the viewer has typed into fields without a button, as soon as they type there no more: now, once there is a
 * connection, or when the app starts again.
 */
export function MiddlewareTexts() {
  const dispatch = useAppDispatch();
  const userRef = useSelectorUserRef();
  const { texts, typing } = useAppSelector(({ draftsReducers }) => draftsReducers);
  // The system may end an app that was put away.
  useEffect(() => subscribeAppState((appState) => appState !== 'background' || dispatch(TEXT_LEFT({}))), []);
  return texts
    .filter((text) => text.userRef === userRef && text.key !== typing && !text.isRefused)
    .map((text) => <LeftText key={text.key} unsaved={text} />);
}

/** Shows nothing. */
function LeftText({ unsaved }: { unsaved: UnsavedText }) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const [failure, setFailure] = useState<ApiError>();

  const tell = (error: unknown) => {
    if (getJoinedTexts(error))
      alertError({
        text: intl.formatMessage({
          defaultMessage: 'Someone else also changed the text you were editing. It now contains both versions.',
        }),
      });
    else if (isFailureKnown(error)) alertFailure(error, intl);
    else if (!unsaved.isSent && !(error instanceof SilentError))
      alertError({
        text: intl.formatMessage({
          defaultMessage: 'Your text is not saved yet. The app will save it as soon as possible.',
        }),
      });
  };
  const save = () =>
    dispatch(saveText(unsaved)).catch((error) => {
      tell(error);
      setFailure(error);
    });

  const saveNow = useEffectEvent(save);
  const { text } = unsaved;
  // biome-ignore lint/correctness/useExhaustiveDependencies: what others have written may take the place of the text
  useEffect(() => void saveNow(), [text]);
  useAskAgain(save, failure);
  return null;
}
