import type { ReactNode } from 'react';
import { defineMessages, useIntl } from 'react-intl';
import { getTransactionMoneyStatusWithAmountTranslation } from '@/features/payments/rules/getTransactionMoneyStatusWithAmountTranslation';
import { Multiselect } from '@/ui/inputs/Multiselect';
import { SegmentedControl } from '@/ui/inputs/SegmentedControl';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { type ReportValues, TRANSACTION_KINDS, TRANSACTION_STATUSES } from '../rules/reportDefinitions';

interface TransactionFiltersProps {
  values: ReportValues;
  onChange: (changes: Partial<ReportValues>) => void;
  /** Filter for the payer. */
  children: ReactNode;
}

const kindTitles = defineMessages({
  money: { defaultMessage: 'Money' },
  credits: { defaultMessage: 'Credits' },
  dayPasses: { defaultMessage: 'Day Passes' },
});

/** Filters for the kind of transactions, and for the status of money transactions. */
export function TransactionFilters({ values, onChange, children }: TransactionFiltersProps) {
  const intl = useIntl();
  const { transactionKind, statuses } = values;
  return (
    <>
      <SectionGroup>
        <SegmentedControl
          items={TRANSACTION_KINDS.map((value) => ({ value, title: intl.formatMessage(kindTitles[value]) }))}
          selected={transactionKind}
          onChange={(kind) => onChange({ transactionKind: kind })}
        />
      </SectionGroup>
      {children}
      {transactionKind === 'money' && (
        <Multiselect
          header={intl.formatMessage({ defaultMessage: 'Status' })}
          items={TRANSACTION_STATUSES.map((status) => ({
            id: status,
            label: getTransactionMoneyStatusWithAmountTranslation({ intl, status }),
          }))}
          itemsIdsSelected={statuses}
          labelSelectNative={intl.formatMessage({ defaultMessage: 'Select' })}
          labelTitle={intl.formatMessage({ defaultMessage: 'Select Status' })}
          onItemsSelect={({ itemsIdsSelected }) => onChange({ statuses: itemsIdsSelected })}
        />
      )}
    </>
  );
}
