/** Message ids are derived here, so that code gives only the English text. */
const messages = ['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:6]', ast: true }];

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    plugins: isTest ? ['dynamic-import-node'] : [],
    overrides: [{ exclude: (file) => !file || file.includes('node_modules'), plugins: [messages] }],
  };
};
