import { type ReactNode, useId } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, Text } from 'react-native';
import { useAnnouncement } from '@/ui/device/useAnnouncement';
import { getPlainText } from '@/ui/text/getPlainText';
import { fontMaterialStyles } from '@/ui/theme/fontMaterialStyles';
import { useThemeNative } from '@/ui/theme/ThemeProviderNative';

interface FieldHelperTextOptions {
  isValid?: boolean;
  isDisabled?: boolean;
  textError?: ReactNode;
  textWarning?: ReactNode;
  textHelper?: ReactNode;
  /** Value and maximum length of the field, for the warning about the limit. */
  value?: string;
  maxLength?: number;
}

/**
 * Props that make screen readers read the helper text after the label. Browsers find the text by its id, phones need it
 * as a hint.
 */
export interface FieldDescriptionProps {
  'aria-describedby'?: string;
  accessibilityHint?: string;
}

/** Returns the text below a field: its error, otherwise its warning, otherwise its helper text. */
export function useFieldHelperText({
  isValid = true,
  isDisabled = false,
  textError,
  textWarning: warning,
  textHelper,
  value = '',
  maxLength = Number.POSITIVE_INFINITY,
}: FieldHelperTextOptions): { note: ReactNode; description: FieldDescriptionProps } {
  const theme = useThemeNative();
  const id = useId();
  const intl = useIntl();
  // Warn the user, because the system silently cuts off the rest of a pasted text.
  const isFull = value.length >= maxLength;
  const textWarning =
    warning ||
    (isFull &&
      intl.formatMessage({ defaultMessage: 'You have reached the character limit. Any text beyond it is cut off.' }));
  const isError = Boolean(textError) && !isValid;
  const text = isError ? textError : textWarning || textHelper;
  useAnnouncement(getPlainText(isError ? textError : textWarning));
  if (!text) return { note: null, description: {} };

  let noteStyle = { color: theme.onSurfaceVariant, opacity: isDisabled ? 0.3 : 1 };
  if (isError) noteStyle = { color: theme.error, opacity: 1 };
  else if (textWarning) noteStyle = { color: theme.warningText, opacity: 1 };

  return {
    note: (
      <Text id={id} style={[styles.text, noteStyle]}>
        {text}
      </Text>
    ),
    description: {
      'aria-describedby': id,
      accessibilityHint: getPlainText(text),
    },
  };
}

const styles = StyleSheet.create({
  text: {
    ...fontMaterialStyles.textAppearanceBodySmall,
    paddingHorizontal: 20,
    paddingVertical: 4,
    textAlign: 'left',
  },
});
