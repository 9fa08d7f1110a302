import { buildSettings } from '@/platform/buildSettings';
import type { ProductAnalytics } from './types';

type Client = typeof import('@amplitude/analytics-react-native');

let client: Promise<Client> | undefined;

async function start(key: string): Promise<Client> {
  const amplitude = await import('@amplitude/analytics-react-native');
  await amplitude.init(key).promise;
  return amplitude;
}

export const trackEvent: ProductAnalytics['trackEvent'] = async (name, properties) => {
  const { analyticsKey } = buildSettings;
  if (!analyticsKey) return;
  try {
    client ??= start(analyticsKey);
    (await client).track(name, properties);
  } catch {
    // Nobody who uses the app misses an event.
  }
};
