import { useRouteParameter } from '@/data/selectors/useRouteParameter';
import { useShownDay } from '@/features/bookings/sections/useShownDay';
import { animateEaseInEaseOutIOS } from '@/ui/device/animateEaseInEaseOutIOS';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getSeatsFromQuerystring } from '../rules/deskSeats';

/** The day, and how many seats somebody looks for. The page's link holds both. */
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
