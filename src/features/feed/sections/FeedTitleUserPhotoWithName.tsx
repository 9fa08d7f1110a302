import { Text, View } from 'react-native';
import { UserPhoto } from '@/ui/images/UserPhoto';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FEED_ACTIVITY_PADDING_HORIZONTAL, FEED_TITLE_USER_PHOTO_DIAMETER } from './feedSizes';

interface FeedTitleUserPhotoWithNameProps {
  userFullName?: string;
  userPhotoUrl?: string;
}

/** The author of a post that is being written. */
export function FeedTitleUserPhotoWithName({ userFullName, userPhotoUrl }: FeedTitleUserPhotoWithNameProps) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <UserPhoto diameter={FEED_TITLE_USER_PHOTO_DIAMETER} userFullName={userFullName} userPhotoUrl={userPhotoUrl} />
      <Text numberOfLines={1} style={styles.name}>
        {userFullName}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    paddingHorizontal: FEED_ACTIVITY_PADDING_HORIZONTAL,
  },
  name: { ...fontMaterialStyles.textAppearanceBodyLarge, flexShrink: 1, color: theme.onBackground },
}));
