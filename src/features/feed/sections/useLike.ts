import { useEffect, useRef, useState } from 'react';
import { useSelectorUserRef } from '@/data/selectors/user';
import { selectionAsync } from '@/ui/device/haptics';
import { useNavigation } from '@/ui/navigation/useNavigation';

const LIKE_DEBOUNCE = 200;

interface LikeOptions {
  /** As the server knows it. */
  isLiked: boolean;
  likesCount: number;
  send: (isLiked: boolean) => Promise<unknown>;
}

/**
 * A heart that follows each tap at once, and tells the server when the tapping has ended, if it made a difference.
 * When that fails the heart goes back by itself.
 */
export function useLike({ isLiked: isLikedOnServer, likesCount, send }: LikeOptions) {
  const navigation = useNavigation();
  const userRef = useSelectorUserRef();
  const [wish, setWish] = useState<boolean>();
  const isSending = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isLiked = wish ?? isLikedOnServer;

  const sync = async () => {
    timer.current = undefined;
    if (isLiked !== isLikedOnServer) {
      isSending.current = true;
      await send(isLiked).catch(() => undefined);
      isSending.current = false;
    }
    setWish(undefined);
  };
  const latestSync = useRef(sync);
  useEffect(() => {
    latestSync.current = sync;
  });
  // A card that scrolls away takes no like with it.
  useEffect(
    () => () => {
      if (!timer.current) return;
      clearTimeout(timer.current);
      latestSync.current();
    },
    [],
  );

  const toggle = () => {
    // Whoever signs in sees first what they liked already.
    if (!userRef) return navigation.navigate('ModalAuthPopup');
    if (isSending.current) return;
    selectionAsync();
    setWish(!isLiked);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latestSync.current(), LIKE_DEBOUNCE);
  };

  return { isLiked, likesCount: likesCount + Number(isLiked) - Number(isLikedOnServer), toggle };
}
