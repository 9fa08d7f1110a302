/** Expo counts its own use in the home folder, and fails where it can't write there. */
process.env.EXPO_NO_TELEMETRY = '1';
