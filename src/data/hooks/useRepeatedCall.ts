import { useEffect, useState } from 'react';
import type { StoreCall } from '@/data/api/storeCall';
import { useAppDispatch } from '@/data/store/hooks';
import { useViewer } from './place';

const INTERVAL = 30_000;

/**
 * Keeps what a page shows up to date for as long as it is open. A call that fails says nothing: the next one follows.
 * The function that is returned asks at once.
 */
export function useRepeatedCall<Args>(call: StoreCall<Args, unknown>, args: Args): () => void {
  const dispatch = useAppDispatch();
  const viewer = useViewer();
  const [wish, setWish] = useState(0);

  useEffect(() => {
    const run = () => dispatch(call(args)).catch(() => undefined);
    run();
    const timer = setInterval(run, INTERVAL);
    return () => clearInterval(timer);
  }, [JSON.stringify({ args, viewer }), wish]);

  return () => setWish(wish + 1);
}
