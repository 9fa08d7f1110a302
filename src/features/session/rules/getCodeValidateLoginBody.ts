import { device } from '@/platform/device';

/** Credentials of a user who signs in: an emailed code with the email address, or the parameters of a sign-in link. */
export interface SignInCredentials {
  code?: string;
  email?: string;
  hash?: string;
  token?: string;
}

/** Returns the request body for signing in: the credentials, with details of the device and the app. */
export const getCodeValidateLoginBody = (credentials: SignInCredentials & { locale: string; networkId: string }) => ({
  ...credentials,
  device: device.model,
  platform: device.osName,
  platformVersion: device.osVersion,
  version: device.appVersion,
});

export type SignInBody = ReturnType<typeof getCodeValidateLoginBody>;
