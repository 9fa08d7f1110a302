import { useIntl } from 'react-intl';
import { useClock } from '@/data/hooks/useClock';
import { formatCredits } from '@/data/money/prices';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import type { LoadedPayer } from '../frames/PayerLoadGate';
import { balances, getExpiryNotice, getPermanentCredits, hasStartedSubscription } from '../rules/balances';
import { SectionBalancePart } from './SectionBalancePart';
import { SectionTransactions } from './SectionTransactions';

/** A balance for administrators, who can change its expiring and its permanent part. */
export function PageBodyBalanceManagement({ kind, payer }: { kind: keyof typeof balances; payer: LoadedPayer }) {
  const intl = useIntl();
  const balance = balances[kind];
  const { record } = payer;
  const expiring = record[balance.expiring] ?? 0;
  const hasExpiring = useClock((now) => hasStartedSubscription(record, now));
  const expiryNotice = useClock((now) => getExpiryNotice(intl, balance, record, now));
  const header = intl.formatMessage(balance.manage);

  return (
    <PageBodyScrollView>
      <TitleValueLabel value={balance.format(record[balance.total] ?? 0)} />
      <SectionTransactions />
      {hasExpiring && (
        <SectionBalancePart
          kind={kind}
          payer={payer}
          isExpiring
          header={header}
          label={intl.formatMessage({ defaultMessage: 'Expiring' })}
          value={balance.format(expiring)}
          available={expiring}
          footer={expiryNotice}
        />
      )}
      {kind === 'credits' && (
        <SectionBalancePart
          kind={kind}
          payer={payer}
          isExpiring={false}
          header={hasExpiring ? undefined : header}
          label={intl.formatMessage({ defaultMessage: 'Permanent' })}
          value={formatCredits(record.creditsBalancePermanent ?? 0)}
          available={getPermanentCredits(record)}
          footer={intl.formatMessage({
            id: 'suite-page-organization-community-user-credits-permanent-desc',
            defaultMessage: "Available until they're spent.",
          })}
        />
      )}
    </PageBodyScrollView>
  );
}
