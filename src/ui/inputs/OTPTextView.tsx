import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, type TextInput, View } from 'react-native';
import { Spinner } from '@/ui/images/Spinner';
import { SectionFooterError } from '@/ui/sections/SectionFooterError';
import { updateCodeBoxes } from './codeBoxes';
import { TextInputBox } from './TextInputBox';

interface OTPTextViewProps {
  codeMaxLength?: number;
  /** Whether the code is being checked: shows a spinner, and ignores input. */
  isLoading?: boolean;
  isValid?: boolean;
  /** Called with the characters of all boxes. */
  onCodeChange?: (code: string) => void;
}

/** Input for a verification code, with one box for each character. */
export function OTPTextView({ codeMaxLength = 6, isLoading = false, isValid = true, onCodeChange }: OTPTextViewProps) {
  const intl = useIntl();
  const [codeArray, setCodeArray] = useState<string[]>([]);
  /** Same as `codeArray`, but updated at once, because the next character may be typed before the re-render. */
  const latest = useRef(codeArray);
  const inputs = useRef<(TextInput | null)[]>([]);
  const focus = (index: number) => inputs.current[index]?.focus();

  const change = (index: number, text: string) => {
    const typed = isLoading ? undefined : updateCodeBoxes({ codeArray: latest.current, codeMaxLength, index }, text);
    if (!typed) return;
    latest.current = typed.codeArray;
    setCodeArray(typed.codeArray);
    if (typed.focusedIndex !== index) focus(typed.focusedIndex);
    onCodeChange?.(typed.codeArray.join(''));
  };

  return (
    <View>
      <View style={styles.boxes}>
        {Array.from({ length: codeMaxLength }, (_, index) => (
          <TextInputBox
            // biome-ignore lint/suspicious/noArrayIndexKey: boxes are identified by their index.
            key={index}
            ref={(input) => {
              inputs.current[index] = input;
            }}
            label={intl.formatMessage(
              { defaultMessage: 'Character {number} of {count}' },
              { number: index + 1, count: codeMaxLength },
            )}
            autoFocus={index === 0}
            isValid={isValid}
            value={codeArray[index] ?? ''}
            onChangeText={(text) => change(index, text)}
            // While the code is empty, tapping any box focuses the first one.
            onFocus={() => index > 0 && latest.current.join('') === '' && focus(0)}
            onKeyPress={({ nativeEvent }) => {
              if (nativeEvent.key === 'Backspace' && index > 0 && !latest.current[index]) focus(index - 1);
            }}
          />
        ))}
      </View>
      <View style={styles.status}>
        {isLoading && <Spinner />}
        {!isValid && (
          <SectionFooterError styleTextAlign="center">
            {intl.formatMessage({ defaultMessage: 'The code is not valid or expired.' })}
          </SectionFooterError>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  /** Reserves space for the spinner and the error message, so that the boxes don't move. */
  status: { minHeight: 32, marginTop: 8 },
});
