import { useEffect, useEffectEvent } from 'react';
import { device } from '@/platform/device';
import { trackEvent } from '@/platform/productAnalytics';

type Properties = Record<string, string | number>;

/** Sends an event to Amplitude. Tracking is asynchronous and never throws. */
export function trackAmplitudeEvent(name: string, properties: Properties = {}) {
  trackEvent(name, { ...properties, version: device.appVersion });
}

/** Tracks when a screen is opened. Returning to it doesn't count. */
export function useTrackAmplitudePageOpenEvent(name: string) {
  const track = useEffectEvent(() => trackAmplitudeEvent(name));
  useEffect(() => track(), []);
}
