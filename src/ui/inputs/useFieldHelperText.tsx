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
  /** What somebody types, and the most that the field takes. */
  value?: string;
  maxLength?: number;
}

/** What screen readers say of a field after its name: browsers find the note by its id, phones want its text. */
export interface FieldDescriptionProps {
  'aria-describedby'?: string;
  accessibilityHint?: string;
}

/** The line under a field: what is wrong, else what to look out for, else how to fill it in. */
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
  // The system cuts off the rest of what is pasted, without a word.
  const isFull = value.length >= maxLength;
  const textWarning =
    warning ||
    (isFull &&
      intl.formatMessage({ defaultMessage: 'You have reached the character limit. Any text beyond it is cut off.' }));
  const isError = Boolean(textError) && !isValid;
  const text = isError ? textError : textWarning || textHelper;
  useAnnouncement(getPlainText(isError ? textError : textWarning));
  if (!text) return { note: null, description: {} };

  let look = { color: theme.onSurfaceVariant, opacity: isDisabled ? 0.3 : 1 };
  if (isError) look = { color: theme.error, opacity: 1 };
  else if (textWarning) look = { color: theme.warningText, opacity: 1 };

  return {
    note: (
      <Text id={id} style={[styles.text, look]}>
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
