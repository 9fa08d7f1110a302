import { device } from '@/platform/device';

/** What proves who somebody is: the mailed code with its address, or what a sign-in link carries. */
export interface SignInProof {
  code?: string;
  email?: string;
  hash?: string;
  token?: string;
}

/** The proof, and with which app the session begins. */
export const getCodeValidateLoginBody = (proof: SignInProof & { locale: string; networkId: string }) => ({
  ...proof,
  device: device.model,
  platform: device.osName,
  platformVersion: device.osVersion,
  version: device.appVersion,
});

export type SignInBody = ReturnType<typeof getCodeValidateLoginBody>;
