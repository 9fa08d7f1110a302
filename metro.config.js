const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/** Messages are compiled by Babel, so the app goes without the parser of their syntax. */
const messageParser = '@formatjs/icu-messageformat-parser';

config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === messageParser ? `${name}/no-parser.js` : name, platform);

module.exports = config;
