import { useIntl } from 'react-intl';
import { trackAmplitudeEvent } from '@/data/analytics/productEvents';
import { formatDate, getDateTimeConfig } from '@/data/dates/dateFormats';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { SectionPurchasedItem } from '@/features/invoices/sections/SectionPurchasedItem';
import { ActionLinkCommunityMemberOrProfile } from '@/ui/buttons/ActionLinkCommunityMemberOrProfile';
import { ButtonPdf } from '@/ui/buttons/ButtonPdf';
import { FlexboxRowCentered } from '@/ui/pages/FlexboxRowCentered';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { isCreditsTransaction, isDayPassesTransaction } from '../rules/balanceTransactions';
import { type AnyTransaction, describeTransaction } from '../rules/describeTransaction';
import {
  getMoneyTransactionMethod,
  getMoneyTransactionStatus,
  getTransactionMoneyPaymentTypeTranslated,
} from '../rules/moneyTransactions';

/** All details of a transaction. */
export function TransactionDetails({ transaction }: { transaction: AnyTransaction }) {
  const intl = useIntl();
  const { organization } = useOrganizationContext();
  const { deskBooking, eventUser, order, roomBooking, userCreatedBy } = transaction;
  const { label, value, creatorNote } = describeTransaction(intl, transaction);
  const money = isCreditsTransaction(transaction) || isDayPassesTransaction(transaction) ? undefined : transaction;
  const status = money && getMoneyTransactionStatus(intl, money);

  const creator = userCreatedBy && (
    <ActionLinkCommunityMemberOrProfile
      key="userName"
      membershipId={transaction.membershipRefCreatedBy}
      organizationId={transaction.organizationRef}
      userId={userCreatedBy.id}
    >
      {getUserFullNameOrDeleted({ intl, user: userCreatedBy })}
    </ActionLinkCommunityMemberOrProfile>
  );

  return (
    <PageBodyScrollView>
      <TitleValueLabel label={label} value={value} />
      {money?.receiptPdfUrl && (
        <FlexboxRowCentered>
          <ButtonPdf
            label={intl.formatMessage({ defaultMessage: 'View Receipt' })}
            name={money.id}
            url={money.receiptPdfUrl}
            onTap={() => trackAmplitudeEvent('View Receipt')}
          />
        </FlexboxRowCentered>
      )}
      <SectionGroup
        footer={creator && creatorNote && intl.formatMessage(creatorNote, { userName: creator })}
        footerError={
          money?.errorDescription &&
          intl.formatMessage(
            { defaultMessage: '{integration} returned the following error: "{errorDescription}"' },
            {
              integration: getTransactionMoneyPaymentTypeTranslated(intl, money),
              errorDescription: money.errorDescription,
            },
          )
        }
      >
        <ListItemLabelValue
          iconLeftNameAndroid="event"
          label={intl.formatMessage({ defaultMessage: 'Date' })}
          value={formatDate(intl, transaction.date, getDateTimeConfig(organization.timezoneId))}
        />
        {money && (
          <ListItemLabelValue
            iconLeftNameAndroid="payment"
            label={intl.formatMessage({ defaultMessage: 'Method' })}
            value={getMoneyTransactionMethod(intl, money)}
          />
        )}
        {status && <ListItemLabelValue label={intl.formatMessage({ defaultMessage: 'Status' })} value={status} />}
      </SectionGroup>
      <SectionPurchasedItem item={{ deskBooking, eventUser, order, roomBooking }} />
    </PageBodyScrollView>
  );
}
