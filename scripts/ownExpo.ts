/** Expo counts its own use in the home folder, and fails where it can't write there. */
process.env.EXPO_NO_TELEMETRY = '1';
/** The file `.env` is for devices and stores: what these commands build speaks to the server beside it. */
process.env.EXPO_NO_DOTENV = '1';
