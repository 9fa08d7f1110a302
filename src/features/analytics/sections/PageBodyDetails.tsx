import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import type { DetailedFigures } from '@/data/records/figures';
import { ButtonBigPrimary } from '@/ui/buttons/ButtonBigPrimary';
import { ButtonBigWrapper } from '@/ui/buttons/ButtonBigWrapper';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { useDetails } from '../api/useFigures';
import { type BarDetails, details, type PieDetails } from '../rules/detailCharts';
import { DetailBars } from './DetailBars';
import { DetailPies } from './DetailPies';

export function PageBodyDetails<Area extends keyof DetailedFigures>({ area }: { area: Area }) {
  const intl = useIntl();
  const { currencyCode } = usePlace().organization;
  const { data, isLoading, isValidating, mutate } = useDetails(area);
  const { getBars, getPies } = details[area] as BarDetails<DetailedFigures[Area]> | PieDetails<DetailedFigures[Area]>;

  if (isLoading || (isValidating && !data)) return <PageBodyLoading />;
  if (!data)
    return (
      <PageBodyNoData
        text={intl.formatMessage({ defaultMessage: "Couldn't show analytics. Check internet connection." })}
        button={
          <ButtonBigWrapper>
            <ButtonBigPrimary label={intl.formatMessage({ defaultMessage: 'Retry' })} onTap={() => mutate()} />
          </ButtonBigWrapper>
        }
      />
    );
  return (
    <PageBodyScrollView>
      {getBars && <DetailBars charts={getBars(data, intl, currencyCode)} />}
      {getPies && <DetailPies charts={getPies(data, intl, currencyCode)} />}
    </PageBodyScrollView>
  );
}
