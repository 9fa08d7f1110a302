import { StyleSheet, Text, TextInput, View } from 'react-native';
import type { HighlightedInputProps } from './types';

/** Renders the coloured text behind an input with transparent text, because browsers can't colour parts of an input. */
export function HighlightedInput({ runs, style, ...inputProps }: HighlightedInputProps) {
  const value = runs.map(({ text }) => text).join('');
  return (
    <View style={styles.scroll}>
      <View>
        <Text aria-hidden style={[style, styles.text]}>
          {runs.map(({ text, color }, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a piece of text is known by its place alone
            <Text key={index} style={{ color }}>
              {text}
            </Text>
          ))}
          {/* Zero-width space, so that an empty last line has a height. */}
          {'\u200b'}
        </Text>
        <TextInput
          {...inputProps}
          value={value}
          multiline
          style={[style, styles.input, value !== '' && styles.invisible]}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  scroll: { width: '100%', maxHeight: '100%', ...({ overflow: 'auto', scrollbarWidth: 'none' } as object) },
  text: { pointerEvents: 'none', userSelect: 'none' },
  input: {
    ...StyleSheet.absoluteFill,
    height: '100%',
    overflow: 'hidden',
  },
  /** Not `color: 'transparent'`, which would also hide the placeholder. */
  invisible: { WebkitTextFillColor: 'transparent' } as object,
});
