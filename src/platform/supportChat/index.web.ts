import type { SupportChat } from './types';

export const hasSupportChat: SupportChat['hasSupportChat'] = false;
export const showIntercomChat: SupportChat['showIntercomChat'] = () => undefined;
export const logIn: SupportChat['logIn'] = () => undefined;
export const updateUser: SupportChat['updateUser'] = () => undefined;
export const logOut: SupportChat['logOut'] = () => undefined;
