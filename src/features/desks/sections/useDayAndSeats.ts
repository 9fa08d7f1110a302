import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { useShownDay } from '@/features/bookings/sections/useShownDay';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getSeatsFromQuerystring } from '../rules/deskSeats';

/** Returns the selected day and number of seats, which are stored in the URL. */
export function useDayAndSeats() {
  const navigation = useNavigation();
  return {
    ...useShownDay(),
    seats: getSeatsFromQuerystring(useRouteParameter('seats')),
    setSeats: (seats: number) => {
      animateEaseInEaseOutIOS();
      navigation.setParams({ seats: String(seats) });
    },
  };
}
