import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { selectionAsync } from '@/platform/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';

const LIKE_DEBOUNCE = 200;

interface LikeOptions {
  /** Id of the user's like on the server. */
  likeId: string | undefined;
  likesCount: number;
  /** Resolves to the id of the new like. */
  add: () => Promise<string>;
  remove: (likeId: string) => Promise<void>;
  onFailure?: () => void;
}

/**
 * A like button that changes with each tap. Sends the change after a moment, unless the user has undone it. One request is
 * in flight at a time: taps in the meantime are sent afterwards. If a request fails, the button changes back.
 */
export function useLike({ likeId, likesCount, add, remove, onFailure }: LikeOptions) {
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const [pendingValue, setPendingValue] = useState<boolean>();
  const [isSending, setIsSending] = useState(false);
  /** The latest request. Resolves to the id of the user's like, if there is one afterwards. */
  const request = useRef<Promise<string | undefined>>(undefined);
  const isLikedOnServer = likeId !== undefined;
  const isLiked = pendingValue ?? isLikedOnServer;

  /** Removes the like with this id, or adds one if there is none. */
  const send = (currentId: string | undefined) =>
    currentId === undefined ? add() : remove(currentId).then(() => undefined);

  const sync = useEffectEvent(async () => {
    if (isLiked !== isLikedOnServer) {
      setIsSending(true);
      request.current = send(likeId);
      await request.current.catch(() => onFailure?.());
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
  // Send the last tap when the card unmounts, such as when it is scrolled out of view.
  const finish = useEffectEvent(async () => {
    const currentId = isSending ? await request.current : likeId;
    if (isLiked !== (currentId !== undefined)) await send(currentId);
  });
  useEffect(() => () => void finish().catch(() => undefined), []);

  const toggle = () => {
    // Only ask guests to sign in. They may already have liked the post, and should see that first.
    if (!userRef) return navigation.navigate('ModalAuthPopup');
    selectionAsync();
    setPendingValue(!isLiked);
  };

  return { isLiked, likesCount: likesCount + Number(isLiked) - Number(isLikedOnServer), toggle };
}
