import type { SentOnce } from '@/data/api/findSent';
import { getOpenIntentions } from '@/data/api/intentions';
import { useAppSelector } from '@/data/store/hooks';
import { useIsPageInFront } from './useIsPageInFront';
import { usePageAnswer } from './usePageAnswer';
import { useRecovery } from './useRecovery';
import { isSending } from './useSendOnce';

/**
 * For the page from which something is sent with `useSendOnce`: whoever comes back to it hears there what became of what
 * got no answer. For everybody else it asks nothing.
 */
export function useUnheard<Request, Result>(sent: SentOnce<Request, Result>) {
  const { subject } = sent;
  const { recover, tell } = useRecovery(sent);
  const isInFront = useIsPageInFront();
  const count = useAppSelector(() => getOpenIntentions(subject).length);

  usePageAnswer(
    async () => {
      // Who is still waiting for the answer hears it there.
      if (isSending(subject)) return;
      for (const intention of getOpenIntentions(subject)) {
        const made = await recover(intention);
        if (made) await tell(made);
      }
    },
    isInFront && count > 0 ? count : undefined,
  );
}
