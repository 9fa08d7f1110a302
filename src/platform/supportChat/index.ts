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

export const logInToSupportChat: SupportChat['logInToSupportChat'] = (user) =>
  callIntercom(({ intercom }) => intercom.loginUserWithUserAttributes(user));

export const updateSupportChatUser: SupportChat['updateSupportChatUser'] = (user) =>
  callIntercom(({ intercom }) => intercom.updateUser(user));

export const logOutOfSupportChat: SupportChat['logOutOfSupportChat'] = () =>
  callIntercom(({ intercom }) => intercom.logout());
