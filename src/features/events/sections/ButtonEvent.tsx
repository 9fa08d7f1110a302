import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { useOrganizationContext } from '@/data/hooks/organizationContext';
import { useNow } from '@/data/hooks/useClock';
import type { Event } from '@/data/records/event';
import { renderMarkdownToString } from '@/data/texts/markdown/renderMarkdownToString';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { Grayscale } from '@/ui/images/Grayscale';
import { ProgressiveImage } from '@/ui/images/ProgressiveImage';
import { getPageLink } from '@/ui/navigation/getPageLink';
import { CardViewAndroid } from '@/ui/sections/CardViewAndroid';
import { BadgeValue } from '@/ui/text/BadgeValue';
import { ShrinkToFitLine } from '@/ui/text/ShrinkToFitLine';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { stateColors } from '@/ui/theme/stateColors';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { getBadgeLabel } from '../rules/eventLabels';
import { eventIsSoldOut, hasFewTicketsLeft, isEventNow, isEventPast } from '../rules/eventState';
import { getEventShortInterval } from '../rules/getEventShortInterval';

export function ButtonEvent({ event }: { event: Event }) {
  const { description, endDate, id: eventId, imageUrl, organizationRef: organizationId, startDate, title } = event;
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const now = useNow();
  const { isAdmin, organization } = useOrganizationContext();

  const isPast = isEventPast(event, now);
  const isOff = Boolean(event.cancelDate) || eventIsSoldOut(event);
  const badge = getBadgeLabel({ event, intl, isAdmin, now });
  const subtitle = renderMarkdownToString({ markdown: description ?? '' });
  const cover = <ProgressiveImage url={imageUrl} styleAspectRatio={2} />;

  const getTimeColor = () => {
    if (isPast) return theme.onSurfaceVariant;
    if (isOff) return theme.error;
    if (hasFewTicketsLeft(event)) return theme.warningText;
    return isEventNow(event, now) ? theme.successText : theme.onBackground;
  };
  const textColor = isPast && { color: theme.onSurfaceVariant };

  return (
    <View style={styles.row}>
      <TouchableRipple
        label={null}
        href={getPageLink('/suite/organizations/:organizationId/events/:eventId', { organizationId, eventId })}
        isRippleHidden
        style={styles.button}
      >
        <CardViewAndroid>
          {isPast ? <Grayscale>{cover}</Grayscale> : cover}
          {badge && (
            <BadgeValue
              label={badge}
              backgroundColor={isOff ? theme.error : stateColors.warning}
              style={styles.badge}
            />
          )}
        </CardViewAndroid>
        <View style={styles.texts}>
          <Text numberOfLines={2} style={[styles.title, textColor]}>
            {title}
          </Text>
          <ShrinkToFitLine style={[styles.line, { color: getTimeColor() }]}>
            {getEventShortInterval({ endDate, intl, now, startDate, timezoneId: organization.timezoneId })}
          </ShrinkToFitLine>
          {subtitle !== '' && (
            <Text numberOfLines={1} style={[styles.line, textColor]}>
              {subtitle}
            </Text>
          )}
        </View>
      </TouchableRipple>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: { width: '100%', alignItems: 'center', paddingHorizontal: 16, paddingVertical: 8 },
  button: { width: '100%', maxWidth: EVENT_PAGE_CONTENT_MAX_WIDTH },
  badge: { position: 'absolute', top: 8, right: 8 },
  texts: { paddingHorizontal: 4, paddingVertical: 8 },
  title: { ...fontMaterialStyles.textAppearanceTitleMedium, color: theme.onBackground },
  line: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onBackground },
}));

const EVENT_PAGE_CONTENT_MAX_WIDTH = 592;
