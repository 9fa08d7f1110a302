import { useIntl } from 'react-intl';
import type { ThunkCreator } from '@/data/api/createApiThunk';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useSubmit } from '@/data/hooks/useSubmit';
import { TICKET_STATUS_ARRAY, TICKET_TYPE_ARRAY, type Ticket } from '@/data/records/ticket';
import { useAppDispatch } from '@/data/store/hooks';
import { getUserFullNameOrDeleted } from '@/data/texts/names';
import { ListItemSelect } from '@/ui/inputs/ListItemSelect';
import { getSelectItems } from '@/ui/inputs/selectItems';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { ButtonFullWithPhoto } from '@/ui/rows/ButtonFullWithPhoto';
import { ListItemLabelValue } from '@/ui/rows/ListItemLabelValue';
import { SectionGroup } from '@/ui/sections/SectionGroup';
import { TextUniversalRichMedium } from '@/ui/text/TextUniversalRichMedium';
import { fetchTicketUpdateAssignee } from '../api/fetchTicketUpdateAssignee';
import { fetchTicketUpdateStatus } from '../api/fetchTicketUpdateStatus';
import { fetchTicketUpdateType } from '../api/fetchTicketUpdateType';
import { getTicketStatusTranslated, getTicketTypeTranslated } from '../rules/ticketLabels';
import { SelectAssignee } from './SelectAssignee';
import { TicketStatus } from './TicketStatus';

/** The description, type, status and assignee of a ticket. Administrators can change all but the description. */
export function TicketContent({ ticket }: { ticket: Ticket }) {
  const { id: ticketId, description, number, status, type, userAssignee, userRefAssignee } = ticket;
  const decision = { ticketId, seen: { status, type, userRefAssignee } };
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const { isAdmin } = useOrganizationContext();
  const { submit: change, running } = useSubmit((call: ReturnType<ThunkCreator<never, unknown>>, _: Partial<Ticket>) =>
    dispatch(call),
  );
  const isDisabled = running !== undefined;
  // Show a new value while it is being saved.
  const shown = { ...ticket, ...running?.[1] };
  const labelType = intl.formatMessage({ defaultMessage: 'Type' });
  const labelStatus = intl.formatMessage({ defaultMessage: 'Status' });
  const labelAssignee = intl.formatMessage({ defaultMessage: 'Assignee' });

  return (
    <>
      <SectionGroup header={`#${number}`} headerIsLarge>
        <TextUniversalRichMedium>{description}</TextUniversalRichMedium>
      </SectionGroup>
      <SectionGroup>
        {isAdmin ? (
          <>
            <ListItemSelect
              label={labelType}
              modeAndroid="dialog"
              items={getSelectItems(intl, TICKET_TYPE_ARRAY, getTicketTypeTranslated)}
              selected={shown.type}
              isDisabled={isDisabled}
              onChange={(chosen) => change(fetchTicketUpdateType({ ...decision, type: chosen }), { type: chosen })}
            />
            <ListItemSelect
              label={labelStatus}
              iconLeftNameAndroid="label-outline"
              items={getSelectItems(intl, TICKET_STATUS_ARRAY, getTicketStatusTranslated)}
              renderItem={({ value }) => <TicketStatus status={value} />}
              selected={shown.status}
              isDisabled={isDisabled}
              onChange={(chosen) =>
                change(fetchTicketUpdateStatus({ ...decision, status: chosen }), { status: chosen })
              }
            />
          </>
        ) : (
          <>
            <ListItemLabelValue label={labelType} value={getTicketTypeTranslated(intl, type)} />
            <ListItemLabelValue label={labelStatus} value={getTicketStatusTranslated(intl, status)} />
          </>
        )}
      </SectionGroup>
      <SectionGroup header={labelAssignee}>
        {isAdmin ? (
          <SelectAssignee
            label={labelAssignee}
            ticket={shown}
            isDisabled={isDisabled}
            onChange={(userRefAssignee) =>
              change(fetchTicketUpdateAssignee({ ...decision, userRefAssignee }), { userRefAssignee })
            }
          />
        ) : (
          userAssignee && (
            <ButtonFullWithPhoto
              label={getUserFullNameOrDeleted({ intl, user: userAssignee })}
              photoUrl={userAssignee.photoUrl}
              href={getPageLink('/suite/profile/:userId', { userId: userAssignee.id })}
            />
          )
        )}
      </SectionGroup>
    </>
  );
}
