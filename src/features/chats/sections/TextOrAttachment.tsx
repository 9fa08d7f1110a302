import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import { formatSize, isImageMime, isVideoMime } from '@/data/helpers/files';
import type { ChatAttachment, ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { ActionLinkOnPrimary } from '@/ui/buttons/ActionLinkOnPrimary';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { MediaButton } from '@/ui/images/MediaButton';
import { ProgressCircle } from '@/ui/images/ProgressCircle';
import { openURLEmbedded } from '@/ui/navigation/openURL';
import { TextRich } from '@/ui/text/TextRich';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { type ImageViewerOpener, withImageViewer } from '@/ui/viewer/withImageViewer';
import { isMessageFailed } from '../rules/failedMessages';

interface TextOrAttachmentProps {
  message: ChatMessage | ChatMessageToSend;
  isOwn: boolean;
  onLongPress: () => void;
}

/** What a message says, or the file that it brings. */
export function TextOrAttachment({ message, isOwn, onLongPress }: TextOrAttachmentProps) {
  const styles = useStyles();
  const { attachment, text } = message;
  if (attachment) {
    const isUploading = 'file' in message && message.file !== undefined && !isMessageFailed(message);
    const Attachment = isImageMime(attachment.mime) || isVideoMime(attachment.mime) ? PictureOrVideo : Document;
    return <Attachment attachment={attachment} isUploading={isUploading} onLongPress={onLongPress} />;
  }

  const ownColors = isMessageFailed(message) ? styles.failed : styles.own;
  const { color, ...background } = isOwn ? ownColors : styles.other;
  return (
    <Pressable onLongPress={onLongPress} style={[styles.bubble, background]}>
      {/* On phones a long press would select a text instead of opening the menu, which copies it. */}
      <Text selectable={Platform.OS === 'web'} style={[styles.text, { color }]}>
        <TextRich ActionLink={isOwn ? ActionLinkOnPrimary : ActionLinkPrimary}>{text}</TextRich>
      </Text>
    </Pressable>
  );
}

interface AttachmentProps extends Pick<TextOrAttachmentProps, 'onLongPress'> {
  attachment: ChatAttachment;
  isUploading: boolean;
}

const PictureOrVideo = withImageViewer(function PictureOrVideo({
  attachment,
  isUploading,
  onLongPress,
  onImageOpenTap,
}: AttachmentProps & ImageViewerOpener) {
  const styles = useStyles();
  const { name, url, width } = attachment;
  return (
    <MediaButton
      item={attachment}
      label={name}
      onTap={() => url && onImageOpenTap({ media: [attachment] })}
      onLongPress={onLongPress}
      style={[styles.media, { maxWidth: width }]}
    >
      {isUploading && (
        <View style={styles.uploading}>
          <ProgressCircle color="#ffffff" />
        </View>
      )}
    </MediaButton>
  );
});

function Document({ attachment: { name, size, url }, isUploading, onLongPress }: AttachmentProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  return (
    <View style={[styles.bubble, styles.other]}>
      <TouchableRipple
        label={null}
        color={theme.onSecondaryContainer}
        onTap={() => url && openURLEmbedded(url)}
        onLongPress={onLongPress}
        style={styles.document}
      >
        {isUploading ? (
          <ProgressCircle color={theme.onSecondaryContainer} />
        ) : (
          <MaterialIcon name="description" size={30} color={theme.onSecondaryContainer} />
        )}
        <View style={styles.documentTexts}>
          <Text numberOfLines={1} style={[fontMaterialStyles.textAppearanceTitleMedium, styles.documentText]}>
            {name}
          </Text>
          <Text numberOfLines={1} style={[fontMaterialStyles.textAppearanceBodySmall, styles.documentText]}>
            {formatSize(size)}
          </Text>
        </View>
      </TouchableRipple>
    </View>
  );
}

const useStyles = makeStyles((theme) => ({
  bubble: { borderRadius: 18, overflow: 'hidden', flexShrink: 1 },
  own: { backgroundColor: theme.primary, color: theme.onPrimary },
  failed: { backgroundColor: theme.error, color: theme.onError },
  other: { backgroundColor: theme.secondaryContainer, color: theme.onSecondaryContainer },
  text: { ...fontMaterialStyles.textAppearanceBodyMedium, paddingHorizontal: 12, paddingVertical: 8 },
  media: { flex: 1, borderRadius: 18 },
  uploading: { ...StyleSheet.absoluteFill, justifyContent: 'center', backgroundColor: '#00000099' },
  document: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingVertical: 8 },
  documentTexts: { flexShrink: 1 },
  documentText: { color: theme.onSecondaryContainer },
}));
