import { useIntl } from 'react-intl';
import { ScrollView, Text, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type DateObject, getDateQuerystring } from '@/data/helpers/dates';
import { usePlace } from '@/data/hooks/place';
import { useLatestAnswer } from '@/data/hooks/useLatestAnswer';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { pageLink } from '@/ui/navigation/pageLink';
import { PageBodyScrollView } from '@/ui/pages/PageBodyScrollView';
import { PageLadder } from '@/ui/pages/PageLadder';
import { usePageWidth } from '@/ui/pages/PageWidthProvider';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { scaleWithText } from '@/ui/theme/scaleWithText';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { fetchFloorPlan } from '../api/fetchFloorPlan';
import { type DeskOfDay, getDeskAvailabilityText } from '../rules/deskSeats';
import { layOutFloorPlan } from '../rules/floorPlan';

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
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const { organization } = usePlace();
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
                  {plan.rooms.map((outline) => (
                    <Path key={outline} d={outline} fill={theme.surfaceContainerLow} stroke={theme.outline} />
                  ))}
                  {plan.furniture.map((outline) => (
                    <Path key={outline} d={outline} fill="none" stroke={theme.surfaceVariant} />
                  ))}
                </Svg>
                {plan.marks.map(({ desk, x, y }) => {
                  const isAvailable = isKnown && desk.seatsAvailable >= seats;
                  return (
                    <TouchableRipple
                      key={desk.id}
                      label={[desk.title, isKnown && getDeskAvailabilityText(intl, desk, false)]
                        .filter(Boolean)
                        .join(', ')}
                      href={pageLink(
                        '/suite/organizations/:organizationId/desks/:deskId',
                        { organizationId: organization.id, deskId: desk.id },
                        { date: getDateQuerystring(date), seats },
                      )}
                      style={[styles.mark, { left: x, top: y, width: markWidth, height: markWidth }]}
                    >
                      <Text style={[styles.seats, isAvailable && styles.seatsAvailable]}>
                        {isKnown ? intl.formatNumber(desk.seatsAvailable) : '–'}
                      </Text>
                      <Text numberOfLines={2} style={styles.title}>
                        {desk.title}
                      </Text>
                    </TouchableRipple>
                  );
                })}
              </View>
            </ScrollView>
          </PageBodyScrollView>
        );
      }}
    </PageLadder>
  );
}

const MARK_WIDTH = 72;

const useStyles = makeStyles((theme) => ({
  mark: { position: 'absolute', alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  seats: {
    ...fontMaterialStyles.textAppearanceLabelLarge,
    minWidth: 28,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
    textAlign: 'center',
    color: theme.onSurfaceVariant,
    backgroundColor: theme.surfaceVariant,
  },
  seatsAvailable: { color: theme.onPrimary, backgroundColor: theme.primary },
  title: {
    alignSelf: 'stretch',
    ...fontMaterialStyles.textAppearanceLabelSmall,
    letterSpacing: 0,
    textAlign: 'center',
    color: theme.onBackground,
  },
}));
