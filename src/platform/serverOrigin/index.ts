import Constants from 'expo-constants';

/** Host name of the computer that runs Metro, and with it the mock server. */
const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';

export const serverOrigin = `http://${host}:4000`;
