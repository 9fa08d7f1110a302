/** Derives message ids from the English texts. */
const messages = ['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:6]', ast: true }];

/** Metro's helpers for default and namespace imports. */
const moduleImportHelpers = {
  ImportDefaultSpecifier: '_$$_IMPORT_DEFAULT',
  ImportNamespaceSpecifier: '_$$_IMPORT_ALL',
};

/**
 * Makes default and namespace imports lazy, like the named ones. Otherwise `import Color from 'color'` would run that
 * module immediately, and each `import * as React` would create a copy of React's exports.
 */
const createLazyImportPlugin = ({ template }) => ({
  visitor: {
    Program: {
      exit(program) {
        for (const declaration of program.get('body')) {
          if (!declaration.isImportDeclaration()) continue;
          for (const specifier of declaration.get('specifiers')) {
            const IMPORT = moduleImportHelpers[specifier.type];
            if (!IMPORT) continue;
            const parts = { NAME: specifier.node.local, IMPORT, MODULE: declaration.node.source };
            declaration.insertAfter(template.statement('var NAME = IMPORT(MODULE)')(parts));
            specifier.remove();
            if (declaration.node.specifiers.length === 0) declaration.remove();
          }
        }
        program.scope.crawl();
      },
    },
  },
});

/**
 * Fail the build if the React Compiler can't compile a component, because it would silently skip it and lose the
 * memoization.
 */
const presets = [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]];

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets,
    plugins: [isTest ? 'dynamic-import-node' : createLazyImportPlugin],
    overrides: [{ exclude: (file) => !file || file.includes('node_modules'), plugins: [messages] }],
  };
};
