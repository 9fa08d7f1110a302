import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { Pressable, type TextInput, type TextStyle, View } from 'react-native';
import { MAX_TEXT_LENGTH } from '@/data/forms/limits';
import type { MarkdownNode } from '@/data/texts/markdown/markdownNode';
import { parseText } from '@/data/texts/markdown/parseText';
import { isStringTrimmedEmpty } from '@/data/texts/texts';
import { showAlert } from '@/platform/dialogs';
import { HighlightedInput } from '@/platform/highlightedInput';
import { focusIfUsingKeyboard } from '@/platform/keyboardFocus';
import { ActionIconPrimaryAndroid } from '@/ui/buttons/ActionIconPrimaryAndroid';
import { ACTION_ICON_COLORFUL_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { makeStyles } from '@/ui/theme/makeStyles';
import { noFocusRingStyle } from '@/ui/theme/noFocusRingStyle';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';
import { FEED_COMMENT_USER_PHOTO_DIAMETER } from './commentSizes';

interface CommentNewInputProps {
  ref?: Ref<Pick<TextInput, 'focus' | 'blur'>>;
  text: string;
  placeholder: string;
  onCommentNewChange: (text: string) => void;
  onCommentNewSubmit: () => void;
  /** Whether a comment is being sent. Shows a spinner instead of the send icon. */
  isLoading?: boolean;
  fontStyle?: TextStyle & { lineHeight: number };
  isHashtagSupported?: boolean;
  /** Whether a mention, without its "@", refers to a user. Only valid mentions are highlighted. */
  isMentionValid?: (mention: string) => boolean;
  renderPhoto?: (photo: { size: number }) => ReactNode;
  /** Shown before the send button. */
  button?: ReactNode;
  onFocus?: () => void;
}

/** Input bar at the bottom of chats, posts and tickets. */
export function CommentNewInput({
  ref,
  text,
  placeholder,
  onCommentNewChange,
  onCommentNewSubmit,
  isLoading = false,
  fontStyle = fontMaterialStyles.textAppearanceBodyMedium,
  isHashtagSupported = false,
  isMentionValid,
  renderPhoto,
  button,
  onFocus,
}: CommentNewInputProps) {
  const intl = useIntl();
  const theme = useThemeNative();
  const styles = useStyles();
  const [isFocused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  const focus = () => input.current?.focus();
  useImperativeHandle(ref, () => ({ focus, blur: () => input.current?.blur() }));

  const send = () => {
    onCommentNewSubmit();
    focusIfUsingKeyboard({ focus });
  };

  const change = (typed: string) => {
    // Alert the user, because the system cuts off longer text silently. Form fields show the same warning below them.
    if (typed.length >= MAX_TEXT_LENGTH)
      showAlert({
        text: intl.formatMessage({
          defaultMessage: 'You have reached the character limit. Any text beyond it is cut off.',
        }),
      });
    onCommentNewChange(typed);
  };

  const isHighlighted = ({ type, mention = '' }: MarkdownNode) => {
    if (type === 'hashtag') return isHashtagSupported;
    if (type === 'mention') return isMentionValid?.(mention) ?? false;
    return type !== 'text';
  };
  const lineCount = isFocused ? 3 : 1;
  const bubbleHeight = Math.max(
    FEED_COMMENT_USER_PHOTO_DIAMETER,
    2 * BUBBLE_PADDING + lineCount * scaleByFontScale(fontStyle.lineHeight),
  );

  return (
    <View style={styles.row}>
      {renderPhoto && <View style={styles.photo}>{renderPhoto({ size: FEED_COMMENT_USER_PHOTO_DIAMETER })}</View>}
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={focus}
        style={[styles.bubble, { height: bubbleHeight, justifyContent: isFocused ? 'flex-start' : 'center' }]}
      >
        <HighlightedInput
          ref={input}
          runs={parseText(text).map((node) => ({
            text: node.value,
            color: isHighlighted(node) ? theme.primary : theme.onSurfaceVariant,
          }))}
          onChangeText={change}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={theme.onSurface38}
          selectionColor={theme.primary}
          disableFullscreenUI
          maxLength={MAX_TEXT_LENGTH}
          onFocus={() => {
            setFocused(true);
            onFocus?.();
          }}
          onBlur={() => setFocused(false)}
          style={[fontStyle, styles.input]}
        />
      </Pressable>
      {button && <View style={styles.button}>{button}</View>}
      <View style={styles.button}>
        <ActionIconPrimaryAndroid
          label={intl.formatMessage({ defaultMessage: 'Send' })}
          iconNameAndroid="send"
          size={ACTION_ICON_COLORFUL_SIZE_ANDROID}
          stylePadding={(FEED_COMMENT_USER_PHOTO_DIAMETER - ACTION_ICON_COLORFUL_SIZE_ANDROID) / 2}
          isDisabled={isStringTrimmedEmpty(text)}
          isLoading={isLoading}
          onTap={send}
        />
      </View>
    </View>
  );
}

const BUBBLE_PADDING = 8;

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'flex-end', width: '100%', padding: 8 },
  photo: {
    marginRight: 8,
    flexGrow: 0,
    flexShrink: 0,
    height: FEED_COMMENT_USER_PHOTO_DIAMETER,
    width: FEED_COMMENT_USER_PHOTO_DIAMETER,
  },
  bubble: {
    flex: 1,
    cursor: 'auto',
    backgroundColor: theme.surfaceVariant,
    borderRadius: FEED_COMMENT_USER_PHOTO_DIAMETER / 2,
    paddingHorizontal: 12,
    paddingVertical: BUBBLE_PADDING,
  },
  /** Longer texts scroll inside the bubble. */
  input: { ...noFocusRingStyle, color: theme.onSurfaceVariant, flexShrink: 1, paddingVertical: 0 },
  button: { height: FEED_COMMENT_USER_PHOTO_DIAMETER, justifyContent: 'center' },
}));
