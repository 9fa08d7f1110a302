/** Message ids are derived here, so that code gives only the English text. */
const messages = ['formatjs', { idInterpolationPattern: '[sha512:contenthash:base64:6]', ast: true }];

/** What Metro gives each module to import another as a whole. */
const wholeImports = { ImportDefaultSpecifier: '_$$_IMPORT_DEFAULT', ImportNamespaceSpecifier: '_$$_IMPORT_ALL' };

/**
 * Without this, `import Color from 'color'` would run that module at once, where other imports wait until they are used,
 * and each module with an `import * as React` would make a copy of React for itself.
 */
const importWholeOnFirstUse = ({ template }) => ({
  visitor: {
    Program: {
      exit(program) {
        for (const declaration of program.get('body')) {
          if (!declaration.isImportDeclaration()) continue;
          for (const specifier of declaration.get('specifiers')) {
            const IMPORT = wholeImports[specifier.type];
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

/** A component that the React Compiler passes over would draw anew with everything around it: the build fails instead. */
const presets = [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]];

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets,
    plugins: [isTest ? 'dynamic-import-node' : importWholeOnFirstUse],
    overrides: [{ exclude: (file) => !file || file.includes('node_modules'), plugins: [messages] }],
  };
};
