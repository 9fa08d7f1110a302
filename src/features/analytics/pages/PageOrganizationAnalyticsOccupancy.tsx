import { useIntl } from 'react-intl';
import { PageBodyOccupancy } from '../occupancy/PageBodyOccupancy';
import { areaTitles } from '../rules/metrics';
import { AnalyticsPageLayout } from '../sections/AnalyticsPageLayout';

/** Which companies hold the rooms and desks of a location. */
export default function PageOrganizationAnalyticsOccupancy() {
  const intl = useIntl();
  return (
    <AnalyticsPageLayout title={intl.formatMessage(areaTitles.occupancy)} eventName="Analytics Occupancy Opened">
      <PageBodyOccupancy />
    </AnalyticsPageLayout>
  );
}
