import { ScrollView, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { DateObject } from '@/data/dates/dates';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useClock } from '@/data/hooks/useClock';
import { useLatestResponse } from '@/data/hooks/useLatestResponse';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLoadGate } from '@/ui/pages/PageLoadGate';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { fetchFloorPlan } from '../api/fetchFloorPlan';
import { getDayUnavailableReason } from '../rules/dayUnavailableReason';
import type { DeskWithAvailableSeats } from '../rules/deskSeats';
import { createFloorPlanLayout } from '../rules/floorPlan';
import { getDeskHref } from '../rules/getDeskHref';
import { DeskMarker } from './DeskMarker';

interface DesksFloorPlanProps {
  floorId: string;
  /** Public access token for the floor plans of the location. */
  token: string;
  date: DateObject;
  /** Selected number of seats. */
  seats: number;
  desks: DeskWithAvailableSeats[];
  /** Whether the bookings are loaded. */
  areBookingsLoaded: boolean;
}

/** Floor plan with a marker for each desk, which shows its available seats on a day. */
export function DesksFloorPlan({ floorId, token, date, seats, desks, areBookingsLoaded }: DesksFloorPlanProps) {
  const theme = useThemeNative();
  const { membership, organization } = useOrganizationContext();
  const isDayUnavailable = useClock(
    (now) => getDayUnavailableReason({ membership, organization }, date, now) !== undefined,
  );
  const { response, ...load } = useLatestResponse(fetchFloorPlan, { floorId, token });
  const markWidth = scaleByFontScale(MARKER_WIDTH);
  // Markers are centred on their desks, so leave space for half a marker at each edge.
  const width = usePageWidth() - markWidth;

  return (
    <PageLoadGate
      load={load}
      record={response}
      notFoundReturnHref={getPageLink('/suite/organizations/:organizationId/desks', {
        organizationId: organization.id,
      })}
    >
      {(floorPlan) => {
        const plan = createFloorPlanLayout(floorPlan, desks, { width, markWidth });
        return (
          <PageBodyScrollView>
            <ScrollView horizontal>
              <View style={{ padding: markWidth / 2 }}>
                <Svg width={plan.width} height={plan.height}>
                  <Path d={plan.rooms} fill={theme.surfaceContainerLow} stroke={theme.outline} />
                  <Path d={plan.furniture} fill="none" stroke={theme.surfaceVariant} />
                </Svg>
                {plan.marks.map(({ desk, x, y }) => (
                  <DeskMarker
                    key={desk.id}
                    desk={desk}
                    seats={seats}
                    areBookingsLoaded={areBookingsLoaded}
                    isDayUnavailable={isDayUnavailable}
                    href={getDeskHref({ organizationId: organization.id, deskId: desk.id, date, seats })}
                    style={{ position: 'absolute', left: x, top: y, width: markWidth, height: markWidth }}
                  />
                ))}
              </View>
            </ScrollView>
          </PageBodyScrollView>
        );
      }}
    </PageLoadGate>
  );
}

const MARKER_WIDTH = 72;
