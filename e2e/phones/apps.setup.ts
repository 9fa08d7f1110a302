import { buildPhoneApp } from '../../phoneSimulator/buildPhoneApp';
import { test } from './phoneJourney';

test('the app is built', ({ system }) => {
  test.setTimeout(600_000);
  buildPhoneApp(system);
});
