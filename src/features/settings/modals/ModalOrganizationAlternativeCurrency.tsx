import { useIntl } from 'react-intl';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import type { AltCurrency } from '@/data/records/altCurrency';
import { HeaderForModals } from '@/ui/headers/HeaderForModals';
import { getModalCloseButton, getModalCreateButton, getModalSaveButton } from '@/ui/headers/headerButtons';
import type { ModalProps } from '@/ui/navigation/createScreen';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { PageBodyError } from '@/ui/pages/PageBodyError';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodyNoData } from '@/ui/pages/PageBodyNoData';
import { withMiddlewareLoginRequired } from '@/ui/pages/withMiddlewareLoginRequired';
import { fetchCurrenciesExchangeRatesGet } from '../api/fetchCurrenciesExchangeRatesGet';
import { AltCurrencyForm } from '../sections/AltCurrencyForm';

interface LocationParameters {
  organizationId: string;
  organizationCurrencyCode: string;
}
export type NewAltCurrencyParameters = LocationParameters & { organizationAltCurrencies: AltCurrency[] };
export type EditAltCurrencyParameters = LocationParameters & { altCurrency: AltCurrency };

/** Adds an additional currency to a location, or edits the exchange rate of one. */
function ModalOrganizationAlternativeCurrency({
  route,
}: ModalProps<NewAltCurrencyParameters | EditAltCurrencyParameters>) {
  const { params } = route;
  const { organizationId, organizationCurrencyCode } = params;
  const altCurrency = 'altCurrency' in params ? params.altCurrency : undefined;
  const intl = useIntl();
  const close = useCloseScreen();
  const { response, error } = useLatestResponse(fetchCurrenciesExchangeRatesGet, {
    currencyCode: organizationCurrencyCode,
  });

  const taken = 'organizationAltCurrencies' in params ? params.organizationAltCurrencies : [];
  const offered = response?.filter(
    ({ currencyCode }) =>
      currencyCode !== organizationCurrencyCode && !taken.some((each) => each.currencyCode === currencyCode),
  );
  const title = altCurrency
    ? intl.formatMessage({ defaultMessage: 'Edit Currency' })
    : intl.formatMessage({ defaultMessage: 'New Currency' });
  const getButton = altCurrency ? getModalSaveButton : getModalCreateButton;

  const [first] = offered ?? [];
  if (offered && first)
    return (
      <AltCurrencyForm
        title={title}
        getButton={getButton}
        offered={offered}
        altCurrency={altCurrency ?? { organizationRef: organizationId, exchangeRate: 1, isAutoUpdate: true, ...first }}
        organizationCurrencyCode={organizationCurrencyCode}
      />
    );

  const getBody = () => {
    if (error || (offered && altCurrency))
      return (
        <PageBodyError
          error={error}
          connectionErrorText={intl.formatMessage({
            defaultMessage: "Couldn't get currencies. Check internet connection.",
          })}
        />
      );
    if (!offered) return <PageBodyLoading />;
    return <PageBodyNoData text={intl.formatMessage({ defaultMessage: 'No currencies available' })} />;
  };
  return (
    <>
      <HeaderForModals
        titleText={title}
        leftButtons={[getModalCloseButton({ intl, onTap: close })]}
        rightButtons={[getButton({ intl, enabled: false })]}
      />
      {getBody()}
    </>
  );
}

export default withMiddlewareLoginRequired(ModalOrganizationAlternativeCurrency);
