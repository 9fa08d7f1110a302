import { useIntl } from 'react-intl';
import { isCurrencyRateValid } from '@/data/forms/validation';
import { getCurrencyLabelWithSymbol, getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import type { AltCurrency } from '@/data/records/altCurrency';
import { useAppDispatch } from '@/data/store/hooks';
import { parseNumberFromString } from '@/data/texts/numbers';
import type { getModalSaveButton } from '@/ui/headers/headerButtons';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { ModalForm } from '@/ui/modals/ModalForm';
import { useRecordForm } from '@/ui/modals/useRecordForm';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { editAltCurrency } from '../api/editAltCurrency';
import { fetchAltCurrencyCreate } from '../api/fetchAltCurrencyCreate';
import type { CurrencyExchangeRate } from '../api/fetchCurrenciesExchangeRatesGet';

interface AltCurrencyFormProps {
  title: string;
  getButton: typeof getModalSaveButton;
  offered: CurrencyExchangeRate[];
  /** The currency to edit, or the initial values of a new one. */
  altCurrency: AltCurrency | Omit<AltCurrency, 'id'>;
  organizationCurrencyCode: string;
}

/** Form for an additional currency, whose exchange rate is updated by the server or set by an administrator. */
export function AltCurrencyForm({
  title,
  getButton,
  offered,
  altCurrency,
  organizationCurrencyCode,
}: AltCurrencyFormProps) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const isStored = 'id' in altCurrency;
  const findRate = (code: string) => offered.find(({ currencyCode }) => currencyCode === code)?.exchangeRate;
  /**
   * If the rate is unknown, leaves the field empty, because the rate of the previously selected currency would be
   * wrong.
   */
  const getNewValues = (code: string) => {
    const rate = findRate(code);
    return { currencyCode: code, isAutoUpdate: Boolean(rate), exchangeRate: String(rate ?? '') };
  };
  const { form, submit } = useRecordForm({
    record: isStored ? altCurrency : undefined,
    initialValues: isStored
      ? {
          currencyCode: altCurrency.currencyCode,
          isAutoUpdate: Boolean(altCurrency.isAutoUpdate),
          exchangeRate: String(altCurrency.exchangeRate),
        }
      : getNewValues(altCurrency.currencyCode),
    validators: { exchangeRate: (rate, { isAutoUpdate }) => isAutoUpdate || isCurrencyRateValid(rate) },
    getFields: (values) => ({
      ...values,
      exchangeRate: parseNumberFromString(values.exchangeRate) ?? altCurrency.exchangeRate,
    }),
    save: ({ edited: { currencyCode, exchangeRate, isAutoUpdate }, ...edit }) => {
      const currentRate = isAutoUpdate ? findRate(currencyCode) : undefined;
      const edited = { currencyCode, exchangeRate: currentRate ?? exchangeRate, isAutoUpdate };
      return dispatch(
        isStored
          ? editAltCurrency({ organizationId: altCurrency.organizationRef, id: altCurrency.id, ...edit, edited })
          : fetchAltCurrencyCreate({ altCurrency: { ...altCurrency, ...edited } }),
      );
    },
  });
  const { currencyCode, isAutoUpdate, exchangeRate } = form.values;
  const listedRate = findRate(currencyCode);

  const currencyField = {
    iconLeftNameAndroid: 'account-balance' as const,
    label: intl.formatMessage({ defaultMessage: 'Currency' }),
  };
  const currencyTo = getCurrencySymbolByCurrencyCode({ currencyCode, intl });
  const currencyFrom = getCurrencySymbolByCurrencyCode({ currencyCode: organizationCurrencyCode, intl });

  return (
    <ModalForm title={title} form={form} submit={submit} getButton={getButton}>
      <SectionGroup
        footer={
          listedRate
            ? isAutoUpdate &&
              intl.formatMessage({
                defaultMessage: 'Exchange rates are updated automatically based on trusted data sources.',
              })
            : intl.formatMessage({ defaultMessage: 'This currency does not support autoupdate.' })
        }
      >
        {isStored ? (
          <ListItemLabelValue {...currencyField} value={getCurrencyLabelWithSymbol(intl, currencyCode)} />
        ) : (
          <ListItemSelect
            {...currencyField}
            items={offered.map(({ currencyCode: code }) => ({
              key: code,
              value: code,
              label: getCurrencyLabelWithSymbol(intl, code),
            }))}
            selected={currencyCode}
            onChange={(code) => form.setValues(getNewValues(code))}
          />
        )}
        <ListItemSwitch
          label={intl.formatMessage({ defaultMessage: 'Autoupdate Rate' })}
          isChecked={isAutoUpdate}
          // If there is no current rate, automatic updates can be turned off, but not on.
          isDisabled={!listedRate && !isAutoUpdate}
          onChange={(isOn) =>
            form.setValues({ isAutoUpdate: isOn, exchangeRate: listedRate ? String(listedRate) : exchangeRate })
          }
        />
      </SectionGroup>
      <SectionGroup>
        <TextInputAndroid
          {...form.getFieldProps('exchangeRate')}
          iconLeftNameAndroid="payment"
          type="rate"
          label={intl.formatMessage(
            { defaultMessage: 'Exchange Rate, {currencyTo}/{currencyFrom}' },
            { currencyTo, currencyFrom },
          )}
          placeholder={currencyTo}
          isDisabled={isAutoUpdate}
          isRequired={!isAutoUpdate}
          textError={intl.formatMessage({ defaultMessage: 'Type a valid exchange rate.' })}
        />
      </SectionGroup>
    </ModalForm>
  );
}
