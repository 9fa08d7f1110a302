import { buildPhoneApp } from '../../phoneSimulator/buildPhoneApp';
import { test } from './phoneJourney';

test('builds the phone app', ({ platform }) => {
  test.setTimeout(600_000);
  buildPhoneApp(platform);
});
