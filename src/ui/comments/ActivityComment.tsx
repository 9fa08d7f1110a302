import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { Text, type TextProps, View } from 'react-native';
import { formatTimeAgo } from '@/data/dates/dateFormats';
import { useClock } from '@/data/hooks/useClock';
import { ActionLink } from '@/ui/buttons/ActionLink';
import { UserPhoto } from '@/ui/images/UserPhoto';
import { TextRich } from '@/ui/text/TextRich';
import type { TextRichNodeProps } from '@/ui/text/TextRichNode';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { FEED_COMMENT_USER_PHOTO_DIAMETER } from './commentSizes';

export interface ActivityCommentProps
  extends Pick<TextRichNodeProps, 'renderHashtag' | 'renderMention' | 'renderText'> {
  date: string;
  userFullName: string;
  userHref?: string;
  userPhotoUrl?: string;
  /** Shown instead of the photo. */
  userIcon?: ReactNode;
  /** A string, or strings with elements between them. */
  text?: ReactNode;
  /** Shown below the text. */
  media?: ReactNode;
  /** `ActivityCommentAction`s, shown after the date. */
  actions?: ReactNode;
}

/** A comment on a post or ticket, or a notification. */
export function ActivityComment({
  date,
  userFullName,
  userHref,
  userPhotoUrl,
  userIcon,
  text,
  media,
  actions,
  renderHashtag,
  renderMention,
  renderText,
}: ActivityCommentProps) {
  const intl = useIntl();
  const styles = useStyles();
  const age = useClock((now) => formatTimeAgo(intl, date, now));

  return (
    <View style={styles.row}>
      <View style={styles.photo}>
        {userIcon ?? (
          <UserPhoto
            diameter={FEED_COMMENT_USER_PHOTO_DIAMETER}
            href={userHref}
            userFullName={userFullName}
            userPhotoUrl={userPhotoUrl}
          />
        )}
      </View>
      <View style={styles.content}>
        <CommentText selectable>
          <ActionLink href={userHref} style={fontMaterialStyles.textAppearanceLabelLarge}>
            {userFullName}
          </ActionLink>
          {text ? ' ' : null}
          {text ? (
            <TextRich Text={CommentText} {...{ renderHashtag, renderMention, renderText }}>
              {text}
            </TextRich>
          ) : null}
        </CommentText>
        {media}
        <View style={styles.actions}>
          <Text numberOfLines={1} style={styles.date}>
            {age}
          </Text>
          {actions}
        </View>
      </View>
    </View>
  );
}

function CommentText(props: TextProps) {
  const styles = useStyles();
  return <Text {...props} style={[styles.text, props.style]} />;
}

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', width: '100%' },
  photo: {
    flexGrow: 0,
    flexShrink: 0,
    width: FEED_COMMENT_USER_PHOTO_DIAMETER,
    height: FEED_COMMENT_USER_PHOTO_DIAMETER,
  },
  content: { flex: 1, marginLeft: 12, overflow: 'hidden' },
  text: { ...fontMaterialStyles.textAppearanceBodyMedium, color: theme.onBackground },
  actions: { flexDirection: 'row', alignItems: 'center', marginTop: 4, overflow: 'hidden' },
  date: { ...fontMaterialStyles.textAppearanceBodySmall, color: theme.onSurfaceVariant },
}));
