import { useContext, useImperativeHandle, useRef } from 'react';
import { Platform, StyleSheet, TextInput } from 'react-native';
import { MAX_TEXT_LENGTH } from '@/data/forms/limits';
import { FocusedFieldContext } from '@/ui/pages/useScrollToFocusedField';
import { scaleByFontScale } from '@/ui/theme/scaleByFontScale';
import { FieldRow } from './FieldRow';
import { FIELD_MARGIN_TOP, FIELD_PADDING_VERTICAL, FIELD_ROW_PADDING } from './fieldSizes';
import { focusAfterRender } from './focusAfterRender';
import type { TextFieldProps } from './TextInputAndroid';
import { TextInputOutlinedAndroid } from './TextInputOutlinedAndroid';
import { useFieldHelperText } from './useFieldHelperText';

export interface TextareaAndroidProps extends TextFieldProps {
  /** Minimum height in lines. */
  numberOfLines?: number;
  isValid?: boolean;
  textError?: string;
  textHelper?: string;
}

/** Multi-line text field. */
export function TextareaAndroid({
  ref,
  onChange,
  label = '',
  isRequired = false,
  isDisabled = false,
  isValid = true,
  numberOfLines = 6,
  textError,
  textHelper,
  iconLeftNameAndroid,
  maxLength = MAX_TEXT_LENGTH,
  ...inputProps
}: TextareaAndroidProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ focus: () => focusAfterRender(input) }), []);
  const { visibleHeight = Number.POSITIVE_INFINITY } = useContext(FocusedFieldContext);
  const getHeight = (lines: number) =>
    2 * FIELD_PADDING_VERTICAL +
    Math.min(
      scaleByFontScale(lines * LINE_HEIGHT),
      Math.max(visibleHeight - HEIGHT_AROUND_TEXT, scaleByFontScale(LINE_HEIGHT)),
    );
  const size = { minHeight: getHeight(numberOfLines), maxHeight: getHeight(Math.max(numberOfLines, MAX_LINES)) };
  const { note, description } = useFieldHelperText({
    isValid,
    isDisabled,
    textError,
    textHelper,
    value: inputProps.value,
    maxLength,
  });

  return (
    <FieldRow iconLeftNameAndroid={iconLeftNameAndroid} text={inputProps.value}>
      <TextInputOutlinedAndroid
        disableFullscreenUI
        {...inputProps}
        maxLength={maxLength}
        label={isRequired && label ? `${label}*` : label}
        isValid={isValid}
        disabled={isDisabled}
        onChangeText={onChange}
        multiline
        render={({ style, ...props }) => (
          <TextInput
            ref={input}
            aria-invalid={!isValid}
            {...props}
            {...description}
            style={[style, styles.input, size]}
          />
        )}
      />
      {note}
    </FieldRow>
  );
}

const LINE_HEIGHT = 20;

/**
 * Height of the field without its text. On small phones the field is only as high as the part of the page above the
 * keyboard.
 */
const HEIGHT_AROUND_TEXT = 2 * (FIELD_ROW_PADDING + FIELD_PADDING_VERTICAL) + FIELD_MARGIN_TOP;

/** Fields with fewer lines grow up to this height. Longer texts scroll. */
const MAX_LINES = 6;

/** Lets the field grow with its text in browsers. Phones do it by default. */
const browserAutoGrowStyle = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as object) : {};

const styles = StyleSheet.create({
  input: {
    ...browserAutoGrowStyle,
    lineHeight: LINE_HEIGHT,
    textAlignVertical: 'top',
    // Use transparent borders instead of padding: padding scrolls with a long text, which would then overlap the label.
    // Unlike a margin, a border still accepts taps.
    paddingVertical: 0,
    borderColor: 'transparent',
    borderTopWidth: FIELD_PADDING_VERTICAL,
    borderBottomWidth: FIELD_PADDING_VERTICAL,
  },
});
