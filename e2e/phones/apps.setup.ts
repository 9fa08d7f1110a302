import { buildPhoneApp } from '../../phoneSimulator/buildPhoneApp';
import { test } from './phoneJourney';

test('builds the phone app', ({ system }) => {
  test.setTimeout(600_000);
  buildPhoneApp(system);
});
