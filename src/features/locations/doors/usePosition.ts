import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { alertSuccess } from '@/data/errors/errors';
import { readPosition, requestPositionPermission } from '@/platform/position';
import type { Position } from '@/platform/position/types';

const POSITION_TIMEOUT = 10_000;

/**
 * Where the phone is. It is read as soon as the screen opens, so that a door that wants to know rarely has to wait.
 * Without a position, or when the first one takes too long, the door's own service decides.
 */
export function usePosition() {
  const intl = useIntl();
  const latest = useRef<Position>(undefined);
  const firstReading = useRef<Promise<unknown>>(undefined);

  /** Asks nobody: to be asked pauses the app on some phones, and its return reads the position again. */
  const refresh = () =>
    readPosition((position) => {
      latest.current = position;
      // The phone may be out of reach of everything that tells it where it is.
    }).catch(() => undefined);

  const start = useEffectEvent(async () => {
    if (await requestPositionPermission()) return refresh();
    return alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Location permission denied by user.' }) });
  });
  useEffect(() => {
    // Whoever overlooks the question for the permission never answers it.
    const patience = new Promise((resolve) => setTimeout(resolve, POSITION_TIMEOUT));
    firstReading.current = Promise.race([start(), patience]).catch(() => undefined);
  }, []);

  const getPosition = async () => {
    if (!latest.current) await firstReading.current;
    return latest.current;
  };

  return { getPosition, refresh };
}
