import type { ReactNode } from 'react';
import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { formatDate, getDateTimeLongConfig } from '@/data/helpers/dateFormats';
import { getUserFullNameOrDeleted } from '@/data/helpers/names';
import type { Bill } from '@/data/records/bill';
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

interface SectionBillItemOriginProps {
  bill: Bill;
  billItem: BillItem;
  children?: ReactNode;
}

/** When a line was put on its invoice, and by whom. */
export function SectionBillItemOrigin({ bill, billItem, children }: SectionBillItemOriginProps) {
  const { createDate, membershipRefCreatedBy, organizationRef, type = '', userCreatedBy } = billItem;
  const intl = useIntl();
  const creatorNote = creatorNotes[type];

  const creator = userCreatedBy && (
    <ActionLinkCommunityMemberOrProfile
      key="userName"
      membershipId={membershipRefCreatedBy}
      organizationId={organizationRef}
      userId={userCreatedBy.id}
    >
      {getUserFullNameOrDeleted({ intl, user: userCreatedBy })}
    </ActionLinkCommunityMemberOrProfile>
  );

  return (
    <SectionGroup footer={creator && creatorNote && intl.formatMessage(creatorNote, { userName: creator })}>
      <ListItemLabelValue
        iconLeftNameAndroid="event"
        label={intl.formatMessage({ defaultMessage: 'Date' })}
        value={createDate && formatDate(intl, createDate, getDateTimeLongConfig(bill.timezoneId))}
      />
      {children}
    </SectionGroup>
  );
}
