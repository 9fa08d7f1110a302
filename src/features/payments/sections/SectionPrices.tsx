import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import type { Form } from '@/data/hooks/useForm';
import { getTaxNotice } from '@/data/money/taxes';
import type { PaymentSwitches } from '@/data/records/integrationAccount';
import { parseNumberFromString } from '@/data/texts/numbers';
import { ListItemSwitch } from '@/ui/inputs/ListItemSwitch';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { getGatewayWarning, type PriceValues } from '../rules/priceFields';
import { useIsPayableOnline } from './useIsPayableOnline';

interface SectionPricesProps {
  form: Form<PriceValues>;
  /** Name of the setting that allows a gateway to charge for this item. */
  gatewaySwitch: keyof PaymentSwitches;
  /** The labels of the price fields contain the unit, such as an hour. */
  labelCredits: string;
  labelMoney: string;
  textErrorCredits?: string;
  /** Whether the item has its own tax rate. */
  customTaxEnabled?: boolean;
  /** Additional fields for the price in money, shown while it is turned on. */
  children?: ReactNode;
}

/** Fields for the price of an item, in credits and in money. */
export function SectionPrices({
  form,
  gatewaySwitch,
  labelCredits,
  labelMoney,
  textErrorCredits,
  customTaxEnabled,
  children,
}: SectionPricesProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const isPayableOnline = useIsPayableOnline(gatewaySwitch);
  const header = intl.formatMessage({ defaultMessage: 'Payment' });
  const { priceCredits, priceMoney, isCreditsEnabled, isMoneyEnabled } = form.values;
  const labels = {
    credits: intl.formatMessage({ defaultMessage: 'Credits' }),
    money: intl.formatMessage({ defaultMessage: 'Money' }),
  };
  /** If the price is 0, suggests turning it off. */
  const getFreeHint = (price: string, label: string) =>
    parseNumberFromString(price) === 0
      ? intl.formatMessage({ defaultMessage: 'Type a price above 0, or disable {label}.' }, { label })
      : undefined;

  // If the location has turned credits off, still show the price in credits if it is the only one. Without it, the item
  // would be free.
  const isCreditsShown = organization.creditsEnabled || (isCreditsEnabled && !isMoneyEnabled);

  return (
    <>
      {isCreditsShown && (
        <SectionGroup
          header={header}
          footer={
            !organization.creditsEnabled &&
            intl.formatMessage({
              defaultMessage: 'Credits are disabled in this location, so nobody can pay this price.',
            })
          }
        >
          <ListItemSwitch
            iconLeftNameAndroid="grade"
            label={labels.credits}
            isChecked={isCreditsEnabled}
            // Set the price, too, to reset its error.
            onChange={(isEnabled) => form.setValues({ isCreditsEnabled: isEnabled, priceCredits })}
          />
          {isCreditsEnabled && (
            <TextInputAndroid
              {...form.getFieldProps('priceCredits')}
              isRequired
              type="number"
              label={labelCredits}
              textError={
                getFreeHint(priceCredits, labels.credits) ??
                textErrorCredits ??
                intl.formatMessage({ defaultMessage: 'Type a valid amount of credits.' })
              }
            />
          )}
        </SectionGroup>
      )}
      <SectionGroup
        header={isCreditsShown ? undefined : header}
        footer={isMoneyEnabled && getTaxNotice({ customTaxEnabled, intl, organization })}
      >
        <ListItemSwitch
          iconLeftNameAndroid="payment"
          label={labels.money}
          isChecked={isMoneyEnabled}
          onChange={(isEnabled) => form.setValues({ isMoneyEnabled: isEnabled, priceMoney })}
        />
        {isMoneyEnabled && (
          <TextInputAndroid
            {...form.getFieldProps('priceMoney')}
            isRequired
            type="number"
            label={labelMoney}
            textWarning={getGatewayWarning(intl, isPayableOnline(priceMoney))}
            textError={
              getFreeHint(priceMoney, labels.money) ?? intl.formatMessage({ defaultMessage: 'Type a valid amount.' })
            }
          />
        )}
        {isMoneyEnabled && children}
      </SectionGroup>
    </>
  );
}
