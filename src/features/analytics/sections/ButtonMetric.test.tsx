import { render, screen } from '@testing-library/react-native';
import { IntlProvider } from 'react-intl';
import { OrganizationContext, type OrganizationContextValue } from '@/data/hooks/organizationContext';
import { useOverviewStatistics } from '../api/useStatistics';
import { type AreaMetric, metrics } from '../rules/metrics';
import { ButtonMetric } from './ButtonMetric';

jest.mock('../api/useStatistics');
jest.mock('@/ui/navigation/useNavigation', () => ({ useNavigation: () => ({}) }));

const place = { organization: { id: 'pier', currencyCode: 'EUR' } } as OrganizationContextValue;

test.each([
  ['rooms', { bookings: 1, volume: 0 }, ['1', 'booking', '0', '€']],
  ['rooms', { bookings: 3009, volume: null }, ['3,009', 'bookings']],
  ['occupancy', { occupancy: null }, ['', '%']],
])('shows only known values on the card of %s: %j', (area, response, texts) => {
  jest.mocked(useOverviewStatistics).mockReturnValue({ response, isLoading: false } as never);
  render(
    <IntlProvider locale="en">
      <OrganizationContext value={place}>
        <ButtonMetric metric={metrics.find((metric) => metric.area === area) as AreaMetric} />
      </OrganizationContext>
    </IntlProvider>,
  );
  const [_title, _date, ...values] = screen.getAllByText(/^/).map(({ props }) => props.children);
  expect(values).toEqual(texts);
});
