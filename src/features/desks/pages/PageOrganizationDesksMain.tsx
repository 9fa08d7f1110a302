import { useEffect, useEffectEvent } from 'react';
import { useIntl } from 'react-intl';
import { useTrackAmplitudePageOpenEvent } from '@/data/analytics/productEvents';
import { fetchDesksGet } from '@/data/calls/fetchDesksGet';
import { hasMembershipRoleDesksAccess } from '@/data/helpers/access';
import { usePlace } from '@/data/hooks/place';
import { useLoad } from '@/data/hooks/useLoad';
import { useSelectorDesksByOrganizationIdInRoute } from '@/data/selectors/desks';
import { BookingsLoad } from '@/features/bookings/sections/BookingsLoad';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { HeaderForPages } from '@/ui/headers/HeaderForPages';
import type { HeaderButton } from '@/ui/headers/headerButtons';
import { useFindButtons } from '@/ui/headers/useFindButtons';
import type { PageProps } from '@/ui/navigation/screen';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { PageBodyLoading } from '@/ui/pages/PageBodyLoading';
import { PageBodySafeAreaViewColumn } from '@/ui/pages/PageBodySafeAreaViewColumn';
import { PageLadder } from '@/ui/pages/PageLadder';
import { getDeskOfDay } from '../rules/deskSeats';
import { getDeskTypesFromQuerystring, getDeskTypesQueryString } from '../rules/deskTypes';
import { getFloorPlanToken } from '../rules/floorPlan';
import { getDeskHref } from '../rules/getDeskHref';
import { CalendarNavigation } from '../sections/CalendarNavigation';
import { DeskBookings } from '../sections/DeskBookings';
import { Desks } from '../sections/Desks';
import { DesksFloorPlan } from '../sections/DesksFloorPlan';
import { DeskTypeChips } from '../sections/DeskTypeChips';
import { useDeskBookings } from '../sections/useDeskBookings';
import { useDeskPlan } from '../sections/useDeskPlan';

/** Which desks of a location are free on a day. */
export default function PageOrganizationDesksMain({
  route,
}: PageProps<'/suite/organizations/:organizationId/desks', 'deskId' | 'floorId' | 'types' | 'view'>) {
  const { organizationId, deskId, floorId, types: typesText, view } = route.params;
  useTrackAmplitudePageOpenEvent('Desks Opened');
  const intl = useIntl();
  const navigation = useNavigation();
  const { organization, roleType } = usePlace();
  const { date, setDate, seats, setSeats, ...dayBounds } = useDeskPlan();
  const load = useLoad(fetchDesksGet, { organizationId });
  const desks = useSelectorDesksByOrganizationIdInRoute(dayBounds);
  const findButtons = useFindButtons(desks, (id) => getDeskHref({ organizationId, deskId: id, date, seats }));
  const { deskBookings, isFirstAwaited, load: bookingsLoad } = useDeskBookings(date);
  const { isKnown } = bookingsLoad;

  // A link that names a desk leads on to it.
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
    if (isListOfBookings && isKnown) return <DeskBookings deskBookings={deskBookings} />;
    if (isListOfBookings) return bookingsLoad.isLoading && <PageBodyLoading />;
    // Free desks come first: they would change places just as somebody taps one.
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
          desks={desksOfTypes.map((desk) => getDeskOfDay(desk, deskBookings))}
          isKnown={isKnown}
        />
      );
    return (
      <Desks
        date={date}
        seats={seats}
        desks={desks}
        desksOfTypes={desksOfTypes}
        deskBookings={deskBookings}
        isKnown={isKnown}
      />
    );
  };

  return (
    <>
      <HeaderForPages
        titleText={intl.formatMessage({ defaultMessage: 'Desks' })}
        rightButtons={hasAccess ? [...findButtons, viewButton] : []}
      />
      <PageLadder
        load={load}
        record={desks}
        hasAccess={hasAccess}
        failedText={intl.formatMessage({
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
            <BookingsLoad {...bookingsLoad} />
            {getList()}
          </PageBodySafeAreaViewColumn>
        )}
      </PageLadder>
    </>
  );
}
