import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { isMembershipRoleTypeAdminOrMember } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { type PayerKind, PayerLoadGate } from '../frames/PayerLoadGate';
import { balances, getExpiryLabel } from '../rules/balances';
import { SectionCreditOptions } from '../sections/SectionCreditOptions';
import { SectionTransactions } from '../sections/SectionTransactions';

interface BalancePageProps
  extends PageProps<
    '/suite/organizations/:organizationId/membership/member/credits',
    /** Set by push notifications: the id of a transaction that opens above the page. */
    'transactionId'
  > {
  owner: PayerKind;
  subject: keyof typeof balances;
}

/** Credits or day passes of the user or their company, with credit packages to buy. */
export default function PageBalance({ owner, route, subject }: BalancePageProps) {
  const { organizationId, transactionId } = route.params;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = useOrganizationContext();
  const balance = balances[subject];
  const isCredits = subject === 'credits';
  useTrackAmplitudePageOpenEvent(
    `Membership ${owner === 'own' ? 'Member' : 'Company'} ${isCredits ? 'Credits' : 'Day Passes'} Opened`,
  );

  const openTransaction = useEffectEvent((id: string) => {
    const name = isCredits ? 'transactionCreditsId' : 'transactionDayPassId';
    navigation.navigate('ModalOrganizationTransaction', { organizationId, [name]: id });
  });
  useEffect(() => {
    if (!transactionId) return;
    const frame = requestAnimationFrame(() => openTransaction(transactionId));
    return () => cancelAnimationFrame(frame);
  }, [transactionId]);

  return (
    <>
      <HeaderForPages titleText={intl.formatMessage(balance.title)} />
      <PayerLoadGate
        owner={owner}
        topic="balance"
        unavailableText={organization[balance.isEnabled] ? undefined : intl.formatMessage(balance.closed[owner])}
      >
        {({ ids, record }) => (
          <PageBodyScrollView>
            <TitleValueLabel
              label={getExpiryLabel(intl, balance, record)}
              value={balance.format(record[balance.total] ?? 0)}
            />
            <SectionTransactions />
            {isCredits && isMembershipRoleTypeAdminOrMember(roleType) && <SectionCreditOptions buyer={ids} />}
          </PageBodyScrollView>
        )}
      </PayerLoadGate>
    </>
  );
}
