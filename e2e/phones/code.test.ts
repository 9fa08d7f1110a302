import { execFileSync } from 'node:child_process';
import { devNull } from 'node:os';
import { readPhoneApp } from '../../phoneSimulator/buildPhoneApp';
import { test } from './phoneJourney';

const compilers = 'node_modules/hermes-compiler/hermesc';

// Real phones run the app in Hermes, which supports less of JavaScript than Node.js, where all other tests run it.
test('the code of the app compiles for Hermes', ({ platform }) => {
  const compiler = `${compilers}/${process.platform === 'darwin' ? 'osx' : 'linux64'}-bin/hermesc`;
  execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', devNull, readPhoneApp(platform).bundle]);
});
