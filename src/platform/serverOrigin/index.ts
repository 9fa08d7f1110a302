import Constants from 'expo-constants';

/** A development build finds the stand-in server on the machine that serves its code. */
const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';

export const serverOrigin = `http://${host}:4000`;
