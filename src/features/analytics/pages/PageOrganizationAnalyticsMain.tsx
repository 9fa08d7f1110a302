import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FlexboxBox8 } from '@/ui/pages/FlexboxBox8';
import { FlexboxRowWrapperWithPadding } from '@/ui/pages/FlexboxRowWrapperWithPadding';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { metrics } from '../rules/metrics';
import { AnalyticsPageLayout } from '../sections/AnalyticsPageLayout';
import { ButtonMetric } from '../sections/ButtonMetric';

/** Overview page with the most important values of a location. */
export default function PageOrganizationAnalyticsMain() {
  const intl = useIntl();
  const navigation = useNavigation();
  const pageWidth = usePageWidth();
  const { organization } = useOrganizationContext();
  const { id: organizationId, timezoneId } = organization;

  return (
    <AnalyticsPageLayout
      title={intl.formatMessage({ defaultMessage: 'Analytics' })}
      eventName="Analytics Opened"
      rightButtons={[
        {
          label: intl.formatMessage({ defaultMessage: 'Create Report' }),
          showInContextMenu: true,
          onTap: () => navigation.navigate('ModalOrganizationAnalyticsReportCreate', { organizationId, timezoneId }),
        },
      ]}
    >
      <PageBodyScrollView>
        <FlexboxRowWrapperWithPadding>
          {metrics
            .filter(({ isShown = () => true }) => isShown(organization))
            .map((metric) => (
              <FlexboxBox8 key={metric.area} screenWidth={pageWidth}>
                <ButtonMetric metric={metric} />
              </FlexboxBox8>
            ))}
        </FlexboxRowWrapperWithPadding>
      </PageBodyScrollView>
    </AnalyticsPageLayout>
  );
}
