import { StyleSheet, View, type ViewProps } from 'react-native';
import { ACTION_ICON_SIZE_ANDROID } from '@/ui/buttons/actionIconSizes';
import type { MaterialIconName } from '@/ui/images/MaterialIcon';
import { MaterialIconOnSurfaceVariant } from '@/ui/images/MaterialIconOnSurfaceVariant';
import { LeftIconColumn } from '@/ui/rows/LeftIconColumn';

export interface TextWrapperProps extends ViewProps {
  iconLeftNameAndroid?: MaterialIconName;
}

/** Row for a paragraph or footer, with an optional icon on the left. */
export function TextWrapper({ children, iconLeftNameAndroid, style, ...viewProps }: TextWrapperProps) {
  return (
    <View {...viewProps} style={[styles.container, style]}>
      <LeftIconColumn>
        {iconLeftNameAndroid && (
          <MaterialIconOnSurfaceVariant name={iconLeftNameAndroid} size={ACTION_ICON_SIZE_ANDROID} />
        )}
      </LeftIconColumn>
      <View style={styles.text}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  text: { flex: 1, paddingHorizontal: 8 },
});
