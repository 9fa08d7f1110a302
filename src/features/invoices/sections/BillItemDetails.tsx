import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { getDateTimeLongConfig } from '@/data/helpers/dateFormats';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import { usePlace } from '@/data/hooks/place';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_CUSTOM,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItem,
} from '@/data/records/billItem';
import { ActionLinkCommunityMemberOrProfile } from '@/ui/buttons/ActionLinkCommunityMemberOrProfile';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TitleValueLabel } from '@/ui/text/TitleValueLabel';
import { getBillItemTypeTranslated } from '../rules/billItemTexts';
import { formatAmount } from '../rules/formatAmount';
import { SectionLinkedRecord } from './SectionLinkedRecord';

const creatorNotes: Record<string, MessageDescriptor> = {
  ...defineMessages({
    [BILL_ITEM_TYPE_CREDITS]: {
      defaultMessage: 'Credits were purchased and added to the invoice by {userName}.',
    },
    [BILL_ITEM_TYPE_CUSTOM]: {
      defaultMessage: 'This invoice item was created by {userName}.',
    },
    [BILL_ITEM_TYPE_DESK_BOOKING]: {
      defaultMessage: 'This booking was created and added to the invoice by {userName}.',
    },
    [BILL_ITEM_TYPE_ROOM_BOOKING]: {
      defaultMessage: 'This booking was created and added to the invoice by {userName}.',
    },
    [BILL_ITEM_TYPE_EVENT_USER]: {
      defaultMessage: 'This ticket was purchased and added to the invoice by {userName}.',
    },
    [BILL_ITEM_TYPE_SERVICE_APPLICATION]: {
      defaultMessage: 'This product was purchased and added to the invoice by {userName}.',
    },
  }),
};

/** All that there is to know of a line of an invoice. */
export function BillItemDetails({ billItem }: { billItem: BillItem }) {
  const { altCurrencyCode, createDate, currencyCode, taxAmount, userCreatedBy } = billItem;
  const intl = useIntl();
  const { organization } = usePlace();
  const format = (amount: number, altAmount: number | undefined) =>
    formatAmount({ altAmount, altCurrencyCode, amount, currencyCode, intl });
  const creatorNote = creatorNotes[billItem.type ?? ''];

  const creator = userCreatedBy && (
    <ActionLinkCommunityMemberOrProfile
      key="userName"
      membershipId={billItem.membershipRefCreatedBy}
      organizationId={billItem.organizationRef}
      userId={userCreatedBy.id}
    >
      {getUserFullNameOrDeleted({ intl, user: userCreatedBy })}
    </ActionLinkCommunityMemberOrProfile>
  );

  return (
    <>
      <TitleValueLabel
        label={getBillItemTypeTranslated({ billItem, intl })}
        value={format(billItem.grossAmount, billItem.altGrossAmount)}
      />
      <SectionGroup footer={creator && creatorNote && intl.formatMessage(creatorNote, { userName: creator })}>
        <ListItemLabelValue
          iconLeftNameAndroid="event"
          label={intl.formatMessage({ defaultMessage: 'Date' })}
          value={createDate && intl.formatDate(createDate, getDateTimeLongConfig(organization.timezoneId))}
        />
        {taxAmount !== undefined && taxAmount !== null && (
          <ListItemLabelValue
            label={intl.formatMessage({ defaultMessage: 'Tax (incl.)' })}
            value={format(taxAmount, billItem.altTaxAmount)}
          />
        )}
      </SectionGroup>
      <SectionLinkedRecord of={billItem} />
    </>
  );
}
