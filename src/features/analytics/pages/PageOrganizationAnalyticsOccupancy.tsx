import { useIntl } from 'react-intl';
import { PageBodyOccupancy } from '../occupancy/PageBodyOccupancy';
import { areaTitles } from '../rules/metrics';
import { AnalyticsPageLayout } from '../sections/AnalyticsPageLayout';

/** Page with a timeline of the companies to which rooms and desks are assigned. */
export default function PageOrganizationAnalyticsOccupancy() {
  const intl = useIntl();
  return (
    <AnalyticsPageLayout title={intl.formatMessage(areaTitles.occupancy)} eventName="Analytics Occupancy Opened">
      <PageBodyOccupancy />
    </AnalyticsPageLayout>
  );
}
