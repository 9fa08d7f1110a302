import { Linking } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';
import type { Links } from './types';

export const appLinkPrefix: Links['appLinkPrefix'] = `${buildSettings.urlScheme}://`;

export const getInitialLink: Links['getInitialLink'] = () => Linking.getInitialURL();

export const subscribeToLinks: Links['subscribeToLinks'] = (listener) => {
  const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
  return () => subscription.remove();
};
