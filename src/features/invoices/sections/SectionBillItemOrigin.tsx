import type { ReactNode } from 'react';
import { defineMessages, type MessageDescriptor, useIntl } from 'react-intl';
import { formatDate, getDateTimeLongConfig } from '@/data/dates/dateFormats';
import type { Bill } from '@/data/records/bill';
import {
  BILL_ITEM_TYPE_CREDITS,
  BILL_ITEM_TYPE_CUSTOM,
  BILL_ITEM_TYPE_DESK_BOOKING,
  BILL_ITEM_TYPE_EVENT_USER,
  BILL_ITEM_TYPE_PLAN,
  BILL_ITEM_TYPE_PLAN_ADDON,
  BILL_ITEM_TYPE_ROOM_BOOKING,
  BILL_ITEM_TYPE_SERVICE_APPLICATION,
  type BillItem,
  type BillItemType,
} from '@/data/records/billItem';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ActionLinkCommunityMemberOrProfile } from '@/ui/buttons/ActionLinkCommunityMemberOrProfile';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';

const originTexts = defineMessages({
  booking: { defaultMessage: 'This booking was created and added to the invoice by {userName}.' },
  credits: { defaultMessage: 'Credits were purchased and added to the invoice by {userName}.' },
  custom: { defaultMessage: 'This invoice item was created by {userName}.' },
  product: { defaultMessage: 'This product was purchased and added to the invoice by {userName}.' },
  ticket: { defaultMessage: 'This ticket was purchased and added to the invoice by {userName}.' },
});

const createdByTexts: Record<BillItemType, MessageDescriptor | undefined> = {
  [BILL_ITEM_TYPE_CREDITS]: originTexts.credits,
  [BILL_ITEM_TYPE_CUSTOM]: originTexts.custom,
  [BILL_ITEM_TYPE_DESK_BOOKING]: originTexts.booking,
  [BILL_ITEM_TYPE_EVENT_USER]: originTexts.ticket,
  [BILL_ITEM_TYPE_PLAN]: undefined,
  [BILL_ITEM_TYPE_PLAN_ADDON]: undefined,
  [BILL_ITEM_TYPE_ROOM_BOOKING]: originTexts.booking,
  [BILL_ITEM_TYPE_SERVICE_APPLICATION]: originTexts.product,
};

interface SectionBillItemOriginProps {
  bill: Bill;
  billItem: BillItem;
  children?: ReactNode;
}

/** Shows when a line was added to the invoice, and by whom. */
export function SectionBillItemOrigin({ bill, billItem, children }: SectionBillItemOriginProps) {
  const { createDate, membershipRefCreatedBy, organizationRef, type, userCreatedBy } = billItem;
  const intl = useIntl();
  const creatorNote = createdByTexts[type as BillItemType];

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
