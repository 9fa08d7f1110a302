import { useIntl } from 'react-intl';
import { getServerTime } from '@/data/api/serverClock';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useConfirmedSubmitWithRefetch } from '@/data/hooks/useConfirmedSubmitWithRefetch';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Event } from '@/data/records/event';
import { useSelectorEventsSearchIndexByOrganizationIdInRoute, useSelectorEventUsers } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useShareButton } from '@/ui/headers/useShareButton';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchEventCancel } from '../api/fetchEventCancel';
import { fetchEventDelete } from '../api/fetchEventDelete';
import { fetchEventDuplicate } from '../api/fetchEventDuplicate';
import { fetchEventGet } from '../api/fetchEventGet';
import { fetchEventsGet } from '../api/fetchEventsGet';
import { type EventWithPeople, getEventCancellationText, getEventDeletionText } from '../rules/eventConfirmations';
import { useRefetchEvent } from './useRefetchEvent';

const getEventLink = ({ id: eventId, organizationRef: organizationId }: Event) =>
  getPageLink('/suite/organizations/:organizationId/events/:eventId', { organizationId, eventId });

/** Returns the header buttons of an event's page. All users can share an event, and admins can manage it. */
export function useEventButtons(event: Event | undefined) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { isAdmin, organization } = useOrganizationContext();
  const getShareButton = useShareButton();
  const index = useSelectorEventsSearchIndexByOrganizationIdInRoute();
  const eventUsers = useSelectorEventUsers(event?.id);
  const refresh = useRefetchEvent();
  const organizationId = organization.id;

  const refetch = async ({ event: { id } }: EventWithPeople) =>
    (await dispatch(fetchEventGet({ eventId: id }))).payload;
  const deletion = useConfirmedSubmitWithRefetch({
    getConfirmation: (seen: EventWithPeople) => ({
      title: intl.formatMessage({
        id: 'alert-confirmation-organization-event-delete-title',
        defaultMessage: 'Delete Event',
      }),
      subject: seen.event.title,
      text: getEventDeletionText(intl, seen, getServerTime()),
    }),
    refetch,
    submit: ({ event: { id } }) => dispatch(fetchEventDelete({ eventId: id })),
    onSuccess: useCloseScreen(),
  });
  const cancellation = useConfirmedSubmitWithRefetch({
    getConfirmation: (seen: EventWithPeople) => ({
      title: intl.formatMessage({ defaultMessage: 'Cancel Event' }),
      subject: seen.event.title,
      text: getEventCancellationText(intl, seen),
    }),
    refetch,
    submit: ({ event: { id } }) => dispatch(fetchEventCancel({ eventId: id })),
    // Refetch the attendees: the server has removed those who hadn't paid yet.
    onSuccess: ({ payload }) => refresh(payload.event.id),
  });
  /** Refetches the list of events after a change of dates or a new event, because the server sorts it. */
  const refetchList = () => {
    const list = { organizationId, refreshSearchToken: true, searchToken: index?.searchToken };
    dispatch(fetchEventsGet({ ...list, length: index?.resultIds.length })).catch(() => undefined);
  };
  const duplication = useSubmit(async ({ id }: Event) => {
    const { payload } = await dispatch(fetchEventDuplicate({ eventId: id }));
    // Don't open the copy if the user has opened a form in the meantime, because that would close the form.
    if (navigation.isFocused()) navigation.navigateHref({ href: getEventLink(payload.event) });
    refetchList();
  });

  if (!event) return { buttons: [], isDeleting: deletion.isSubmitting };

  const progress = {
    enabled: !deletion.isSubmitting,
    isLoading: cancellation.isSubmitting || duplication.isSubmitting,
  };
  const entries: HeaderButton[] = [
    {
      label: intl.formatMessage({ defaultMessage: 'Delete' }),
      isDestructive: true,
      onTap: () => deletion.submit({ event, eventUsers }),
    },
    ...(event.cancelDate
      ? []
      : [
          {
            label: intl.formatMessage({ id: 'cancel-event-button', defaultMessage: 'Cancel' }),
            onTap: () => cancellation.submit({ event, eventUsers }),
          },
        ]),
    { label: intl.formatMessage({ defaultMessage: 'Duplicate' }), onTap: () => duplication.submit(event) },
    {
      label: intl.formatMessage({ defaultMessage: 'Edit' }),
      onTap: () =>
        navigation.navigate('ModalOrganizationEventEdit', {
          event,
          organization,
          pageCloseBeforeCallback: refetchList,
        }),
    },
  ];
  const buttons: HeaderButton[] = [
    ...(isAdmin ? entries.map((entry) => ({ ...entry, ...progress })) : []),
    getShareButton({
      href: getEventLink(event),
      eventName: 'Event Share Tapped',
      ids: { eventId: event.id, organizationId },
    }),
  ];
  return { buttons, isDeleting: deletion.isSubmitting };
}
