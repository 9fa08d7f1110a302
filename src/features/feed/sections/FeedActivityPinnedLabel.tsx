import { useIntl } from 'react-intl';
import { Text, View } from 'react-native';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FEED_ACTIVITY_PADDING_HORIZONTAL, FEED_TITLE_USER_PHOTO_DIAMETER } from './feedSizes';

export function FeedActivityPinnedLabel() {
  const intl = useIntl();
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <MaterialIconOnSurfaceVariant name="push-pin" size={ICON_SIZE} />
      <Text style={styles.text}>{intl.formatMessage({ defaultMessage: 'Pinned Post' })}</Text>
    </View>
  );
}

const ICON_SIZE = 12;
const GAP = 8;

const useStyles = makeStyles((theme) => ({
  /** Aligns the text with the author's name. */
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: GAP,
    paddingLeft: FEED_ACTIVITY_PADDING_HORIZONTAL + FEED_TITLE_USER_PHOTO_DIAMETER + 8 - ICON_SIZE - GAP,
  },
  text: { ...fontMaterialStyles.textAppearanceBodySmall, flexShrink: 1, color: theme.onSurfaceVariant },
}));
