import { useEffect, useEffectEvent } from 'react';
import { device } from '@/platform/device';
import { trackEvent } from '@/platform/productAnalytics';

type Properties = Record<string, string | number>;

/** Counts something that somebody did. Calls don't wait and never fail. */
export function trackAmplitudeEvent(name: string, properties: Properties = {}) {
  trackEvent(name, { ...properties, version: device.appVersion });
}

/** Counts that a screen was opened; coming back to it does not count. */
export function useTrackAmplitudePageOpenEvent(name: string) {
  const track = useEffectEvent(() => trackAmplitudeEvent(name));
  useEffect(() => track(), []);
}
