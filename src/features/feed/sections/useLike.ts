import { useEffect, useEffectEvent, useState } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { selectionAsync } from '@/platform/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';

const LIKE_DEBOUNCE = 200;

interface LikeOptions {
  /** According to the server. */
  isLiked: boolean;
  likesCount: number;
  send: (isLiked: boolean) => Promise<unknown>;
}

/**
 * A like button that changes with each tap. Sends the change after a moment, unless the user has undone it. One request is
 * in flight at a time: taps in the meantime are sent afterwards. If a request fails, the button changes back.
 */
export function useLike({ isLiked: isLikedOnServer, likesCount, send }: LikeOptions) {
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const [pendingValue, setPendingValue] = useState<boolean>();
  const [isSending, setIsSending] = useState(false);
  const isLiked = pendingValue ?? isLikedOnServer;

  const sync = useEffectEvent(async () => {
    if (isLiked !== isLikedOnServer) {
      setIsSending(true);
      await send(isLiked).catch(() => undefined);
      setIsSending(false);
    }
    // The user may have tapped again while the request was in flight.
    setPendingValue((latest) => (latest === isLiked ? undefined : latest));
  });
  const isWaiting = pendingValue !== undefined && !isSending;
  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = setTimeout(sync, LIKE_DEBOUNCE);
    return () => clearTimeout(timer);
  }, [isWaiting]);
  // Send a pending like when the card unmounts, such as when it is scrolled out of view.
  const syncNow = useEffectEvent(() => void (isWaiting && sync()));
  useEffect(() => () => syncNow(), []);

  const toggle = () => {
    // Only ask guests to sign in. They may already have liked the post, and should see that first.
    if (!userRef) return navigation.navigate('ModalAuthPopup');
    selectionAsync();
    setPendingValue(!isLiked);
  };

  return { isLiked, likesCount: likesCount + Number(isLiked) - Number(isLikedOnServer), toggle };
}
