import { type ReactNode, useContext, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { FocusedFieldContext } from '@/ui/pages/useScrollToFocusedField';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';
import { FIELD_ROW_PADDING } from './fieldSizes';

export interface FieldRowProps {
  iconLeftNameAndroid?: MaterialIconName;
}

interface FieldRowContent {
  /** The field's value. When it changes, the page scrolls to the field again. */
  text?: string;
  children: ReactNode;
}

/** Row of a form field, with an optional icon on its left. */
export function FieldRow({ iconLeftNameAndroid, text, children }: FieldRowProps & FieldRowContent) {
  const row = useRef<View>(null);
  const hasFocus = useRef(false);
  const { setFocusedField } = useContext(FocusedFieldContext);

  const setFocus = (isNow: boolean) => {
    hasFocus.current = isNow;
    setFocusedField(isNow ? row.current : null);
  };
  const followText = useEffectEvent(() => {
    if (hasFocus.current) setFocusedField(row.current);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: keeps the field visible while the user types.
  useEffect(() => followText(), [text]);

  return (
    <View ref={row} onFocus={() => setFocus(true)} onBlur={() => setFocus(false)} style={styles.row}>
      <LeftIconColumn>
        {iconLeftNameAndroid && (
          <View style={styles.icon}>
            <MaterialIconOnSurfaceVariant name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} />
          </View>
        )}
      </LeftIconColumn>
      <View style={styles.field}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: FIELD_ROW_PADDING },
  icon: { position: 'absolute', top: 24 },
  field: { flex: 1 },
});
