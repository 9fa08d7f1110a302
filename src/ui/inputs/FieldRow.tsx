import { type ReactNode, useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { FieldInSightContext } from '@/ui/pages/useFieldInSight';
import { LeftGutter } from '@/ui/rows/LeftGutter';
import { FIELD_ROW_PADDING } from './fieldSizes';

export interface FieldRowProps {
  iconLeftNameAndroid?: MaterialIconName;
}

/** The place of a field on a page, with its icon to the left. */
export function FieldRow({ iconLeftNameAndroid, children }: FieldRowProps & { children: ReactNode }) {
  const row = useRef<View>(null);
  const { followField } = useContext(FieldInSightContext);

  return (
    <View ref={row} onFocus={() => followField(row.current)} onBlur={() => followField(null)} style={styles.row}>
      <LeftGutter>
        {iconLeftNameAndroid && (
          <View style={styles.icon}>
            <MaterialIconOnSurfaceVariant name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} />
          </View>
        )}
      </LeftGutter>
      <View style={styles.field}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: FIELD_ROW_PADDING },
  icon: { position: 'absolute', top: 24 },
  field: { flex: 1 },
});
