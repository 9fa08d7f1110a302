import { useIntl } from 'react-intl';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { formatBillBalance } from '@/data/money/formatBillBalance';
import { formatCredits } from '@/data/money/prices';
import type { Payer } from '@/data/records/payer';
import { IconPaymentFailed } from '@/ui/images/IconPaymentFailed';
import { areInvoicesShown } from '../rules/areInvoicesShown';
import {
  ButtonFullWithIconCard,
  ButtonFullWithIconGrade,
  ButtonFullWithIconLocalActivity,
  ButtonFullWithIconReceipt,
} from './iconRows';

interface FinanceButtonsProps {
  /** The company or member whose balances are shown. */
  payer: Payer | undefined;
  /** `billBalanceToPay` for the payer, `billBalanceTotal` for administrators. */
  billBalance: 'billBalanceToPay' | 'billBalanceTotal';
  getHref: (page: 'credits' | 'day_passes' | 'bills' | 'payments') => string;
  /** Which of the pages the user can access. */
  hasBalances?: boolean;
  hasBills?: boolean;
  hasPayments?: boolean;
}

/**
 * Links to a payer's credits, day passes, invoices and payments, with their balances. Features that the location
 * doesn't use are hidden.
 */
export function FinanceButtons({
  payer = {},
  billBalance,
  getHref,
  hasBalances = true,
  hasBills = true,
  hasPayments = true,
}: FinanceButtonsProps) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();

  return (
    <>
      {hasBalances && organization.creditsEnabled && (
        <ButtonFullWithIconGrade
          label={intl.formatMessage({ defaultMessage: 'Credits' })}
          value={formatCredits(payer.creditsBalance ?? 0)}
          href={getHref('credits')}
        />
      )}
      {hasBalances && organization.dayPassesEnabled && (
        <ButtonFullWithIconLocalActivity
          label={intl.formatMessage({ defaultMessage: 'Day Passes' })}
          value={payer.dayPassesBalance ?? 0}
          href={getHref('day_passes')}
        />
      )}
      {hasBills && areInvoicesShown(organization, payer) && (
        <ButtonFullWithIconReceipt
          label={intl.formatMessage({ defaultMessage: 'Invoices' })}
          value={formatBillBalance({ intl, organization, payer, field: billBalance })}
          renderIconCustom={payer.billAutoChargeFailed ? ({ size }) => <IconPaymentFailed size={size} /> : undefined}
          href={getHref('bills')}
        />
      )}
      {hasPayments && (
        <ButtonFullWithIconCard
          label={intl.formatMessage({ defaultMessage: 'Payments' })}
          value={payer.paymentMethod?.mask}
          href={getHref('payments')}
        />
      )}
    </>
  );
}
