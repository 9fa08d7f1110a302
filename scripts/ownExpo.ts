/** Disable Expo's telemetry, which fails if the home folder isn't writable. */
process.env.EXPO_NO_TELEMETRY = '1';
/** Ignore `.env`, which is for builds for devices and stores: these commands build for the mock server. */
process.env.EXPO_NO_DOTENV = '1';
