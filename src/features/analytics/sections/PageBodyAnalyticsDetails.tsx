import { useIntl } from 'react-intl';
import { getLoadErrorText } from '@/data/errors/errors';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { DetailedStatistics } from '@/data/records/statistics';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { useDetailedStatistics } from '../api/useStatistics';
import { type BarChartPageDefinition, chartsByArea, type PieChartPageDefinition } from '../rules/detailCharts';
import { BarChartsWithPeriod } from './BarChartsWithPeriod';
import { PieCharts } from './PieCharts';

export function PageBodyAnalyticsDetails<Area extends keyof DetailedStatistics>({ area }: { area: Area }) {
  const intl = useIntl();
  const { currencyCode } = useOrganizationContext().organization;
  const { response, error, isLoading, reload } = useDetailedStatistics(area);
  const { getBars, getPies } = chartsByArea[area] as
    | BarChartPageDefinition<DetailedStatistics[Area]>
    | PieChartPageDefinition<DetailedStatistics[Area]>;

  if (isLoading) return <PageBodyLoading />;
  if (!response)
    return (
      <PageBodyNoData
        text={getLoadErrorText(
          error,
          intl,
          intl.formatMessage({ defaultMessage: "Couldn't show analytics. Check internet connection." }),
        )}
        button={
          <ButtonBigWrapper>
            <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={reload} />
          </ButtonBigWrapper>
        }
      />
    );
  return (
    <PageBodyScrollView>
      {getBars && <BarChartsWithPeriod charts={getBars(response, intl, currencyCode)} />}
      {getPies && <PieCharts charts={getPies(response, intl, currencyCode)} />}
    </PageBodyScrollView>
  );
}
