import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { getDateObjectFromQuerystring } from '@/data/dates/dates';
import { setDeviceTimeZone } from '@/data/dates/deviceTimeZoneForTests';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import type { Resource } from '@/data/records/resources';
import { getTimelineWindow } from '../rules/timeline';
import { Intervals } from './Intervals';

const place = { organization: { id: 'pier', timezoneId: 'Europe/Berlin' } } as OrganizationContextValue;
const subscription = { startDate: '2024-03-01T00:00+01:00', endDate: '2024-04-01T00:00+02:00' };
const resource = { title: 'Atlas', companies: [{ id: 'acme', title: 'Acme', subscription }] } as Resource;

setDeviceTimeZone('America/Los_Angeles');

test("labels a bar with the dates in the location's time zone, not in that of the device", () => {
  render(
    <IntlProvider locale="en">
      <OrganizationContext value={place}>
        <Intervals
          {...getTimelineWindow(getDateObjectFromQuerystring('2024-03-15'))}
          resource={resource}
          rowIndex={0}
          height={40}
        />
      </OrganizationContext>
    </IntlProvider>,
  );
  expect(screen.getByLabelText('Atlas: Acme Mar 1, 2024 – Mar 31, 2024')).toBeTruthy();
});
