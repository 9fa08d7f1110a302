import { useIntl } from 'react-intl';
import { noteFailure } from '@/data/api/failures';
import { type SentOnce, unlessRefused } from '@/data/api/findSent';
import { endIntentions, getOpenIntentions } from '@/data/api/intentions';
import { SilentError } from '@/data/api/silentError';
import type { Intention } from '@/data/records/intention';
import { useAppDispatch } from '@/data/store/hooks';
import { showAlert } from '@/platform/dialogs';

/** For what was sent and got no answer: finds out whether it was made, and tells of it. */
export function useRecovery<Request, Result>({ subject, find, describe }: SentOnce<Request, Result>) {
  const intl = useIntl();
  const dispatch = useAppDispatch();

  /** What was made, if anything. It is over then. */
  const recover = async (intention: Intention): Promise<Result | undefined> => {
    const made = await unlessRefused(() => dispatch(find(JSON.parse(intention.request), intention)));
    if (!made) return undefined;
    // Whoever has looked at the same time tells of it.
    if (!getOpenIntentions(subject).includes(intention)) throw new SilentError();
    endIntentions([intention]);
    return made;
  };

  /** Ends what its sender is doing: they have to know this first. */
  const tell = async (made: Result, hasChanged = false) => {
    const item = await describe(made);
    if (item === undefined) return;
    const text = hasChanged
      ? intl.formatMessage(
          { defaultMessage: 'This went through: {item}. What you have changed since then was not sent.' },
          { item },
        )
      : intl.formatMessage({ defaultMessage: 'This went through: {item}.' }, { item });
    showAlert({ text });
    // What the pages show is older than that.
    noteFailure();
    throw new SilentError();
  };

  return { recover, tell };
}
