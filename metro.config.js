const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/** Messages are compiled by Babel, so the app goes without the parser of their syntax. */
const messageParser = '@formatjs/icu-messageformat-parser';

/** The gallery of components is a tool for development. */
const isLeftOut = (name) => process.env.APP_RELEASE === '1' && name.endsWith('/gallery/Gallery');

config.resolver.resolveRequest = (context, name, platform) => {
  if (isLeftOut(name)) return { type: 'empty' };
  return context.resolveRequest(context, name === messageParser ? `${name}/no-parser.js` : name, platform);
};

/** A module runs when it is first used, not when another one names it: the first page needs few of them. */
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
