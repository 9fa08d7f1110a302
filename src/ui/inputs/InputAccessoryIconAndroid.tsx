import { StyleSheet, View } from 'react-native';
import { ActionIconAndroid, type ActionIconProps } from '@/ui/buttons/ActionIconAndroid';

export function InputAccessoryIconAndroid(props: ActionIconProps) {
  return (
    <View style={styles.container}>
      <ActionIconAndroid {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { padding: 4 },
});
