import type { SupportChat } from './types';

export const hasSupportChat: SupportChat['hasSupportChat'] = false;
export const showIntercomChat: SupportChat['showIntercomChat'] = () => undefined;
export const logInToSupportChat: SupportChat['logInToSupportChat'] = () => undefined;
export const updateSupportChatUser: SupportChat['updateSupportChatUser'] = () => undefined;
export const logOutOfSupportChat: SupportChat['logOutOfSupportChat'] = () => undefined;
