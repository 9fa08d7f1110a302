import { buildSettings } from '@/platform/buildSettings';
import { createLazyClient } from '@/platform/createLazyClient';
import { NetworkIdPlugin } from './NetworkIdPlugin';
import type { ProductAnalytics } from './types';

const { analyticsKey, networkId } = buildSettings;

const callAmplitude = createLazyClient(
  analyticsKey
    ? async () => {
        const amplitude = await import('@amplitude/analytics-react-native');
        await amplitude.init(analyticsKey).promise;
        await amplitude.add(new NetworkIdPlugin(networkId)).promise;
        return amplitude;
      }
    : undefined,
);

export const trackEvent: ProductAnalytics['trackEvent'] = (name, properties) =>
  callAmplitude(({ track }) => void track(name, properties));

export const setAnalyticsUserId: ProductAnalytics['setAnalyticsUserId'] = (userId) =>
  callAmplitude((amplitude) => (userId ? amplitude.setUserId(userId) : amplitude.reset()));

export const setAnalyticsUserEmail: ProductAnalytics['setAnalyticsUserEmail'] = (email) =>
  callAmplitude(({ identify, Identify }) => void identify(new Identify().set('email', email)));
