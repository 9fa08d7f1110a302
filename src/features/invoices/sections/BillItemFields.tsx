import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { MAX_QUANTITY } from '@/data/forms/limits';
import type { Form } from '@/data/hooks/useForm';
import { getCurrencySymbolByCurrencyCode } from '@/data/money/prices';
import type { Bill } from '@/data/records/bill';
import { ListItemStepper } from '@/ui/inputs/ListItemStepper';
import { SectionGroupInput } from '@/ui/inputs/SectionGroupInput';
import { TextInputAndroid } from '@/ui/inputs/TextInputAndroid';
import { SectionGroup } from '@/ui/sections/SectionGroup';

export interface BillItemValues {
  description: string;
  amount: string;
  quantity: number;
}

interface BillItemFieldsProps {
  bill: Bill;
  form: Form<BillItemValues>;
  autoFocus?: boolean;
  /** Whether the price excludes the tax. */
  isTaxAdded: boolean;
  /** The tax rate, shown below the price. */
  children?: ReactNode;
}

/** Fields of an invoice line that an administrator writes. */
export function BillItemFields({ bill, form, autoFocus = false, isTaxAdded, children }: BillItemFieldsProps) {
  const intl = useIntl();
  const { quantity } = form.values;
  const nameLabel = intl.formatMessage({ id: 'invoice-item-title', defaultMessage: 'Name' });

  return (
    <>
      <SectionGroupInput
        {...form.getFieldProps('description')}
        isRequired
        autoFocus={autoFocus}
        autoCapitalize="sentences"
        label={nameLabel}
        placeholder={nameLabel}
        textError={intl.formatMessage({ defaultMessage: 'Type a {label}.' }, { label: nameLabel })}
      />
      <SectionGroup
        header={intl.formatMessage({ defaultMessage: 'Payment' })}
        footer={isTaxAdded && intl.formatMessage({ defaultMessage: 'The price excludes the tax.' })}
      >
        <TextInputAndroid
          {...form.getFieldProps('amount')}
          isRequired
          iconLeftNameAndroid="payment"
          type="number"
          label={intl.formatMessage(
            { defaultMessage: 'Unit Price, {currencySymbol}' },
            { currencySymbol: getCurrencySymbolByCurrencyCode({ currencyCode: bill.currencyCode, intl }) },
          )}
          textError={intl.formatMessage({ defaultMessage: 'Type a valid amount.' })}
        />
        {children}
      </SectionGroup>
      <SectionGroup>
        <ListItemStepper
          label={intl.formatMessage({ defaultMessage: 'Quantity' })}
          value={quantity}
          valueMin={1}
          valueMax={MAX_QUANTITY}
          onMinusTap={() => form.setValues({ quantity: quantity - 1 })}
          onPlusTap={() => form.setValues({ quantity: quantity + 1 })}
        />
      </SectionGroup>
    </>
  );
}
