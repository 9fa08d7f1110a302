import { ScrollView, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { DateObject } from '@/data/helpers/dates';
import { usePlace } from '@/data/hooks/place';
import { useClock } from '@/data/hooks/useClock';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { pageLink } from '@/ui/navigation/pageLink';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { fetchFloorPlan } from '../api/fetchFloorPlan';
import { getDeskDayRefusal } from '../rules/deskDay';
import type { DeskOfDay } from '../rules/deskSeats';
import { layOutFloorPlan } from '../rules/floorPlan';
import { getDeskHref } from '../rules/getDeskHref';
import { DeskMark } from './DeskMark';

interface DesksFloorPlanProps {
  floorId: string;
  /** Lets the app read the plans of the location. */
  token: string;
  date: DateObject;
  /** How many somebody looks for. */
  seats: number;
  desks: DeskOfDay[];
  /** False while nobody knows yet what is free. */
  isKnown: boolean;
}

/** A floor with its desks, and how many seats of each are free on a day. */
export function DesksFloorPlan({ floorId, token, date, seats, desks, isKnown }: DesksFloorPlanProps) {
  const theme = useThemeNative();
  const { membership, organization } = usePlace();
  const isDayUnavailable = useClock((now) => getDeskDayRefusal({ membership, organization }, date, now) !== undefined);
  const { answer, ...load } = useLatestAnswer(fetchFloorPlan, { floorId, token });
  const markWidth = scaleWithText(MARK_WIDTH);
  // Marks stand on the middle of their desk, also at the edge of the plan.
  const width = usePageWidth() - markWidth;

  return (
    <PageLadder
      load={{ ...load, isRefreshing: false }}
      record={answer}
      missingHref={pageLink('/suite/organizations/:organizationId/desks', { organizationId: organization.id })}
    >
      {(floorPlan) => {
        const plan = layOutFloorPlan(floorPlan, desks, { width, markWidth });
        return (
          <PageBodyScrollView>
            <ScrollView horizontal>
              <View style={{ padding: markWidth / 2 }}>
                <Svg width={plan.width} height={plan.height}>
                  <Path d={plan.rooms} fill={theme.surfaceContainerLow} stroke={theme.outline} />
                  <Path d={plan.furniture} fill="none" stroke={theme.surfaceVariant} />
                </Svg>
                {plan.marks.map(({ desk, x, y }) => (
                  <DeskMark
                    key={desk.id}
                    desk={desk}
                    seats={seats}
                    isKnown={isKnown}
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
    </PageLadder>
  );
}

const MARK_WIDTH = 72;
