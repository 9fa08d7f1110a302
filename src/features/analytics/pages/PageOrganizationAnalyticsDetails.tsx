import { useIntl } from 'react-intl';
import type { DetailedFigures } from '@/data/records/figures';
import { details } from '../rules/detailCharts';
import { areaTitles } from '../rules/metrics';
import { AnalyticsFrame } from '../sections/AnalyticsFrame';
import { PageBodyDetails } from '../sections/PageBodyDetails';

/** The charts of one area. */
export default function PageOrganizationAnalyticsDetails({ area }: { area: keyof DetailedFigures }) {
  const intl = useIntl();
  return (
    <AnalyticsFrame
      title={intl.formatMessage(areaTitles[area])}
      eventName={`Analytics ${details[area].eventName} Opened`}
    >
      <PageBodyDetails area={area} />
    </AnalyticsFrame>
  );
}
