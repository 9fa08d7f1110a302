/** The mock server serves the built app itself. In development it runs on the same host as Metro. */
export const serverOrigin = __DEV__ ? `http://${window.location.hostname}:4000` : window.location.origin;
