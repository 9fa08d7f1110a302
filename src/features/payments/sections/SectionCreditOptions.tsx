import { useIntl } from 'react-intl';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { formatCredits } from '@/data/money/prices';
import { getPriceWithTaxes } from '@/data/money/taxes';
import { useSelectorCreditOptionsByOrganizationId } from '@/data/selectors/creditOptions';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { FlexboxBox4 } from '@/ui/pages/FlexboxBox4';
import { FlexboxRowWrapperWithPadding } from '@/ui/pages/FlexboxRowWrapperWithPadding';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { SectionHeader } from '@/ui/sections/SectionHeader';
import { SectionLoadStatus } from '@/ui/sections/SectionLoadStatus';
import { useUnconfirmedPurchaseAlert } from '../checkout/useUnconfirmedPurchaseAlert';
import type { PayerIds } from '../frames/PayerLoadGate';
import { ButtonCreditOption } from './ButtonCreditOption';
import { createCreditPurchaseDefinition } from './useCreditPurchase';

/** Credit packages of the location. A tap opens the checkout for the given buyer. */
export function SectionCreditOptions({ buyer }: { buyer: PayerIds }) {
  const intl = useIntl();
  const navigation = useNavigation();
  const pageWidth = usePageWidth();
  const { organization } = useOrganizationContext();
  const load = useLoad(fetchCreditOptionsGet, { organizationId: organization.id });
  const creditOptions = useSelectorCreditOptionsByOrganizationId(organization.id);
  useUnconfirmedPurchaseAlert(createCreditPurchaseDefinition(organization.id));
  if (creditOptions.length === 0 && !load.isLoading && !load.error) return null;

  return (
    <>
      <SectionHeader label={intl.formatMessage({ defaultMessage: 'Buy Credits' })} />
      {creditOptions.length === 0 && <SectionLoadStatus load={load} />}
      <FlexboxRowWrapperWithPadding stylePaddingHorizontal={12} stylePaddingVertical={0}>
        {creditOptions.map((creditOption) => {
          const { amount, id, priceDiscounted } = creditOption;
          const price = { style: 'currency', currency: organization.currencyCode } as const;
          return (
            <FlexboxBox4 key={id} screenWidth={pageWidth}>
              <ButtonCreditOption
                title={formatCredits(amount)}
                price={getPriceWithTaxes({
                  ...organization,
                  intl,
                  priceLabel: intl.formatNumber(priceDiscounted, price),
                })}
                onTap={() =>
                  navigation.navigate('ModalOrganizationCreditOptionPurchase', {
                    ...buyer,
                    creditOption,
                    organization,
                  })
                }
              />
            </FlexboxBox4>
          );
        })}
      </FlexboxRowWrapperWithPadding>
    </>
  );
}
