import { useIntl } from 'react-intl';
import type { DetailedStatistics } from '@/data/records/statistics';
import { chartsByArea } from '../rules/detailCharts';
import { areaTitles } from '../rules/metrics';
import { AnalyticsPageLayout } from '../sections/AnalyticsPageLayout';
import { PageBodyAnalyticsDetails } from '../sections/PageBodyAnalyticsDetails';

/** Page with the charts of an area, such as the rooms or the feed. */
export default function PageOrganizationAnalyticsDetails({ area }: { area: keyof DetailedStatistics }) {
  const intl = useIntl();
  return (
    <AnalyticsPageLayout
      title={intl.formatMessage(areaTitles[area])}
      eventName={`Analytics ${chartsByArea[area].eventName} Opened`}
    >
      <PageBodyAnalyticsDetails area={area} />
    </AnalyticsPageLayout>
  );
}
