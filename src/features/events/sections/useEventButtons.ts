import { useIntl } from 'react-intl';
import { usePlace } from '@/data/hooks/place';
import { useConfirmedSubmit } from '@/data/hooks/useConfirmedSubmit';
import { useSubmit } from '@/data/hooks/useSubmit';
import type { Event } from '@/data/records/event';
import { useSelectorEventsSearchIndexByOrganizationIdInRoute } from '@/data/selectors/events';
import { useAppDispatch } from '@/data/store/hooks';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useShareButton } from '@/ui/headers/useShareButton';
import { pageLink } from '@/ui/navigation/pageLink';
import { useCloseScreen } from '@/ui/navigation/useCloseScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { fetchEventCancel } from '../api/fetchEventCancel';
import { fetchEventDelete } from '../api/fetchEventDelete';
import { fetchEventDuplicate } from '../api/fetchEventDuplicate';
import { fetchEventsGet } from '../api/fetchEventsGet';

const getEventLink = ({ id: eventId, organizationRef: organizationId }: Event) =>
  pageLink('/suite/organizations/:organizationId/events/:eventId', { organizationId, eventId });

/** The header buttons of an event's page: everybody shares it, administrators manage it. */
export function useEventButtons(event: Event | undefined) {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { isAdmin, organization } = usePlace();
  const getShareButton = useShareButton();
  const index = useSelectorEventsSearchIndexByOrganizationIdInRoute();
  const organizationId = organization.id;

  const deletion = useConfirmedSubmit(
    {
      title: intl.formatMessage({
        id: 'alert-confirmation-organization-event-delete-title',
        defaultMessage: 'Delete Event',
      }),
      text: intl.formatMessage({
        id: 'alert-confirmation-organization-event-delete-text',
        defaultMessage: 'Are you sure you want to delete this event? This action is irreversible.',
      }),
    },
    ({ id }: Event) => dispatch(fetchEventDelete({ eventId: id })),
    useCloseScreen(),
  );
  const cancellation = useConfirmedSubmit(
    {
      title: intl.formatMessage({ defaultMessage: 'Cancel Event' }),
      text: intl.formatMessage({
        defaultMessage:
          'Are you sure you want to cancel the event? This action is irreversible. Refunds are given manually.',
      }),
    },
    ({ id }: Event) => dispatch(fetchEventCancel({ eventId: id })),
  );
  const duplication = useSubmit(async ({ id }: Event) => {
    const { payload } = await dispatch(fetchEventDuplicate({ eventId: id }));
    navigation.navigateHref({ href: getEventLink(payload.event) });
    // The list has one more now.
    const list = { organizationId, refreshSearchToken: true, searchToken: index?.searchToken };
    dispatch(fetchEventsGet(list)).catch(() => undefined);
  });

  if (!event) return { buttons: [], isDeleting: deletion.isSubmitting };

  const enabled = !deletion.isSubmitting && !cancellation.isSubmitting && !duplication.isSubmitting;
  const entries: HeaderButton[] = [
    {
      label: intl.formatMessage({ defaultMessage: 'Delete' }),
      isDestructive: true,
      onTap: () => deletion.submit(event),
    },
    ...(event.cancelDate
      ? []
      : [
          {
            label: intl.formatMessage({ id: 'cancel-event-button', defaultMessage: 'Cancel' }),
            onTap: () => cancellation.submit(event),
          },
        ]),
    { label: intl.formatMessage({ defaultMessage: 'Duplicate' }), onTap: () => duplication.submit(event) },
    {
      label: intl.formatMessage({ defaultMessage: 'Edit' }),
      onTap: () => navigation.navigate('ModalOrganizationEventEdit', { event, organization }),
    },
  ];
  const buttons: HeaderButton[] = [
    ...(isAdmin ? entries.map((entry) => ({ ...entry, enabled })) : []),
    getShareButton({
      href: getEventLink(event),
      eventName: 'Event Share Tapped',
      ids: { eventId: event.id, organizationId },
    }),
  ];
  return { buttons, isDeleting: deletion.isSubmitting };
}
