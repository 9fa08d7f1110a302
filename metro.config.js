const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const { getSentryExpoConfig } = require('@sentry/react-native/metro');

/** Adds an id to each build and its source map, so that Sentry can match them. */
const config = process.env.SENTRY_PROJECT ? getSentryExpoConfig(__dirname) : getDefaultConfig(__dirname);

/** The settings are part of the cache key, because the browser bundle contains them. */
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

/** Babel compiles messages at build time, so the bundle doesn't need the message parser. */
const messageParser = '@formatjs/icu-messageformat-parser';

/**
 * Modules to leave out: the component gallery in release builds, Sentry's session replay on phones, and the worklets of
 * the storage library, which would start an unused thread before the app can read its state.
 */
const isExcluded = (name, platform, from) =>
  (process.env.APP_RELEASE === '1' && name.endsWith('/gallery/Gallery')) ||
  (platform !== 'web' && name.startsWith('@sentry-internal/replay')) ||
  (name === 'react-native-worklets' && from.includes('/react-native-nitro-modules/'));

config.resolver.resolveRequest = (context, name, platform) => {
  if (isExcluded(name, platform, context.originModulePath)) return { type: 'empty' };
  return context.resolveRequest(context, name === messageParser ? `${name}/no-parser.js` : name, platform);
};

/** Modules run on first use, not on import, because the first page needs few of them. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
