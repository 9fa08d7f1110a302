import { useIntl } from 'react-intl';
import { fetchCreditOptionDelete } from '@/data/calls/fetchCreditOptionDelete';
import { fetchCreditOptionsGet } from '@/data/calls/fetchCreditOptionsGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { formatCredits } from '@/data/money/prices';
import { getPriceWithTaxes } from '@/data/money/taxes';
import { useSelectorCreditOptionsByOrganizationId } from '@/data/selectors/creditOptions';
import { useAppDispatch } from '@/data/store/hooks';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionRecords } from '@/ui/sections/SectionRecords';

export function SectionCreditPackages() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const { currencyCode, id: organizationId, taxEnabled, taxIsInclusive, taxRate } = organization;
  const load = useLoad(fetchCreditOptionsGet, { organizationId });
  const creditOptions = useSelectorCreditOptionsByOrganizationId(organizationId);

  return (
    <SectionRecords
      header={intl.formatMessage({ defaultMessage: 'Credit Packages' })}
      records={creditOptions}
      load={load}
      getLabel={({ amount }) => formatCredits(amount)}
      getValue={({ price }) =>
        getPriceWithTaxes({
          intl,
          priceLabel: intl.formatNumber(price, { style: 'currency', currency: currencyCode }),
          taxEnabled,
          taxIsInclusive,
          taxRate,
        })
      }
      labelAdd={intl.formatMessage({ defaultMessage: 'Create' })}
      onAdd={() => navigation.navigate('ModalOrganizationCreditOptionCreate', { organization })}
      onEdit={(creditOption) =>
        navigation.navigate('ModalOrganizationCreditOptionEdit', { creditOption, organization })
      }
      deletion={{
        title: intl.formatMessage({ defaultMessage: 'Delete Credit Package' }),
        text: intl.formatMessage({ defaultMessage: 'Are you sure you want to delete the credit package?' }),
        remove: ({ id }) => dispatch(fetchCreditOptionDelete({ creditOptionId: id })),
      }}
    />
  );
}
