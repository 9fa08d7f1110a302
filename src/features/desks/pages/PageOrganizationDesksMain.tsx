import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { hasMembershipRoleDesksAccess } from '@/data/access/access';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchDesksGet } from '@/data/calls/fetchDesksGet';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorBookableDesksInRoute } from '@/data/selectors/desks';
import { BookingsLoadStatus } from '@/features/bookings/sections/BookingsLoadStatus';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useRecordSearchButtons } from '@/ui/headers/useRecordSearchButtons';
import type { PageProps } from '@/ui/navigation/createScreen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { withAvailableSeats } from '../rules/deskSeats';
import { getDeskTypesFromQuerystring, getDeskTypesQueryString } from '../rules/deskTypes';
import { getFloorPlanToken } from '../rules/floorPlan';
import { getDeskHref } from '../rules/getDeskHref';
import { CalendarNavigation } from '../sections/CalendarNavigation';
import { DeskBookings } from '../sections/DeskBookings';
import { Desks } from '../sections/Desks';
import { DesksFloorPlan } from '../sections/DesksFloorPlan';
import { DeskTypeChips } from '../sections/DeskTypeChips';
import { useDayAndSeats } from '../sections/useDayAndSeats';
import { useDeskBookings } from '../sections/useDeskBookings';

/** Desks of a location, with their available seats on a day. */
export default function PageOrganizationDesksMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/desks', 'deskId' | 'floorId' | 'types' | 'view'>) {
  const { organizationId, deskId, floorId, types: typesText, view } = route.params;
  useTrackAmplitudePageOpenEvent('Desks Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = useOrganizationContext();
  const { date, setDate, seats, setSeats, ...dayBounds } = useDayAndSeats();
  const load = useLoad(fetchDesksGet, { organizationId });
  const desks = useSelectorBookableDesksInRoute(dayBounds);
  const findButtons = useRecordSearchButtons(desks, (id) => getDeskHref({ organizationId, deskId: id, date, seats }));
  const { deskBookings, isFirstAwaited, load: bookingsLoad } = useDeskBookings(date);
  const { hasResponse } = bookingsLoad;

  // If the URL contains a desk, open its page.
  const openDesk = useEffectEvent((id: string) => {
    navigation.setParams({ deskId: undefined });
    navigation.navigateHref({ href: getDeskHref({ organizationId, deskId: id, date, seats }) });
  });
  useEffect(() => {
    if (deskId) openDesk(deskId);
  }, [deskId]);

  const hasAccess = hasMembershipRoleDesksAccess(roleType, organization);
  const types = getDeskTypesFromQuerystring(typesText);
  const isListOfBookings = view === 'bookings';
  const setFilter = (filter: { types: string } | { view: string }) => {
    animateEaseInEaseOutIOS();
    navigation.setParams(filter);
  };
  const viewButton: HeaderButton = isListOfBookings
    ? {
        label: intl.formatMessage({ defaultMessage: 'Desks' }),
        icon: 'view-list',
        onTap: () => setFilter({ view: 'desks' }),
      }
    : {
        label: intl.formatMessage({ defaultMessage: 'Bookings' }),
        icon: 'list',
        onTap: () => setFilter({ view: 'bookings' }),
      };

  const getList = () => {
    if (isListOfBookings && hasResponse) return <DeskBookings deskBookings={deskBookings} />;
    if (isListOfBookings) return bookingsLoad.isLoading && <PageBodyLoading />;
    // Don't show desks before the first response with bookings: available desks are sorted first, so the order would
    // change while users tap one.
    if (isFirstAwaited) return <PageBodyLoading />;
    const desksOfTypes = desks.filter(({ type }) => types.includes(type));
    const floorPlanToken = getFloorPlanToken(organization);
    if (floorId && floorPlanToken)
      return (
        <DesksFloorPlan
          floorId={floorId}
          token={floorPlanToken}
          date={date}
          seats={seats}
          desks={desksOfTypes.map((desk) => withAvailableSeats(desk, deskBookings))}
          areBookingsLoaded={hasResponse}
        />
      );
    return (
      <Desks
        date={date}
        seats={seats}
        desks={desks}
        desksOfTypes={desksOfTypes}
        deskBookings={deskBookings}
        areBookingsLoaded={hasResponse}
      />
    );
  };

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Desks' })}
        rightButtons={hasAccess ? [...findButtons, viewButton] : []}
      />
      <PageLoadGate
        load={load}
        record={desks}
        hasAccess={hasAccess}
        connectionErrorText={intl.formatMessage({
          id: 'suite-page-organization-desks-main-get-failure',
          defaultMessage: "Couldn't show desks. Check the internet and try again.",
        })}
      >
        {() => (
          <PageBodySafeAreaViewColumn edges={['left', 'right']}>
            <CalendarNavigation
              date={date}
              onDateChange={setDate}
              seats={seats}
              onSeatsChange={setSeats}
              hideFilters={isListOfBookings}
            >
              <DeskTypeChips
                desks={desks}
                types={types}
                onChange={(chosen) => setFilter({ types: getDeskTypesQueryString(chosen) })}
              />
            </CalendarNavigation>
            <BookingsLoadStatus {...bookingsLoad} />
            {getList()}
          </PageBodySafeAreaViewColumn>
        )}
      </PageLoadGate>
    </>
  );
}
