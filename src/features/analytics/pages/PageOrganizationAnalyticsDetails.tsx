import { useRoute } from '@react-navigation/native';
import { useIntl } from 'react-intl';
import type { DetailedFigures } from '@/data/records/figures';
import { details } from '../rules/detailCharts';
import { areaTitles } from '../rules/metrics';
import { AnalyticsFrame } from '../sections/AnalyticsFrame';
import { PageBodyDetails } from '../sections/PageBodyDetails';

/** The charts of one area: of which, the address tells. */
export default function PageOrganizationAnalyticsDetails() {
  const intl = useIntl();
  const area = useRoute().name.split('/').at(-1) as keyof DetailedFigures;
  return (
    <AnalyticsFrame
      title={intl.formatMessage(areaTitles[area])}
      eventName={`Analytics ${details[area].eventName} Opened`}
    >
      <PageBodyDetails area={area} />
    </AnalyticsFrame>
  );
}
