import { useIntl } from 'react-intl';
import { Platform, Pressable, StyleSheet, Text, View } from 'react-native';
import type { ChatAttachment, ChatMessage, ChatMessageToSend } from '@/data/records/chatMessage';
import { formatSize, isImageMime, isVideoMime } from '@/data/records/files';
import { parseText } from '@/data/texts/markdown/parseText';
import type { MenuEntry } from '@/ui/buttons/ActionIconMoreWithItems';
import { ActionLinkOnPrimary } from '@/ui/buttons/ActionLinkOnPrimary';
import { ActionLinkPrimary } from '@/ui/buttons/ActionLinkPrimary';
import { getMenuAccessibilityProps } from '@/ui/buttons/getMenuAccessibilityProps';
import { TouchableRipple } from '@/ui/buttons/TouchableRipple';
import { MaterialIcon } from '@/ui/images/MaterialIcon';
import { MediaButton } from '@/ui/images/MediaButton';
import { Spinner } from '@/ui/images/Spinner';
import { openURLEmbedded, openURLExternally } from '@/ui/navigation/openURL';
import { useNavigation } from '@/ui/navigation/useNavigation';
import { getMarkdownLinkProps } from '@/ui/text/getMarkdownLinkProps';
import { TextRich } from '@/ui/text/TextRich';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { type WithImageViewerProps, withImageViewer } from '@/ui/viewer/withImageViewer';
import { isMessageFailed } from '../rules/failedMessages';
import { getMessageAccessibilityLabel } from '../rules/spokenMessage';

export interface MessageMenu {
  items: MenuEntry[];
  open: () => void;
}

interface TextOrAttachmentProps {
  message: ChatMessage | ChatMessageToSend;
  /** Name of the sender, for screen readers. */
  author: string;
  isOwn: boolean;
  menu: MessageMenu;
}

/** The text of a message, or its attachment. */
export function TextOrAttachment({ message, author, isOwn, menu }: TextOrAttachmentProps) {
  const intl = useIntl();
  const styles = useStyles();
  const links = useLinkMenuEntries(message.text);
  const spoken = getMessageAccessibilityLabel(intl, message, author);
  const { attachment, text } = message;
  if (attachment) {
    const isUploading = 'file' in message && message.file !== undefined && !isMessageFailed(message);
    const Attachment =
      isImageMime(attachment.mime) || isVideoMime(attachment.mime) ? MediaAttachment : DocumentAttachment;
    return <Attachment attachment={attachment} label={spoken} isUploading={isUploading} menu={menu} />;
  }

  const ownColors = isMessageFailed(message) ? styles.failed : styles.own;
  const { color, ...background } = isOwn ? ownColors : styles.other;
  return (
    <Pressable
      // On the web, screen readers read the text itself with its links. On phones, the message is a single element, so
      // its links are accessibility actions.
      {...(Platform.OS === 'web' ? { role: 'group', 'aria-label': author } : { 'aria-label': spoken })}
      {...getMenuAccessibilityProps([...links, ...menu.items], menu.open)}
      onLongPress={menu.open}
      style={[styles.bubble, background]}
    >
      {/* On phones, a selectable text would handle the long press that opens the menu. */}
      <Text selectable={Platform.OS === 'web'} style={[styles.text, { color }]}>
        <TextRich ActionLink={isOwn ? ActionLinkOnPrimary : ActionLinkPrimary}>{text}</TextRich>
      </Text>
    </Pressable>
  );
}

/** Returns the links of a text as menu entries, labelled with the link text. */
function useLinkMenuEntries(text = ''): MenuEntry[] {
  const navigation = useNavigation();
  return parseText(text).flatMap((node) => {
    const { href, hrefOpenMobile = openURLExternally } = getMarkdownLinkProps(node) ?? {};
    return href ? { label: node.value, onTap: () => navigation.navigateHref({ href, hrefOpenMobile }) } : [];
  });
}

interface AttachmentProps extends Pick<TextOrAttachmentProps, 'menu'> {
  attachment: ChatAttachment;
  label: string;
  isUploading: boolean;
}

const MediaAttachment = withImageViewer(function PictureOrVideo({
  attachment,
  label,
  isUploading,
  menu,
  onImageOpenTap,
}: AttachmentProps & WithImageViewerProps) {
  const styles = useStyles();
  const { url, width } = attachment;
  return (
    <MediaButton
      item={attachment}
      label={label}
      onTap={() => url && onImageOpenTap({ media: [attachment] })}
      {...getMenuAccessibilityProps(menu.items, menu.open)}
      onLongPress={menu.open}
      style={[styles.media, { maxWidth: width }]}
    >
      {isUploading && (
        <View style={styles.uploading}>
          <Spinner color="#ffffff" />
        </View>
      )}
    </MediaButton>
  );
});

function DocumentAttachment({ attachment: { name, size, url }, label, isUploading, menu }: AttachmentProps) {
  const theme = useThemeNative();
  const styles = useStyles();
  return (
    <View style={[styles.bubble, styles.other]}>
      <TouchableRipple
        label={label}
        color={theme.onSecondaryContainer}
        onTap={() => url && openURLEmbedded(url)}
        {...getMenuAccessibilityProps(menu.items, menu.open)}
        onLongPress={menu.open}
        style={styles.document}
      >
        {isUploading ? (
          <Spinner color={theme.onSecondaryContainer} />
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
