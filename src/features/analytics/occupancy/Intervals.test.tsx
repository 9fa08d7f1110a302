import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { getDateObjectFromQuerystring } from '@/data/helpers/dates';
import { placeDeviceIn } from '@/data/helpers/deviceZoneForTests';
import type { Resource } from '@/data/helpers/resources';
import { type Place, PlaceContext } from '@/data/hooks/place';
import { getTimelineWindow } from '../rules/timeline';
import { Intervals } from './Intervals';

const place = { organization: { id: 'pier', timezoneId: 'Europe/Berlin' } } as Place;
const subscription = { startDate: '2024-03-01T00:00+01:00', endDate: '2024-04-01T00:00+02:00' };
const resource = { title: 'Atlas', companies: [{ id: 'acme', title: 'Acme', subscription }] } as Resource;

placeDeviceIn('America/Los_Angeles');

test('A bar tells its days as the location counts them, wherever one reads it', () => {
  render(
    <IntlProvider locale="en">
      <PlaceContext value={place}>
        <Intervals
          {...getTimelineWindow(getDateObjectFromQuerystring('2024-03-15'))}
          resource={resource}
          rowIndex={0}
          height={40}
        />
      </PlaceContext>
    </IntlProvider>,
  );
  expect(screen.getByLabelText('Atlas: Acme Mar 1, 2024 – Mar 31, 2024')).toBeTruthy();
});
