import DateTimePicker from '@react-native-community/datetimepicker';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDialogColors } from '@/platform/dialogHost';
import { getDialogSettings } from '@/platform/dialogHost/dialogSettings';
import { Overlay } from '@/platform/dialogHost/Overlay';
import { DialogButton } from './DialogButton';
import { utcPickerProps } from './dates';

interface DatePickerSheetProps {
  mode: 'date' | 'time';
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  onClose: (date?: Date) => void;
}

/** Dialog around the date picker: iOS only has an inline picker. */
export function DatePickerSheet({ mode, value, minimumDate, maximumDate, onClose }: DatePickerSheetProps) {
  const colors = useDialogColors();
  const { locale, texts } = getDialogSettings();
  const [date, setDate] = useState(value);

  return (
    <Overlay isDialog onDismiss={() => onClose()}>
      <View pointerEvents="box-none" style={styles.screen}>
        <View style={[styles.sheet, { backgroundColor: colors.surface }]}>
          <DateTimePicker
            {...utcPickerProps}
            mode={mode}
            display={mode === 'date' ? 'inline' : 'spinner'}
            value={date}
            minimumDate={minimumDate}
            maximumDate={maximumDate}
            locale={locale}
            accentColor={colors.primary}
            textColor={colors.onSurface}
            onValueChange={(_event, next) => setDate(next)}
          />
          <View style={styles.buttons}>
            <DialogButton label={texts.cancel} onPress={() => onClose()} />
            <DialogButton label={texts.ok} onPress={() => onClose(date)} />
          </View>
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  sheet: { borderRadius: 28, maxWidth: '100%', padding: 16, width: 352 },
  buttons: { flexDirection: 'row', gap: 8, justifyContent: 'flex-end' },
});
