import { useIntl } from 'react-intl';
import { getLoadErrorText } from '@/data/helpers/errors';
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
  const { answer, error, isLoading, reload } = useDetails(area);
  const { getBars, getPies } = details[area] as BarDetails<DetailedFigures[Area]> | PieDetails<DetailedFigures[Area]>;

  if (isLoading) return <PageBodyLoading />;
  if (!answer)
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
      {getBars && <DetailBars charts={getBars(answer, intl, currencyCode)} />}
      {getPies && <DetailPies charts={getPies(answer, intl, currencyCode)} />}
    </PageBodyScrollView>
  );
}
