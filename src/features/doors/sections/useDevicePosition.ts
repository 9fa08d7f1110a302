import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';
import { alertSuccess } from '@/data/errors/errors';
import { readPosition, requestPositionPermission } from '@/platform/position';
import type { Position } from '@/platform/position/types';

const POSITION_TIMEOUT = 10_000;

/**
 * Returns the position of the device. It is read as soon as the screen opens, so that a door that needs it rarely has
 * to wait. If there is no position, or reading it takes too long, the lock service decides whether the door opens.
 */
export function useDevicePosition() {
  const intl = useIntl();
  const latest = useRef<Position>(undefined);
  const firstReading = useRef<Promise<unknown>>(undefined);

  /**
   * Doesn't request the permission: on some phones, the dialog pauses the app, and `refresh` is called again
   * afterwards.
   */
  const refresh = () =>
    readPosition((position) => {
      latest.current = position;
      // Ignore errors: the device may have no signal to determine its position.
    }).catch(() => undefined);

  const start = useEffectEvent(async () => {
    if (await requestPositionPermission()) return refresh();
    return alertSuccess({ text: intl.formatMessage({ defaultMessage: 'Location permission denied by user.' }) });
  });
  useEffect(() => {
    // Users may ignore the permission dialog.
    const timeout = new Promise((resolve) => setTimeout(resolve, POSITION_TIMEOUT));
    firstReading.current = Promise.race([start(), timeout]).catch(() => undefined);
  }, []);

  const getPosition = async () => {
    if (!latest.current) await firstReading.current;
    return latest.current;
  };

  return { getPosition, refresh };
}
