import { useIntl } from 'react-intl';
import { PageBodyOccupancy } from '../occupancy/PageBodyOccupancy';
import { areaTitles } from '../rules/metrics';
import { AnalyticsFrame } from '../sections/AnalyticsFrame';

/** Which companies hold the rooms and desks of a location. */
export default function PageOrganizationAnalyticsOccupancy() {
  const intl = useIntl();
  return (
    <AnalyticsFrame title={intl.formatMessage(areaTitles.occupancy)} eventName="Analytics Occupancy Opened">
      <PageBodyOccupancy />
    </AnalyticsFrame>
  );
}
