import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { formatToday } from '@/data/dates/dateFormats';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { ButtonTextAndroid } from '@/ui/buttons/ButtonTextAndroid';
import { useAnnouncementOnChange } from '@/ui/device/useAnnouncement';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';

interface CalendarNavigationProps {
  /** The displayed day or week. */
  title: string;
  onTitleTap?: () => void;
  onDateNext: () => void;
  onDatePrev: () => void;
  onDateToday: () => void;
}

/** Toolbar above a calendar, for switching to another day or week. */
export function CalendarNavigation({
  title,
  onTitleTap,
  onDateNext,
  onDatePrev,
  onDateToday,
}: CalendarNavigationProps) {
  const intl = useIntl();
  const styles = useStyles();
  useAnnouncementOnChange(title);
  return (
    <View style={styles.container}>
      <ButtonTextAndroid label={formatToday({ intl })} onTap={onDateToday} />
      <ActionIconPrimaryAndroid
        label={intl.formatMessage({ defaultMessage: 'Previous' })}
        iconNameAndroid="keyboard-arrow-left"
        onTap={onDatePrev}
      />
      <ActionIconPrimaryAndroid
        label={intl.formatMessage({ defaultMessage: 'Next' })}
        iconNameAndroid="keyboard-arrow-right"
        onTap={onDateNext}
      />
      {onTitleTap ? (
        <ButtonTextAndroid label={title} onTap={onTitleTap} />
      ) : (
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  /** Wraps on small screens if the font scale is large. */
  container: {
    minHeight: 64,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    paddingHorizontal: 8,
  },
  title: { ...fontMaterialStyles.textAppearanceLabelLarge, flexShrink: 1, marginLeft: 4, color: theme.onBackground },
}));
