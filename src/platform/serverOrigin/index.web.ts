/** The built app is served by the server that it talks to; in development that server runs beside the bundler. */
export const serverOrigin = __DEV__ ? `http://${window.location.hostname}:4000` : window.location.origin;
