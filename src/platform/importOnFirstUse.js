const importModule = require('expo/internal/async-require-module');

/**
 * What several screens of the browser app share is in one file, which the first of them brings along: the start does not
 * wait for it.
 */
const sharedCode = globalThis.document?.querySelector('[type=shared-code]')?.getAttribute('src');
let isForTexts = false;

/** Stands behind every `import()`. */
module.exports = (...wanted) => {
  if (!sharedCode || isForTexts) return importModule(...wanted);
  importModule.prefetch(...wanted);
  return globalThis.__loadBundleAsync(sharedCode).then(() => importModule(...wanted));
};

/** Texts need no other code, and nothing shows before they are there. */
module.exports.importTexts = (load) => {
  isForTexts = true;
  const texts = load();
  isForTexts = false;
  return texts;
};
