import { execFileSync } from 'node:child_process';
import { devNull } from 'node:os';
import { readPhoneApp } from '../../phoneSimulator/buildPhoneApp';
import { test } from './phoneJourney';

const compilers = 'node_modules/hermes-compiler/hermesc';

// It knows less of JavaScript than Node.js, which runs the app in all other journeys.
test('the engine of real phones knows the code', ({ system }) => {
  const compiler = `${compilers}/${process.platform === 'darwin' ? 'osx' : 'linux64'}-bin/hermesc`;
  execFileSync(compiler, ['-w', '-O0', '-emit-binary', '-out', devNull, readPhoneApp(system).bundle]);
});
