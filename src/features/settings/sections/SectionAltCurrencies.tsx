import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getCurrencyLabel } from '@/data/money/prices';
import { useAppDispatch } from '@/data/store/hooks';
import { formatRate } from '@/data/texts/numbers';
import { compareTexts, getStringToCompare } from '@/data/texts/texts';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { SectionRecords } from '@/ui/sections/SectionRecords';
import { fetchAltCurrencyDelete } from '../api/fetchAltCurrencyDelete';

/** Additional currencies in which invoices show their amounts. */
export function SectionAltCurrencies() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { organization } = useOrganizationContext();
  const { altCurrencies: organizationAltCurrencies = [], id: organizationId } = organization;
  const opened = { organizationId, organizationCurrencyCode: organization.currencyCode };

  return (
    <SectionRecords
      header={intl.formatMessage({ defaultMessage: 'Alternative Currencies' })}
      footer={intl.formatMessage({ defaultMessage: 'Invoice items and totals appear in more than one currency.' })}
      records={[...organizationAltCurrencies].sort((one, other) =>
        compareTexts(getStringToCompare(one.currencyCode), getStringToCompare(other.currencyCode)),
      )}
      iconLeftNameAndroid="account-balance"
      getLabel={({ currencyCode }) => getCurrencyLabel(intl, currencyCode)}
      getValue={({ exchangeRate }) => formatRate(intl, exchangeRate)}
      labelAdd={intl.formatMessage({ defaultMessage: 'Add' })}
      onAdd={() =>
        navigation.navigate('ModalOrganizationAlternativeCurrencyAdd', { ...opened, organizationAltCurrencies })
      }
      onEdit={(altCurrency) =>
        navigation.navigate('ModalOrganizationAlternativeCurrencyEdit', { ...opened, altCurrency })
      }
      deletion={({ currencyCode }) => {
        const altCurrency = getCurrencyLabel(intl, currencyCode);
        return {
          title: intl.formatMessage({ defaultMessage: 'Delete {altCurrency}' }, { altCurrency }),
          text: intl.formatMessage(
            {
              defaultMessage:
                'Are you sure you want to delete {altCurrency}? All setups with this currency will be lost.',
            },
            { altCurrency },
          ),
          remove: (record) => dispatch(fetchAltCurrencyDelete({ altCurrency: record })),
        };
      }}
    />
  );
}
