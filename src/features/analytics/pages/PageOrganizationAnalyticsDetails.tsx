import { useIntl } from 'react-intl';
import type { DetailedFigures } from '@/data/records/figures';
import { chartsByArea } from '../rules/detailCharts';
import { areaTitles } from '../rules/metrics';
import { AnalyticsPageLayout } from '../sections/AnalyticsPageLayout';
import { PageBodyAreaCharts } from '../sections/PageBodyAreaCharts';

/** The charts of one area. */
export default function PageOrganizationAnalyticsDetails({ area }: { area: keyof DetailedFigures }) {
  const intl = useIntl();
  return (
    <AnalyticsPageLayout
      title={intl.formatMessage(areaTitles[area])}
      eventName={`Analytics ${chartsByArea[area].eventName} Opened`}
    >
      <PageBodyAreaCharts area={area} />
    </AnalyticsPageLayout>
  );
}
