const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

/** Crash reports find the source map of their build by an id in both. */
const config = process.env.SENTRY_PROJECT ? getSentryExpoConfig(__dirname) : getDefaultConfig(__dirname);

/** The browser build holds the app's settings: what was built with others is of no use to it. */
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

/** Messages are compiled by Babel, so the app goes without the parser of their syntax. */
const messageParser = '@formatjs/icu-messageformat-parser';

/**
 * The gallery of components is a tool for development; crash reports come without films of a browser's page; and the
 * storage would start a second thread for animations that never ask it, before the app can read its state.
 */
const isLeftOut = (name, platform, from) =>
  (process.env.APP_RELEASE === '1' && name.endsWith('/gallery/Gallery')) ||
  (platform !== 'web' && name.startsWith('@sentry-internal/replay')) ||
  (name === 'react-native-worklets' && from.includes('/react-native-nitro-modules/'));

config.resolver.resolveRequest = (context, name, platform) => {
  if (isLeftOut(name, platform, context.originModulePath)) return { type: 'empty' };
  return context.resolveRequest(context, name === messageParser ? `${name}/no-parser.js` : name, platform);
};

/** A module runs when it is first used, not when another one names it: the first page needs few of them. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
