const { testStartTime } = require('tsx/cjs/api').require('./scripts/testClock.ts', __filename);

// Tests that depend on a time zone set it themselves.
process.env.TZ = 'UTC';

/** Packages with untranspiled code, which Jest has to transform. */
const packagesToTranspile = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo',
  '@expo',
  '@material/material-color-utilities',
  'any-ascii',
  '@react-navigation',
  'react-intl',
  'react-redux',
  '@formatjs',
  'intl-messageformat',
  '@fastify',
  'content-disposition',
  'cookie',
  'fontkit',
  'linebreak',
  'unicode-(properties|trie)',
  'dfa',
  'brotli',
  '@noble',
];

module.exports = {
  preset: 'jest-expo',
  setupFiles: [
    '<rootDir>/scripts/startTestClock.ts',
    '<rootDir>/src/i18n/strictForTests.ts',
    '<rootDir>/src/platform/randomId/idsForTests.ts',
    '<rootDir>/src/ui/waitsForTests.ts',
  ],
  setupFilesAfterEnv: ['<rootDir>/src/data/api/lateResponsesForTests.ts'],
  fakeTimers: { now: testStartTime },
  testTimeout: 120_000,
  clearMocks: true,
  moduleNameMapper: {
    '^@/platform/buildSettings$': '<rootDir>/src/platform/buildSettings/forTests.ts',
    '^@/platform/(appAnalytics|pushMessages)$': '<rootDir>/src/platform/$1/index.web.ts',
    '^@/(.*)$': '<rootDir>/src/$1',
    // Jest can't load the ES modules of these packages, so use their bundled builds.
    '^(d3-[a-z-]+|internmap)$': '<rootDir>/node_modules/$1/dist/$1.js',
  },
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/e2e/', '<rootDir>/scripts/test.ts', '<rootDir>/dist/'],
  transformIgnorePatterns: [
    `/node_modules/(?!(${packagesToTranspile.join('|')}))`,
    '/node_modules/react-native-reanimated/plugin/',
  ],
};
