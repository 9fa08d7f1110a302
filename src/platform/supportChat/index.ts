import { Platform } from 'react-native';
import { buildSettings } from '@/platform/buildSettings';
import { createLazyClient } from '@/platform/createLazyClient';
import type { SupportChat } from './types';

const { intercomAppId, intercomAndroidKey, intercomIosKey } = buildSettings;
const apiKey = Platform.OS === 'ios' ? intercomIosKey : intercomAndroidKey;

export const hasSupportChat: SupportChat['hasSupportChat'] = Boolean(intercomAppId && apiKey);

const callIntercom = createLazyClient(
  intercomAppId && apiKey
    ? async () => {
        const { default: intercom } = await import('@intercom/intercom-react-native');
        await intercom.initialize(apiKey, intercomAppId);
        return { intercom };
      }
    : undefined,
);

export const showIntercomChat: SupportChat['showIntercomChat'] = () =>
  callIntercom(({ intercom }) => intercom.present());

export const logIn: SupportChat['logIn'] = (user) =>
  callIntercom(({ intercom }) => intercom.loginUserWithUserAttributes(user));

export const updateUser: SupportChat['updateUser'] = (user) =>
  callIntercom(({ intercom }) => intercom.updateUser(user));

export const logOut: SupportChat['logOut'] = () => callIntercom(({ intercom }) => intercom.logout());
