import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { alertSuccess } from '@/data/helpers/errors';
import { readPosition } from '@/platform/position';
import type { Position } from '@/platform/position/types';

const PATIENCE = 10_000;

/**
 * Where the phone is. It is read as soon as the screen opens, so that a door that wants to know rarely has to wait.
 * Without a position, or when the first one takes too long, the door's own service decides.
 */
export function usePosition() {
  const intl = useIntl();
  const latest = useRef<Position>(undefined);
  const firstReading = useRef<Promise<void>>(undefined);

  const refresh = async () => {
    try {
      const position = await readPosition();
      if (position) latest.current = position;
      else alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Location permission denied by user.' }) });
    } catch {
      // The phone may be out of reach of everything that tells it where it is.
    }
  };

  useEffect(() => {
    firstReading.current = refresh();
  }, []);

  const getPosition = async () => {
    await Promise.race([firstReading.current, new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
    return latest.current;
  };

  return { getPosition, refresh };
}
