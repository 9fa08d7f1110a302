/** Message ids are derived here, so that code gives only the English text. */
const messages = ['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:6]', ast: true }];

/** A component that the React Compiler passes over would draw anew with everything around it: the build fails instead. */
const presets = [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]];

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets,
    plugins: isTest ? ['dynamic-import-node'] : [],
    overrides: [{ exclude: (file) => !file || file.includes('node_modules'), plugins: [messages] }],
  };
};
