import { StyleSheet } from 'react-native';
import { SafeAreaView, type SafeAreaViewProps } from 'react-native-safe-area-context';

/** The outer box of a page: keeps what is in it off the notches and bars, on the `edges` given. */
export function PageBodySafeAreaViewColumn({ style, ...props }: SafeAreaViewProps) {
  return <SafeAreaView {...props} style={[styles.container, style]} />;
}

const styles = StyleSheet.create({
  container: { flex: 1 },
});
