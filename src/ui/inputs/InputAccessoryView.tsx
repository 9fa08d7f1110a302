import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { InputAccessoryIconAndroid } from './InputAccessoryIconAndroid';
import { isBlurToToolbar } from './isBlurToToolbar';
import { noAccessory, useKeyboardAccessory } from './KeyboardAccessoryProvider';

/** The buttons for markdown. A screen places it once, at its bottom; it shows while a text area for markdown is used. */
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

/** In the browser a press would take the focus from the text area, and the bar would be gone before it has an effect. */
const keepFocusProps = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
