import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InputAccessoryIconAndroid } from './InputAccessoryIconAndroid';
import { isBlurToToolbar } from './isBlurToToolbar';
import { noAccessory, useKeyboardAccessory } from './KeyboardAccessoryProvider';

/**
 * Markdown toolbar above the keyboard. Place one at the bottom of a screen: it appears while a Markdown text area has
 * the focus.
 */
export function InputAccessoryView() {
  const intl = useIntl();
  const { bottom } = useSafeAreaInsets();
  const { isActive, setValues, onWrap, onMediaCameraUpload, onMediaLibraryUpload } = useKeyboardAccessory();
  if (!isActive) return null;

  return (
    <View
      role="toolbar"
      onBlur={(event) => {
        if (!isBlurToToolbar(event)) setValues(noAccessory);
      }}
      style={[styles.row, { paddingBottom: bottom }]}
      {...keepFocusProps}
    >
      <InputAccessoryIconAndroid
        label={intl.formatMessage({ defaultMessage: 'Bold' })}
        iconNameAndroid="format-bold"
        onTap={() => onWrap?.('**', '**')}
      />
      <InputAccessoryIconAndroid
        label={intl.formatMessage({ defaultMessage: 'Italic' })}
        iconNameAndroid="format-italic"
        onTap={() => onWrap?.('_', '_')}
      />
      <InputAccessoryIconAndroid
        label={intl.formatMessage({ defaultMessage: 'Strikethrough' })}
        iconNameAndroid="format-strikethrough"
        onTap={() => onWrap?.('~~', '~~')}
      />
      <InputAccessoryIconAndroid
        label={intl.formatMessage({ defaultMessage: 'Link' })}
        iconNameAndroid="insert-link"
        onTap={() => onWrap?.('[', ']()')}
      />
      {onMediaCameraUpload && (
        <InputAccessoryIconAndroid
          label={intl.formatMessage({ defaultMessage: 'Take Photo' })}
          iconNameAndroid="photo-camera"
          onTap={onMediaCameraUpload}
        />
      )}
      {onMediaLibraryUpload && (
        <InputAccessoryIconAndroid
          label={intl.formatMessage({ defaultMessage: 'Choose Photo' })}
          iconNameAndroid="photo-library"
          onTap={onMediaLibraryUpload}
        />
      )}
    </View>
  );
}

/**
 * Prevents browsers from blurring the text area when a button is pressed, which would hide the toolbar before the
 * click.
 */
const keepFocusProps = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
