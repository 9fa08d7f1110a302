import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { isMembershipRoleTypeAdminOrMember } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { PageProps } from '@/ui/navigation/screen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { type Owner, PayerLadder } from '../frames/PayerLadder';
import { balances, getExpiryLabel } from '../rules/balances';
import { SectionCreditOptions } from '../sections/SectionCreditOptions';
import { SectionTransactions } from '../sections/SectionTransactions';

interface BalancePageProps
  extends PageProps<
    '/suite/organizations/:organizationId/membership/member/credits',
    /** Opens above the page: a notification tells of it. */
    'transactionId'
  > {
  owner: Owner;
  subject: keyof typeof balances;
}

/** The credits or day passes of the viewer, or of their company, and more credits to buy. */
export default function PageBalance({ owner, route, subject }: BalancePageProps) {
  const { organizationId, transactionId } = route.params;
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = usePlace();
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
      <PayerLadder
        owner={owner}
        topic="balance"
        closedText={organization[balance.isEnabled] ? undefined : intl.formatMessage(balance.closed[owner])}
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
      </PayerLadder>
    </>
  );
}
